/*
 * Draws animated items from vector shapes and registers them in an ItemBook. A public method sets
 * the beat and the shadow, then adds named pieces, each with a pivot, a bounding rectangle and a
 * drawing callback. Turn and Stretch then attach keyframes of the form time:value to a piece by
 * its name, so that name must match the one given to Piece. Shapes are in coordinates common to
 * the whole item, not relative to the pivot: the ground is near y = 0 and up is negative. Within a
 * callback, later shapes cover earlier ones, so the order of the calls matters.
 */
using SkiaSharp;
using Velmo.Content.Areas;
using Velmo.Content.Drawing;

namespace Velmo.Content.Items;

/// <summary>What is sold where each unit is at home.</summary>
internal static class SquareItems
{
    /// <summary>
    /// Shared between items: a new Brass recolours the bell, the amplifier's cone, the lamp, the
    /// clock and the microphone, together with the Shade and Line tones taken from it.
    /// </summary>
    private static readonly Tint Wood = Tint.Of("#d9a070"), Brass = Tint.Of("#f4bf52"), Iron = Tint.Of("#4c4a7a"), Light = Tint.Of("#ffd07a");

    public static void ShipsBell(ItemBook book)
    {
        // Equals the time of the last key in the Turn track below, which ends on its first value
        // so that one run can follow another without a jump. The other items keep the same rule,
        // so change a beat and its keys together.
        book.Beat = 1.6f;
        book.Shadow(190);
        book.Piece("frame", Vector2.Zero, new SKRect(-110, -256, 110, 14), (scene, _) =>
        {
            // The sign mirrors a post, its foot and its lashings. The cast is needed because
            // foreach gives a collection expression no type of its own.
            foreach (int side in (int[])[-1, 1])
            {
                scene.Pencil.Part(Shape.Tube(new(side * 66, -226), new(side * 82, -6), 9, 10), Wood, 5);
                scene.Pencil.Part(Shape.Box(side * 82 - 22, -14, 44, 18, 6), Iron, 4);
                for (int i = 0; i < 3; i++) scene.Line(Tint.Of("#f3e3c0"), 4, new(side * 70 - 10, -150 + i * 7), new(side * 70 + 12, -147 + i * 7));
            }
            // Comes after the posts, so that the beam covers their upper ends at y = -226.
            scene.Pencil.Part(Shape.Pieces([new(-92, -222), new(-60, -246), new(0, -252), new(60, -246), new(92, -222)], [new(92, -222), new(0, -232), new(-92, -222)]), Tint.Of("#4a86d0"), 6);
            scene.Pencil.Part(Shape.Oval(0, -228, 10, 9), Brass, 3);
        });
        // The pivot lies at the beam, close to the bell's top at -214, so the bell hangs from
        // there when it turns.
        book.Piece("bell", new(0, -222), new SKRect(-62, -224, 62, -60), (scene, _) =>
        {
            // Rope and clapper come before the bell, whose body then hides all but what hangs
            // below the rim.
            scene.Line(Tint.Of("#f3e3c0"), 5, new(0, -112), new(2, -88), new(-1, -68));
            scene.Pencil.Part(Shape.Oval(0, -116, 11, 11), Iron, 3);
            scene.Pencil.Part(Shape.Pieces([new(-52, -118), new(-36, -140), new(-32, -182), new(0, -212), new(32, -182), new(36, -140), new(52, -118)], [new(52, -118), new(0, -106), new(-52, -118)]), Brass, 10);
            scene.Pencil.Stroke(Shape.Curve(new(-38, -136), new(0, -127), new(38, -136)), Brass.Shade, 4);
            scene.Fill(Shape.Oval(-14, -170, 5, 17), Tint.White.Fade(0.8f));
            scene.Pencil.Part(Shape.Oval(0, -214, 8, 7), Brass.Shade, 2);
        });
        // Swings to alternating sides that shrink from 22 degrees over 20, 16 and 8 to rest.
        book.Turn("bell", "0:0 0.2:22 0.6:-20 1:16 1.3:-8 1.6:0");
    }

