namespace Velmo;

/// <summary>A time of day to the minute.</summary>
public sealed class TimeHourMinute
{
    public int Hour;
    public int Minute;

    public TimeHourMinute()
    {
    }

    public TimeHourMinute(int hour, int minute)
    {
        Hour = hour;
        Minute = minute;
    }
}
