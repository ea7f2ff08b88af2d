/*
 * Builds the whole street area and holds the measures that its painters share. Paint creates the
 * AreaBook, registers the layers with their painting methods, lets StreetThings add the movable
 * pieces, adds the light pools and returns the book. Front ties the layers together as the line on
 * which houses, wall and lane stand.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Street;

/// <summary>Lamp Row: narrow houses shoulder to shoulder, steps that lead up between them, and a terrace over the roofs of the lower town.</summary>
internal static partial class StreetArea
{
    private const float Width = 3600, Low = 1420, Front = 752, Horizon = 560;

    /// <summary>Where one looks over the wall.</summary>
    private const float TerraceLeft = 1420, TerraceRight = 2300;

    /// <summary>
    /// Warm has to stay above ShopLights in this file: static fields are set in the order of the
    /// text, and the pools read it.
    /// </summary>
    private static readonly Tint Warm = Tint.Of("#ffb765"), Iron = Tint.Of("#4c4a7a");

    /// <summary>
    /// Placed by hand to match Houses and the lane: 1050 is the middle of the house at 900 with
    /// width 300, and 775 the middle of the lane.
    /// </summary>
    private static readonly LampPool[] ShopLights =
    [
        new(new(330, 765), 230, 130, Warm, 0.15f), new(new(1050, 765), 240, 130, Warm, 0.13f), new(new(1300, 765), 170, 110, Warm, 0.17f),
        new(new(775, 640), 170, 230, Warm, 0.12f), new(new(2500, 765), 300, 170, Warm, 0.1f), new(new(2500, 130), 260, 230, Warm, 0.1f),
        new(new(2830, 765), 200, 120, Warm, 0.19f), new(new(3320, 765), 240, 130, Warm, 0.16f),
    ];

    public static AreaBook Paint(string name)
    {
        var book = new AreaBook(name)
        {
            Middle = 1900, Bounds = new SKRect(0, -340, Width, 1410), Horizon = Horizon, Shore = 800,
        };
        // The factor given to Across repeats the one given to the layer, so change both together.
        book.Layer(new AreaLayer("peaks", 0.05f, 0.6f, 10, book.Across(0.05f, 180, 600), 0.6f), PaintPeaks);
        book.Layer(new AreaLayer("slopes", 0.22f, 0.36f, 20, book.Across(0.22f, 250, 760), 0.8f), PaintSlopes);
        book.Layer(new AreaLayer("lowtown", 0.5f, 0.16f, 60, book.Across(0.5f, 280, 800), 0.9f), PaintLowTown);
        book.Layer(new AreaLayer("ground", 1, 0, 790, new SKRect(0, Front - 10, Width, Low), 0.5f), PaintGround);
        // The lower bound leaves room for the base of the terrace wall, which reaches Front + 14,
        // and overlaps the ground layer.
        book.Layer(new AreaLayer("row", 1, 0, 800, new SKRect(0, -180, Width, Front + 30), 1), PaintRow);
        book.Layer(new AreaLayer("lanterns", 1.35f, 0, 100, book.Across(1.35f, -60, 300), 0.4f) { Blur = 4, Edge = AreaEdge.Top }, PaintLanterns);
        book.Layer(new AreaLayer("railing", 1.5f, 0, 110, book.Across(1.5f, 850, 1180), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintRailing);
        StreetThings.Paint(book);
        book.Lamps(ShopLights);
        return book;
    }
}
