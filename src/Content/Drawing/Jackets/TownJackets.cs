/*
 * Paints three song pictures of the town: a cable cabin before mountains, a greenhouse in the rain
 * and a bird on cogwheels. Distant parts come first and frames or plants last, so that they can
 * hide cut edges and feet. Peaks, cabin and bird have helpers that draw at the sleeve's own scale,
 * while houses, clouds, plants and wheels are drawn in scenes that count in tenths of a unit. The
 * methods share no state, and the rain draws its random values from the sleeve.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Songs of the town and its houses.</summary>
internal static class TownJackets
{
    /// <summary>Cabin seven climbs into the sun, and nobody wants to get out.</summary>
    public static void Cable(Sleeve sleeve)
    {
        sleeve.Sky("#ff5f4a", "#ff934a", "#ffc46a", "#ffe0a0");
        sleeve.Rays(70, 22, 12, Tint.White.Fade(0.14f));
        sleeve.Disc(70, 22, 31, Tint.Of("#ffd27a").Fade(0.7f));
        sleeve.Disc(70, 22, 22, Tint.Of("#fff0bc"));
        // The peaks overlap between x = 44 and 51 at their base, where the second is drawn over
        // the first.
        DrawPeak(sleeve, 17, 46, 34, Tint.Of("#d8607a"));
        DrawPeak(sleeve, 84, 54, 40, Tint.Of("#b0446a"));
        sleeve.Scene("golden", scene =>
        {
            Clouds.DrawOne(scene, new Vector2(-70, 690), 330, 0.8f);
            Clouds.DrawOne(scene, new Vector2(760, 760), 300, 0.8f);
        });
        sleeve.Fill(Shape.Pieces([new(-4, 95), new(30, 88), new(70, 92), new(104, 86)], [new(104, 104), new(-4, 104)]), Tint.Of("#7a2a5c"));
        // The row's 1010 is 101 on the sleeve, so the houses stand just below the lower edge and
        // rise into the picture.
        sleeve.Scene("dusk", scene => Houses.DrawRow(scene, -20, 1020, 1010, 92, 0.6f));
        Tint dark = Tint.Of("#4a1a48");
        sleeve.Line(dark, 1.5f, new(-5, 32), new(48, 9), new(105, -13));
        // The cabin turns about (47, 12), close to where its grip meets the rope. A different
        // angle therefore leaves the grip on the rope, but moving the rope means moving this point
        // and the grip.
        DrawCabin(sleeve, SKMatrix.CreateRotationDegrees(-9, 47, 12), dark);
    }

    /// <summary>
    /// Draws the whole rock, then a shaded left flank, then the snow over both. The snow's corners,
    /// a quarter of the width out and 13 below the top, fit these two peaks closely: their flanks
    /// are there at about 0.22 and 0.26 of the width. A much steeper or flatter peak would need
    /// other numbers.
    /// </summary>
    private static void DrawPeak(Sleeve sleeve, float x, float top, float width, Tint rock)
    {
        sleeve.Fill(Shape.Polygon(new(x - width, 104), new(x, top), new(x + width, 104)), rock);
        sleeve.Fill(
            Shape.Polygon(new(x, top), new(x - width, 104), new(x - width * 0.2f, 104), new(x - width * 0.12f, top + 20)), rock.Shade);
        sleeve.Fill(
            Shape.Polygon(
                new(x - width * 0.25f, top + 13), new(x, top), new(x + width * 0.25f, top + 13), new(x + width * 0.1f, top + 10),
                new(x, top + 16), new(x - width * 0.1f, top + 10)),
            Tint.Of("#fff0e4"));
    }

    /// <summary>
    /// The tilt is applied to the shapes and not to the canvas, because Person resets the canvas's
    /// matrix and would not follow it. The riders thus stay upright behind a tilted window.
    /// </summary>
    private static void DrawCabin(Sleeve sleeve, SKMatrix tilt, Tint dark)
    {
        SKPath pane = Shape.Box(18, 30, 60, 32, 6).Turned(tilt), body = Shape.Box(12, 22, 72, 62, 12).Turned(tilt),
            mint = Shape.Box(0, 66, 100, 30).Turned(tilt);
        // The arm runs from the grip down to 24, two units past the body's top, and the body is
        // drawn over its end.
        sleeve.Fill(Shape.Box(45.4f, 9, 3.4f, 15).Turned(tilt), dark);
        sleeve.Fill(Shape.Box(39, 7.6f, 16, 4, 2).Turned(tilt), dark);
        sleeve.Fill(body.Moved(-1.4f, 2), dark.Fade(0.35f));
        sleeve.Fill(body, Tint.White.Shade);
        // Each lighter copy is shifted right and up, so a darker edge remains at the left and
        // below. The mint band is wider than the cabin and needs the body's outline to trim it;
        // the inner call trims to band and body together.
        sleeve.Pencil.Within(body, () =>
        {
            sleeve.Fill(body.Moved(2.4f, -1.6f), Tint.White);
            sleeve.Fill(mint, Tint.Of("#0f9c96"));
            sleeve.Pencil.Within(mint, () => sleeve.Fill(body.Moved(2.4f, -3), Tint.Of("#14c4b6")));
        });
        sleeve.Fill(pane, Tint.Of("#ffb07a"));
        sleeve.Pencil.Within(pane, () =>
        {
            sleeve.Glow(74, 30, 40, Tint.Of("#ffe9a8"), 0.7f);
            sleeve.Person(9, "pose peace mood proud at 36 eyes 50 size 0.285", "golden", new Vector2(90, 10));
            sleeve.Person(11, "pose wave mood laugh at 63 eyes 47 size 0.275", "golden", new Vector2(90, 10));
        });
        sleeve.Pencil.Stroke(pane, Tint.Of("#12b8ac"), 2.2f);
        // The seven is a polygon, not text, so it can be turned with the cabin.
        sleeve.Fill(
            Shape.Polygon(
                new(41, 70.5f), new(54, 70.5f), new(54, 73.4f), new(49, 82), new(45, 82), new(49.4f, 74),
                new(41, 74)).Turned(tilt), Tint.White);
    }

    /// <summary>Under glass the rain is only a rhythm.</summary>
    public static void Greenhouse(Sleeve sleeve)
    {
        sleeve.Sky("#3f7fb0", "#72b4c8", "#b8e4cc");
        sleeve.Scene("rain", scene =>
        {
            Clouds.DrawOne(scene, new Vector2(-110, 130), 420, 0.9f);
            Clouds.DrawOne(scene, new Vector2(640, 110), 420, 0.9f);
        });
        // Each drop takes three random values: x, y, then strength. The seed is the song's name,
        // so the same rain falls at each drawing, and one more call to Next before or within this
        // loop would change the drops after it.
        for (int i = 0; i < 60; i++)
        {
            var at = new Vector2(sleeve.Next(0, 104), sleeve.Next(-4, 96));
            sleeve.Line(Tint.White.Fade(sleeve.Next(0.3f, 0.75f)), 0.7f, at, at + new Vector2(-1.6f, 7));
        }
        SKPath dome = Shape.Oval(50, 60, 45, 50);
        Tint iron = Tint.Of("#3fae84");
        sleeve.Glow(50, 55, 70, Tint.Of("#ffe08a"), 0.45f);
        // The opaque dome covers the drops behind it, which keeps the inside dry.
        sleeve.Fill(dome, Tint.Of("#fff2cc"));
        // Ribs start at y = 9 and the crossbar runs from 4 to 96, both just beyond the dome, so
        // that cutting them to its outline leaves no gap at the frame.
        sleeve.Pencil.Within(dome, () =>
        {
            sleeve.Glow(50, 36, 56, Tint.Of("#ffd46a"), 0.9f);
            foreach (float x in new[] { -26f, -9, 9, 26 }) sleeve.Line(
                iron.Fade(0.5f), 1.1f, new(50, 9), new(50 + x * 1.1f, 40), new(50 + x * 1.5f, 104));
            sleeve.Line(iron.Fade(0.5f), 1.1f, new(4, 44), new(50, 40), new(96, 44));
            sleeve.Scene("day", scene =>
            {
                Plants.DrawBed(
                    scene, Tint.Of("#8fd4a4"), (new Vector2(120, 880), 420), (new Vector2(500, 900), 330), (new Vector2(880, 880), 420));
                // The middle frond ends at 200 and the outer two at 330, which is 20 and 33 on the
                // sleeve.
                foreach (float x in new[] { 190f, 500, 810 }) Plants.DrawFrond(
                    scene, new Vector2(x, 60), new Vector2(x + 10, 170), new Vector2(x - 30, x == 500 ? 200 : 330), 34, Tint.Of("#5cc08c"));
            });
        });
        sleeve.Pencil.Stroke(Shape.Arc(new Vector2(50, 60), 41, 196, 34), Tint.White.Fade(0.6f), 1.6f);
        sleeve.Person(7, "pose read mood tender at 66 eyes 47 size 0.28 mirrored gaze -0.6 0.4", "day", new Vector2(50, 20));
        sleeve.Person(5, "pose flower mood joy at 35 eyes 42 size 0.29 gaze 0.8 0.4", "day", new Vector2(50, 20));
        // The lighter stroke is 1.2 thinner and leaves 0.6 of the dark one on either side. Both
        // follow the singers, so the frame passes in front of them.
        sleeve.Pencil.Stroke(dome, iron.Shade, 3.2f);
        sleeve.Pencil.Stroke(dome, iron.Light.Mix(iron, 0.4f), 2);
        sleeve.Scene("day", scene => Plants.DrawBed(
            scene, Tint.Of("#3f9c72"), (new Vector2(500, 1090), 230), (new Vector2(270, 1080), 260), (new Vector2(730, 1080), 260),
            (new Vector2(60, 1060), 330),
            (new Vector2(940, 1060), 330)));
    }

    /// <summary>The works stop, because a little bird sits on them; the seamstress holds her breath.</summary>
    public static void Bird(Sleeve sleeve)
    {
        sleeve.Sky("#ff9c94", "#ffc8a0", "#ffe9c4");
        sleeve.Glow(74, 22, 50, Tint.Of("#fff3cf"), 0.7f);
        sleeve.Disc(74, 22, 18, Tint.Of("#fff6d8"));
        sleeve.Scene("golden", scene =>
        {
            var large = new Wheel(new Vector2(230, 770), 36, 5);
            // Both neighbours are derived from the large wheel, so moving it should be done
            // through its own centre. They are drawn first and lie beneath it where they overlap.
            large.Next(16, -36).Draw(scene, Tint.Of("#b0507e"), isFree: true);
            large.Next(13, 78).Draw(scene, Tint.Of("#e8945e"), isFree: true);
            large.Draw(scene, Tint.Of("#d0648a"), isFree: true);
        });
        sleeve.Person(17, "pose needle mood wonder mirrored at 71 eyes 53 size 0.42 gaze -1 -0.5", "golden", new Vector2(30, 10));
        // The bird has fixed coordinates, with its feet near y = 40.6. Nothing ties it to the
        // wheels, so it must be moved by hand if they are.
        DrawBird(sleeve);
    }

    private static void DrawBird(Sleeve sleeve)
    {
        Tint ink = Tint.Of("#4a2f6a"), blue = Tint.Of("#5f74dc");
        // Trunk and head are joined into one shape so that shading and clipping treat them as a
        // whole and no seam shows at the neck.
        SKPath body = Shape.Union(
            Shape.Blob(new(7, 23), new(19, 15), new(33, 15), new(39, 23), new(33, 33), new(20, 35)), Shape.Oval(35, 15, 8.4f, 8.4f));
        // Legs and tail start inside the body's outline and are drawn before it, which hides where
        // they join.
        foreach (float x in new[] { 21f, 26 }) sleeve.Line(ink, 1.2f, new(x, 33), new(x, 40.4f), new(x + 2.6f, 40.6f));
        sleeve.Fill(Shape.Polygon(new(11, 25), new(0, 16), new(2, 29)), blue.Shade.Shade);
        sleeve.Fill(body, blue.Shade);
        sleeve.Pencil.Within(body, () =>
        {
            sleeve.Fill(body.Moved(1.4f, -1.8f), blue);
            sleeve.Disc(35, 33, 11, Tint.Of("#ffd8c8").Fade(0.9f));
        });
        // The beak's base at 42 lies inside the head, which ends at 43.4, so it has to be drawn
        // after the body. The second, darker polygon covers only its lower part.
        sleeve.Fill(Shape.Polygon(new(42, 12), new(50, 16), new(42, 19)), Tint.Of("#ffb41f"));
        sleeve.Fill(Shape.Polygon(new(42, 15.6f), new(50, 16), new(42, 19)), Tint.Of("#e8862a"));
        // Each feather starts lower and further back than the last and is shorter: 11, 9.4, then
        // 7.8.
        for (int i = 0; i < 3; i++) sleeve.Fill(
            Motifs.Leaf(new Vector2(18 - i * 1.4f, 22 + i * 2.6f), 11 - i * 1.6f, 168 - i * 7),
            Tint.Of(i % 2 == 0 ? "#a8b8ff" : "#8498f0"));
        sleeve.Disc(37, 13, 2, Tint.White);
        sleeve.Disc(37.5f, 13.2f, 1.25f, ink);
        sleeve.Disc(33, 18, 1.5f, Tint.Of("#ff9cbd").Fade(0.8f));
        Emblems.DrawKey(sleeve.Pencil, new Vector2(21, 11), 7, Tint.Of("#f0b84e"));
    }
}
