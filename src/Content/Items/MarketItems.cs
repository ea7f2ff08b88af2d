/*
 * Paints five things for the town, each by a public method that fills an ItemBook with a beat, a
 * shadow, pieces and their curves. Bow, Cone, Awning and Parasol are shared drawings that paint
 * into the scene of whichever piece calls them, so they register nothing and the caller's bounds
 * must have room for them. Within a painter later shapes cover earlier ones, so the order of the
 * lines matters. A curve has to use the name of its piece and end at Beat, in the pose it began
 * with.
 */
using SkiaSharp;
using Velmo.Content.Areas;
using Velmo.Content.Drawing;

namespace Velmo.Content.Items;

/// <summary>What the market on the beach sells, a thing for each colour of cards.</summary>
internal static class MarketItems
{
    private static readonly Tint Wood = Tint.Of("#d9a070"), Brass = Tint.Of("#f4bf52"), Iron = Tint.Of("#4c4a7a"), Rose = Tint.Of("#ff7f9f");

    public static void RibbonStall(ItemBook book)
    {
        book.Beat = 1.6f;
        book.Shadow(270);
        book.Piece("stall", Vector2.Zero, new SKRect(-150, -262, 150, 14), (scene, _) =>
        {
            foreach (float x in (float[])[-112f, 112]) scene.Pencil.Part(Shape.Box(x - 6, -214, 12, 216, 4), Wood, 4);
            scene.Pencil.Part(Shape.Box(-118, -78, 236, 80, 8), Tint.Of("#ffd9e4"), 9);
            for (int i = 0; i < 5; i++) Bow(scene, -88 + i * 44, -36, 15, Tint.Of(i % 2 == 0 ? "#ff7f9f" : "#fffaf2"));
            scene.Pencil.Part(Shape.Box(-128, -92, 256, 18, 6), Wood.Light.Mix(Wood, 0.4f), 4);
            string[] rolls = ["#ff6f91", "#ffd166", "#6fd0c6", "#8f7be0"];
            for (int i = 0; i < rolls.Length; i++)
            {
                // A roll and its white end must move together: the end is centred at -85, which is
                // the left edge of -102 plus half the width of 34.
                scene.Pencil.Part(Shape.Box(-102 + i * 54, -124, 34, 32, 6), Tint.Of(rolls[i]), 5);
                scene.Pencil.Part(Shape.Oval(-85 + i * 54, -124, 17, 6), Tint.White, 3);
            }
            // The awning comes last to cover the tops of the posts: they begin at -214, and it
            // reaches from -244 down to -188.
            Awning(scene, -134, 134, -244, "#ff7f9f");
        });
        string[] ribbons = ["#ff6f91", "#ffd166", "#fffaf2", "#6fd0c6", "#8f7be0"];
        for (int i = 0; i < ribbons.Length; i++)
        {
            // Locals of one turn of the loop, so that each painter keeps its own place and colour.
            // The ribbons hang at -80 to 80, 40 apart.
            float x = -80 + i * 40;
            Tint colour = Tint.Of(ribbons[i]);
            book.Piece($"ribbon{i}", new(x, -192), new SKRect(x - 24, -196, x + 24, -128), (scene, _) =>
            {
                scene.Pencil.Brush(colour, 8, Taper.None, new Vector2(x, -192), new Vector2(x + 6, -170), new Vector2(x - 6, -150), new Vector2(x + 3, -134));
                Bow(scene, x, -188, 10, colour);
            }, "AreaSway");
            // Neighbours move against each other: at 0.4 the even ribbons are drawn out to 1.25
            // while the odd ones shrink to 0.8. The pivot is at the upper end, so only what hangs
            // below it moves.
            book.Stretch($"ribbon{i}", "0:1", i % 2 == 0 ? "0:1 0.4:1.25 0.8:1 1.2:1.25 1.6:1" : "0:1 0.4:0.8 0.8:1 1.2:0.8 1.6:1");
        }
    }

