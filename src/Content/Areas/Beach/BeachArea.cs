/*
 * Builds the whole beach as an AreaBook: it sets the bounds, registers each layer with its
 * painter, then adds the things and the lamp pools. The measures and tints kept here are shared by
 * the painters of the same class, so a change to them reaches several layers.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Beach;

/// <summary>The flea market on the beach: huts on stilts, blankets full of old things, a fire by night, and a pier with a big wheel.</summary>
internal static partial class BeachArea
{
    private const float Width = 3600, Low = 1420, Shore = 742, Horizon = 500;

    private static readonly Tint Warm = Tint.Of("#ffb765"), Iron = Tint.Of("#4c4a7a"), Cream = Tint.Of("#fff6e6"), Sand = Tint.Of("#ffe6c0"), LowSand = Tint.Of("#eebfa2"), Wood = Tint.Of("#d9a878");

    /// <summary>
    /// Warm is read while this list is built, and static fields are filled in the order written, so
    /// Warm must stay above it.
    /// </summary>
    private static readonly LampPool[] Lights =
    [
        new(new(190, 790), 190, 110, Warm, 0.14f), new(new(420, 790), 190, 110, Warm, 0.17f), new(new(650, 790), 190, 110, Warm, 0.2f), new(new(2860, 790), 190, 110, Warm, 0.18f),
        new(new(3090, 790), 190, 110, Warm, 0.21f), new(new(3350, 800), 240, 120, Warm, 0.15f), new(new(2110, 900), 520, 200, Tint.Of("#ff9a4a"), 0.13f),
    ];

    public static AreaBook Paint(string name)
    {
        var book = new AreaBook(name) { Middle = 1760, Bounds = new SKRect(0, -340, Width, 1410), Horizon = Horizon, Shore = Shore + 30 };
        // The 0.05 stands twice, in the layer and in Across; change both together. Pier, bulbs and
        // grass follow the same pattern.
        book.Layer(new AreaLayer("isles", 0.05f, 0.6f, 10, book.Across(0.05f, 330, 520), 0.6f), PaintIsles);
        book.Layer(new AreaLayer("pier", 0.34f, 0.2f, 160, book.Across(0.34f, 330, 660), 0.9f), PaintPier);
        book.Layer(new AreaLayer("sand", 1, 0, 790, new SKRect(0, Shore - 60, Width, Low), 0.5f), PaintSand);
        book.Layer(new AreaLayer("huts", 1, 0, 800, new SKRect(0, 330, Width, 850), 1), PaintHuts);
        book.Layer(new AreaLayer("bulbs", 1.35f, 0, 100, book.Across(1.35f, -60, 260), 0.4f) { Blur = 4, Edge = AreaEdge.Top }, PaintBulbs);
        book.Layer(new AreaLayer("grass", 1.5f, 0, 110, book.Across(1.5f, 800, 1180), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintGrass);
        BeachThings.Paint(book);
        book.Lamps(Lights);
        return book;
    }
}
