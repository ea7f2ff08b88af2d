/*
 * Paints the harbour stage, empty or during a concert. DrawWaiting and DrawConcert both start with
 * DrawFloor, which lays the sky, town and floor over the whole picture, so nothing may be drawn
 * before it. The concert then adds beams, the bridge that covers their upper ends, loudspeakers,
 * and finally the strings with their notes. DrawCrowd is handed to the concert's Place as a
 * drawing of its own and relies on nothing the others have worked out.
 */
namespace Velmo.Content.Drawing;

/// <summary>The open-air stage at the harbour, with our five strings above it.</summary>
internal static class Stage
{
    public static readonly Place Concert = new(DrawConcert, new Vector2(1130, 110), DrawCrowd);

    /// <summary>Before the concert: the lights are on, and nobody is there yet.</summary>
    public static readonly Place Waiting = new(DrawWaiting, new Vector2(800, 110));

    private static void DrawWaiting(Scenery scene)
    {
        DrawFloor(scene);
        // The feet stand closer together than the lamps, 240 against 280, so the outer beams lean
        // inwards and the middle one falls straight at x 800.
        for (int i = 0; i < 5; i++) scene.Beam(new Vector2(240 + i * 280, -40), new Vector2(320 + i * 240, 900), 150, Tint.Of("#ffe9f4"), 0.3f);
    }

    /// <summary>With the town behind it.</summary>
    private static void DrawFloor(Scenery scene)
    {
        const float Horizon = 610;
        Sky.Draw(scene, Horizon, 0.8f);
        Sky.DrawHills(scene, Horizon, 100, 0.2f);
        // The houses stand at 636, level with the top of the floor's edge, and the floor is
        // painted after them.
        Houses.DrawRow(scene, -20, 1620, Horizon + 26, 92, 0.42f);
        Town.DrawRadioTower(scene, new Vector2(1300, Horizon + 16), 1.05f, scene.Hour.Layer(0.5f));
        Tint floor = scene.Hour.Near.Mix(Tint.Of("#7a4ab8"), 0.35f);
        scene.Gradient(
            Shape.Pieces([new(-20, 690), new(800, 636), new(1620, 690)], [new(1620, 1000), new(-20, 1000)]), 636, 986,
            floor.Light.Mix(floor, 0.45f), floor, floor.Shade);
        // Flat ovals round (800, 850) read as circles on the ground; the third, 990 to each side,
        // runs out of the picture.
        for (int i = 1; i < 4; i++) scene.Pencil.Stroke(Shape.Oval(800, 850, i * 330, i * 74), Tint.White.Fade(0.25f), 4);
    }

