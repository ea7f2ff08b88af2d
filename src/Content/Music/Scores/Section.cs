namespace Velmo.Content.Music;

/// <summary>A part of a song. Steps are sixteenths from bar 0, times are seconds from the first sample of the song.</summary>
/// <param name="Raise">Semitones by which everything lies over the song's own key.</param>
public sealed record Section(SectionKind Kind, int FirstBar, int Bars, double Tempo, int Raise, double Time, double EndTime)
{
    public int Step => FirstBar * Score.StepsPerBar;

    public int EndStep => (FirstBar + Bars) * Score.StepsPerBar;

    public bool Holds(int step) => step >= Step && step < EndStep;

    public bool IsChorus => Kind is SectionKind.Chorus or SectionKind.Last;
}
