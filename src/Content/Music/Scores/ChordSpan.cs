namespace Velmo.Content.Music;

/// <summary>A chord where it sounds, with the four notes that the band plays.</summary>
public sealed record ChordSpan(int Step, int Steps, double Time, double EndTime, Chord Chord, IReadOnlyList<int> Voicing)
{
    public int EndStep => Step + Steps;
}
