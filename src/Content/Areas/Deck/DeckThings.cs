/*
 * Registers the deck's movable things by name and holds the painter for each. Paint hands the book
 * a name, four extents and a callback, then lets the town's and the shared things add theirs to
 * the same book. Every painter draws round the origin: things that stand have their foot at y = 0
 * and rise into negative y, while radar, flag and dolphin spread to both sides of it.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Deck;

/// <summary>What stands on deck, and what one sees from there.</summary>
internal static class DeckThings
{
    private static readonly Tint Iron = Tint.Of("#4c4a7a"), Brass = Tint.Of("#f0b95a"), Enamel = Tint.Of("#fffaf4"), Rose = Tint.Of("#ff6f8f");

    public static void Paint(AreaBook book)
    {
        // The four numbers are the room left of, above, right of and below the origin. They have
        // to hold the whole drawing with its strokes: the winch's knob reaches -132 and its gear
        // 130, within 134.
        book.Thing("chair", 100, 110, 110, 10, (scene, _) => Chair(scene, "#ff7f9f"));
        book.Thing("chair_teal", 100, 110, 110, 10, (scene, _) => Chair(scene, "#3fb8ae"));
        book.Thing("cowl", 70, 210, 80, 10, (scene, _) => Cowl(scene));
        book.Thing("bell", 60, 200, 60, 10, (scene, _) => Bell(scene));
        book.Thing("winch", 134, 98, 134, 8, (scene, _) => Winch(scene));
        book.Thing("coil", 70, 50, 70, 16, (scene, _) => Coil(scene));
        book.Thing("radar", 110, 30, 110, 30, (scene, _) => Radar(scene));
        book.Thing("flag", 0, 60, 190, 66, (scene, _) => Flag(scene));
        book.Thing("dolphin", 70, 60, 70, 60, (scene, _) => Dolphin(scene));
        TownThings.Paint(book);
        TownBoats.Paint(book);
        SharedThings.Paint(book);
    }

    private static void Chair(Scenery scene, string cloth)
    {
        Tint wood = Tint.Of("#d9a070"), colour = Tint.Of(cloth);
        scene.Line(wood.Shade, 9, new(-60, 0), new(46, -50));
        scene.Line(wood, 9, new(66, 0), new(-70, -104));
        // Each list begins at the point where the one before ended, and the last returns to the
        // first, which closes the outline. Keep these shared points equal when changing the shape.
        SKPath seat = Shape.Pieces([new(-80, -98), new(-30, -56), new(20, -34), new(74, -44)], [new(74, -44), new(76, -32)], [new(76, -32), new(16, -20), new(-40, -42), new(-90, -88)], [new(-90, -88), new(-80, -98)]);
        scene.Fill(seat, colour);
        scene.Pencil.Within(seat, () =>
        {
            // The stripes slant 16 to the left and start and end beyond the cloth; Within trims
            // them to the seat.
            for (int i = 0; i < 6; i++) scene.Line(Tint.White.Fade(0.75f), 8, new(-80 + i * 32, -110), new(-96 + i * 32, -10));
        });
        scene.Line(wood.Light, 8, new(-20, -64), new(60, -62));
    }

    /// <summary>It catches wind for those who cook below.</summary>
    private static void Cowl(Scenery scene)
    {
        scene.Pencil.Tone(Shape.Box(-26, -130, 52, 132, 6), Enamel, 9);
        scene.Box(-32, -14, 64, 14, Rose, 4);
        // The head overlaps the top of the pipe at -130 and is painted later, so it hides the
        // joint.
        scene.Pencil.Tone(Shape.Pieces([new(-26, -126), new(-30, -178), new(4, -204), new(52, -196)], [new(52, -196), new(58, -126)], [new(58, -126), new(26, -118), new(-26, -126)]), Enamel, 9);
        scene.Fill(Shape.Oval(54, -161, 15, 36), Rose);
        // Smaller and 2 further right than the red oval, so the rim shows 8 wide on the left and 4
        // on the right.
        scene.Fill(Shape.Oval(56, -161, 9, 27), Tint.Of("#8a2f5f"));
    }

    private static void Bell(Scenery scene)
    {
        foreach (float x in (float[])[-38, 30]) scene.Box(x, -176, 9, 178, Tint.Of("#d9a070"), 3);
        scene.Pencil.Tone(Shape.Box(-50, -190, 100, 18, 8), Tint.Of("#d9a070"), 5);
        scene.Line(Iron, 4, new(0, -172), new(0, -156));
        scene.Pencil.Part(Shape.Pieces([new(-12, -156), new(-16, -124), new(-28, -100)], [new(-28, -100), new(28, -100)], [new(28, -100), new(16, -124), new(12, -156)], [new(12, -156), new(-12, -156)]), Brass, 6);
        // The mouth of the bell is at -100, so the clapper shows half below it, and it is painted
        // after the bell to stay visible.
        scene.Pencil.Dot(new Vector2(0, -96), 7, Iron);
        scene.Line(Tint.Of("#ecd2a0"), 4, new(0, -92), new(3, -74), new(-2, -56));
    }

    private static void Winch(Scenery scene)
    {
        Tint green = Tint.Of("#3fa09a");
        // Each support reaches from x - 14 to x + 30, so -92 and 76 give mirrored places: -106 to
        // -62 and 62 to 106.
        foreach (float x in (float[])[-92, 76]) scene.Pencil.Part(Shape.Polygon(new(x - 14, 0), new(x, -84), new(x + 18, -84), new(x + 30, 0)), green, 6);
        scene.Pencil.Tone(Shape.Box(-76, -76, 152, 46, 6), Iron.Light, 8);
        // Eleven turns at steps of 12.4 run from -62 to 62. At a width of 10 they leave 2.4 of the
        // drum between them, and the lean of 2 makes them look wound.
        for (int i = 0; i < 11; i++) scene.Line(Tint.Of(i % 2 == 0 ? "#ecd2a0" : "#d4b283"), 10, new(-62 + i * 12.4f, -78), new(-60 + i * 12.4f, -28));
        scene.Pencil.Part(Motifs.Gear(new Vector2(98, -54), 32, 12), Brass, 4);
        scene.Line(Iron, 7, new(-106, -54), new(-124, -84));
        scene.Pencil.Dot(new Vector2(-124, -86), 8, Rose);
    }

    private static void Coil(Scenery scene)
    {
        Tint rope = Tint.Of("#ecd2a0");
        // Built from the bottom up, so each turn covers part of the one below. It lies 8 higher
        // and is 3 smaller in radius: 56, 53, 50, 47. The darker, wider stroke 2 lower becomes its
        // shaded underside.
        for (int i = 0; i < 4; i++)
        {
            scene.Pencil.Stroke(Shape.Oval(0, -6 - i * 8, 56 - i * 3, 13), rope.Shade, 11);
            scene.Pencil.Stroke(Shape.Oval(0, -8 - i * 8, 56 - i * 3, 13), rope, 8);
        }
    }

    private static void Radar(Scenery scene)
    {
        scene.Pencil.Tone(Shape.Box(-100, -9, 200, 18, 8), Enamel, 5);
        scene.Box(-100, -3, 200, 5, Rose, 2);
        scene.Fill(Shape.Oval(0, 0, 13, 13), Iron);
    }

    public static void Flag(Scenery scene)
    {
        // The edge at x = 0 is where the flag is fastened; the cloth flies to the right.
        SKPath cloth = Shape.Box(0, -56, 184, 116, 2);
        scene.Fill(cloth, Tint.Of("#3fb0b0"));
        scene.Pencil.Within(cloth, () =>
        {
            // The waves run on to 190, past the cloth's end at 184, and are clipped there. The
            // note comes after the clip and lies over them.
            for (int i = 0; i < 5; i++) scene.Line(Tint.White.Fade(0.9f), 5, new(0, -28 + i * 14), new(92, -22 + i * 14), new(190, -30 + i * 14));
        });
        scene.Fill(Motifs.NoteHead(new Vector2(74, 2), 30), Tint.Of("#ffd166"));
    }

    public static void Dolphin(Scenery scene)
    {
        Tint back = Tint.Of("#6a86c8");
        // Faces right, with the snout at 66 and the tail fin at -70. The pale belly goes over the
        // back, and the eye comes last.
        scene.Fill(Shape.Pieces([new(-62, 26), new(-40, -18), new(8, -34), new(58, -2)], [new(58, -2), new(66, 8), new(40, 10)], [new(40, 10), new(0, -2), new(-40, 10), new(-62, 26)]), back);
        scene.Fill(Shape.Pieces([new(46, 6), new(10, -6), new(-34, 8)], [new(-34, 8), new(8, 4), new(46, 6)]), Tint.Of("#e9f0fb"));
        scene.Fill(Shape.Polygon(new(-8, -28), new(-20, -50), new(14, -30)), back.Shade);
        scene.Fill(Shape.Polygon(new(-58, 20), new(-70, 44), new(-52, 34), new(-38, 48), new(-46, 18)), back.Shade);
        scene.Pencil.Dot(new Vector2(44, -4), 2.6f, Tint.Of("#2f2a55"));
    }
}
