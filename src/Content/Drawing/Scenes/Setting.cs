namespace Velmo.Content.Drawing;

/// <summary>Where and when a scene plays, from a line such as "place deck hour golden air birds".</summary>
/// <param name="Air">What flies through the air.</param>
/// <param name="Seed">The name that its random things grow from.</param>
internal sealed record Setting(Place Place, Hour Hour, string? Air, string Seed)
{
    public static Setting Read(PageLine line, string seed) =>
        new(PlaceBook.Of(line.Word("place") ?? line.Text.Split(' ')[0]), Hour.Of(line.Word("hour") ?? "day"), line.Word("air"), seed);
}
