/*
 * Draws the floating gardens as one sign for the map, in a slanted view. Draw sets a small scale,
 * makes one Iso and hands it to the helpers, which place things by squares of the floor and by
 * height. The order runs from below upwards and from back to front: mist, stone sides, hanging
 * leaves, lawn, ways, beds, shops, glass house and fountain. Shops and glass house also enter
 * their shapes in the light book, inside the same Within, so that light and picture share one
 * scale.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Map;

/// <summary>The floating gardens from above: an island of stone with a glass house, three shops without roofs and beds in rows.</summary>
internal static class MapGarden
{
    /// <summary>
    /// Long and Deep count squares of the floor; Thick and Tall are heights in drawing units. Size
    /// shrinks everything at the end, so a wall of 150 stands about 35 high on the map.
    /// </summary>
    private const float Long = 12, Deep = 9, Thick = 74, Tall = 150, Size = 0.235f;

    private static readonly Tint Grass = Tint.Of("#a5d98a"), Stone = Tint.Of("#f6e2cc"), Masonry = Tint.Of("#e9cfc0"), Frame = Tint.Of("#fffdf8");

    private static readonly string[] Flowers = ["#ff8fb0", "#ffffff", "#ffd166", "#c9a4f0", "#ff9b6a"];

    public static void Draw(Scenery scene, LightBook lights) => lights.Within(scene.Canvas, new Vector2(-36, -128), Size, () =>
    {
        var iso = new Iso(scene, default);
        // A pale floor ten units below the stone and about half a square larger on each side, so
        // that a rim of it shows under the island.
        scene.Fill(iso.Floor(-0.4f, -0.4f, Long + 0.5f, Deep + 0.5f, -Thick - 10), Tint.White.Fade(0.55f));
        scene.Fill(iso.WallX(Deep, 0, Long, -Thick, 0), Masonry);
        scene.Fill(iso.WallY(Long, 0, Deep, -Thick, 0), Masonry.Shade);
        for (int i = 0; i < 34; i++)
        {
            // Even leaves hang from one front edge and odd ones from the other, at most 34 below
            // the top and so well within the stone's 74. The lawn is laid afterwards and covers
            // what reaches above the edge.
            Vector2 at = i % 2 == 0 ? iso.At(scene.Next(0, Long), Deep, -scene.Next(0, 34)) : iso.At(Long, scene.Next(0, Deep), -scene.Next(0, 34));
            scene.Fill(Motifs.Leaf(at, 22, scene.Next(50, 130)), Tint.Of(i % 3 == 0 ? "#8fce8a" : "#5fae80"));
        }

        scene.Fill(iso.Floor(0, 0, Long, Deep), Grass);
        // One pale stripe, half a square wide, at the start of each of the twelve squares.
        for (float x = 0; x < Long; x++) scene.Fill(iso.Floor(x, 0, x + 0.5f, Deep), Grass.Light.Fade(0.35f));
        DrawWays(scene, iso);
        foreach ((float x, float y, float wide, float deep) in ((float, float, float, float)[])[(9.2f, 4.6f, 2.4f, 1.7f), (9.2f, 6.9f, 2.4f, 1.7f), (0.5f, 7, 1.6f, 1.6f), (4.4f, 7.5f, 3, 1.2f)])
            DrawBed(scene, iso, x, y, wide, deep);
        // The shops end at a depth of 2.1 and the way across begins at 2.5, so a strip of lawn
        // remains before them. The first covers 4 to 6.9 of the length, the second 8 to 10.9.
        DrawShop(scene, lights, iso, 4, 0, "#ffd7c4", "#ff7f9f");
        DrawShop(scene, lights, iso, 8, 0, "#c9e4f2", "#8f86c4");
        DrawGlassHouse(scene, lights, iso.At(1.7f, 2.3f));
        DrawFountain(scene, iso.At(6, 5));
    });

    private static void DrawWays(Scenery scene, Iso iso)
    {
        // One way runs across behind the middle; the other two branch off it and reach the front
        // edge. They share the depth of 4, so no lawn shows between them.
        foreach ((float x0, float y0, float x1, float y1) in ((float, float, float, float)[])[(2.6f, 2.5f, Long, 4), (2.6f, 4, 4, Deep), (7.7f, 4, 9, Deep)]) scene.Fill(iso.Floor(x0, y0, x1, y1), Stone);
        iso.OnFloor(() =>
        {
            // On the floor a square measures a hundred units, so this round place is centred on
            // square 6, 5, where the fountain is put at the end. The widest ring has radius 200
            // and stays inside the stone's 230.
            scene.Fill(Shape.Oval(600, 500, 230, 230), Stone);
            for (int ring = 0; ring < 4; ring++) scene.Pencil.Stroke(Shape.Oval(600, 500, 104 + ring * 32, 104 + ring * 32), Tint.White, 9);
        });
    }

    private static void DrawBed(Scenery scene, Iso iso, float x, float y, float wide, float deep)
    {
        scene.Fill(iso.Floor(x - 0.1f, y - 0.1f, x + wide + 0.1f, y + deep + 0.1f), Tint.Of("#fff4e6"));
        scene.Fill(iso.Floor(x, y, x + wide, y + deep), Tint.Of("#7fae7a"));
        int row = 0;
        // Starts a little inside the bed. A depth of 1.7 takes five rows, at 0.2, 0.56, 0.92, 1.28
        // and 1.64.
        for (float along = 0.2f; along < deep; along += 0.36f, row++)
        {
            for (float across = 0.15f; across < wide; across += 0.3f)
            {
                Vector2 at = iso.At(x + across, y + along, 12);
                // A row has one colour, and the next row takes the next one. The bed's own
                // position shifts the start: at 9.2 it begins with the fifth colour, at 0.5 with
                // the first.
                scene.Fill(Shape.Oval(at.X, at.Y, 14, 12), Tint.Of(Flowers[(row + (int)x) % Flowers.Length]));
            }
        }
    }

    /// <summary>Two walls and what is sold between them; at night it glows like a stage.</summary>
    private static void DrawShop(Scenery scene, LightBook lights, Iso iso, float x, float y, string paper, string goods)
    {
        // In squares of the floor. Wide must leave room for the four goods at the back wall, the
        // last of which ends at 2.56.
        const float Wide = 2.9f, Inside = 2.1f;
        Tint wall = Tint.Of(paper), cloth = Tint.Of(goods);
        SKPath floor = iso.Floor(x, y, x + Wide, y + Inside, 4), left = iso.WallY(x, y, y + Inside, 4, Tall), back = iso.WallX(y, x, x + Wide, 4, Tall);
        scene.Fill(floor, Tint.Of("#f0c8a0"));
        scene.Fill(left, wall.Shade.Mix(wall, 0.5f));
        scene.Fill(back, wall);
        // The corner is named twice, so that the closed outline runs back along the walls. Without
        // the second one a white line would cross the open side of the shop.
        scene.Pencil.Stroke(Shape.Polygon(iso.At(x, y + Inside, Tall), iso.At(x, y, Tall), iso.At(x + Wide, y, Tall), iso.At(x, y, Tall)), Tint.White, 12);
        // Neighbours alternate between a block from 30 to 84 and one from 52 to 100, all of them
        // below the wall's top at 150.
        for (int i = 0; i < 4; i++) iso.Block(x + 0.3f + i * 0.62f, y + 0.06f, x + 0.7f + i * 0.62f, y + 0.3f, 30 + i % 2 * 22, 84 + i % 2 * 16, Tint.Of(Flowers[i]));
        iso.Block(x + 0.8f, y + 1.1f, x + 2.2f, y + 1.5f, 4, 58, cloth);
        foreach (SKPath part in (SKPath[])[floor, left, back]) lights.Add(part, Tint.Of("#ffb765"), 0.13f, 12, 0.42f);
    }

    /// <summary>
    /// Unlike the shops this one works in flat picture units round its foot; only that foot comes
    /// from the slanted floor.
    /// </summary>
    private static void DrawGlassHouse(Scenery scene, LightBook lights, Vector2 foot)
    {
        const float Radius = 205, High = 250;
        // Two curves, the roof and the rounded front. The second starts where the first ends and
        // leads back to its start, so both points have to be changed in both lists.
        SKPath dome = Shape.Pieces(
            [new(foot.X - Radius, foot.Y - 20), new(foot.X - Radius * 0.86f, foot.Y - High * 0.62f), new(foot.X, foot.Y - High - 30), new(foot.X + Radius * 0.86f, foot.Y - High * 0.62f), new(foot.X + Radius, foot.Y - 20)],
            [new(foot.X + Radius, foot.Y - 20), new(foot.X + Radius * 0.7f, foot.Y + 52), new(foot.X, foot.Y + 84), new(foot.X - Radius * 0.7f, foot.Y + 52), new(foot.X - Radius, foot.Y - 20)]);
        scene.Gradient(dome, foot.Y - High, foot.Y + 80, Tint.Of("#e4fbf4"), Tint.Of("#8fd8c4"));
        // Bushes may reach 220 from the middle, while the glass ends at 205, so the planting is
        // cut off at the dome.
        scene.Pencil.Within(dome, () =>
        {
            for (int i = 0; i < 26; i++)
            {
                Vector2 at = foot + new Vector2(scene.Next(-170, 170), scene.Next(-110, 50));
                scene.Fill(Shape.Oval(at.X, at.Y, scene.Next(28, 50), scene.Next(26, 46)), Tint.Of(i % 3 == 0 ? "#92d694" : i % 3 == 1 ? "#5aae8c" : "#6fc08c"));
            }

            for (int i = 0; i < 22; i++) scene.Pencil.Dot(foot + new Vector2(scene.Next(-160, 160), scene.Next(-120, 50)), 13, Tint.Of(Flowers[i % Flowers.Length]));
        });
        // Five ribs meet at the top. Their feet follow the rounded front: 78 below the foot point
        // in the middle, 58 for the next two and 2 above it for the outer ones.
        for (int i = -2; i <= 2; i++) scene.Line(Frame, 13, new(foot.X + i * 92, foot.Y + 78 - i * i * 20), new(foot.X + i * 84, foot.Y - High * 0.5f), new(foot.X, foot.Y - High - 26));
        scene.Line(Frame, 13, new(foot.X - Radius * 0.94f, foot.Y - 90), new(foot.X, foot.Y - 34), new(foot.X + Radius * 0.94f, foot.Y - 90));
        // Drawn after the planting and outside its limits, so the frame keeps its full width and
        // hides the cut edges.
        scene.Pencil.Stroke(dome, Frame, 15);
        scene.Fill(Motifs.Flower(new Vector2(foot.X, foot.Y - High - 54), 46), Tint.Of("#ff88aa"));
        lights.Add(dome, Tint.Of("#ffcf8a"), 0.18f, 16, 0.5f);
    }

    private static void DrawFountain(Scenery scene, Vector2 at)
    {
        scene.Fill(Shape.Oval(at.X, at.Y, 100, 50), Tint.White);
        scene.Fill(Shape.Oval(at.X, at.Y - 4, 82, 38), Tint.Of("#7fd0de"));
        scene.Box(at.X - 10, at.Y - 96, 20, 92, Stone, 6);
        scene.Fill(Shape.Oval(at.X, at.Y - 92, 44, 18), Tint.White);
        scene.Fill(Motifs.NoteHead(new Vector2(at.X, at.Y - 132), 36), Tint.Of("#ffc94a"));
    }
}