    private static void DrawConcert(Scenery scene)
    {
        DrawFloor(scene);
        Tint[] colours = [
            Tint.Of("#ff6fae"), Tint.Of("#ffd76a"), Tint.Of("#5fe6d8"), Tint.Of("#8aa4ff"), Tint.Of("#d08aff"), Tint.Of("#ffe2a0")];
        for (int i = 0; i < 6; i++)
        {
            var from = new Vector2(130 + i * 270, -20);
            var to = new Vector2(800 + (i - 2.5f) * 210 + scene.Next(-90, 90), 930);
            scene.Beam(from, to, 170, colours[i], 0.5f);
            // Each light draws a pool on the floor.
            scene.Canvas.Save();
            // Moving the origin to the pool first lets the scale flatten the glow about its own
            // centre: 260 wide to each side, about 57 up and down. Without Save and Restore
            // everything drawn later would be moved and squashed too.
            scene.Canvas.Translate(to.X, scene.Next(770, 880));
            scene.Canvas.Scale(1, 0.22f);
            scene.Glow(Vector2.Zero, 260, colours[i], 0.75f);
            scene.Canvas.Restore();
            scene.Glow(from + new Vector2(0, 34), 120, colours[i], 0.9f);
        }
        scene.Box(-10, -10, 1620, 38, scene.Hour.Near.Shade);
        for (int i = 0; i < 26; i++) scene.Line(
            scene.Hour.Near.Light.Fade(0.3f), 5, [new(i * 64, 0), new(i * 64 + 32, 27), new(i * 64 + 64, 0)]);

        DrawSpeakers(scene, -60);
        DrawSpeakers(scene, 1540);

        // Gives a point on string i, with t from 0 at the left to 1 at the right. The strings
        // climb 210 on the way, and the wave shrinks from 70 to 26 from first to last, so they
        // bunch and spread instead of running parallel.
        Vector2 String(int i, float t) => new(-30 + t * 1660, 430 + i * 27 + MathF.Sin(t * 5.2f + i * 0.12f) * (70 - i * 11) - t * 210);
        for (int i = 0; i < 5; i++)
        {
            // A for loop shares its i between turns, so the lambda captures a copy.
            int line = i;
            scene.Line(Tint.White.Fade(0.72f), 4.4f, [.. Enumerable.Range(0, 14).Select(step => String(line, step / 13f))]);
        }
        for (int i = 0; i < 9; i++)
        {
            // Stepping by two gives strings 0, 2, 4, 1, 3 and round again, so neighbouring notes
            // sit on different strings, exactly on the drawn line.
            Vector2 at = String(i * 2 % 5, 0.06f + i * 0.11f);
            scene.Glow(at, 80, colours[i % 6], 0.9f);
            scene.Fill(Motifs.NoteHead(at, 21), colours[i % 6]);
            scene.Fill(Motifs.NoteHead(at + new Vector2(5, -6), 7), Tint.White.Fade(0.75f));
        }
    }

    /// <summary>A tower of loudspeakers that hangs from the bridge in a bow.</summary>
    private static void DrawSpeakers(Scenery scene, float x)
    {
        Tint box = scene.Hour.Near.Shade.Mix(Tint.Of("#5a4a9c"), 0.3f);
        for (int i = 0; i < 7; i++)
        {
            // The bow grows with the square of i, up to about 32 at the lowest box, and its sign
            // turns both towers towards the middle.
            float y = 40 + i * 54, bow = i * i * 0.9f * (x < 800 ? 1 : -1);
            scene.Pencil.Tone(Shape.Box(x + bow, y, 120, 49, 8), box, 7);
            foreach (float side in new[] { 34f, 86 }) scene.Fill(Shape.Oval(x + bow + side, y + 25, 17, 17), box.Shade.Shade);
        }
        scene.Pencil.Tone(Shape.Box(x - 10, 660, 140, 120, 10), box, 10);
        scene.Fill(Shape.Oval(x + 60, 720, 46, 46), box.Shade.Shade);
        scene.Fill(Shape.Oval(x + 60, 720, 18, 18), box.Light.Mix(box, 0.6f));
    }

    private static void DrawCrowd(Scenery scene)
    {
        Tint dark = scene.Hour.Near.Shade.Shade;
        Tint[] lights = [Tint.Of("#5fe6d8"), Tint.Of("#ff6fae"), Tint.Of("#ffd76a"), Tint.Of("#8aa4ff")];
        for (int i = 0; i < 22; i++)
        {
            float x = i * 76 + scene.Next(-16, 16), y = 968 + scene.Next(-9, 24), size = scene.Next(30, 40);
            scene.Fill(Shape.Oval(x, y, size, size * 1.1f), dark);
            scene.Box(x - size * 1.5f, y + size * 0.8f, size * 3, 90, dark, size);
            // About half the crowd hold up a light; the rest end here.
            if (!scene.Chance(0.5f)) continue;
            var top = new Vector2(x + scene.Next(30, 56), y - scene.Next(60, 100));
            scene.Line(lights[i % 4], 10, top, top + new Vector2(-7, 44));
            scene.Glow(top + new Vector2(-3, 20), 66, lights[i % 4], 0.9f);
        }
    }
}