    public static void IceCart(ItemBook book)
    {
        book.Beat = 1.2f;
        book.Shadow(240);
        book.Piece("cart", Vector2.Zero, new SKRect(-140, -150, 150, 14), (scene, _) =>
        {
            Tint body = Tint.Of("#6fb8f0");
            scene.Line(Iron, 7, new(104, -92), new(136, -104));
            scene.Pencil.Part(Shape.Box(-104, -112, 208, 84, 16), body, 10);
            scene.Box(-96, -78, 192, 10, Tint.White);
            for (int i = 0; i < 3; i++) Cone(scene, -56 + i * 56, -62, 0.62f, Tint.Of(i switch { 0 => "#ff9ab8", 1 => "#fff3d0", _ => "#a8ecd8" }));
            scene.Pencil.Part(Shape.Box(-112, -126, 224, 18, 8), Tint.White, 4);
            foreach (float x in (float[])[-58f, 58])
            {
                scene.Pencil.Part(Shape.Oval(x, -20, 25, 25), Tint.White, 4);
                scene.Pencil.Stroke(Shape.Oval(x, -20, 15, 15), Rose, 4);
                scene.Pencil.Dot(new Vector2(x, -20), 5, Iron);
            }
        });
        // The pivot is the foot of the pole, at the top of the cart, so the whole roof rocks from
        // there.
        book.Piece("roof", new(0, -122), new SKRect(-130, -292, 130, -118), (scene, _) =>
        {
            scene.Pencil.Part(Shape.Box(-4, -250, 8, 128, 3), Tint.White, 3);
            Parasol(scene, 0, -226, 112, 56, "#6fb8f0");
        });
        // The cone's point lies at -128 + 6 * 1.3, about -120, close to the pivot at -124, so it
        // sways on its tip. The cherry ends near -211, inside the bounds.
        book.Piece("giant", new(-62, -124), new SKRect(-104, -222, -20, -118), (scene, _) => Cone(scene, -62, -128, 1.3f, Tint.Of("#ff9ab8")));
        book.Turn("giant", "0:0 0.3:9 0.6:0 0.9:-9 1.2:0");
        // The roof leans against the giant cone: at 0.3 it is at -2 degrees while the cone is at
        // 9, and at 0.9 both are reversed.
        book.Turn("roof", "0:0 0.3:-2 0.6:0 0.9:2 1.2:0");
    }

    public static void WhiteParasol(ItemBook book)
    {
        book.Beat = 3;
        book.Shadow(250);
        book.Piece("chair", Vector2.Zero, new SKRect(-140, -120, 130, 14), (scene, _) =>
        {
            foreach ((float from, float to) in ((float, float)[])[(-76, -44), (64, 40), (-20, 22)]) scene.Pencil.Part(Shape.Tube(new(from, 0), new(to, -46), 4.6f, 4.6f), Wood, 3);
            SKPath cloth = Shape.Pieces([new(-118, -108), new(-76, -56), new(-10, -36), new(92, -48)], [new(92, -48), new(94, -34)], [new(94, -34), new(-14, -20), new(-86, -42), new(-130, -98)]);
            scene.Pencil.Part(cloth, Tint.White, 6);
            scene.Pencil.Within(cloth, () =>
            {
                // Each stripe starts above the cloth and ends below it, at -120 and 0, and shifts
                // 16 to the right on the way. Drawing within the cloth's path keeps them to its
                // shape.
                for (int i = 0; i < 7; i++) scene.Line(Tint.Of("#7fd8c4"), 9, new(-128 + i * 34, -120), new(-112 + i * 34, 0));
            });
            scene.Pencil.Part(Shape.Blob(new(-112, -108), new(-88, -102), new(-78, -84), new(-96, -80), new(-114, -92)), Tint.Of("#ffd166"), 5);
        });
        book.Piece("parasol", new(34, -2), new SKRect(-120, -320, 190, 8), (scene, _) =>
        {
            scene.Pencil.Part(Shape.Tube(new(34, 0), new(34, -262), 5, 4), Wood, 3);
            Parasol(scene, 34, -222, 142, 72, "#fffdf6", "#e9f6f0");
            // The dots run from -100 to about 169, just inside the canopy, which spans 34 - 142 =
            // -108 to 34 + 142 = 176. Every second one sits 4 lower.
            for (int i = 0; i < 13; i++) scene.Pencil.Dot(new Vector2(-100 + i * 22.4f, -211 + (i % 2) * 4), 3.6f, Tint.Of("#7fd8c4"));
        });
        book.Turn("parasol", "0:0 0.8:5 1.5:0 2.2:-4 3:0");
    }