    public static void SingingFern(ItemBook book)
    {
        // No taller than those who sing with it.
        const float size = 0.7f;
        book.Beat = 1.2f;
        // The canvas scale in the callbacks reaches only what they draw. Shadow, pivots and
        // rectangles are given outside it and must be multiplied by size themselves: the 330 units
        // above the ground become 231.
        book.Shadow(200 * size);
        // Left and right get mirrored keys, so they swing apart and together. The loop variables
        // are new in each round, so a callback keeps its own lean even if it runs later.
        foreach ((string name, float lean, string turn) in ((string, float, string)[])[("back", 0, "0:0 0.3:-5 0.9:5 1.2:0"), ("left", -1, "0:0 0.3:9 0.6:0 0.9:-6 1.2:0"), ("right", 1, "0:0 0.3:-9 0.6:0 0.9:6 1.2:0")])
        {
            book.Piece(name, new(lean * 18 * size, -96 * size), new SKRect(-200 * size, -330 * size, 200 * size, 14 * size), (scene, _) =>
            {
                scene.Pencil.Canvas.Scale(size);
                // Side fronds multiply their angles by lean, which mirrors them. Those that lean
                // further are shorter: 0.06 gives a length of about 198, and 1.42 about 152.
                foreach (float way in lean == 0 ? (float[])[-0.42f, 0.06f, 0.5f] : [lean * 0.82f, lean * 1.14f, lean * 1.42f]) Frond(scene, way, 200 - MathF.Abs(way) * 34);
            });
            book.Turn(name, turn);
        }
        book.Piece("pot", Vector2.Zero, new SKRect(-90 * size, -112 * size, 90 * size, 14 * size), (scene, _) =>
        {
            scene.Pencil.Canvas.Scale(size);
            Tint pot = Tint.Of("#5fb8d8");
            scene.Pencil.Part(Shape.Pieces([new(-58, -92), new(-68, -40), new(-38, 2)], [new(-38, 2), new(38, 2)], [new(38, 2), new(68, -40), new(58, -92)]), pot, 10);
            // The rim spans y = -108 to -86, around the point at -96 where Frond starts its stems.
            scene.Pencil.Part(Shape.Box(-70, -108, 140, 22, 9), pot.Light.Mix(pot, 0.4f), 5);
            foreach (float x in (float[])[-20f, 20]) scene.Pencil.Stroke(Shape.Arc(new Vector2(x, -52), 9, 200, 140), Tint.Ink, 4.4f);
            scene.Fill(Shape.Oval(0, -34, 10, 8), Tint.Of("#8a4a70"));
            foreach (float x in (float[])[-36f, 36]) scene.Fill(Shape.Oval(x, -40, 9, 5), Tint.Of("#ff9ab0").Fade(0.8f));
        });
        // Width grows while height shrinks, 1.05 against 0.94, so the pot seems to squash rather
        // than grow. Its pivot is on the ground.
        book.Stretch("pot", "0:1 0.3:1.05 0.6:1 0.9:1.05 1.2:1", "0:1 0.3:0.94 0.6:1 0.9:0.94 1.2:1");
    }

