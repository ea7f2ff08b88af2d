/*
 * Paints the open shops: bushes first, then three shops along the far side, one on the left side,
 * and the greenhouse. PaintShop builds a DollHouse, hands it one callback for the goods and one
 * for a window, then lays a rug. The goods painters draw in flat wall units with negative y
 * upwards, so they need not know where their shop stands; their widths, however, are fixed numbers
 * fitted to it.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Garden;

/// <content>The shopping street: letters and stamps, clothes, tea, and flowers across the way.</content>
internal static partial class GardenArea
{
    private static readonly Tint Board = Tint.Of("#c98f6a"), Iron = Tint.Of("#4c4a7a");

    private static readonly string[] Goods = ["#ff7f9a", "#ffd166", "#5fd0c0", "#8fa6ff", "#ffffff", "#ffa36a", "#c9a4f0"];

    private static void PaintShops(Scenery scene, LightBook lights)
    {
        var iso = new Iso(scene, Origin);
        // Bushes close the gaps behind.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(8.1f, 0.3f, 78), (8.5f, 0.5f, 62), (12.5f, 0.35f, 84), (0.4f, 4.3f, 64), (3.9f, 0.4f, 70)]) PaintBush(scene, iso.At(x, y), size);
        PaintShop(scene, iso, 4.4f, 7.6f, 2.4f, "#ffd7c4", "#f0b78a", "#ff8fa8", () => PaintLetters(scene));
        PaintShop(scene, iso, 8.9f, 12.1f, 2.4f, "#c9e4f2", "#e8c9a8", "#9fa8ff", () => PaintClothes(scene));
        PaintShop(scene, iso, 12.9f, Long, 2.2f, "#e4d4f4", "#e3bf9a", "#5fd0c0", () => PaintTea(scene));
        // The callbacks change places here, window first and pots second. The house measures 2.4
        // by 3.2 cells, and at 100 units to a cell the pot shelves, 288 wide, fit the longer side
        // but not the shorter.
        new DollHouse(scene, iso, 0, 4.9f, 2.4f, 8.1f, Tint.Of("#d8efcf"), Tint.Of("#e3bf9a")) { HasTiles = true }.Draw(
            () => DollHouse.DrawWindow(scene, 84, 68, 68, 34), () => PaintPots(scene));
        PaintRug(scene, iso, new Vector2(1.4f, 6.5f), "#ffd166");
        Greenhouse.Draw(scene, lights, iso.At(1.85f, 1.85f));
    }

    private static void PaintShop(Scenery scene, Iso iso, float x0, float x1, float deep, string wall, string floor, string rug, Action goods)
    {
        // The left edge at deep * 32 keeps the window, 78 wide, near the middle of its wall: for a
        // depth of 2.4 it starts at 76.8 of 240.
        new DollHouse(scene, iso, x0, 0, x1, deep, Tint.Of(wall), Tint.Of(floor)).Draw(goods, () => DollHouse.DrawWindow(scene, deep * 32, 76, 78, 30));
        PaintRug(scene, iso, new Vector2((x0 + x1) / 2 + 0.1f, 1.5f), rug);
    }

    private static void PaintRug(Scenery scene, Iso iso, Vector2 at, string colour) => iso.OnFloor(
        () =>
        {
            scene.Fill(Shape.Oval(at.X * 100, at.Y * 100, 66, 66), Tint.Of(colour));
            scene.Pencil.Stroke(Shape.Oval(at.X * 100, at.Y * 100, 54, 54), Tint.White, 5);
        }, 6);

    private static void PaintBush(Scenery scene, Vector2 foot, float size)
    {
        string[] greens = ["#4a9a7a", "#62b284", "#86ca90"];
        scene.Fill(Shape.Oval(foot.X + 6, foot.Y + 2, size * 0.72f, size * 0.24f), Tint.Of("#3f5f7a").Fade(0.28f));
        for (int tone = 0; tone < greens.Length; tone++)
        {
            for (int i = 0; i < 7; i++)
            {
                // Each lighter tone sits higher, farther left and on a smaller arc, as if lit from
                // the upper left: at size 100 the radii are 42, 32 and 22. Angles from -165 to -15
                // leave the underside open, so the dark oval after the loop has to close it.
                Vector2 at = foot + new Vector2(-tone * size * 0.07f, -size * (0.34f + tone * 0.07f)) + Motifs.Way(-165 + i * 25) * size * (0.42f - tone * 0.1f);
                scene.Fill(Shape.Oval(at.X, at.Y, size * 0.23f, size * 0.22f), Tint.Of(greens[tone]));
            }
        }

        scene.Fill(Shape.Oval(foot.X, foot.Y - size * 0.22f, size * 0.58f, size * 0.24f), Tint.Of(greens[0]));
        for (int i = 0; i < 9; i++)
            scene.Fill(Shape.Oval(foot.X + scene.Next(-0.45f, 0.4f) * size, foot.Y - size * scene.Next(0.25f, 0.8f), size * 0.06f, size * 0.06f), Tint.Of(i % 2 == 0 ? "#ffffff" : "#ff9ab8"));
    }

    /// <summary>Pigeonholes full of letters, and stamps as large as pictures.</summary>
    private static void PaintLetters(Scenery scene)
    {
        scene.Box(18, -156, 132, 106, Board, 4);
        for (int i = 0; i < 20; i++)
        {
            // The remainder is the column and the whole-number division the row: i = 13 goes to
            // column 3, row 2, at 98, -101.
            float x = 23 + i % 5 * 25, y = -151 + i / 5 * 25;
            scene.Box(x, y, 22, 21, Tint.Of("#8f5f56"), 2);
            if (scene.Chance(0.75f)) scene.Box(x + 2, y + 8, 18, 13, scene.Any(Goods), 1);
        }

        // The marks have fixed positions in the middle of their stamps. The second stamp starts at
        // 214, -136 and is 36 by 44, so its middle is 232, -114; move both together.
        SKPath[] marks = [Motifs.Heart(new Vector2(190, -126), 9), Motifs.Star(new Vector2(232, -114), 11), Motifs.NoteHead(new Vector2(274, -126), 9)];
        for (int i = 0; i < marks.Length; i++)
        {
            (float x, float y) = (172 + i * 42, -148 + i % 2 * 12);
            scene.Box(x, y, 36, 44, Tint.White, 3);
            scene.Box(x + 4, y + 4, 28, 36, Tint.Of(Goods[i * 2]), 2);
            scene.Fill(marks[i], Tint.White);
        }
    }

    /// <summary>Dresses on a rail, hats above it, a tall mirror.</summary>
    private static void PaintClothes(Scenery scene)
    {
        scene.Box(14, -150, 186, 6, Board, 2);
        for (int i = 0; i < 5; i++)
        {
            Tint hat = Tint.Of(Goods[i]);
            scene.Fill(Shape.Oval(34 + i * 37, -153, 16, 4.5f), hat.Shade);
            scene.Fill(Shape.Oval(34 + i * 37, -160, 10, 9), hat);
        }

        scene.Box(14, -126, 186, 4, Iron);
        for (int i = 0; i < 7; i++)
        {
            float x = 27 + i * 26;
            // Steps of 3 through seven colours meet each one once, in the order 1, 4, 0, 3, 6, 2,
            // 5.
            Tint cloth = Tint.Of(Goods[(i * 3 + 1) % 7]);
            scene.Fill(Shape.Polygon(new(x - 5, -122), new(x + 5, -122), new(x + 8, -96), new(x + 14, -58), new(x - 14, -58), new(x - 8, -96)), cloth);
            scene.Fill(Shape.Polygon(new(x + 1, -122), new(x + 5, -122), new(x + 8, -96), new(x + 14, -58), new(x + 3, -58)), cloth.Shade.Fade(0.6f));
        }

        scene.Box(228, -150, 62, 126, Tint.Of("#ffd98a"), 28);
        // The glass is inset by 6 on each side and its corner radius is 6 smaller too, so the
        // frame keeps an even width.
        scene.Gradient(Shape.Box(234, -144, 50, 114, 22), -144, -30, Tint.Of("#bfe0f6"), Tint.Of("#f2fbff"));
    }

    /// <summary>Tins on two shelves, cups on hooks below.</summary>
    private static void PaintTea(Scenery scene)
    {
        foreach (float shelf in (float[])[120, 78])
        {
            DollHouse.DrawShelf(scene, 14, shelf, 182);
            for (int i = 0; i < 8; i++)
            {
                Tint tin = scene.Any(Goods);
                // Shelf heights are positive while y grows downwards, so a tin 24 tall on the
                // shelf at 78 spans -102 to -78.
                scene.Box(20 + i * 22, -shelf - 24, 17, 24, tin, 3);
                scene.Box(20 + i * 22, -shelf - 16, 17, 7, Tint.White.Fade(0.85f));
            }
        }
    }

    private static void PaintPots(Scenery scene)
    {
        foreach (float shelf in (float[])[112, 62])
        {
            DollHouse.DrawShelf(scene, 16, shelf, 288);
            for (float x = 34; x < 300; x += 34)
            {
                // The limit of 4.99 keeps the cast within 0 to 4, the five entries of Petals. It
                // is drawn once per pot, so a plant has one colour.
                string blossom = Petals[(int)scene.Next(0, 4.99f)];
                // Four blobs form the lower row and three the upper; numbers 0, 3 and 6 are
                // leaves.
                for (int i = 0; i < 7; i++) scene.Fill(Shape.Oval(x + (i % 4 - 1.5f) * 7, -shelf - 23 - i / 4 * 9, 6, 6), Tint.Of(i % 3 == 0 ? "#6fbf7e" : blossom));
                scene.Fill(Shape.Polygon(new(x - 10, -shelf - 18), new(x + 10, -shelf - 18), new(x + 7, -shelf), new(x - 7, -shelf)), Tint.Of("#e08a64"));
            }
        }
    }
}
