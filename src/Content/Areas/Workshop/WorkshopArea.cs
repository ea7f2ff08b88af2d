/*
 * Assembles the whole area: Paint makes the book, registers the layers with their painters as
 * callbacks, lets WorkshopThings add the things and then sets the pools of lamplight. The measures
 * and tints here are shared by the painters of this class. House and town are both counted in
 * cells from Origin, with the street at a negative height.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Workshop;

/// <summary>The clockmaker's house with its roof lifted off: rooms full of clocks around a yard whose floor tells the time, and the roofs of the town below.</summary>
internal static partial class WorkshopArea
{
    /// <summary>In cells.</summary>
    private const float Long = 14, Deep = 10;

    /// <summary>How far down the street lies.</summary>
    private const float Street = -158;

    /// <summary>
    /// The book, the rooms, the town and the lamp pools all start from this point, which keeps them
    /// aligned.
    /// </summary>
    private static readonly Vector2 Origin = new(1600, 400);

    private static readonly Tint Warm = Tint.Of("#ffb765"), Brass = Tint.Of("#f0b95a"), Wood = Tint.Of("#c98f6a"), Dark = Tint.Of("#8a5a5f"), Cream = Tint.Of("#fff6e6"), Iron = Tint.Of("#4c4a7a");

    public static AreaBook Paint(string name)
    {
        var book = new AreaBook(name) { Middle = 1800, MiddleHeight = 840, Bounds = new SKRect(0, -80, 3600, 1960), Origin = Origin, Horizon = -80, Shore = 1960, HasSky = false };
        // The factor 0.93 goes both to the layer and to Across, so the two must change together.
        book.Layer(new AreaLayer("town", 0.93f, 0.16f, 10, book.Across(0.93f, -80, 1960), 0.5f), PaintTown);
        book.Layer(new AreaLayer("floor", 1, 0, 2300, new SKRect(500, 390, 3130, 1860), 0.75f), PaintFloor);
        book.Layer(new AreaLayer("rooms", 1, 0, 2400, new SKRect(500, 180, 3130, 1340), 1), PaintRooms);
        book.Layer(new AreaLayer("chains", 1.3f, 0, 100, book.Across(1.3f, -60, 300), 0.4f) { Blur = 5, Edge = AreaEdge.Top }, PaintChains);
        book.Layer(new AreaLayer("bench", 1.45f, 0, 110, book.Across(1.45f, 840, 1180), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintBench);
        WorkshopThings.Paint(book);
        // Has no scene to draw on; it serves only to turn cells into positions with At.
        var iso = new Iso(null!, Origin);
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(2.6f, 1.7f, 0.12f), (8, 1.5f, 0.15f), (12.6f, 1.4f, 0.18f), (1.4f, 6.9f, 0.14f)])
            book.Lamps(new LampPool(iso.At(x, y, 70), 350, 250, Warm, turn));
        // These pools lie at -100, which is 58 above the street.
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(4.4f, Deep, 0.2f), (9.6f, Deep, 0.24f), (Long, 5, 0.28f)])
            book.Lamps(new LampPool(iso.At(x, y, -100), 260, 170, Warm, turn));
        return book;
    }
}