    public static void PocketAmplifier(ItemBook book)
    {
        book.Beat = 0.5f;
        book.Shadow(190);
        book.Piece("box", Vector2.Zero, new SKRect(-110, -214, 130, 14), (scene, lights) =>
        {
            Tint body = Tint.Of("#ff8a4a");
            // Aerial, handle and wheels come before the body, which covers the ends that reach
            // into it.
            scene.Line(Iron, 4, new(78, -170), new(96, -206));
            scene.Pencil.Dot(new Vector2(97, -208), 6, Tint.Of("#ff5f7f"));
            scene.Pencil.Stroke(Shape.Pieces([new(-34, -172), new(-30, -196), new(30, -196), new(34, -172)]), Iron, 9);
            foreach (float x in (float[])[-62f, 62]) scene.Pencil.Part(Shape.Oval(x, -8, 14, 14), Iron, 3);
            scene.Pencil.Part(Shape.Box(-92, -174, 184, 160, 20), body, 12);
            scene.Pencil.Part(Shape.Box(-78, -128, 156, 104, 14), Tint.Of("#fff3df"), 6);
            for (int i = 0; i < 4; i++) scene.Pencil.Part(Shape.Oval(-60 + i * 26, -150, 8.5f, 8.5f), Tint.Of("#fffaf2"), 3);
            // One path serves both the painted lamp and its light, so the two keep the same
            // outline.
            SKPath lamp = Shape.Oval(66, -150, 7, 7);
            scene.Fill(lamp, Tint.Of("#ff5f7f"));
            lights.Add(lamp, Tint.Of("#ff7f9f"), 0.1f, 22, 1);
        });
        // The pivot is the centre of all three ovals, so the cone swells evenly around it.
        book.Piece("cone", new(0, -76), new SKRect(-60, -128, 60, -24), (scene, _) =>
        {
            scene.Pencil.Part(Shape.Oval(0, -76, 47, 47), Tint.Of("#5a5688"), 6);
            scene.Pencil.Part(Shape.Oval(0, -76, 33, 33), Tint.Of("#7f7ab0"), 5);
            scene.Pencil.Part(Shape.Oval(0, -76, 13, 13), Brass, 3);
        });
        // Two thumps in a beat, the second weaker. Both tracks are equal, which keeps the cone
        // round; the box below answers only the first thump.
        book.Stretch("cone", "0:1 0.08:1.12 0.25:1 0.33:1.08 0.5:1", "0:1 0.08:1.12 0.25:1 0.33:1.08 0.5:1");
        book.Stretch("box", "0:1 0.08:1.03 0.25:1 0.5:1", "0:1 0.08:0.96 0.25:1 0.5:1");
    }

    public static void BrassLamp(ItemBook book)
    {
        book.Beat = 2;
        book.Shadow(130);
        book.Piece("post", Vector2.Zero, new SKRect(-60, -330, 60, 14), (scene, _) =>
        {
            scene.Pencil.Part(Shape.Polygon(new(-36, 4), new(-26, -24), new(26, -24), new(36, 4)), Brass.Shade, 5);
            scene.Pencil.Part(Shape.Tube(new(0, -20), new(0, -306), 8, 7), Brass, 4);
            // Three valves, 26 units apart, each with a short rod across the tube.
            foreach (float y in (float[])[-120f, -146, -172])
            {
                scene.Pencil.Part(Shape.Box(8, y - 7, 22, 13, 5), Tint.White, 3);
                scene.Line(Brass.Shade, 3, new(-8, y), new(8, y));
            }
            scene.Pencil.Part(Shape.Box(-24, -236, 48, 28, 6), Tint.Of("#4a5fb0"), 4);
            scene.Pencil.Fill(Shape.Polygon(new(-13, -229), new(-4, -229), new(-4, -216), new(-13, -216)), Tint.White);
            scene.Pencil.Fill(Shape.Polygon(new(4, -229), new(13, -229), new(13, -216), new(4, -216)), Tint.White);
        });
        book.Piece("horn", new(0, -300), new SKRect(-30, -372, 150, -190), (scene, lights) =>
        {
            // The same curve is stroked twice, 19 wide and then 15, which leaves a line of 2 units
            // on either side as an outline. Change both curves together.
            scene.Pencil.Stroke(Shape.Curve(new(0, -300), new(4, -340), new(38, -352), new(66, -328)), Brass.Line, 19);
            scene.Pencil.Stroke(Shape.Curve(new(0, -300), new(4, -340), new(38, -352), new(66, -328)), Brass, 15);
            // The bulb precedes the shade, so only its part below the shade's rim stays visible.
            SKPath bulb = Shape.Oval(76, -246, 22, 20);
            scene.Fill(bulb, Tint.Of("#fff4cc"));
            lights.Add(bulb, Light, 0.15f, 54, 1);
            scene.Pencil.Part(Shape.Pieces([new(58, -334), new(52, -288), new(22, -250)], [new(22, -250), new(76, -236), new(128, -262)], [new(128, -262), new(92, -296), new(78, -334)]), Brass, 8);
            scene.Fill(Shape.Oval(56, -288, 4, 18), Tint.White.Fade(0.7f));
        });
        // Turns about (0, -300), where the curved pipe begins on the post, so the joint stays
        // closed.
        book.Turn("horn", "0:0 0.3:-10 0.7:4 1.1:-8 1.5:3 2:0");
    }

