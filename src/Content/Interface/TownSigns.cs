/*
 * Lists named pictures for an atlas, each with its size and the code that paints it. All yields
 * the entries, and each of them carries a callback that works on a Brush. Rimmed and Lantern lay a
 * white shape beneath the coloured one to get a rim, while Kind sets a bare icon in a square of 48
 * by 48.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Interface;

/// <summary>The few signs in the picture of the town: a lantern over a shop, a note head over whoever has news, one before a door.</summary>
internal static class TownSigns
{
    private static readonly SKColor Paper = new(0xFF, 0xF4, 0xDC), Glow = new(0xFF, 0xD9, 0x8F);

    public static IEnumerable<AtlasPicture> All() =>
    [
        new("lantern", 96, 132, Lantern),
        new("badge", 34, 30, brush => Rimmed(brush, 17, 15, 26, Palette.Rose)),
        new("note", 96, 84, brush => Rimmed(brush, 48, 42, 82, Palette.Mint)),
        new("door", 96, 84, brush =>
        {
            Rimmed(brush, 48, 42, 82, Palette.Mint);
            brush.Icon("door-open", 48, 42, 44, SKColors.White);
        }),
        new("news", 84, 74, brush =>
        {
            Rimmed(brush, 42, 37, 72, Palette.Rose);
            brush.Text("!", 42, 37, 50, SKColors.White);
        }),
        new("arrow", 48, 48, brush => brush.Icon("arrow-right", 24, 24, 44, SKColors.White)),
        Kind("icon_shop", "shopping-basket"), Kind("icon_shopMusic", "disc-3"), Kind("icon_shopCostume", "shirt"), Kind("icon_shopMovie", "clapperboard"),
        Kind("icon_shopAnotherVocal", "mic-vocal"), Kind("icon_shopStamp", "sticker"),
    ];

    private static AtlasPicture Kind(string name, string icon) => new(name, 48, 48, brush => brush.Icon(icon, 24, 24, 44, Palette.Ink));

    /// <summary>White all around, so that it stands out from any wall at any hour.</summary>
    private static void Rimmed(Brush brush, float x, float y, float width, SKColor color)
    {
        // The white note must come first: it is ten wider than the coloured one laid over it, so a
        // width of 82 gives white out to 92, in a picture 96 wide.
        brush.Note(x, y, width + 10, SKColors.White, SKColors.White);
        brush.Note(x, y, width, Palette.Mix(color, SKColors.White, 0.25f), color);
    }

    private static void Lantern(Brush brush)
    {
        // Two passes over the same boxes: first all in white and grown by 4, then in colour at
        // true size. The body shrinks from 92 wide to 84, which leaves 4 of white on either side.
        foreach ((float grow, SKColor paper, SKColor low, SKColor caps) in new[] { (4f, SKColors.White, SKColors.White, SKColors.White), (0, Paper, Glow, Palette.Rose) })
        {
            brush.Box(SKRect.Create(46 - grow / 2, 2, 4 + grow, 26), 2, caps, caps);
            brush.Box(SKRect.Create(6 - grow, 24 - grow, 84 + grow * 2, 88 + grow * 2), 40, paper, low);
            brush.Box(SKRect.Create(28 - grow, 18 - grow, 40 + grow * 2, 10 + grow * 2), 5, caps, caps);
            brush.Box(SKRect.Create(28 - grow, 108 - grow, 40 + grow * 2, 10 + grow * 2), 5, caps, caps);
        }
        brush.Box(SKRect.Create(46, 116, 4, 14), 2, Palette.Rose, Palette.Rose);
    }
}
