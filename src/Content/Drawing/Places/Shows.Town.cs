using SkiaSharp;

namespace Velmo.Content.Drawing;

internal static partial class Shows
{
    /// <summary>A street between signs of light, wet from the rain.</summary>
    private static void DrawNeon(Scenery scene)
    {
        var far = new Vector2(860, 560);
        scene.Gradient(Shape.Box(0, 0, 1600, 986), 0, 700, scene.Hour.Sky);
        Sky.DrawStars(scene, 300, 60);
        scene.Glow(far, 560, Tint.Of("#ff6fae"), 0.5f);
        Town.DrawRow(scene, 560, 1160, 640, 190, 0.35f);
        for (int side = -1; side <= 1; side += 2)
        {
            for (int i = 0; i < 4; i++)
            {
                // Each house is nearer than the last, and its edge points at the end of the street.
                float near = 0.2f + i * 0.27f, next = near + 0.27f;
                float x = far.X + side * 900 * near, edge = far.X + side * 900 * next, top = far.Y - 560 * near - i % 2 * 70, edgeTop = far.Y - 560 * next - i % 2 * 70;
                Tint wall = scene.Hour.Layer(0.35f + i * 0.14f).Mix(Bright[(i * 2 + side + 7) % 6], 0.16f);
                scene.Fill(Shape.Polygon(new(x, top), new(edge, edgeTop), new(edge, 640 + 360 * next), new(x, 640 + 360 * near)), wall);
                scene.Fill(
                    Shape.Polygon(
                        new(x, top), new(x - side * 60 * near, top + 20 * near), new(x - side * 60 * near, 640 + 330 * near),
                        new(x, 640 + 360 * near)),
                    wall.Shade);
                for (int row = 0; row < 5; row++)
                {
                    for (int column = 0; column < 3; column++)
                    {
                        if (!scene.Chance(0.55f)) continue;
                        float along = 0.2f + column * 0.26f, at = float.Lerp(x, edge, along), high = float.Lerp(top, edgeTop, along), low = float.Lerp(640 + 360 * near, 640 + 360 * next, along);
                        float y = float.Lerp(high, low, 0.1f + row * 0.17f), size = 26 * (near + 0.14f);
                        scene.Box(
                            at, y, size, size * 1.5f, (scene.Chance(0.5f) ? scene.Hour.Glow : Bright[(row + column) % 6]).Fade(0.75f), 3);
                    }
                }
                DrawSign(scene, new Vector2(x - side * 42 * near, top + 260 * near), 118 * near, (int)scene.Next(0, 29.9f));
            }
        }
        Tint floor = scene.Hour.Near.Shade;
        scene.Gradient(
            Shape.Polygon(new(far.X - 190, 690), new(far.X + 190, 690), new(1900, 1000), new(-300, 1000)), 690, 986,
            floor.Mix(Tint.Of("#b05a9c"), 0.5f), floor);
        for (int i = 0; i < 60; i++)
        {
            float depth = scene.Next(0, 1), y = 700 + 280 * depth;
            scene.Box(scene.Next(-50, 1600), y, 40 + 150 * depth, 3 + 6 * depth, Bright[i % 6].Fade(0.34f), 4);
        }
        Town.DrawCable(scene, new Vector2(-20, 210), new Vector2(1620, 60), 90, 7);
        Town.DrawCabin(scene, new Vector2(640, 186), 0.8f, Bright[4]);
    }

    private static void DrawSign(Scenery scene, Vector2 at, float size, int kind)
    {
        Tint colour = Bright[kind % Bright.Length];
        SKPath shape = (kind % 5) switch
        {
            0 => Motifs.Star(at, size * 0.6f),
            1 => Motifs.NoteHead(at, size * 0.5f),
            2 => Motifs.Heart(at, size * 0.5f),
            3 => Shape.Polygon(
                at + new Vector2(-0.1f, -0.7f) * size, at + new Vector2(0.4f, -0.7f) * size, at + new Vector2(0.1f, -0.1f) * size,
                at + new Vector2(0.45f, -0.1f) * size, at + new Vector2(-0.3f, 0.8f) * size, at + new Vector2(-0.05f, 0.1f) * size,
                at + new Vector2(-0.4f, 0.1f) * size),
            _ => Motifs.Drop(at, size * 0.6f),
        };
        scene.Glow(at, size * 2, colour, 0.75f);
        scene.Pencil.Stroke(Shape.Box(at.X - size * 0.8f, at.Y - size, size * 1.6f, size * 2, size * 0.3f), colour, size * 0.07f);
        scene.Pencil.Stroke(shape, colour.Light, size * 0.11f);
    }

