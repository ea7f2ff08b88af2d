namespace Velmo.Content.Concerts;

/// <summary>
/// Who stands where. Each passage has a figure, which people reach while they dance its first beats. In that of a chorus they stand before it begins:
/// nobody shall miss its first step on the way.
/// </summary>
/// <param name="singers">How many have lines of their own.</param>
/// <param name="band">What people play, by place; nobody of a band leaves it.</param>
internal sealed class Standing(IReadOnlyList<Passage> passages, int people, int singers, IReadOnlyList<Instrument> band)
{
    /// <summary>So many beats before a chorus people set out.</summary>
    public const int Early = 6;

    /// <summary>Beats that the way to a new place takes.</summary>
    private const int Way = 8, EarlyWay = 4;

    /// <summary>Where a face is, whose owner is as tall as cameras expect, and that of somebody who sits.</summary>
    public const float FaceHeight = 1.47f, SeatedFaceHeight = 1.14f;

    public int People => people;

    public Vector2 PlaceIn(Passage passage, int person) => Formation.Place(FigureOf(passage), person, people) + Vector2.Zero;

    /// <summary>How far somebody has to go from where they are before, in metres.</summary>
    public float WayOf(Passage passage, int person) => Before(passage) is { } before ? Vector2.Distance(PlaceIn(before, person), PlaceIn(passage, person)) : 0;

    /// <summary>Whether all are in their places when it begins.</summary>
    public static bool IsSet(Passage passage) => passage.IsChorus || passage.Kind == PassageKind.Hush;

    public Passage? After(Passage passage) => passages.SkipWhile(it => it != passage).Skip(1).FirstOrDefault();

    public Vector3 FaceAt(int person, double time)
    {
        Passage passage = passages.Last(it => it == passages[0] || WayTo(it).Start <= time);
        Vector2 place = PlaceIn(passage, person);
        (double start, double beat, int beats) = WayTo(passage);
        if (Before(passage) is { } before) place = Formation.Between(PlaceIn(before, person), place, (float)Math.Min((time - start) / beat, beats), beats);
        return new Vector3(place.X, band.ElementAtOrDefault(person) is { IsSeated: true } ? SeatedFaceHeight : FaceHeight, place.Y);
    }

    /// <summary>The hush finds people where they are: only one of them moves. So does the end, which is a pose.</summary>
    private string FigureOf(Passage passage) => passage.Kind switch
    {
        _ when band.Count > 0 => "band",
        // A short passage leaves no time to go anywhere else before a chorus.
        _ when (passage.Kind == PassageKind.Hush || passage.Beats < Way + Early) && !passage.IsChorus && After(passage) is { } next && IsSet(next) => FigureOf(next),
        PassageKind.Verse => singers == 2 ? "duet" : "stagger",
        PassageKind.Contrast => "solo",
        PassageKind.Build => "close",
        PassageKind.Break => "wide",
        PassageKind.Chorus when passage.Turn % 2 == 1 => "line",
        _ => "vee",
    };

    private (double Start, double Beat, int Beats) WayTo(Passage passage) => IsSet(passage) && Before(passage) is { } before
        ? (before.End - Early * before.Beat, before.Beat, EarlyWay)
        : (passage.Start, passage.Beat, Math.Min(Way, passage.Beats));

    private Passage? Before(Passage passage) => passages.TakeWhile(it => it != passage).LastOrDefault();
}
