namespace Velmo;

/// <summary>The town's time of day. A day there takes 144 seconds.</summary>
public sealed class AreaClock : Component
{
    /// <summary>A day ends at 23:59.</summary>
    public const double DAILY_END_TIME = 86340;

    /// <summary>Seconds of the town in a tick, by which people count their steps.</summary>
    public const double TICK_UNIT = 300;

    private readonly Dictionary<int, ClockEventHandler> events = [];
    private Action? hourlyEvent;
    private float timeSpeed = 600;
    private float timeScale;
    private double beforeTime;
    private double beforeClockTime;
    private int beforeHour;

    public delegate void ClockEventHandler(int hour, int minute);

    public int Hour { get; private set; }

    public int Minute { get; private set; }

    /// <summary>Seconds since midnight.</summary>
    public double ClockTime { get; private set; }

    /// <summary>Seconds by which the clock went on in this frame.</summary>
    public double ProgressTime { get; private set; }

    /// <summary>Seconds of the town in a real one.</summary>
    public float TimeSpeed
    {
        get => timeSpeed;
        set
        {
            timeSpeed = value;
            ProgressTime = 0;
        }
    }

    /// <summary>At 0 the clock stands still.</summary>
    public float TimeScale
    {
        get => timeScale;
        set
        {
            if (value > 0 && timeScale <= 0) ResetInternalProgress();
            timeScale = value;
            ProgressTime = 0;
        }
    }

    public static double TickToTime(double ticks) => ticks * TICK_UNIT;

    public static double TimeToTick(double seconds) => seconds / TICK_UNIT;

    public static int GenerateEventKey(int hour, int minute) => hour * 100 + minute;

    /// <summary>Forgets all events.</summary>
    public void Init(double initTime, Action? hourlyEvent)
    {
        events.Clear();
        ResetInternalProgress();
        SetTime(initTime);
        this.hourlyEvent = hourlyEvent;
    }

    /// <summary>Nobody is called for the minutes in between.</summary>
    public void SetTime(double time)
    {
        ClockTime = beforeClockTime = time;
        (Hour, Minute) = TimeOfDay(time);
    }

    public void SetTime(int hour, int minute) => SetTime(hour * 3600 + minute * 60);

    public void AddTimeEvent(int hour, int minute, ClockEventHandler handler)
    {
        int key = GenerateEventKey(hour, minute);
        events[key] = events.GetValueOrDefault(key) + handler;
    }

    public void RemoveTimeEvent(int hour, int minute, ClockEventHandler handler)
    {
        int key = GenerateEventKey(hour, minute);
        if (events.GetValueOrDefault(key) - handler is { } others) events[key] = others;
        else events.Remove(key);
    }

    public void StopClock() => timeScale = 0;

    public void StartClock(float timeScale) => this.timeScale = timeScale;

    protected override void OnEnabled() => ResetInternalProgress();

    protected override void OnResume() => ResetInternalProgress();

    protected override void OnUpdate()
    {
        double now = Time.RealtimeSinceStartup;
        ProgressTime = (now - beforeTime) * timeSpeed * timeScale;
        beforeTime = now;
        ClockTime += ProgressTime;
        if (ClockTime > DAILY_END_TIME) BeginDay();

        (Hour, Minute) = TimeOfDay(ClockTime);
        bool isNewHour = Hour != beforeHour;
        beforeHour = Hour;
        if (isNewHour) SystemUtility.SafeCallback(hourlyEvent);
        CallPassedMinutes();
    }

    private static (int Hour, int Minute) TimeOfDay(double time) => ((int)time / 3600, (int)time % 3600 / 60);

    /// <summary>What is left of yesterday becomes a time before midnight, so that midnight is still to come.</summary>
    private void BeginDay()
    {
        ClockTime %= DAILY_END_TIME;
        beforeClockTime = Math.Min(beforeClockTime - DAILY_END_TIME, -1);
    }

    /// <summary>Each whole minute once and in turn, however long the frame was. Whoever is called may set another time.</summary>
    private void CallPassedMinutes()
    {
        while (Math.Floor(beforeClockTime / 60) * 60 + 60 is var next && next <= ClockTime)
        {
            beforeClockTime = next;
            (int hour, int minute) = TimeOfDay(next < 0 ? next + DAILY_END_TIME : next);
            if (events.TryGetValue(GenerateEventKey(hour, minute), out ClockEventHandler? handlers)) handlers(hour, minute);
        }

        beforeClockTime = ClockTime;
    }

    /// <summary>The time until now does not count.</summary>
    private void ResetInternalProgress() => beforeTime = Time.RealtimeSinceStartup;
}
