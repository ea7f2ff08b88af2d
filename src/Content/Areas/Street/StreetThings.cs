/*
 * Registers the separate pieces of the street with an AreaBook and draws the tram, the bicycle and
 * the ladder. Paint gives each a name, four extents and a painting method, then calls TownThings
 * and SharedThings to add theirs to the same book. Each drawing uses its own coordinates, with x =
 * 0 near its middle, y = 0 at the ground and negative y upwards.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Street;

/// <summary>What stands and passes in Lamp Row.</summary>
internal static class StreetThings
{
    private static readonly Tint Iron = Tint.Of("#4c4a7a");

    public static void Paint(AreaBook book)
    {
        // Drawings keep within the numbers given here: the tram reaches 316 to each side of 330,
        // 296 up of 320, and its shadow goes exactly 20 below the ground line. A larger drawing
        // needs larger numbers.
        book.Thing("tram", 330, 320, 330, 20, Tram);
        book.Thing("bicycle", 92, 140, 92, 6, (scene, _) => Bicycle(scene));
        book.Thing("ladder", 60, 330, 60, 10, (scene, _) => Ladder(scene));
        book.Thing("tree", 190, 430, 190, 36, (scene, _) => TownTree.Draw(scene, TownTree.Autumn));
        TownThings.Paint(book);
        SharedThings.Paint(book);
    }

    /// <summary>Mustard and cream, with a lamp before it and people's lights in every window.</summary>
    private static void Tram(Scenery scene, LightBook lights)
    {
        Tint body = Tint.Of("#f4b04a"), cream = Tint.Of("#fff6e6"), roof = Tint.Of("#5a5a9c");
        scene.Fill(Shape.Oval(0, 8, 300, 12), Tint.Of("#3d2e6b").Fade(0.35f));
        // Wheels come before the chassis, which covers their upper edge.
        foreach (float x in (float[])[-190, -120, 120, 190])
        {
            scene.Fill(Shape.Oval(x, -18, 24, 24), Iron);
            scene.Fill(Shape.Oval(x, -18, 11, 11), Tint.Of("#b9b4dc"));
        }

        scene.Box(-296, -46, 592, 18, Iron, 6);
        SKPath shell = Shape.Box(-304, -250, 608, 214, 34);
        scene.Gradient(shell, -250, -36, cream, cream);
        // The bands run past the shell on both sides, and Within cuts them to its rounded outline.
        scene.Pencil.Within(shell, () =>
        {
            scene.Gradient(Shape.Box(-310, -124, 620, 100), -124, -36, body, body.Shade);
            scene.Box(-310, -128, 620, 7, Tint.White);
            scene.Box(-310, -60, 620, 5, Tint.Of("#ee5f72"));
            scene.GradientAcross(Shape.Box(200, -260, 110, 230), 210, 304, body.Shade.Fade(0), body.Shade.Fade(0.7f));
        });
        scene.Gradient(Shape.Box(-316, -272, 632, 34, 16), -272, -238, roof.Light, roof);
        scene.Gradient(Shape.Box(-220, -296, 440, 30, 12), -296, -268, roof.Light, roof);
        for (int i = 0; i < 7; i++)
        {
            bool isDoor = i is 1 or 5;
            // Panes are 66 wide and start every 80. A door has the same top as a window but is 168
            // tall instead of 86, and its frame, painted first, shows 6 around the top and sides.
            SKPath pane = Shape.Box(-278 + i * 80, -226, 66, isDoor ? 168 : 86, 12);
            if (isDoor) scene.Fill(Shape.Box(-284 + i * 80, -232, 78, 186, 14), body.Shade);
            scene.Gradient(pane, -226, -140, Tint.Of("#6d8cc0"), Tint.Of("#c4e0f6"));
            lights.Add(pane, Tint.Of("#ffd08a"), 0.1f, 18, 0.85f);
            // Passengers sit only behind windows, never doors. The middle of pane i is -278 + 33 +
            // i * 80, moved by up to 8 either way, and -140 is the lower edge of the glass.
            if (i is 0 or 2 or 3 or 6) PaintPassenger(scene, lights, -245 + i * 80 + scene.Next(-8, 8), -140, i);
        }

        foreach (int side in (int[])[-1, 1])
        {
            SKPath lamp = Shape.Oval(side * 290, -86, 13, 15);
            scene.Fill(lamp, Tint.Of("#fff6d8"));
            lights.Add(lamp, Tint.Of("#fff0c0"), 0.1f, 46, 1);
        }

        scene.Box(-96, -292, 192, 24, cream, 6);
        // Centred on the sign: x runs from -64 to 64, and the third of the five heads has the
        // bright colour.
        for (int i = 0; i < 5; i++) scene.Fill(Motifs.NoteHead(new Vector2(-64 + i * 32, -280), 7), Tint.Of(i == 2 ? "#ff5599" : "#444466"));
    }

    private static void PaintPassenger(Scenery scene, LightBook lights, float x, float sill, int kind)
    {
        SKPath head = Shape.Oval(x, sill - 36, 14, 15), body = Shape.Box(x - 21, sill - 22, 42, 22, 12);
        SKPath hat = Shape.Box(x - 18, sill - 54, 36, 9, 4);
        Tint dark = Tint.Of("#5a5590");
        // An even kind wears a hat, so of the passengers 0, 2, 3 and 6 only number 3 goes without.
        SKPath[] shapes = kind % 2 == 0 ? [head, body, hat] : [head, body];
        foreach (SKPath shape in shapes) scene.Fill(shape, dark);
        // The figures are handed to the lights as well as painted, after their window was added,
        // so that they show dark against the lit glass.
        lights.Cover(shapes);
    }

    private static void Bicycle(Scenery scene)
    {
        Tint frame = Tint.Of("#2fa8a0");
        foreach (float x in (float[])[-54, 54])
        {
            scene.Pencil.Stroke(Shape.Oval(x, -34, 32, 32), Iron, 6);
            // Six spokes, 60 degrees apart. Their length of 31 ends them inside the rim, whose
            // inner edge lies at 32 - 3 = 29.
            for (int i = 0; i < 6; i++) scene.Line(Iron.Fade(0.5f), 1.6f, new Vector2(x, -34), new Vector2(x, -34) + Motifs.Way(i * 60) * 31);
        }

        // Frame tubes share their end points: the two hubs lie at y = -34 like the wheels, so
        // moving a joint means changing every line that meets there.
        scene.Line(frame, 7, new(-54, -34), new(-22, -82));
        scene.Line(frame, 7, new(-22, -82), new(34, -86));
        scene.Line(frame, 7, new(-22, -82), new(-4, -34));
        scene.Line(frame, 7, new(-4, -34), new(34, -86));
        scene.Line(frame, 7, new(-54, -34), new(-4, -34));
        scene.Line(frame, 7, new(54, -34), new(30, -104));
        scene.Line(Iron, 6, new(16, -110), new(32, -106), new(44, -112));
        scene.Box(-40, -96, 34, 10, Tint.Of("#8a5a5f"), 5);
        scene.Pencil.Tone(Shape.Box(40, -116, 44, 32, 6), Tint.Of("#e0a66a"), 5);
        // Flowers stand from x = 46 to 81, within the basket of 40 to 84, and every second one is
        // 7 higher.
        for (int i = 0; i < 6; i++) scene.Fill(Motifs.Flower(new Vector2(46 + i * 7, -122 - i % 2 * 7), 8), Tint.Of(i % 2 == 0 ? "#ff8fa8" : "#ffe08a"));
    }

    /// <summary>Somebody has just lit a lamp, or is about to.</summary>
    private static void Ladder(Scenery scene)
    {
        Tint wood = Tint.Of("#c98f62");
        for (int i = 0; i < 9; i++)
        {
            // Rungs shorten and drift right as they climb, to follow the leaning rails: the lowest
            // spans -14 to 38 and the highest 12.4 to 43.6.
            float y = -20 - i * 33, half = 26 - i * 1.3f;
            scene.Line(wood.Light, 6, new(-half + 12 + i * 2, y), new(half + 12 + i * 2, y));
        }

        // Rails are painted after the rungs, to cover their ends.
        scene.Line(wood, 9, new(-22, 0), new(14, -318));
        scene.Line(wood.Shade, 9, new(40, 0), new(46, -318));
        scene.Pencil.Tone(Shape.Box(-54, -34, 30, 34, 5), Tint.Of("#f0b95a"), 4);
        scene.Pencil.Stroke(Shape.Arc(new Vector2(-39, -34), 13, 180, 180), Iron, 3);
    }
}
