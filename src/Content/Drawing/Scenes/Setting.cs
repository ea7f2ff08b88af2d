namespace Velmo.Content.Drawing;

/// <summary>Where and when a scene plays and how one looks at it, from a line such as "place deck hour golden air birds zoom 1.4".</summary>
/// <param name="Air">What flies through the air.</param>
/// <param name="Front">What stands so close to the viewer that it is a soft shape at the edge.</param>
/// <param name="Seat">What people sit on: it runs right behind them from one edge to the other.</param>
/// <param name="Lantern">Where on the seat one stands that lights everybody, in the scenery's units; 0 without.</param>
/// <param name="Shade">What stands between them and the light and throws its shadow on them.</param>
/// <param name="HasSun">Whether the disc of sun or moon shows.</param>
/// <param name="IsBare">People alone are drawn, in the light of the place.</param>
/// <param name="Seed">The name that its random things grow from.</param>
internal sealed record Setting(Place Place, Hour Hour, string? Air, string? Front, string? Seat, float Lantern, string? Shade, bool HasSun, bool IsBare, Camera Camera, string Seed)
{
    public static Setting Read(PageLine line, string seed) => new(
        PlaceBook.Of(
            line.Word("place") ?? line.First), Hour.Of(line.Word("hour") ?? "day"), line.Word("air"), line.Word("front"), line.Word("seat"), line.Number("lamp", 0), line.Word("shade"),
        line.Has("sun"), line.Has("bare"), Camera.Read(line), seed);
}
