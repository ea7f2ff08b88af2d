using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>Knows which bars are sung again: whoever has learnt one of them once plays it again.</summary>
internal sealed class Refrains
{
    private readonly int[] first;
    private readonly ILookup<int, int> bars;

    /// <param name="quiet">Seconds of the recording in which nobody plays.</param>
    public Refrains(Score score, double quiet)
    {
        var known = new Dictionary<string, int>(StringComparer.Ordinal);
        first = [.. Enumerable.Range(0, score.Bars).Select(bar => score.TimeOfBar(bar) >= quiet && TuneOf(score, bar) is { Length: > 0 } tune
            ? known.TryAdd(tune, bar) ? bar : known[tune]
            : bar)];
        bars = Enumerable.Range(0, first.Length).ToLookup(bar => first[bar]);
    }

    /// <summary>The same place of its bar, where that was sung first.</summary>
    public int FirstOf(int step) => (first[Math.Min(step / Score.StepsPerBar, first.Length - 1)] * Score.StepsPerBar) + (step % Score.StepsPerBar);

    /// <summary>The same place in all bars that sing alike, its own among them.</summary>
    public IEnumerable<int> PlacesOf(int step) => bars[first[step / Score.StepsPerBar]].Select(bar => (bar * Score.StepsPerBar) + (step % Score.StepsPerBar));

    /// <summary>Each kind of section has tunes of its own, and a bar that ends its phrase leads on.</summary>
    private static string TuneOf(Score score, int bar)
    {
        Section section = score.SectionAt(bar * Score.StepsPerBar);
        Note[] notes = [.. score.Voice.Select(sung => sung.Note).Where(note => note.Step / Score.StepsPerBar == bar)];
        return notes.Length == 0 ? ""
            : $"{(section.IsChorus ? SectionKind.Chorus : section.Kind)} {(bar - section.FirstBar) % Signature.Bars == Signature.Bars - 1} "
                + string.Join(' ', notes.Select(note => $"{note.Step % Score.StepsPerBar}/{note.Steps}/{note.Pitch - section.Raise}"));
    }
}
