namespace Velmo.Content.Music;

/// <summary>Four written bars: a tune, a syllable for each of its notes, and the chords under it.</summary>
public sealed record SungTune(IReadOnlyList<TuneNote> Notes, IReadOnlyList<string> Words, IReadOnlyList<IReadOnlyList<Chord>> Chords)
{
    public const int Bars = 4;
}
