namespace Velmo.Content.Drawing;

/// <summary>Where and when a scene plays and how one looks at it, from a line such as "place deck hour golden air birds zoom 1.4".</summary>
/// <param name="Air">What flies through the air.</param>
/// <param name="Front">What stands so close to the viewer that it is a soft shape at the edge.</param>
/// <param name="Seed">The name that its random things grow from.</param>
internal sealed record Setting(Place Place, Hour Hour, string? Air, string? Front, Camera Camera, string Seed)
{
    public static Setting Read(PageLine line, string seed) => new(
        PlaceBook.Of(
            line.Word("place") ?? line.Text.Split(' ')[0]), Hour.Of(line.Word("hour") ?? "day"), line.Word("air"), line.Word("front"),
        Camera.Read(line), seed);
}
