/*
 * Paints a workshop wall full of clocks, with a bench in front of it. DrawWorkshop works from back
 * to front: wall, window, plant, clocks, shelf, and then the dimming and the beam of light over
 * all of them. The bench is handed to the Place as a method of its own, so that dimming is not
 * part of it. Each kind of clock draws its case first and then calls DrawDial, which picks its own
 * time.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The clockmaker's workshop: no two clocks agree.</summary>
internal static class Clockmaker
{
    public static readonly Place Workshop = new(DrawWorkshop, new Vector2(1180, 260), DrawBench);

    private static readonly Tint Gold = Tint.Of("#e8b85e"), Wood = Tint.Of("#96604e"), Cherry = Tint.Of("#a85a60"),
        Paper = Tint.Of("#fff4e0");

    private static void DrawWorkshop(Scenery scene)
    {
        Tint wall = Tint.Of("#a4c8bf");
        scene.Gradient(Shape.Box(0, 0, 1600, 640), 0, 640, wall.Light.Mix(wall, 0.6f), wall);
        // Stripes 30 wide stand 62 apart, so 32 of plain wall shows between them.
        for (int i = 0; i < 27; i++) scene.Box(i * 62, 0, 30, 640, wall.Shade.Fade(0.16f));
        Room.DrawBoards(scene, 640, 986, 104, Wood.Mix(wall, 0.25f));
        scene.Box(0, 630, 1600, 20, Wood.Light.Mix(wall, 0.3f), 5);

        SKRect pane = SKRect.Create(996, 104, 388, 432);
        Room.DrawView(scene, Shape.Box(pane.Left, pane.Top, pane.Width, pane.Height), new Vector2(1290, 240), 130);
        // The frame follows the view, so that its bars lie over the landscape; both take their
        // measures from pane.
        Room.DrawFrame(scene, pane, 2, 2, Wood);
        scene.Pencil.Part(new Ribbon([new(1052, 548), new(1060, 500), new(1048, 470)], 5, 3).Outline(), Tint.Of("#5fa87a"), 2);
        foreach (float turn in new[] { -150f, -100, -40 }) scene.Fill(
            Motifs.Leaf(new Vector2(1052, 480) + Motifs.Way(turn) * 26, 27, turn), Tint.Of("#5fa87a"));
        // The pot comes after stem and leaves because it hides the foot of the stem, which reaches
        // down to 548 inside it.
        scene.Pencil.Part(Shape.Polygon(new(1022, 506), new(1082, 506), new(1074, 550), new(1030, 550)), Tint.Of("#6a8ad0"), 6);

        DrawLongcase(scene, new Vector2(128, 250));
        DrawCuckoo(scene, new Vector2(352, 210));
        (float X, float Y, float Size)[] clocks = [(560, 150, 74), (760, 270, 98), (540, 356, 50), (892, 128, 46), (1502, 190, 66)];
        foreach ((float x, float y, float size) in clocks) DrawRound(scene, new Vector2(x, y), size);
        DrawShelf(scene);
        scene.Dim(new Vector2(1130, 330), 1250, scene.Hour.IsDark ? Tint.Of("#5a5a9c") : Tint.Of("#a8a8c8"));
        scene.Beam(new Vector2(1190, 300), new Vector2(640, 1000), 330, scene.Hour.Glow, scene.Hour.IsDark ? 0.12f : 0.32f);
    }

    /// <summary>
    /// Here size is the radius of the face, and marks, hands and strokes are shares of it, so a
    /// dial keeps its proportions at any size.
    /// </summary>
    private static void DrawDial(Scenery scene, Vector2 at, float size)
    {
        scene.Pencil.Part(Shape.Oval(at.X, at.Y, size, size), Paper, size * 0.09f);
        for (int i = 0; i < 12; i++)
        {
            Vector2 way = Motifs.Way(i * 30);
            scene.Line(Tint.Ink, size * (i % 3 == 0 ? 0.07f : 0.035f), at + way * size * 0.74f, at + way * size * 0.85f);
        }
        // One random angle sets both hands: the long one turns twelve times as far as the short
        // one. An angle of 50 gives 600 for the long hand, a full turn and 240 more.
        float time = scene.Next(0, 360);
        scene.Line(Tint.Ink, size * 0.085f, at, at + Motifs.Way(time) * size * 0.42f);
        scene.Line(Tint.Ink, size * 0.055f, at, at + Motifs.Way(time * 12) * size * 0.66f);
        scene.Pencil.Dot(at, size * 0.08f, Tint.Of("#ff5599"));
    }

    public static void DrawRound(Scenery scene, Vector2 at, float size)
    {
        scene.Fill(Shape.Oval(at.X - 9, at.Y + 15, size, size), Wood.Shade.Fade(0.28f));
        // A radius above 70 gets a golden case, a smaller one cherry wood: 74 is gold, 66 is not.
        // The dial takes 0.8 of the radius and leaves the rest as rim.
        scene.Pencil.Part(Shape.Oval(at.X, at.Y, size, size), size > 70 ? Gold : Cherry, size * 0.12f);
        DrawDial(scene, at, size * 0.8f);
    }

    /// <summary>As tall as a person, with a pendulum behind glass.</summary>
    private static void DrawLongcase(Scenery scene, Vector2 dial)
    {
        // Everything below is measured from the middle of the dial, so the whole clock moves with
        // that one point.
        Vector2 P(float x, float y) => dial + new Vector2(x, y);
        scene.Box(dial.X - 84, dial.Y - 90, 170, 760, Wood.Shade.Shade.Fade(0.3f), 10);
        scene.Pencil.Part(Shape.Box(dial.X - 74, dial.Y + 80, 148, 620, 6), Cherry, 14);
        // Each run begins at the point where the one before it ended, such as (-98, -84). Move
        // such a point in both runs, or the outline breaks.
        scene.Pencil.Part(
            Shape.Pieces(
                [P(-98, 96), P(-98, -84)], [P(-98, -84), P(-60, -96), P(0, -146), P(60, -96), P(98, -84)], [P(98, -84), P(98, 96)]),
            Cherry, 14);
        // This ledge, from 88 to 106 below the dial, covers the seam where the head ends at 96 in
        // front of the trunk.
        scene.Pencil.Part(Shape.Box(dial.X - 106, dial.Y + 88, 212, 18, 5), Cherry.Light.Mix(Cherry, 0.6f), 5);
        DrawDial(scene, dial, 76);
        scene.Pencil.Part(Shape.Box(dial.X - 46, dial.Y + 136, 92, 330, 12), Cherry.Shade.Shade, 8);
        scene.Line(Gold, 6, P(0, 140), P(16, 370));
        // The disc sits 14 below the end of the rod and 1 further right, which carries on the
        // rod's lean of 16 in 230.
        scene.Pencil.Part(Shape.Oval(dial.X + 17, dial.Y + 384, 30, 30), Gold, 8);
    }

    /// <summary>A little house with a bird at its door.</summary>
    public static void DrawCuckoo(Scenery scene, Vector2 at)
    {
        Vector2 P(float x, float y) => at + new Vector2(x, y);
        // Chains and weights go first, because the house, whose foot is at 82, must hide the chain
        // ends at 60.
        foreach ((float x, float length) in new[] { (-24f, 210f), (22, 160) })
        {
            scene.Line(Gold.Shade, 3, P(x, 60), P(x, length));
            scene.Pencil.Part(Shape.Oval(at.X + x, at.Y + length + 16, 10, 22), Wood, 5);
        }
        scene.Pencil.Part(Shape.Polygon(P(-66, 82), P(-66, -30), P(0, -92), P(66, -30), P(66, 82)), Tint.Of("#c98a64"), 12);
        foreach (int side in new[] { -1, 1 }) scene.Line(Tint.Of("#4f8f7c"), 21, P(side * 88, -12), P(0, -98));
        scene.Fill(Shape.Oval(at.X, at.Y - 40, 19, 22), Wood.Shade.Shade);
        scene.Pencil.Part(Shape.Oval(at.X + 3, at.Y - 36, 13, 12), Tint.Of("#5fb0e0"), 4);
        scene.Fill(Shape.Polygon(P(14, -40), P(30, -35), P(14, -31)), Tint.Of("#ffc24a"));
        DrawDial(scene, P(0, 30), 43);
    }

    private static void DrawShelf(Scenery scene)
    {
        Room.DrawShelf(scene, 250, 900, 540, Wood);
        string[] spines = ["#8a5a8c", "#5a78a8", "#d8806a", "#5f9a8c"];
        // Only the left edge is tested against 860, so a last book 30 wide that starts at 855 ends
        // at 885.
        for (float x = 270; x < 860;)
        {
            if (scene.Chance(0.2f))
            {
                scene.Pencil.Part(Motifs.Gear(new Vector2(x + 38, 503), 38, 11), Gold, 6);
                // The gear is 76 across, so a step of 86 leaves a gap of 10 before the next thing.
                x += 86;
                continue;
            }
            float width = scene.Next(16, 32), tall = scene.Next(58, 98);
            // The cast cuts the fraction off, so 0 to 3.99 gives the indices 0 to 3. Another
            // colour needs a higher bound here.
            scene.Pencil.Part(Shape.Box(x, 540 - tall, width, tall, 3), Tint.Of(spines[(int)scene.Next(0, 3.99f)]), 5);
            scene.Box(x + 2, 540 - tall * 0.8f, width - 4, 5, Gold.Fade(0.8f));
            x += width + 2;
        }
    }

    private static void DrawBench(Scenery scene)
    {
        Tint wood = Wood.Mix(scene.Hour.Near, 0.14f);
        scene.Gradient(Shape.Box(-10, 880, 1620, 120), 880, 986, wood, wood.Shade);
        scene.Box(-10, 868, 1620, 22, wood.Light.Mix(wood, 0.5f), 7);
        // A gear's middle lies 0.6 of its size above 872, so its rim dips below the edge of the
        // bench: size 30 has its middle at 854 and its lowest point at 884.
        foreach ((float x, float size) in new[] { (110f, 46f), (196, 30), (1296, 34), (1380, 52) })
            scene.Pencil.Part(Motifs.Gear(new Vector2(x, 872 - size * 0.6f), size, 12), Gold, 6);
        // The tools are drawn before their jar, which hides their lower ends at y 800; their tops
        // fan out and alternate between 724 and 704.
        for (int i = 0; i < 4; i++) scene.Line(Tint.Of("#d8dcec"), 8, new(1494 + i * 15, 800), new(1480 + i * 24, 724 - i % 2 * 20));
        scene.Pencil.Part(Shape.Box(1476, 790, 82, 84, 12), Tint.Of("#8888cc"), 10);
        scene.Box(1476, 812, 82, 10, Paper);
    }
}
