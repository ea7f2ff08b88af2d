/*
 * Puts the deck together as an AreaBook: Paint sets its bounds, registers one painter per layer,
 * adds the things and the lamps, and returns the book. The painters share the measures and colours
 * declared here, and each receives a Scenery to draw on and a LightBook.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Deck;

/// <summary>The night ferry from stern to bow: saloon, dance floor, bridge, and the sea on the other side of the rail.</summary>
internal static partial class DeckArea
{
    /// <summary>
    /// Floor is both the foot of the houses and the back edge of the planks. Low lies 10 below the
    /// area's Bounds, so the planks reach past its lower edge.
    /// </summary>
    private const float Width = 3600, Low = 1420, Floor = 752, Horizon = 500;

    private static readonly Tint Warm = Tint.Of("#ffbe72"), Iron = Tint.Of("#4c4a7a"), Enamel = Tint.Of("#fffaf4"), Teal = Tint.Of("#2fa8a8"), Navy = Tint.Of("#44519c"), Rose = Tint.Of("#ff6f8f");

    /// <summary>
    /// Has to stay below Warm, since static fields are set in the order of the text.
    /// </summary>
    private static readonly LampPool[] Lights =
    [
        new(new(480, 775), 260, 130, Warm, 0.13f), new(new(900, 775), 300, 130, Warm, 0.15f), new(new(1180, 700), 150, 200, Warm, 0.2f),
        new(new(1800, 860), 620, 150, Warm.Mix(Tint.Of("#000000"), 0.2f), 0.12f), new(new(2700, 775), 320, 130, Warm, 0.17f), new(new(3260, 790), 230, 110, Warm, 0.22f),
    ];

    public static AreaBook Paint(string name)
    {
        var book = new AreaBook(name)
        {
            Middle = 1800, Bounds = new SKRect(0, -340, Width, 1410), Horizon = Horizon, Shore = 860, SeaFlow = 5,
        };
        book.Layer(new AreaLayer("coast", 0.04f, 0.58f, 10, book.Across(0.04f, 300, 520), 0.6f), PaintCoast);
        book.Layer(new AreaLayer("shore", 0.12f, 0.4f, 20, book.Across(0.12f, 280, 540), 1), PaintShore);
        book.Layer(new AreaLayer("farside", 0.86f, 0.1f, 700, book.Across(0.86f, -330, 780), 0.8f), PaintFarSide);
        book.Layer(new AreaLayer("floor", 1, 0, 790, new SKRect(0, Floor - 10, Width, Low), 0.5f), PaintFloor);
        // The extra 30 leaves room for walls, which end 20 below their foot, and for the bulwark,
        // which ends 14 below Floor.
        book.Layer(new AreaLayer("houses", 1, 0, 800, new SKRect(0, -150, Width, Floor + 30), 1), PaintHouses);
        book.Layer(new AreaLayer("bulbs", 1.35f, 0, 100, book.Across(1.35f, -60, 260), 0.4f) { Blur = 4, Edge = AreaEdge.Top }, PaintBulbs);
        book.Layer(new AreaLayer("ropes", 1.5f, 0, 110, book.Across(1.5f, 820, 1180), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintRopes);
        DeckThings.Paint(book);
        book.Lamps(Lights);
        return book;
    }
}