    public static void MusicBoxClock(ItemBook book)
    {
        book.Beat = 2.4f;
        book.Shadow(180);
        Tint body = Tint.Of("#8f7be0");
        book.Piece("case", Vector2.Zero, new SKRect(-110, -296, 110, 14), (scene, lights) =>
        {
            scene.Pencil.Part(Shape.Box(-72, -22, 144, 26, 7), body.Shade, 5);
            scene.Pencil.Part(Shape.Box(-60, -206, 120, 186, 12), body, 9);
            scene.Pencil.Part(Shape.Polygon(new(-84, -200), new(0, -276), new(84, -200)), Tint.Of("#f08a6a"), 8);
            scene.Pencil.Part(Shape.Oval(0, -184, 38, 38), Tint.Of("#fffaf0"), 5);
            // Twelve dots, 30 degrees apart on a radius of 30. Those with i = 0, 3, 6 and 9 are
            // larger and mark the quarters.
            for (int i = 0; i < 12; i++) scene.Pencil.Dot(new Vector2(0, -184) + 30 * Motifs.Way(i * 30), i % 3 == 0 ? 3 : 1.7f, Tint.Ink);
            scene.Line(Tint.Ink, 5, new(0, -184), new(-13, -194));
            scene.Line(Tint.Ink, 4, new(0, -184), new(9, -208));
            SKPath window = Shape.Box(-34, -132, 68, 94, 30);
            scene.Fill(window, Tint.Of("#3f3a78"));
            lights.Add(window, Tint.Of("#ffcf8a"), 0.4f, 14, 0.45f);
            // Stroked after the fill, so the brass frame lies over the window's edge.
            scene.Pencil.Stroke(window, Brass, 5);
            scene.Pencil.Part(Motifs.Gear(new Vector2(0, -282), 13), Brass, 3);
        });
        // Has no keys of its own here; its motion is named by the last argument. It hangs from y =
        // -128 to about -45, inside the window, which spans -132 to -38.
        book.Piece("pendulum", new(0, -128), new SKRect(-26, -130, 26, -40), (scene, _) =>
        {
            scene.Line(Brass, 4, new(0, -128), new(0, -66));
            scene.Pencil.Part(Motifs.NoteHead(new Vector2(0, -60), 15), Brass, 4);
        }, "AreaSway");
        // Pivot and figure are both centred on x = 84, so mirroring leaves the dancer in place.
        book.Piece("dancer", new(84, -20), new SKRect(50, -112, 118, -14), (scene, _) =>
        {
            scene.Pencil.Part(Shape.Oval(84, -22, 24, 8), Brass, 3);
            scene.Line(Tint.Of("#ffe0cc"), 4, new(84, -26), new(84, -50));
            scene.Pencil.Part(Shape.Pieces([new(84, -78), new(60, -50), new(54, -44)], [new(54, -44), new(84, -38), new(114, -44)], [new(114, -44), new(108, -50), new(84, -78)]), Tint.Of("#ff9ac0"), 5);
            scene.Line(Tint.Of("#ffe0cc"), 4, new(68, -92), new(84, -76), new(100, -92));
            scene.Pencil.Part(Shape.Oval(84, -92, 11, 11), Tint.Of("#ffe0cc"), 3);
            scene.Pencil.Part(Shape.Oval(84, -102, 7, 6), Tint.Of("#7a4a6a"), 2);
        });
        // Width runs from 1 through 0 to -1 and back, which looks like a full turn about an
        // upright axis. The single key leaves the height at 1.
        book.Stretch("dancer", "0:1 0.4:0.15 0.6:-0.15 1.2:-1 1.8:-0.15 2:0.15 2.4:1", "0:1");
    }