    /// <summary>A painted night: paper moon, paper stars and waves of wood between curtains.</summary>
    private static void DrawTheatre(Scenery scene)
    {
        scene.Gradient(Shape.Box(0, 0, 1600, 986), 0, 800, Tint.Of("#2a2560"), Tint.Of("#5a4396"), Tint.Of("#c27aa4"));
        var moon = new Vector2(1060, 330);
        scene.Line(Tint.Of("#fff0c8").Fade(0.6f), 3, new(moon.X, -10), moon);
        scene.Glow(moon, 560, Tint.Of("#ffe09a"), 0.6f);
        SKPath crescent = Shape.Oval(moon.X, moon.Y, 185, 185).Op(Shape.Oval(moon.X - 92, moon.Y - 34, 158, 158), SKPathOp.Difference);
        scene.Pencil.Part(crescent, Tint.Of("#ffdf8a"), 16);
        for (int i = 0; i < 13; i++)
        {
            var at = new Vector2(150 + i * 112, scene.Next(110, 420));
            if (Vector2.Distance(at, moon) < 220) continue;
            scene.Line(Tint.White.Fade(0.35f), 2, new(at.X, -10), at);
            scene.Pencil.Part(Motifs.Star(at, scene.Next(20, 42), scene.Next(-18, 18)), Tint.Of(i % 3 == 0 ? "#fff6dc" : "#ffd27a"), 5);
        }
        string[] waves = ["#6a58b4", "#4f6ac0", "#3a4f9c"];
        for (int row = 0; row < waves.Length; row++)
        {
            float y = 690 + row * 52;
            scene.Pencil.Part(
                Shape.Union(
                    Enumerable.Range(-1, 13).Select(
                        i => Shape.Oval(i * 140 + row * 60, y + 60, 88, 78)).Append(Shape.Box(-60, y + 50, 1740, 90))),
                Tint.Of(waves[row]), 12);
            if (row == 1) Sea.DrawSailboat(scene, new Vector2(1330, 744), 1.5f, Tint.Of("#fff0d8"));
        }
        Ferry.DrawPlanks(scene, 842, Tint.Of("#b0785c"));
        foreach (int side in new[] { -1, 1 })
        {
            for (int i = 0; i < 4; i++)
            {
                float x = 800 + side * (830 - i * 62), way = -side;
                scene.Pencil.Part(
                    Shape.Pieces(
                        [new(x, -20), new(x + way * 90, -20)],
                        [new(x + way * 90, -20), new(x + way * (96 - i * 10), 300), new(x + way * 40, 600), new(x + way * 84, 880)],
                        [new(x + way * 84, 880), new(x, 890)], [new(x, 890), new(x, -20)]),
                    Tint.Of(i % 2 == 0 ? "#c23a5c" : "#a02c54"), 15);
            }
        }
        for (int i = 0; i < 9; i++) scene.Pencil.Part(
            Shape.Pieces(
                [new(i * 200 - 110, -20), new(i * 200 + 110, -20)],
                [new(i * 200 + 110, -20), new(i * 200 + 70, 72), new(i * 200, 96), new(i * 200 - 70, 72), new(i * 200 - 110, -20)]),
            Tint.Of("#d2486a"), 12);
    }

    private static void DrawFootlights(Scenery scene)
    {
        for (int i = 0; i < 9; i++)
        {
            var at = new Vector2(i * 200, 978);
            scene.Beam(at, at + new Vector2(0, -420), 90, Tint.Of("#ffe0a0"), 0.3f);
            scene.Fill(Shape.Oval(at.X, at.Y + 8, 58, 38), Tint.Of("#e0a84a"));
            scene.Glow(at - new Vector2(0, 20), 150, Tint.Of("#ffe0a0"), 0.8f);
        }
    }

    /// <summary>Inside a song on its way through the air: rings run out from its beginning, and columns beat.</summary>
    private static void DrawSignal(Scenery scene)
    {
        var source = new Vector2(1060, 380);
        // Every song has a colour of its own; warm ones would turn grey on the night.
        Tint song = Bright[new[] { 0, 2, 3, 5 }[(int)scene.Next(0, 3.99f)]], deep = Tint.Of("#241f66").Mix(song, 0.12f);
        scene.Gradient(Shape.Box(0, 0, 1600, 986), 0, 760, deep, deep.Mix(song, 0.45f), song.Mix(deep, 0.3f));
        float wave = scene.Next(0, 6);
        for (int i = 11; i > 0; i--)
        {
            scene.Fill(Shape.Oval(source.X, source.Y, i * 104, i * 104), Tint.Of(i % 2 == 0 ? "#8a7aff" : "#5fe6d8").Fade(0.07f));
            scene.Pencil.Stroke(Shape.Oval(source.X, source.Y, i * 104, i * 104), Tint.White.Fade(0.42f - i * 0.03f), 5);
        }
        scene.Glow(source, 520, Tint.Of("#c8fff4"), 0.85f);
        for (int i = 0; i < 44; i++)
        {
            float x = i * 37, tall = 60 + 210 * MathF.Abs(MathF.Sin(i * 0.71f) * MathF.Cos(i * 0.23f)) + scene.Next(0, 40);
            Tint colour = song.Light.Mix(Bright[i % 2 == 0 ? 3 : 0], i / 44f);
            for (float y = 0; y < tall; y += 19) scene.Box(x, 742 - y, 27, 13, colour.Fade(0.9f - y / tall * 0.5f), 5);
            for (float y = 0; y < tall * 0.5f; y += 19) scene.Box(x, 768 + y, 27, 13, colour.Fade(0.26f * (1 - y / tall * 2)), 5);
        }
        scene.Box(0, 758, 1600, 4, Tint.White.Fade(0.7f));
        for (int i = 0; i < 5; i++)
        {
            int line = i;
            scene.Line(
                Tint.White.Fade(0.66f), 4,
                [.. Enumerable.Range(0, 14).Select(
                    step => new Vector2(-30 + step * 128, 210 + line * 30 + 90 * MathF.Sin(step * 0.62f + wave + line * 0.16f)))]);
        }
        for (int i = 0; i < 8; i++)
        {
            var at = new Vector2(60 + i * 210, 270 + 90 * MathF.Sin(i * 1.02f + wave + 0.3f));
            scene.Glow(at, 90, Bright[i % 6], 0.9f);
            scene.Fill(Motifs.NoteHead(at, 22), Bright[i % 6]);
            scene.Fill(Motifs.NoteHead(at + new Vector2(5, -6), 7), Tint.White.Fade(0.8f));
        }
    }
}