    public static void BalloonStand(ItemBook book)
    {
        book.Beat = 1;
        book.Shadow(150);
        (string Name, (float X, float Y, string Colour)[] Balloons)[] bunches =
        [
            ("left", [(-62, -262, "#6fd0c6"), (-36, -316, "#ffd166"), (-84, -206, "#ff7f9f")]), ("right", [(62, -256, "#8f7be0"), (38, -318, "#ff9a5a"), (82, -202, "#6fb8f0")]),
            ("middle", [(0, -276, "#ff5f8a"), (-18, -216, "#fffaf2"), (24, -212, "#ffd166")]),
        ];
        foreach ((string name, (float X, float Y, string Colour)[] balloons) in bunches)
        {
            // The three bunches share one pivot, the knot at (0, -84) where their strings meet,
            // and one set of bounds wide enough for any of them.
            book.Piece(name, new(0, -84), new SKRect(-126, -366, 126, -80), (scene, _) =>
            {
                // All strings go first, so that no string crosses a balloon of its own bunch. Each
                // bends at half the balloon's x before it runs to the knot.
                foreach (var balloon in balloons) scene.Line(Iron, 1.8f, new(balloon.X, balloon.Y + 30), new(balloon.X * 0.5f, -136), new(0, -84));
                foreach ((float x, float y, string colour) in balloons)
                {
                    Tint tint = Tint.Of(colour);
                    // The knot goes under the balloon, whose lower edge at y + 34 hides the tip at
                    // y + 30.
                    scene.Pencil.Part(Shape.Polygon(new(x - 6, y + 40), new(x, y + 30), new(x + 6, y + 40)), tint, 2);
                    scene.Pencil.Part(Shape.Oval(x, y, 29, 34), tint, 7);
                    scene.Fill(Shape.Oval(x - 11, y - 13, 5, 9), Tint.White.Fade(0.8f));
                }
            }, "AreaSway");
            // The middle bunch rises at 0.25 and the outer two at 0.75, half a beat apart.
            book.Stretch(name, "0:1", name == "middle" ? "0:1 0.25:1.08 0.5:1 1:1" : "0:1 0.5:1 0.75:1.08 1:1");
        }
        book.Piece("stand", Vector2.Zero, new SKRect(-70, -104, 70, 14), (scene, _) =>
        {
            scene.Pencil.Part(Shape.Pieces([new(-44, -78), new(-54, 2)], [new(-54, 2), new(54, 2)], [new(54, 2), new(44, -78)]), Tint.Of("#ffb84a"), 9);
            for (int i = -1; i <= 1; i++) scene.Pencil.Part(Motifs.Star(new Vector2(i * 30, -34), 12), Tint.White, 2);
            scene.Pencil.Part(Shape.Box(-54, -92, 108, 18, 8), Tint.Of("#ee5f85"), 5);
        });
    }

    public static void FortuneBox(ItemBook book)
    {
        book.Beat = 2;
        book.Shadow(170);
        Tint body = Tint.Of("#7a62cc");
        book.Piece("box", Vector2.Zero, new SKRect(-100, -292, 100, 14), (scene, lights) =>
        {
            scene.Pencil.Part(Shape.Box(-66, -20, 132, 24, 7), body.Shade, 5);
            scene.Pencil.Part(Shape.Box(-58, -226, 116, 208, 12), body, 10);
            // One path serves for the gradient, the light and the brass rim, so that a change of
            // its shape reaches all three.
            SKPath glass = Shape.Box(-44, -210, 88, 96, 40);
            scene.Gradient(glass, -210, -114, Tint.Of("#2f2a68"), Tint.Of("#6a4fb0"));
            lights.Add(glass, Tint.Of("#c79aff"), 0.1f, 20, 0.6f);
            scene.Pencil.Stroke(glass, Brass, 6);
            scene.Pencil.Part(Shape.Pieces([new(-78, -218), new(-58, -252), new(0, -272), new(58, -252), new(78, -218)], [new(78, -218), new(-78, -218)]), Brass, 8);
            for (int i = 0; i < 5; i++)
            {
                SKPath bulb = Shape.Oval(-58 + i * 29, -226, 6, 6);
                scene.Fill(bulb, Tint.Of("#fff1c4"));
                lights.Add(bulb, Tint.Of("#ffd07a"), 0.1f, 14, 1);
            }
            scene.Pencil.Part(Motifs.Star(new Vector2(0, -278), 14), Tint.Of("#ff7fb0"), 3);
            scene.Pencil.Part(Shape.Box(-30, -90, 24, 7, 3), Iron, 2);
            scene.Pencil.Part(Shape.Box(4, -96, 38, 22, 4), Tint.Of("#fff6e4"), 3);
            foreach (float y in (float[])[-62f, -46]) scene.Box(-40, y, 80, 5, body.Light.Fade(0.6f), 2);
        });
        // The pivot is the centre of the star, so it spins on the spot; any other place would make
        // it circle.
        book.Piece("star", new(0, -160), new SKRect(-34, -194, 34, -126), (scene, _) =>
        {
            scene.Pencil.Haze(new Vector2(0, -160), 32, 32, Tint.Of("#e4c8ff"));
            scene.Pencil.Part(Motifs.Star(new Vector2(0, -160), 22), Brass, 4);
        });
        // Ending at 360 looks the same as 0, so the loop has no visible jump. The star lingers
        // between 0.7 and 1.2, where it turns 40 degrees at 80 a second, against 200 or more
        // before and after.
        book.Turn("star", "0:0 0.7:160 1.2:200 2:360");
    }