    public static void GlassMicrophone(ItemBook book)
    {
        book.Beat = 1;
        book.Shadow(130);
        Tint glass = Tint.Of("#9ff0e8");
        book.Piece("stand", Vector2.Zero, new SKRect(-60, -200, 60, 14), (scene, _) =>
        {
            scene.Pencil.Part(Shape.Oval(0, -4, 46, 14), Iron, 5);
            scene.Pencil.Part(Shape.Tube(new(0, -8), new(0, -180), 7, 6), Tint.Of("#dfe6f6"), 4);
            scene.Pencil.Part(Shape.Box(-16, -196, 32, 20, 7), Brass, 4);
        });
        // The pivot is just below the head, so it swells mostly upwards, away from the stand.
        book.Piece("head", new(0, -186), new SKRect(-60, -324, 60, -184), (scene, lights) =>
        {
            SKPath head = Shape.Box(-42, -310, 84, 120, 40);
            scene.Gradient(head, -310, -190, glass.Light, glass, Tint.Of("#7fb8f0"));
            lights.Add(head, Tint.Of("#8ff4e8"), 0.1f, 30, 0.7f);
            // The outer wires are 10 units shorter at either end, from -294 to -206 instead of
            // -304 to -196, because the head's corners are round.
            for (int i = -1; i <= 1; i++) scene.Line(Tint.White.Mix(glass, 0.3f), 3, new(i * 20, -304 + i * i * 10), new(i * 23, -250), new(i * 20, -196 - i * i * 10));
            for (int i = 0; i < 4; i++) scene.Line(Tint.White.Mix(glass, 0.3f), 3, new(-40, -284 + i * 23), new(0, -279 + i * 23), new(40, -284 + i * 23));
            // Follows the mesh, so that the outline covers the ends of the wires.
            scene.Pencil.Stroke(head, Tint.Of("#4a8fb8"), 3);
            scene.Pencil.Part(Shape.Box(-46, -252, 92, 14, 6), Brass, 4);
            scene.Fill(Shape.Oval(-24, -284, 6, 14), Tint.White.Fade(0.9f));
        });
        book.Stretch("head", "0:1 0.12:1.07 0.5:1 0.62:1.05 1:1", "0:1 0.12:1.07 0.5:1 0.62:1.05 1:1");
    }

    /// <param name="way">Radians from straight up.</param>
    private static void Frond(Scenery scene, float way, float length)
    {
        // With the angles used above, side fronds (0.82 and more) are darker than those at the
        // back (0.5 at most).
        Tint green = Tint.Of(MathF.Abs(way) > 0.7f ? "#4fae7c" : "#6cc48c");
        // From tip to root, so that lower leaves overlap higher ones.
        for (int i = 14; i >= 0; i--)
        {
            // The stem bends outwards, from half of way at the root to 1.4 times way at the tip.
            // For 1.42 that is about 114 degrees, past level, so the tip droops.
            float t = i / 14f, angle = way * (0.5f + 0.9f * t);
            var at = new Vector2(MathF.Sin(angle) * length * t, -96 - MathF.Cos(angle) * length * t);
            // Leaves grow from about 10 at the root to 40 in the middle. The tip would get 7.6,
            // which the minimum of 9 below raises.
            float size = 40 * MathF.Sin(0.25f + t * 2.7f), degrees = float.RadiansToDegrees(angle);
            foreach (int side in (int[])[-1, 1]) scene.Pencil.Tone(Motifs.Leaf(at, MathF.Max(9, size), degrees + side * 58), green, 3);
        }
    }
}
