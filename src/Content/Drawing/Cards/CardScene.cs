namespace Velmo.Content.Drawing;

/// <summary>One state of a card, from a line such as "place deck hour golden pose lookout mood calm wear day at 560".</summary>
internal sealed class CardScene(PageLine line, Traits person, string seed)
{
    public Place Place { get; } = PlaceBook.Of(line.Word("place") ?? "harbour");

    public Hour Hour { get; } = Hour.Of(line.Word("hour") ?? "day");

    public Pose Pose { get; } = line.Has("mirrored") ? Poses.Of(line.Word("pose") ?? person.Stance).Mirrored() : Poses.Of(line.Word("pose") ?? person.Stance);

    public Mood Mood { get; } = Mood.Of(line.Word("mood") ?? person.Mood);

    public Outfit Outfit { get; } = person.Outfits[line.Word("wear") ?? "day"];

    /// <summary>The place of the face, in the scenery's units. The eyes lie at two fifths of the height, and the empty side is where they look.</summary>
    public Vector2 Face { get; } = new(line.Number("at", line.Has("mirrored") ? 1010 : 590), line.Number("eyes", 395));

    /// <summary>Scenery units for one unit of the figure: a head is a third of the height.</summary>
    public float Scale { get; } = line.Number("size", 3.3f);

    /// <summary>What flies through the air.</summary>
    public string? Air { get; } = line.Word("air");

    public string Seed => seed;

    /// <summary>The side of the figure that the light falls on.</summary>
    public int LightSide => Place.Light.X < Face.X ? -1 : 1;
}
