/*
 * Enters small pictures in the AreaBook by name, each with a function that paints it around its
 * own origin, with y growing downwards. Such a function may run after Paint has ended, so it holds
 * copies of the loop values it uses. Figures are built from back to front, as later shapes cover
 * earlier ones, and Pencil.Within cuts shading off at an outline. Lantern can also be called from
 * elsewhere; it adds its paper to the LightBook, and its kind chooses the sign.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>What every area needs: the sky, shadows, steam, birds, sails and a cat.</summary>
internal static class SharedThings
{
    public static void Paint(AreaBook book)
    {
        book.Thing("cat", 50, 90, 40, 8, (scene, _) => Cat(scene));
        // The cat is painted without a tail; this one has its root at the origin and its tip 40
        // above.
        book.Thing("tail", 8, 46, 34, 6, (scene, _) => scene.Pencil.Brush(
            Tint.Of("#5a4f86"), 11, Taper.End, new Vector2(0, 0), new Vector2(16, -4), new Vector2(24, -22), new Vector2(16, -40)));
        book.Thing("sail_white", 90, 190, 90, 26, (scene, _) => Sail(scene, "#fffaf2", "#ffd9c0", "#4a5fa8", "#ff5f8f"));
        book.Thing("sail_rose", 90, 190, 90, 26, (scene, _) => Sail(scene, "#ff8fa8", "#ffb7c0", "#fff4e6", "#ffffff"));
        book.Thing("sail_sun", 90, 190, 90, 26, (scene, _) => Sail(scene, "#ffcf6a", "#ffe3a4", "#2f8f98", "#ffffff"));
        float[] lifts = [-0.62f, -0.2f, 0.26f, -0.12f];
        for (int i = 0; i < lifts.Length; i++)
        {
            // Copied for the lambda: a for loop has one i for all its rounds, and a lambda run
            // after the loop would find it at 4, past the end of lifts.
            float lift = lifts[i];
            book.Thing($"gull{i}", 60, 46, 60, 40, (scene, _) => Gull(scene, lift));
        }
        book.Thing("lantern", 46, 10, 46, 120, (scene, lights) => Lantern(scene, lights, "cups"));
        book.Thing("puff", 40, 40, 40, 40, (scene, _) => Soft(scene, 40, Tint.White));
        book.Thing("shadow", 64, 64, 64, 64, (scene, _) => Soft(scene, 62, Tint.White));
        book.Thing("glow", 128, 128, 128, 128, (scene, _) => Soft(scene, 128, Tint.White));
        book.Thing("sun", 110, 110, 110, 110, (scene, _) => scene.Gradient(Shape.Oval(0, 0, 98, 98), -98, 98, Tint.White, Tint.Of("#fffbe8"), Tint.Of("#ffeab8")));
        book.Thing("moon", 70, 70, 70, 70, (scene, _) => Moon(scene));
        book.Thing("star", 12, 12, 12, 12, (scene, _) =>
        {
            scene.Fill(Motifs.Star(Vector2.Zero, 11, 0, 4, 0.16f), Tint.White);
            scene.Pencil.Dot(Vector2.Zero, 2.6f, Tint.White);
        });
        for (int i = 0; i < 4; i++)
        {
            // Copied like lift above. With i itself, clouds painted after the loop would all skip
            // 20 numbers.
            int kind = i;
            book.Thing($"cloud{i}", 60, 170, 560, 70, (scene, _) =>
            {
                // Cloud 0 skips nothing, cloud 3 skips 15 numbers. DrawOne gets the same arguments
                // each time, so this is all that sets the clouds apart here.
                for (int skip = 0; skip < kind * 5; skip++) scene.Next(0, 1);
                Clouds.DrawOne(scene, new Vector2(0, 0), 400, 1);
            });
        }
    }

    /// <summary>
    /// With a radius of 40 the colour is full in the middle, 0.72 at 12, 0.24 at 26 and gone at 40,
    /// so the circle shows no edge.
    /// </summary>
    private static void Soft(Scenery scene, float radius, Tint colour)
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                SKPoint.Empty, radius, [colour.Fade(1), colour.Fade(0.72f), colour.Fade(0.24f), colour.Fade(0)], [0, 0.3f, 0.65f, 1], SKShaderTileMode.Clamp),
        };
        scene.Canvas.DrawCircle(0, 0, radius, paint);
    }

    private static void Moon(Scenery scene)
    {
        Tint pale = Tint.Of("#fff6d8");
        SKPath disc = Shape.Oval(0, 0, 56, 56);
        // The shade fills the whole disc first. The pale disc is as large but moved by 8 and -6,
        // which leaves a sickle of shade at the lower left; without Within it would stick out at
        // the upper right.
        scene.Fill(disc, pale.Shade);
        scene.Pencil.Within(disc, () =>
        {
            scene.Fill(Shape.Oval(8, -6, 56, 56), pale);
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-14, -11, 11), (17, 12, 14), (8, -28, 7), (-6, 28, 8)])
                scene.Fill(Shape.Oval(x, y, size, size), Tint.Of("#eedfae").Fade(0.75f));
        });
    }

    private static void Cat(Scenery scene)
    {
        Tint fur = Tint.Of("#5a4f86");
        scene.Fill(Shape.Pieces([new(-26, 2), new(-24, -30), new(-10, -54), new(12, -40), new(26, 2)], [new(26, 2), new(-26, 2)]), fur);
        scene.Fill(Shape.Oval(-12, -62, 20, 17), fur);
        foreach (float x in (float[])[-29f, -5]) scene.Fill(Shape.Polygon(new(x - 2, -68), new(x + 3, -91), new(x + 13, -72)), fur);
        scene.Fill(Shape.Oval(-20, -2, 9, 5), Tint.White);
        scene.Fill(Shape.Oval(0, -2, 9, 5), Tint.White);
        scene.Fill(Shape.Oval(-12, -34, 9, 14), Tint.White.Fade(0.9f));
        // The eyes at -20 and -5 have their middle at -12.5, where the nose sits, so the three
        // move together.
        foreach (float x in (float[])[-20f, -5])
        {
            scene.Fill(Shape.Oval(x, -63, 3.6f, 4.6f), Tint.Of("#ffe08a"));
            scene.Fill(Shape.Oval(x, -63, 1.4f, 4), Tint.Of("#2f2a55"));
        }
        scene.Fill(Shape.Oval(-12.5f, -56, 2.4f, 1.8f), Tint.Of("#ff9ab0"));
    }

    /// <summary>
    /// The hull comes after mast and sails: the mast's foot is at 0, behind the hull, whose upper
    /// edge is at -14 there.
    /// </summary>
    private static void Sail(Scenery scene, string sail, string second, string hull, string mark)
    {
        Tint main = Tint.Of(sail), fore = Tint.Of(second), body = Tint.Of(hull);
        scene.Line(Tint.Of("#8a6f7e"), 5, new(0, 0), new(0, -182));
        scene.Fill(Shape.Pieces([new(6, -176), new(46, -108), new(74, -34)], [new(74, -34), new(6, -38)]), main);
        // The same outline as in the fill above, so both change together. Shading and seams run to
        // 90 and 80, past the sail's corner at 74, and are cut off here.
        scene.Pencil.Within(Shape.Pieces([new(6, -176), new(46, -108), new(74, -34)], [new(74, -34), new(6, -38)]), () =>
        {
            scene.Fill(Shape.Polygon(new(40, -180), new(90, -30), new(52, -30)), main.Shade.Fade(0.55f));
            foreach (float y in (float[])[-70f, -110]) scene.Line(main.Shade.Fade(0.7f), 2, new(6, y), new(80, y + 8));
        });
        scene.Fill(Motifs.NoteHead(new Vector2(26, -78), 12), Tint.Of(mark));
        scene.Fill(Shape.Pieces([new(-6, -164), new(-34, -96), new(-62, -34)], [new(-62, -34), new(-6, -40)]), fore);
        SKPath shape = Shape.Pieces([new(-84, -26), new(0, -14), new(86, -30)], [new(86, -30), new(62, 6), new(0, 12), new(-60, 6), new(-84, -26)]);
        scene.Fill(shape, body);
        scene.Pencil.Within(shape, () =>
        {
            scene.Box(-100, -4, 200, 30, body.Shade);
            scene.Line(Tint.White, 5, new(-84, -20), new(0, -8), new(86, -24));
        });
        scene.Fill(Shape.Polygon(new(0, -182), new(0, -168), new(-24, -176)), Tint.Of("#ff5f8f"));
    }

    /// <summary>
    /// A negative lift raises the wings. At -0.62 the tips are at -0.62 * 42 + 8, about -18; at
    /// 0.26 they hang at about 19.
    /// </summary>
    private static void Gull(Scenery scene, float lift)
    {
        foreach (int side in (int[])[-1, 1])
        {
            scene.Pencil.Brush(Tint.White, 12, Taper.End, new Vector2(0, 0), new Vector2(side * 24, lift * 30 - 4), new Vector2(side * 54, lift * 42 + 8));
            // Begins further out but ends at the same tip as the white stroke, so a change to one
            // tip needs the other.
            scene.Pencil.Brush(Tint.Of("#8f93c0"), 6, Taper.End, new Vector2(side * 30, lift * 33 - 1), new Vector2(side * 42, lift * 38 + 2), new Vector2(side * 54, lift * 42 + 8));
        }
        scene.Fill(Shape.Oval(0, 2, 13, 6.4f), Tint.White);
        scene.Fill(Shape.Polygon(new(-12, 0), new(-21, 3), new(-12, 5)), Tint.Of("#ffb04a"));
    }

    public static void Lantern(Scenery scene, LightBook lights, string kind)
    {
        scene.Box(-2, -4, 4, 24, Tint.Of("#4c4a7a"));
        // Centre 56 and half height 36 put the paper from 20 to 92. The caps, at 18 to 26 and 87
        // to 95, cover its ends and so come after it.
        SKPath paper = Shape.Oval(0, 56, 40, 36);
        scene.Pencil.Part(paper, Tint.Of("#ffffff"), 7);
        scene.Pencil.Within(paper, () =>
        {
            for (int i = -2; i <= 2; i++) scene.Pencil.Stroke(Shape.Oval(0, 56, MathF.Abs(i) * 17, 38), Tint.Of("#e6dcea"), 2);
        });
        lights.Add(paper, Tint.Of("#ffb45a"), 0.1f, 26, 0.42f);
        scene.Box(-20, 18, 40, 8, Tint.Of("#ee5f85"), 3);
        scene.Box(-20, 87, 40, 8, Tint.Of("#ee5f85"), 3);
        scene.Line(Tint.Of("#ee5f85"), 4, new(0, 94), new(0, 110));
        // What the shop sells.
        Tint ink = Tint.Of("#444466");
        // A known shop paints its sign and returns. Any other kind, "cups" among them, goes on to
        // the cup below, so a misspelt one shows a cup and raises no error.
        switch (kind)
        {
            case "stamps":
                scene.Box(-20, 42, 40, 28, ink, 4);
                scene.Line(Tint.White, 3, new(-18, 45), new(0, 58), new(18, 45));
                return;
            case "clothes":
                scene.Fill(Shape.Polygon(new(-8, 34), new(8, 34), new(7, 50), new(20, 78), new(-20, 78), new(-7, 50)), ink);
                return;
            case "flowers":
                scene.Fill(Motifs.Flower(new Vector2(0, 56), 22), ink);
                scene.Pencil.Dot(new Vector2(0, 56), 6, Tint.White);
                return;
        }
        scene.Box(-15, 46, 24, 22, Tint.Of("#444466"), 6);
        scene.Pencil.Stroke(Shape.Oval(12, 56, 7, 7), Tint.Of("#444466"), 4);
        scene.Line(Tint.Of("#444466"), 3, new(-7, 41), new(-4, 37), new(-7, 32));
        scene.Line(Tint.Of("#444466"), 3, new(2, 41), new(5, 37), new(2, 32));
    }
}
