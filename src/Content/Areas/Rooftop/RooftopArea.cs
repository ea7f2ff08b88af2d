/*
 * Builds the rooftop area's book: its bounds, its layers, its things and its pools of lamplight.
 * Paint adds the layers with factors rising from 0.05 for the peaks to 1.5 for the lavender, each
 * with the method that paints it. RooftopThings then adds the separate things, and the lamps come
 * last. The colours kept here are shared by the painters of this class.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Rooftop;

/// <summary>The upper station of the cable cars: a terrace on the roofs, with the whole town below and the mountains right behind.</summary>
internal static partial class RooftopArea
{
    /// <summary>
    /// Edge is where terrace and tiles meet: the tiles begin 10 above it and the terrace ends 30
    /// below, so they overlap by 40.
    /// </summary>
    private const float Width = 3600, Low = 1420, Edge = 752, Horizon = 610;

    private static readonly Tint Warm = Tint.Of("#ffb765"), Iron = Tint.Of("#4c4a7a"), Cream = Tint.Of("#fff4e4"), Brick = Tint.Of("#e0856a"), Rose = Tint.Of("#ff6f8f"), Teal = Tint.Of("#2fa8a0");

    private static readonly string[] Walls = ["#ffd9b3", "#f9bda4", "#fff0d6", "#c9e6da", "#f7c9d4", "#ffe0a0", "#d6cdf0", "#bcd9f2"], Roofs = ["#d9795f", "#c9708a", "#e08a62", "#8f86c4"];

    private static readonly LampPool[] Lights =
    [
        new(new(360, 770), 280, 140, Warm, 0.14f), new(new(2820, 640), 420, 280, Warm, 0.12f), new(new(2820, 800), 460, 150, Warm, 0.12f),
    ];

    public static AreaBook Paint(string name)
    {
        var book = new AreaBook(name) { Middle = 1760, Bounds = new SKRect(0, -340, Width, 1410), Horizon = Horizon, Shore = 860 };
        // The factor is given twice, to the layer and to Across, and both must agree; change them
        // together. Layers with factor 1 give their rectangle directly.
        book.Layer(new AreaLayer("peaks", 0.05f, 0.5f, 10, book.Across(0.05f, 60, 680), 0.7f), PaintPeaks);
        book.Layer(new AreaLayer("valley", 0.18f, 0.4f, 20, book.Across(0.18f, 440, 800), 0.8f), PaintValley);
        book.Layer(new AreaLayer("roofs", 0.45f, 0.2f, 60, book.Across(0.45f, 330, 830), 0.9f), PaintRoofs);
        book.Layer(new AreaLayer("tiles", 1, 0, 790, new SKRect(0, Edge - 10, Width, Low), 0.5f), PaintTiles);
        book.Layer(new AreaLayer("terrace", 1, 0, 800, new SKRect(0, -60, Width, Edge + 30), 1), PaintTerrace);
        book.Layer(new AreaLayer("pennants", 1.35f, 0, 100, book.Across(1.35f, -60, 260), 0.4f) { Blur = 4, Edge = AreaEdge.Top }, PaintPennants);
        book.Layer(new AreaLayer("lavender", 1.5f, 0, 110, book.Across(1.5f, 830, 1180), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintLavender);
        RooftopThings.Paint(book);
        book.Lamps(Lights);
        return book;
    }
}
