/*
 * Builds the book of the harbour: it sets the measures of the area, registers seven painted layers
 * with the methods of this class, lets HarbourThings add the single objects and then adds the
 * pools of shop light. Horizon and Quay are shared by the layers, so moving either shifts ground,
 * houses and edge together.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Harbour;

/// <summary>The harbour to walk in: the old town on its hill, five houses on the quay, and the sea.</summary>
internal static partial class HarbourArea
{
    private const float Horizon = 486, Quay = 752;

    /// <summary>
    /// Has to stay above ShopLights: static fields are set in textual order, and the pools would
    /// otherwise get an unset tint.
    /// </summary>
    private static readonly Tint Warm = Tint.Of("#ffb765");

    /// <summary>
    /// The pools lie before the record shop, café, net shop, arch and ferry café, and have to move
    /// with those houses.
    /// </summary>
    private static readonly LampPool[] ShopLights =
    [
        new(new(380, 760), 230, 130, Warm, 0.16f), new(new(870, 760), 260, 140, Warm, 0.13f), new(new(1090, 750), 150, 110, Warm, 0.2f),
        new(new(614, 690), 130, 150, Warm, 0.12f), new(new(3010, 740), 300, 150, Warm, 0.16f),
    ];

    public static AreaBook Paint(string name)
    {
        var book = new AreaBook(name)
        {
            Middle = 1440, Bounds = new SKRect(0, -340, Width, 1410), Horizon = Horizon, Shore = Quay + 30,
        };
        book.Layer(new AreaLayer("hills", 0.06f, 0.62f, 10, new SKRect(-160, 220, 3340, 500), 0.6f), PaintHills);
        book.Layer(new AreaLayer("bay", 0.16f, 0.42f, 20, new SKRect(1900, 190, 3450, 512), 1), PaintBay);
        book.Layer(new AreaLayer("oldtown", 0.45f, 0.2f, 60, new SKRect(-40, -330, 1700, 770), 0.9f), PaintOldTown);
        book.Layer(new AreaLayer("ground", 1, 0, 790, new SKRect(0, Quay - 10, Width, Low), 0.5f), PaintGround);
        book.Layer(new AreaLayer("quay", 1, 0, 800, new SKRect(0, -120, Width, Quay + 30), 0.95f), PaintQuay);
        book.Layer(new AreaLayer("bulbs", 1.4f, 0, 100, new SKRect(-460, -60, End, 240), 0.4f) { Blur = 5, Edge = AreaEdge.Top }, PaintBulbs);
        book.Layer(new AreaLayer("flowers", 1.4f, 0, 110, new SKRect(-460, 880, End, 1180), 0.4f) { Blur = 5, Edge = AreaEdge.Bottom }, PaintFlowers);
        HarbourThings.Paint(book);
        book.Lamps(ShopLights);
        return book;
    }
}
