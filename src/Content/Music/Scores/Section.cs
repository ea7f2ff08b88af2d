namespace Velmo.Content.Music;

/// <summary>A part of a song. Steps are sixteenths from bar 0, times are seconds from the first sample of the song.</summary>
public sealed record Section(SectionKind Kind, int FirstBar, int Bars, double Tempo, double Time, double EndTime)
{
    public int Step => FirstBar * Score.StepsPerBar;

    public int EndStep => (FirstBar + Bars) * Score.StepsPerBar;

    public bool IsChorus => Kind is SectionKind.Chorus or SectionKind.Last;
}
