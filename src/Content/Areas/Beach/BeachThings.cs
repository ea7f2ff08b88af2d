/*
 * Draws the separate things of the beach and registers them by name in the area's book, next to
 * those that the town and shared sets add. Each painter draws round an origin of its own, with y
 * growing downward, so what stands tall has negative y. Shapes are laid back to front, and many
 * seams and line ends rely on being covered by a later one. Of the things painted here only the
 * wheel and the balloon use the light book; the other painters are wrapped in lambdas that drop
 * it.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Beach;

/// <summary>What stands and lies on the beach, and what moves there.</summary>
internal static class BeachThings
{
    private static readonly Tint Iron = Tint.Of("#4c4a7a"), Cream = Tint.Of("#fff6e6"), Wood = Tint.Of("#d9a878"), Brass = Tint.Of("#f0b95a");

    public static void Paint(AreaBook book)
    {
        TownThings.Paint(book);
        TownBoats.Paint(book);
        // The four numbers fit the reach of a drawing to the left, above, to the right and below
        // its origin: the castle's flag rises to -140, and 144 is given. A drawing that grows
        // needs larger ones.
        book.Thing("bigwheel", 250, 250, 250, 250, BigWheel);
        book.Thing("blanket_records", 170, 110, 170, 40, (scene, _) => Blanket(scene, "#ff8f9f", Records));
        book.Thing("blanket_toys", 170, 120, 170, 40, (scene, _) => Blanket(scene, "#5fb8b8", Toys));
        book.Thing("gramophone", 90, 200, 110, 16, (scene, _) => Gramophone(scene));
        book.Thing("rack", 130, 210, 130, 14, (scene, _) => Rack(scene));
        book.Thing("rowboat", 188, 136, 188, 18, (scene, _) => Rowboat(scene));
        book.Thing("campfire", 90, 40, 90, 30, (scene, _) => Logs(scene));
        book.Thing("crab", 40, 40, 40, 8, (scene, _) => Crab(scene));
        book.Thing("balloon", 130, 270, 130, 40, Balloon);
        book.Thing("castle", 90, 144, 92, 8, (scene, _) => Castle(scene));
        book.Thing("dolphin", 70, 60, 70, 60, (scene, _) => Deck.DeckThings.Dolphin(scene));
        SharedThings.Paint(book);
    }

    /// <summary>Ten cabins. At night each has a colour of its own.</summary>
    private static void BigWheel(Scenery scene, LightBook lights)
    {
        const int Cabins = 10;
        string[] colours = ["#ff7f8f", "#ffd166", "#5fd0c0", "#8fa6ff", "#ffa36a"];
        foreach (float radius in (float[])[150, 128, 60]) scene.Pencil.Stroke(Shape.Oval(0, 0, radius, radius), Cream, radius > 100 ? 5 : 4);
        for (int i = 0; i < Cabins; i++)
        {
            // Spokes are 36 degrees apart and next lies halfway, at 18, which gives the slanting
            // struts from ring 128 out to ring 150.
            Vector2 way = Motifs.Way(i * 360f / Cabins), next = Motifs.Way((i + 0.5f) * 360f / Cabins);
            scene.Line(Cream, 4, way * 12, way * 150);
            scene.Line(Cream.Fade(0.8f), 2.4f, way * 128, next * 150);
            // Ten cabins share five colours, so i and i + 5, which face each other across the hub,
            // are alike.
            Tint colour = Tint.Of(colours[i % 5]);
            SKPath cabin = Shape.Oval(way.X * 164, way.Y * 164, 20, 20);
            scene.Fill(cabin, colour);
            scene.Fill(Shape.Oval(way.X * 164 - 4, way.Y * 164 - 4, 9, 9), Cream);
            lights.Add(cabin, colour, 0.1f, 18, 0.85f);
            // These small bulbs go into the light book alone; the scene gets no paint for them.
            foreach (float bulb in (float[])[52, 84, 116]) lights.Add(Shape.Oval(way.X * bulb, way.Y * bulb, 3.4f, 3.4f), Tint.Of("#ffe2a0"), 0.1f, 9, 1);
        }

        // Comes last, since the spokes begin at 12 and this hub of 16 hides their ends.
        scene.Fill(Shape.Oval(0, 0, 16, 16), Tint.Of("#ff7f8f"));
    }

    private static void Blanket(Scenery scene, string code, Action<Scenery> finds)
    {
        Tint cloth = Tint.Of(code);
        SKPath shape = Shape.Polygon(new(-134, -26), new(134, -26), new(162, 30), new(-162, 30));
        scene.Fill(shape, cloth);
        scene.Pencil.Within(shape, () =>
        {
            // Stripes sit 34 apart at the far edge and 39 at the near one, which makes them fan
            // out toward the viewer. They overshoot the cloth, and Within trims them.
            for (int i = 0; i < 9; i++) scene.Fill(Shape.Polygon(new(-150 + i * 34, -30), new(-134 + i * 34, -30), new(-142 + i * 39, 34), new(-162 + i * 39, 34)), Cream.Fade(0.55f));
            scene.Box(-170, 20, 340, 5, Cream.Fade(0.8f));
        });
        // Runs after the trimmed part, so that the goods may rise above the cloth.
        finds(scene);
    }

    private static void Records(Scenery scene)
    {
        string[] sleeves = ["#ffd166", "#8fa6ff", "#ff9fb0", "#5fd0c0", "#fffaf0", "#c9a4f0"];
        for (int box = 0; box < 2; box++)
        {
            float x = -112 + box * 96;
            // The offset is (i % 3) * 4, so the tops step through -66, -70 and -74. The box goes
            // on afterwards and hides the lower ends.
            for (int i = 0; i < 7; i++) scene.Box(x + 5 + i * 9, -66 - i % 3 * 4, 12, 50, Tint.Of(sleeves[(i + box) % 6]), 2);
            scene.Pencil.Tone(Shape.Box(x, -40, 80, 42, 4), Wood, 6);
        }

        for (int i = 0; i < 3; i++)
        {
            scene.Fill(Shape.Oval(104 - i * 7, -6 - i * 9, 34, 13), Tint.Of("#3a3560"));
            scene.Fill(Shape.Oval(104 - i * 7, -6 - i * 9, 11, 4.4f), Tint.Of(sleeves[i]));
        }
    }

    private static void Toys(Scenery scene)
    {
        // A bear, a ship, blocks, a ball, a rocking horse's head.
        Tint fur = Tint.Of("#c98f6a");
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-104, -26, 25), (-104, -62, 20), (-119, -78, 8), (-89, -78, 8)]) scene.Fill(Shape.Oval(x, y, size, size), fur);
        scene.Fill(Shape.Oval(-104, -56, 9, 7), Cream);
        foreach (float x in (float[])[-111, -97]) scene.Pencil.Dot(new Vector2(x, -66), 2.4f, Iron);
        scene.Fill(Shape.Polygon(new(-58, -18), new(24, -18), new(10, 6), new(-46, 6)), Tint.Of("#ff6f7f"));
        scene.Line(Wood, 4, new(-16, -18), new(-16, -90));
        scene.Fill(Shape.Polygon(new(-12, -86), new(22, -34), new(-12, -30)), Cream);
        scene.Fill(Shape.Polygon(new(-20, -76), new(-46, -34), new(-20, -30)), Tint.Of("#ffd166"));
        string[] blocks = ["#8fa6ff", "#ffd166", "#ff8fa8"];
        // The third block is set 15 in and 30 up, so it rests across the other two: its lower edge
        // is at -23, their tops at -22.
        for (int i = 0; i < 3; i++) scene.Pencil.Tone(Shape.Box(48 + (i == 2 ? 15 : i * 31), -22 - (i == 2 ? 30 : 0), 29, 29, 4), Tint.Of(blocks[i]), 4);
        scene.Pencil.Tone(Shape.Oval(128, -8, 19, 19), Tint.Of("#ff9f4a"), 5);
    }

    private static void Gramophone(Scenery scene)
    {
        scene.Pencil.Tone(Shape.Box(-60, -66, 120, 66, 6), Tint.Of("#a9685f"), 8);
        scene.Box(-66, -74, 132, 12, Wood, 4);
        scene.Fill(Shape.Oval(-6, -78, 48, 11), Tint.Of("#3a3560"));
        scene.Fill(Shape.Oval(-6, -79, 13, 3.4f), Tint.Of("#ff7f9a"));
        scene.Line(Brass, 9, new(36, -80), new(44, -108), new(22, -124));
        Vector2[] rim = [new(8, -118), new(-16, -178), new(24, -192), new(84, -178), new(98, -132), new(64, -104)];
        scene.Fill(Shape.Pieces(rim, [rim[^1], new Vector2(30, -108), rim[0]]), Brass);
        scene.Fill(Shape.Oval(44, -148, 47, 38), Brass.Light);
        scene.Fill(Shape.Oval(48, -146, 30, 24), Tint.Of("#b9705a"));
        scene.Line(Iron, 5, new(60, -30), new(82, -30), new(82, -46));
    }

    private static void Rack(Scenery scene)
    {
        // The posts lean inward: 110 at the foot becomes 101.2 at the top.
        foreach (float x in (float[])[-110, 110]) scene.Line(Wood, 9, new(x, 0), new(x * 0.92f, -196));
        scene.Box(-114, -198, 228, 10, Wood.Light, 5);
        string[] cloths = ["#ff8fa8", "#5fb8c8", "#ffd166", "#fffaf2", "#a98ae0", "#ff9f6a", "#7fc49a"];
        for (int i = 0; i < cloths.Length; i++)
        {
            // (i * 37) % 40 gives 0, 37, 34, 31 and so on down to 22, so the lengths vary between
            // 104 and 141 without a random draw.
            float x = -88 + i * 29, long1 = 104 + i * 37 % 40;
            Tint cloth = Tint.Of(cloths[i]);
            scene.Line(Iron, 2.4f, new(x, -192), new(x, -180));
            scene.Fill(Shape.Polygon(new(x - 8, -180), new(x + 8, -180), new(x + 16, -162), new(x + 13, -180 + long1), new(x - 13, -180 + long1), new(x - 16, -162)), cloth);
            scene.Fill(Shape.Polygon(new(x + 2, -180), new(x + 8, -180), new(x + 16, -162), new(x + 13, -180 + long1), new(x + 4, -180 + long1)), cloth.Shade.Fade(0.6f));
        }
    }

    private static void Rowboat(Scenery scene)
    {
        Tint hull = Tint.Of("#3fa0a8");
        SKPath body = Shape.Pieces([new(-186, -84), new(-90, -58), new(60, -54), new(184, -88)], [new(184, -88), new(150, -16), new(110, 12)], [new(110, 12), new(-108, 14)], [new(-108, 14), new(-156, -20), new(-186, -84)]);
        // The inside goes first. Its lower edge, at -56 and -52, lies 2 under the hull's upper
        // edge, so that the hull covers the seam.
        scene.Fill(Shape.Pieces([new(-182, -84), new(-80, -102), new(80, -100), new(182, -88)], [new(182, -88), new(60, -52), new(-90, -56), new(-182, -84)]), Tint.Of("#8a5f68"));
        foreach (float x in (float[])[-70, 50]) scene.Box(x, -92, 30, 32, Wood, 4);
        scene.Fill(body, hull);
        scene.Pencil.Within(body, () =>
        {
            scene.Line(Cream, 10, new(-186, -72), new(-90, -46), new(60, -42), new(186, -76));
            scene.Box(-200, -10, 400, 40, hull.Shade);
        });
        scene.Line(Wood, 8, new(-150, -120), new(90, -66));
        // The shaft falls 54 over 240, about 12.7 degrees, so the blade is turned by 13 round its
        // own middle to follow it.
        scene.Fill(Shape.Oval(-160, -122, 24, 9).Turned(SKMatrix.CreateRotationDegrees(13, -160, -122)), Wood.Light);
    }

    private static void Logs(Scenery scene)
    {
        // Half a sine wave sets the stones in a bow: y is 8 at both ends and 20 at the fifth.
        for (int i = 0; i < 9; i++) scene.Pencil.Tone(Shape.Oval(-72 + i * 18, 8 + 12 * MathF.Sin(i * MathF.PI / 8), 13, 9), Tint.Of("#b9b0d0"), 3);
        foreach ((float x, float y, float toX, float toY) in ((float, float, float, float)[])[(-48, 4, 30, -22), (48, 4, -30, -22), (-22, 10, 26, -30)]) scene.Pencil.Tone(Shape.Tube(new Vector2(x, y), new Vector2(toX, toY), 9, 8), Tint.Of("#9a6a5f"), 4);
    }

    private static void Crab(Scenery scene)
    {
        Tint red = Tint.Of("#ff7f6a");
        // Whatever is multiplied by side is mirrored about x = 0. The shell comes after the loop,
        // to cover where legs and arms begin.
        foreach (int side in (int[])[-1, 1])
        {
            for (int i = 0; i < 3; i++) scene.Line(red.Shade, 3.4f, new(side * 12, -9), new(side * (22 + i * 4), -13 + i * 3), new(side * (25 + i * 3), 1));
            scene.Fill(Shape.Oval(side * 25, -24, 8, 7), red);
            scene.Line(red, 4, new(side * 14, -14), new(side * 23, -20));
            scene.Pencil.Dot(new Vector2(side * 5, -25), 2.6f, Iron);
        }

        scene.Pencil.Tone(Shape.Oval(0, -12, 18, 11), red, 3);
    }

    private static void Balloon(Scenery scene, LightBook lights)
    {
        SKPath skin = Shape.Pieces([new(-18, -44), new(-78, -110), new(-62, -196), new(0, -222), new(62, -196), new(78, -110), new(18, -44)], [new(18, -44), new(-18, -44)]);
        scene.Fill(skin, Tint.Of("#ff8f8f"));
        scene.Pencil.Within(skin, () =>
        {
            // The factors narrow the stripes: 46 becomes 39.6 and 25 becomes 15.5. The ovals reach
            // from -232 to -32, past both ends of the skin, and are trimmed to it.
            foreach ((float x, float wide, string colour) in ((float, float, string)[])[(-46, 25, "#ffd88a"), (0, 27, "#fffaf0"), (46, 25, "#ffd88a")]) scene.Fill(Shape.Oval(x * 0.86f, -132, wide * 0.62f, 100), Tint.Of(colour));
            scene.GradientAcross(Shape.Box(10, -230, 80, 200), 14, 78, Iron.Fade(0), Iron.Fade(0.3f));
        });
        lights.Add(skin, Tint.Of("#ff9a5a"), 0.1f, 12, 0.3f);
        foreach (float x in (float[])[-14, 14]) scene.Line(Iron, 2, new(x, -46), new(x, -8));
        scene.Pencil.Tone(Shape.Box(-19, -12, 38, 28, 6), Wood, 5);
    }

    private static void Castle(Scenery scene)
    {
        Tint sand = Tint.Of("#f4c48a");
        scene.Pencil.Tone(Shape.Box(-80, -46, 160, 50, 4), sand, 7);
        foreach ((float x, float tall) in ((float, float)[])[(-84, 78), (-18, 104), (50, 72)])
        {
            scene.Pencil.Tone(Shape.Polygon(new(x - 4, 2), new(x, -tall), new(x + 36, -tall), new(x + 40, 2)), sand.Light, 7);
            // Three merlons of 9 on a top 36 wide; each dips 1 into the tower, so that no gap
            // shows between them.
            foreach (float notch in (float[])[0, 14, 28]) scene.Box(x + notch, -tall - 9, 9, 10, sand.Light, 1);
        }

        // The pole rises from the middle merlon of the tower at -18, which spans -4 to 5 and tops
        // out at -113.
        scene.Line(Wood, 3, new(0, -112), new(0, -140));
        scene.Fill(Shape.Polygon(new(1, -140), new(28, -131), new(1, -122)), Tint.Of("#ff7f9a"));
        scene.Fill(Shape.Box(-12, -34, 24, 38, 12), sand.Shade.Shade);
    }
}