    private static void Bow(Scenery scene, float x, float y, float size, Tint colour)
    {
        // The two loops mirror each other about x and reach 1.15 times the size, so a size of 15
        // takes 17.25 to either side. The knot is drawn afterwards to cover where they meet.
        foreach (int side in (int[])[-1, 1]) scene.Pencil.Part(Shape.Blob(new(x, y), new(x + side * size, y - size * 0.7f), new(x + side * size * 1.15f, y + size * 0.5f)), colour, 3);
        scene.Pencil.Part(Shape.Oval(x, y, size * 0.3f, size * 0.34f), colour.Shade, 2);
    }

    private static void Cone(Scenery scene, float x, float y, float size, Tint ice)
    {
        // Everything scales with size, line widths included, so the small cones on the cart and
        // the giant one look alike. From the tip to the top of the cherry it measures 70 times
        // size: about 43 at 0.62 and 91 at 1.3.
        scene.Pencil.Part(Shape.Polygon(new(x - 16 * size, y - 30 * size), new(x + 16 * size, y - 30 * size), new(x, y + 6 * size)), Tint.Of("#f0b060"), 4 * size);
        scene.Pencil.Part(Shape.Oval(x, y - 40 * size, 20 * size, 18 * size), ice, 5 * size);
        scene.Pencil.Dot(new Vector2(x + 4 * size, y - 59 * size), 5 * size, Tint.Of("#ee3f6a"));
    }

    private static void Awning(Scenery scene, float left, float right, float top, string colour)
    {
        const int stripes = 8;
        // From -134 to 134 each stripe is 268 / 8 = 33.5 wide. The corner radius of 0.46 stays
        // under half the width and rounds the lower ends.
        float width = (right - left) / stripes;
        for (int i = 0; i < stripes; i++)
            scene.Pencil.Part(Shape.Box(left + i * width, top, width, 56, width * 0.46f), i % 2 == 0 ? Tint.Of(colour) : Tint.White, 4);
        // Drawn last to hide the rounded upper corners: it reaches 16 below the top, and the
        // corners of a stripe 33.5 wide end at 15.4.
        scene.Pencil.Part(Shape.Box(left - 4, top - 6, right - left + 8, 22, 8), Tint.Of(colour).Shade, 4);
    }

    private static void Parasol(Scenery scene, float x, float y, float reach, float height, string colour, string other = "#fffaf2")
    {
        // An odd number gives both outer panels the main colour.
        const int panels = 7;
        for (int i = 0; i < panels; i++)
        {
            // With x 0 and a reach of 112 the panels are 32 wide: the first spans -112 to -80, the
            // last 80 to 112.
            float from = x - reach + i * 2 * reach / panels, to = from + 2 * reach / panels;
            // Both seams use the same formula, so a panel's right seam falls on the left seam of
            // the next. The middle point is a weighted mean of edge and centre: for an edge at
            // -112 and x 0 it lies at -70. The hem dips 13 between seams.
            SKPath panel = Shape.Pieces([new(x, y - height), new((from + x * 0.6f) / 1.6f, y - height * 0.62f), new(from, y)], [new(from, y), new((from + to) / 2, y + 13), new(to, y)], [new(to, y), new((to + x * 0.6f) / 1.6f, y - height * 0.62f), new(x, y - height)]);
            scene.Pencil.Part(panel, Tint.Of(i % 2 == 0 ? colour : other), 5);
        }
        scene.Pencil.Part(Shape.Oval(x, y - height - 3, 6, 7), Tint.Of("#ffd166"), 2);
    }
}
