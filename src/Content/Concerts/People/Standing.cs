namespace Velmo.Content.Concerts;

/// <summary>Who stands where. Each passage has a figure, which people reach while they dance its first beats.</summary>
internal sealed class Standing(IReadOnlyList<Passage> passages, int people)
{
    /// <summary>Beats that the way to a new place takes.</summary>
    public const int Way = 8;

    /// <summary>Where a face is, whose owner is as tall as cameras expect.</summary>
    public const float FaceHeight = 1.47f;

    public int People => people;

    public Vector2 PlaceIn(Passage passage, int person) => Formation.Place(FigureOf(passage), person, people) + Vector2.Zero;

    /// <summary>Whether people are somewhere else when the passage begins.</summary>
    public bool Changes(Passage passage) => Before(passage) is { } before && FigureOf(before) != FigureOf(passage);

    public Vector3 FaceAt(int person, double time)
    {
        Passage passage = passages.Last(it => it.Start <= time || it == passages[0]);
        Vector2 place = PlaceIn(passage, person);
        double left = 1 - (time - passage.Start) / (Way * passage.Beat);
        if (left > 0 && Changes(passage)) place = Vector2.Lerp(place, PlaceIn(Before(passage)!, person), (float)(left * left * (3 - 2 * left)));
        return new Vector3(place.X, FaceHeight, place.Y);
    }

    /// <summary>The hush finds people where they are: only one of them moves. So does the end, which is a pose.</summary>
    private static string FigureOf(Passage passage) => passage.Kind switch
    {
        PassageKind.Verse or PassageKind.Contrast => "stagger",
        PassageKind.Build or PassageKind.Hush => "close",
        PassageKind.Break => "wide",
        _ => "vee",
    };

    private Passage? Before(Passage passage) => passages.TakeWhile(it => it != passage).LastOrDefault();
}
