/*
 * Makes the thumbnails of owned things and the jackets of a song, each paired with the name of its
 * bundle. All yields the pairs. Of draws an icon on a note head and passes that drawing to Framed,
 * which lays the frame of the rarity beneath it. Other code in the assembly can call Of and Framed
 * for further things, and jackets go without a frame.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Interface;

/// <summary>Pictures of things that players own: a note head with an icon, in the frame of its rarity.</summary>
internal static class Thumbnails
{
    private const float Side = 160;

    /// <summary>
    /// Indexed by rarity - 1, so rarities run from 1 to 4. Another number fails only when the
    /// picture is drawn, not when it is made.
    /// </summary>
    private static readonly (SKColor From, SKColor To)[] Frames =
    [
        (new(0xC9, 0xD2, 0xE4), new(0xA9, 0xB5, 0xCC)),
        (new(0x8F, 0xD3, 0xF7), new(0x4B, 0xA8, 0xE8)),
        (new(0xFF, 0xD9, 0x78), new(0xFF, 0xAE, 0x1A)),
        (new(0xFF, 0x9C, 0xC4), new(0x8F, 0x7B, 0xE0)),
    ];

    /// <summary>Each with the bundle in which it lies.</summary>
    public static IEnumerable<(string Bundle, AtlasPicture Picture)> All()
    {
        yield return Of("thumbnail/common_material", "coin", "coins", Palette.Sun, 3);
        yield return Of("thumbnail/common_material", "virtual_coin", "circle-dollar-sign", Palette.Violet, 2);
        yield return Of("thumbnail/common_material", "jewel", "gem", Palette.Rose, 4);
        for (int rarity = 1; rarity <= 4; rarity++) yield return Of(
            "thumbnail/common_material", $"honor_{rarity}", "award", Palette.Sun, rarity);
        yield return Of("thumbnail/material", "material1", "leaf", Palette.Leaf, 1);
        yield return Of("thumbnail/material", "material2", "music", Palette.Sky, 2);
        yield return Of("thumbnail/material", "material3", "sparkles", Palette.Violet, 3);
        yield return Of("thumbnail/practice_ticket", "ticket1", "ticket", Palette.Mint, 2);
        // The file name is the same as in the line above; the bundle is what tells the two tickets
        // apart.
        yield return Of("thumbnail/skill_practice_ticket", "ticket1", "ticket", Palette.Violet, 3);
        yield return Of("thumbnail/boost_item", "boost_item1", "zap", Palette.Sun, 2);
        yield return Of("thumbnail/total_power", "total_power", "trending-up", Palette.Mint, 2);
        yield return Of("thumbnail/character_rank_exp", "character_rank_exp", "medal", Palette.Rose, 2);
        yield return Of("thumbnail/avatar_motion", "avatar_motion_wave", "hand", Palette.Rose, 1);
        yield return ("thumbnail/music_jacket", Jacket("jacket_ferry", Palette.Sky, Palette.Rose, "ship"));
        // The same jacket again, since it is filed under two bundles.
        yield return ("music/jacket/jacket_ferry", Jacket("jacket_ferry", Palette.Sky, Palette.Rose, "ship"));
    }

    internal static (string Bundle, AtlasPicture Picture) Of(string bundle, string file, string icon, SKColor color, int rarity) =>
        Framed(bundle, file, rarity, brush =>
        {
            // Large enough to be told apart in a row of 48 pixels.
            brush.Note(Side / 2, Side / 2 + 2, 136, Palette.Mix(color, Palette.Ink, 0.28f), Palette.Mix(color, Palette.Ink, 0.28f));
            // The dark head lies 2 units below the middle and this one 2 above, so a dark edge of
            // 4 shows beneath it.
            brush.Note(Side / 2, Side / 2 - 2, 136, Palette.Mix(color, SKColors.White, 0.3f), color);
            brush.Icon(icon, Side / 2, Side / 2 - 2, 84, SKColors.White);
        });

    /// <param name="draw">Draws the thing on a square of 160 units.</param>
    internal static (string Bundle, AtlasPicture Picture) Framed(
        string bundle, string file, int rarity, Action<Brush> draw) => (bundle, new(file, Side, Side, brush =>
    {
        (SKColor from, SKColor to) = Frames[rarity - 1];
        // Nearly white, with 14 percent of the frame's second colour left in it.
        SKColor ground = Palette.Mix(to, SKColors.White, 0.86f);
        brush.Box(SKRect.Create(0, 0, Side, Side), Side / 4, from, to);
        // Inset by 8 with a radius smaller by 8, 40 - 8 = 32, so the frame is equally wide along
        // sides and corners.
        brush.Box(SKRect.Create(8, 8, Side - 16, Side - 16), Side / 4 - 8, ground, ground);
        // Comes last, so that the thing lies over frame and ground and may reach across the rim.
        draw(brush);
    }));

    /// <summary>A sky, rings like those of a record, and a thing of the town.</summary>
    private static AtlasPicture Jacket(string file, SKColor from, SKColor to, string icon) => new(file, Side, Side, brush =>
    {
        brush.Box(SKRect.Create(0, 0, Side, Side), 0, from, to);
        // The rings grow from 26 to 106 in steps of 20 while their alpha falls from 110 to 38.
        // With more than seven rings the alpha would drop below 0 and wrap round in the byte.
        for (int ring = 0; ring < 5; ring++) brush.Ring(
            Side / 2, Side * 0.62f, 26 + 20 * ring, 5, SKColors.White.WithAlpha((byte)(110 - 18 * ring)));
        // Drawn over the rings and about the same centre, 0.62 × 160 = 99.2, so it hides their
        // middle and gives the icon a light ground.
        brush.Note(Side / 2, Side * 0.62f, 84, SKColors.White, Palette.Mist);
        brush.Icon(icon, Side / 2, Side * 0.62f, 46, Palette.Mix(from, Palette.Ink, 0.3f));
    });
}
