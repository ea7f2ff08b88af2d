namespace Velmo.Content.Concerts;

/// <summary>Who stands where. Each passage has a figure, which people reach while they dance its first beats.</summary>
/// <param name="singers">How many have lines of their own.</param>
/// <param name="band">What people play, by place; nobody of a band leaves it.</param>
internal sealed class Standing(IReadOnlyList<Passage> passages, int people, int singers, IReadOnlyList<Instrument> band)
{
    /// <summary>Beats that the way to a new place takes.</summary>
    public const int Way = 8;

    /// <summary>Where a face is, whose owner is as tall as cameras expect, and that of somebody who sits.</summary>
    public const float FaceHeight = 1.47f, SeatedFaceHeight = 1.14f;

    public int People => people;

    public Vector2 PlaceIn(Passage passage, int person) => Formation.Place(FigureOf(passage), person, people) + Vector2.Zero;

    /// <summary>Whether somebody is somewhere else when the passage begins.</summary>
    public bool Changes(Passage passage, int person) => Before(passage) is { } before && PlaceIn(before, person) != PlaceIn(passage, person);

    public Vector3 FaceAt(int person, double time)
    {
        Passage passage = passages.Last(it => it.Start <= time || it == passages[0]);
        Vector2 place = PlaceIn(passage, person);
        int beats = Math.Min(Way, passage.Beats);
        double beat = (time - passage.Start) / passage.Beat;
        if (beat < beats && Before(passage) is { } before) place = Formation.Between(PlaceIn(before, person), place, (float)beat, beats);
        return new Vector3(place.X, band.ElementAtOrDefault(person) is { IsSeated: true } ? SeatedFaceHeight : FaceHeight, place.Y);
    }

    /// <summary>The hush finds people where they are: only one of them moves. So does the end, which is a pose.</summary>
    private string FigureOf(Passage passage) => passage.Kind switch
    {
        _ when band.Count > 0 => "band",
        PassageKind.Verse => singers == 2 ? "duet" : "stagger",
        PassageKind.Contrast => "solo",
        PassageKind.Build or PassageKind.Hush => "close",
        PassageKind.Break => "wide",
        PassageKind.Chorus when passage.Turn % 2 == 1 => "line",
        _ => "vee",
    };

    private Passage? Before(Passage passage) => passages.TakeWhile(it => it != passage).LastOrDefault();
}
