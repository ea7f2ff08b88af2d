namespace Velmo.Content.Music;

/// <summary>One note. Steps are sixteenths from bar 0, times are seconds from the first sample of the song, 60 is middle C.</summary>
public readonly record struct Note(int Step, int Steps, double Time, double EndTime, int Pitch, float Strength)
{
    public int EndStep => Step + Steps;

    public double Length => EndTime - Time;
}
