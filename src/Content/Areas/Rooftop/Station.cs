/*
 * Paints the hall of the cable cars from back to front: the walls and the room inside, then map,
 * ticket counter, cabin and glass fan, then the posts, the arch and the board. Draw works out the
 * hall's frame and gives each helper a place in it. Colours go to the scene and glowing shapes to
 * the light book, in step with each other. The hall, the posts, the cabin and the board each pass
 * their outline to Hide right after they are painted, before any lights of their own are added.
 * The great wheel is not painted here.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Rooftop;

/// <summary>The hall of the cable cars, of iron and glass. The rope runs in on its left, around a great wheel that the game turns.</summary>
internal static class Station
{
    private static readonly Tint Iron = Tint.Of("#4c4a7a"), Cream = Tint.Of("#fff4e4"), Rose = Tint.Of("#ff6f8f"), Teal = Tint.Of("#2fa8a0");

    /// <summary>
    /// The fittings have fixed sizes: the counter reaches to left + 266 and the cabin begins at
    /// right - 248, so a hall narrower than 514 would make them overlap. The foot must lie well
    /// below y 360, or the glow inside has no height.
    /// </summary>
    public static void Draw(Scenery scene, LightBook lights, float left, float wide, float foot)
    {
        const float Top = 330;
        float right = left + wide, middle = left + wide / 2;
        // The arch springs at y 370 on both sides and peaks at 180, with its points mirrored about
        // the middle.
        Vector2[] arch = [new(left, Top + 40), new(left + wide * 0.16f, Top - 74), new(middle, Top - 150), new(right - wide * 0.16f, Top - 74), new(right, Top + 40)];
        // The second piece starts where the arch ends and returns to its first point, which closes
        // the outline.
        SKPath hall = Shape.Pieces(arch, [arch[^1], new Vector2(right, foot), new Vector2(left, foot), arch[0]]);
        scene.Gradient(hall, Top - 150, foot, Tint.Of("#ffe4c4"), Tint.Of("#f7c9b4"), Tint.Of("#d9a4a8"));
        lights.Hide(hall);
        // The bands span the full width and more, and the clip keeps them inside the hall.
        scene.Pencil.Within(hall, () =>
        {
            scene.Gradient(Shape.Box(left + 50, Top - 20, wide - 100, foot - Top + 20), Top, foot, Tint.Of("#8f8fc8"), Tint.Of("#e0b4b4"));
            scene.Box(left, foot - 150, wide, 160, Tint.Of("#c98f9c"));
            for (float x = left + 60; x < right; x += 34) scene.Box(x, foot - 146, 4, 120, Tint.Of("#a9708a").Fade(0.5f));
            scene.Box(left, foot - 156, wide, 10, Cream);
            scene.Box(left, foot - 26, wide, 40, Tint.Of("#f0d4c4"));
        });
        lights.Add(Shape.Box(left + 50, Top + 20, wide - 100, foot - Top - 30), Tint.Of("#ffa858"), 0.11f, 50, 0.2f);
        DrawRopeMap(scene, left + 62, Top + 150);
        DrawTickets(scene, lights, left + 62, foot - 20);
        DrawCabin(scene, lights, right - 156, foot - 8);
        DrawFan(scene, lights, middle, Top + 34, wide / 2 - 40);
        // The outer posts stand 14 outside the hall on either side: the last begins at right - 34
        // and is 48 wide.
        foreach (float x in (float[])[left - 14, left + wide * 0.3f, right - wide * 0.3f - 34, right - 34])
        {
            SKPath post = Shape.Box(x, Top + 26, 48, foot - Top - 22, 4);
            scene.GradientAcross(post, x, x + 48, Cream, Tint.Of("#e0b9b0"));
            scene.Box(x - 7, foot - 24, 62, 28, Tint.Of("#e0b9b0"), 3);
            scene.Box(x - 7, Top + 26, 62, 18, Cream, 4);
            lights.Hide(post);
        }

        // Comes after the posts, so that the beam covers their tops where they meet it.
        scene.Line(Teal, 26, arch);
        // Raised by 9 and 7 wide, the highlight lies 5.5 to 12.5 above the beam's centre line,
        // just inside its half width of 13.
        scene.Line(Teal.Light, 7, [.. arch.Select(static it => it - new Vector2(0, 9))]);
        DrawBoard(scene, lights, middle, Top + 74);
    }

    /// <summary>Panes like the rays of a sun.</summary>
    private static void DrawFan(Scenery scene, LightBook lights, float x, float y, float radius)
    {
        const int Rays = 9;
        for (int i = 0; i < Rays; i++)
        {
            // Each ray has 180 / 9 = 20 degrees and gives up 1.4 on each side, so a pane spans
            // 17.2 and a bar of 2.8 stays open between two. The first runs from 181.4 to 198.6.
            // Multiplying by flat presses the half circle to 42% of its height.
            Vector2 a = Motifs.Way(180 + i * 180f / Rays + 1.4f), b = Motifs.Way(180 + (i + 1) * 180f / Rays - 1.4f), at = new(x, y), flat = new(1, 0.42f);
            // Panes begin at 30% of the radius, which leaves a small half oval open at the centre.
            SKPath pane = Shape.Polygon(at + a * flat * radius * 0.3f, at + a * flat * radius, at + b * flat * radius, at + b * flat * radius * 0.3f);
            scene.Gradient(pane, y - radius * 0.42f, y, Tint.Of("#9fd4ec"), Tint.Of("#dff4fa"));
            // The colours repeat after four panes, and the strength rises from 0.12 to 0.216 at
            // the ninth, so neighbours do not glow alike.
            lights.Add(pane, LightBook.Warm[i % 4], 0.12f + 0.012f * i, 20, 0.8f);
        }
    }

    /// <summary>Where the next cabin goes, in note heads.</summary>
    private static void DrawBoard(Scenery scene, LightBook lights, float x, float y)
    {
        SKPath board = Shape.Box(x - 150, y - 24, 300, 62, 12);
        scene.Pencil.Tone(board, Tint.Of("#44519c"), 6);
        lights.Hide(board);
        for (int i = 0; i < 7; i++)
        {
            // The fourth note, i = 3, falls on x, so the row is centred; y + 7 is the middle of
            // the board's height.
            SKPath note = Motifs.NoteHead(new Vector2(x - 108 + i * 36, y + 7), 12);
            scene.Fill(note, i == 4 ? Rose : Tint.Of("#ffe2a0"));
            // The same choice of colour as in the painting, so the marked fifth note also stands
            // out in the lights.
            lights.Add(note, i == 4 ? Rose : Tint.Of("#ffe2a0"), 0.1f, 14, 1);
        }
    }

    /// <summary>All ropes of the town, with a note head for each stop.</summary>
    private static void DrawRopeMap(Scenery scene, float x, float y)
    {
        scene.Pencil.Tone(Shape.Box(x, y, 190, 128, 8), Cream, 5);
        (string Colour, Vector2[] Way)[] ropes =
        [
            ("#ff6f8f", [new(18, 104), new(70, 70), new(120, 78), new(172, 22)]), ("#2fa8a0", [new(16, 30), new(70, 70), new(104, 108), new(170, 104)]),
            ("#ffb04a", [new(40, 18), new(96, 30), new(120, 78), new(140, 112)]),
        ];
        foreach ((string colour, Vector2[] way) in ropes)
        {
            // The stops are written relative to the map's upper left corner and moved to it here.
            // Ropes that share a stop repeat the same point, as (70, 70) in the first two, and the
            // later rope's head covers the earlier one.
            Vector2[] places = [.. way.Select(it => it + new Vector2(x, y))];
            scene.Line(Tint.Of(colour), 5, places);
            foreach (Vector2 at in places) scene.Fill(Motifs.NoteHead(at, 7), Tint.Of(colour));
        }
    }

    private static void DrawTickets(Scenery scene, LightBook lights, float x, float foot)
    {
        scene.Pencil.Tone(Shape.Box(x - 6, foot - 112, 202, 112, 6), Tint.Of("#5f9fc8"), 7);
        scene.Box(x - 14, foot - 120, 218, 14, Cream, 5);
        SKPath pane = Shape.Box(x + 22, foot - 92, 146, 54, 20);
        scene.Gradient(pane, foot - 92, foot - 38, Tint.Of("#6d7fbc"), Tint.Of("#c4dcf0"));
        lights.Add(pane, Tint.Of("#ffd08a"), 0.1f, 20, 0.9f);
        // Both shapes lie within the glowing pane, and the box ends at its lower edge. They go to
        // the lights alone, so the painted pane shows nothing of them.
        lights.Cover(Shape.Oval(x + 96, foot - 66, 12, 13), Shape.Box(x + 76, foot - 54, 40, 16, 8));
        for (int i = 0; i < 5; i++) scene.Box(x + 16 + i * 34, foot - 26, 24, 14, Tint.Of(i % 2 == 0 ? "#ffd166" : "#ff8fa8"), 3);
    }

    /// <summary>It has just come down. One may get in.</summary>
    private static void DrawCabin(Scenery scene, LightBook lights, float x, float foot)
    {
        Tint colour = Tint.Of("#3fb0b8");
        // Ends 10 below the top of the body, which is painted next and hides the joint.
        scene.Box(x - 5, foot - 330, 10, 90, Iron);
        SKPath body = Shape.Box(x - 92, foot - 250, 184, 244, 42);
        scene.Gradient(body, foot - 250, foot, colour.Light, colour);
        lights.Hide(body);
        // The bands are 200 wide and the body 184; the clip gives them its rounded corners.
        scene.Pencil.Within(body, () =>
        {
            scene.Box(x - 100, foot - 84, 200, 90, colour.Shade);
            scene.Box(x - 100, foot - 92, 200, 10, Cream);
        });
        // Panes from -78 to -6 and from 6 to 78 mirror each other and leave room for the door's
        // seam.
        foreach (float side in (float[])[-78, 6])
        {
            SKPath pane = Shape.Box(x + side, foot - 226, 72, 118, 16);
            scene.Gradient(pane, foot - 226, foot - 108, Tint.Of("#8fb4dc"), Tint.Of("#dff2fb"));
            lights.Add(pane, Tint.Of("#ffd28a"), 0.12f, 20, 0.85f);
        }

        scene.Box(x - 3, foot - 244, 5, 232, colour.Shade);
        scene.Fill(Motifs.NoteHead(new Vector2(x - 44, foot - 46), 15), Cream);
    }
}
