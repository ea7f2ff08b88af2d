/*
 * Registers the movable things of the rooftop area, each under a name, with its measures and a
 * callback that draws it. Paint also lets the town, its boats and the shared collection add theirs
 * to the same book. Each drawing is made around its own origin: the middle for what turns, the
 * ground or point of fastening for what stands or hangs. The four measures fit the drawings as
 * room to the left, above, to the right and below that origin, so a drawing that grows needs
 * larger ones.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Rooftop;

/// <summary>What stands on the roof, and what turns and flies there.</summary>
internal static class RooftopThings
{
    private static readonly Tint Iron = Tint.Of("#4c4a7a"), Rose = Tint.Of("#ff6f8f"), Cream = Tint.Of("#fff4e4");

    public static void Paint(AreaBook book)
    {
        TownThings.Paint(book);
        // The same room on all four sides, because a turning thing needs it at every angle; the
        // rim reaches 138 of these 150.
        book.Thing("wheel", 150, 150, 150, 150, (scene, _) => Wheel(scene));
        book.Thing("sails", 190, 190, 190, 190, (scene, _) => Sails(scene));
        book.Thing("telescope", 90, 190, 90, 10, (scene, _) => Telescope(scene));
        book.Thing("kite", 90, 560, 210, 10, (scene, _) => Kite(scene));
        book.Thing("hammock", 210, 190, 210, 14, (scene, _) => Hammock(scene));
        book.Thing("tub", 174, 220, 154, 8, (scene, _) => Tub(scene));
        book.Thing("stovepipe", 50, 150, 60, 10, (scene, _) => Stovepipe(scene));
        string[] flags = ["#fffaf2", "#5fc8c0", "#ff8fa8", "#ffd36a", "#fffaf2", "#8fa6ff"];
        for (int i = 0; i < flags.Length; i++)
        {
            // The colour is looked up outside the callback because the loop has one i for all its
            // turns: a callback run after the loop would find i = 6, past the end of flags.
            Tint cloth = Tint.Of(flags[i]);
            // The origin is at the upper edge, where the cloth hangs, so 4 above are enough and 78
            // below hold its 70.
            book.Thing($"wash{i}", 32, 4, 32, 78, (scene, _) =>
            {
                scene.Fill(Shape.Box(-28, 0, 56, 70, 2), cloth);
                // The fold begins at 6 and is 22 wide, so it ends at 28, flush with the right edge
                // of the cloth.
                scene.Fill(Shape.Box(6, 0, 22, 70, 2), cloth.Shade.Fade(0.5f));
            });
        }

        TownBoats.Paint(book);
        book.Thing("flag", 0, 60, 190, 66, (scene, _) => Deck.DeckThings.Flag(scene));
        SharedThings.Paint(book);
    }

    private static void Wheel(Scenery scene)
    {
        scene.Pencil.Stroke(Shape.Oval(0, 0, 128, 128), Iron, 20);
        // This ring covers radius 109 to 119 and the iron one 118 to 138, so they overlap by 1 and
        // no gap shows.
        scene.Pencil.Stroke(Shape.Oval(0, 0, 114, 114), Rose, 10);
        // Spokes stand 45 degrees apart. They start at 22, under the hub of radius 30 that is
        // painted next, and end at 112, inside the rose ring.
        for (int i = 0; i < 8; i++) scene.Line(i % 2 == 0 ? Rose : Iron.Light, 11, Motifs.Way(i * 45) * 22, Motifs.Way(i * 45) * 112);
        scene.Fill(Shape.Oval(0, 0, 30, 30), Iron);
        scene.Fill(Motifs.NoteHead(Vector2.Zero, 15), Tint.Of("#ffd166"));
    }

    private static void Sails(Scenery scene)
    {
        for (int i = 0; i < 4; i++)
        {
            // Save and Restore make i * 90 the whole angle of each sail. Without them the turns
            // would add up, and the hub and whatever follows would be drawn on a turned canvas.
            scene.Canvas.Save();
            scene.Canvas.RotateDegrees(i * 90);
            scene.Box(-3, -180, 7, 180, Tint.Of("#a9705f"));
            scene.Box(4, -176, 40, 140, i % 2 == 0 ? Cream : Tint.Of("#ffd0d8"), 3);
            // The cloth reaches from -176 to -36; the sixth bar lies at -176 + 5 * 27 = -41 and so
            // still on it.
            for (int bar = 0; bar < 6; bar++) scene.Box(4, -176 + bar * 27, 40, 3.4f, Tint.Of("#c98f7a"));
            scene.Canvas.Restore();
        }

        scene.Fill(Shape.Oval(0, 0, 13, 13), Iron);
    }

    private static void Telescope(Scenery scene)
    {
        foreach (float x in (float[])[-44, 0, 44]) scene.Line(Tint.Of("#c98f6a"), 7, new(0, -116), new(x, 0));
        scene.Pencil.Dot(new Vector2(0, -118), 11, Iron);
        SKPath tube = Shape.Tube(new Vector2(-62, -112), new Vector2(66, -162), 11, 19, isCut: true);
        scene.Pencil.Tone(tube, Tint.Of("#f0b95a"), 5);
        // The collar follows the tube's axis, which at x 50 is at y -155.75, and is wider than the
        // tube so that it encloses its end. Move both together.
        scene.Pencil.Tone(Shape.Tube(new Vector2(50, -156), new Vector2(72, -165), 22, 23, isCut: true), Tint.Of("#2fa8a0"), 4);
    }

    /// <summary>On a line that somebody has tied to the rail.</summary>
    private static void Kite(Scenery scene)
    {
        // The line ends inside the kite, which is painted afterwards and hides the end.
        scene.Line(Cream.Fade(0.85f), 2.4f, new(0, 0), new(18, -180), new(74, -340), new(120, -436));
        SKPath kite = Shape.Polygon(new(120, -548), new(182, -480), new(120, -392), new(66, -470));
        scene.Fill(kite, Rose);
        // This triangle and the next meet near the middle and cover two opposite quarters; the
        // other two stay rose.
        scene.Fill(Shape.Polygon(new(120, -548), new(182, -480), new(121, -476)), Tint.Of("#ffd166"));
        scene.Fill(Shape.Polygon(new(121, -476), new(120, -392), new(66, -470)), Tint.Of("#5fd0c0"));
        scene.Line(Cream, 3, new(120, -392), new(104, -350), new(126, -316), new(108, -276));
        // The outline passes through (x, y) twice, which gives two triangles, one above and one
        // below, that touch at the tail.
        foreach ((float x, float y) in ((float, float)[])[(110, -366), (122, -322), (110, -284)]) scene.Fill(Shape.Polygon(new(x - 15, y - 8), new(x, y), new(x - 15, y + 8), new(x + 15, y + 8), new(x, y), new(x + 15, y - 8)), Tint.Of("#ffd166"));
    }

    private static void Hammock(Scenery scene)
    {
        // The posts lean outwards and pass x 176 at height 146, just where the corners of the
        // cloth are.
        foreach (int side in (int[])[-1, 1]) scene.Line(Tint.Of("#c98f6a"), 12, new(side * 120, 4), new(side * 186, -172));
        scene.Line(Tint.Of("#c98f6a"), 12, new(-150, 0), new(150, 0));
        SKPath cloth = Shape.Pieces([new(-176, -146), new(-90, -60), new(0, -42), new(90, -60), new(176, -146)], [new(176, -146), new(80, -84), new(0, -72), new(-80, -84), new(-176, -146)]);
        scene.Fill(cloth, Tint.Of("#5fc8c0"));
        scene.Pencil.Within(cloth, () =>
        {
            // The stripes are longer than the cloth is deep, and Within cuts them to its curve.
            // Each is 13 wide in steps of 36, so 23 of the cloth's own colour show between them.
            for (int i = 0; i < 9; i++) scene.Box(-150 + i * 36, -160, 13, 130, i % 2 == 0 ? Cream.Fade(0.85f) : Tint.Of("#ffd166").Fade(0.85f));
        });
        scene.Pencil.Tone(Shape.Blob(new Vector2(-128, -118), new(-86, -108), new(-70, -76), new(-112, -88)), Rose, 5);
    }

    private static void Tub(Scenery scene)
    {
        Plants.DrawBush(scene, new Vector2(0, -58), 160, Tint.Of("#62b48a"));
        // Every third one is yellow, 4 of 12. They stay above -80, clear of the tub's rim at -66.
        for (int i = 0; i < 12; i++) scene.Fill(Shape.Oval(scene.Next(-56, 56), scene.Next(-170, -80), 10, 9.4f), Tint.Of(i % 3 == 0 ? "#ffd84a" : "#ffb04a"));
        // Painted after the bush, so that the tub hides its lower part.
        scene.Pencil.Part(Shape.Polygon(new(-54, -66), new(54, -66), new(42, 0), new(-42, 0)), Tint.Of("#7f9fe0"), 8);
        foreach (float y in (float[])[-50, -18]) scene.Box(-50, y, 100, 7, Iron, 3);
    }

    private static void Stovepipe(Scenery scene)
    {
        // Reaches 2 below the origin, so the pipe has no gap to the roof it stands on.
        scene.Pencil.Tone(Shape.Box(-15, -112, 30, 114, 4), Tint.Of("#9a9cc8"), 6);
        scene.Pencil.Tone(Shape.Polygon(new(-34, -112), new(0, -142), new(34, -112)), Tint.Of("#7f80b4"), 5);
        scene.Box(-20, -60, 40, 7, Iron, 3);
    }
}
