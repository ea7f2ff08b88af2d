using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Harbour;

/// <summary>The harbour to walk in: the old town on its hill, five houses on the quay, and the sea.</summary>
internal static class HarbourArea
{
    public const float Horizon = 486, Quay = 752;

    public static AreaBook Paint(string name)
    {
        var book = new AreaBook(name)
        {
            Middle = 1440, Bounds = new SKRect(0, -340, 3600, 1410), Horizon = Horizon, Shore = Quay + 30,
            Ground = new AreaGridData { Columns = 34, Rows = 6, CellSize = new Vector2(104, 50), Offset = new Vector2(32, -780) },
        };
        book.Layer("hills", 0.06f, 0.62f, "AreaBG", 10, new SKRect(-160, 220, 2900, 500), 0.6f, PaintHills);
        book.Layer("bay", 0.16f, 0.42f, "AreaBG", 20, new SKRect(1900, 190, 3060, 512), 1, PaintBay);
        book.Layer("oldtown", 0.45f, 0.2f, "AreaBG", 60, new SKRect(-40, -330, 1700, 770), 0.9f, PaintOldTown);
        book.Layer("quay", 1, 0, "AreaBG", 800, new SKRect(0, -120, 3600, 1420), 1, PaintQuay);
        book.Layer("bulbs", 1.4f, 0, "AreaOverlay", 100, new SKRect(-460, -60, 4360, 240), 0.4f, PaintBulbs, 5, AreaEdge.Top);
        book.Layer("flowers", 1.4f, 0, "AreaOverlay", 110, new SKRect(-460, 880, 4360, 1180), 0.4f, PaintFlowers, 5, AreaEdge.Bottom);
        HarbourThings.Paint(book);
        book.Lamps([.. Lamps.SelectMany(static lamp => PoolsOf(lamp.X, lamp.Turn)), .. ShopLights]);
        return book;
    }

    private static readonly Tint Warm = Tint.Of("#ffb765");

    private static readonly (float X, float Turn)[] Lamps = [(1312, 0.18f), (1900, 0.23f), (2540, 0.28f), (3330, 0.33f), (80, 0.14f)];

    private static readonly LampPool[] ShopLights =
    [
        new(new(380, 760), 230, 130, Warm, 0.16f), new(new(870, 760), 260, 140, Warm, 0.13f), new(new(1090, 750), 150, 110, Warm, 0.2f),
        new(new(614, 690), 130, 150, Warm, 0.12f), new(new(3010, 740), 300, 150, Warm, 0.16f),
    ];

    /// <summary>Around the lamp, and on the ground.</summary>
    private static LampPool[] PoolsOf(float x, float turn) =>
        [new(new(x, 470), 250, 250, Warm.Mix(Tint.Of("#000000"), 0.25f), turn), new(new(x, 800), 330, 120, Warm, turn)];

    /// <summary>Two arms of land around the bay. Between them the sea stays open, and the sun goes down there.</summary>
    private static void PaintHills(Scenery scene, LightBook lights)
    {
        void Ridge(Tint top, Tint low, params Vector2[] points) => scene.Gradient(
            Shape.Pieces(points, [points[^1], new Vector2(points[^1].X, 520), new Vector2(points[0].X, 520)]), 250, 500, top, low);

        Ridge(Tint.Of("#a3b6e0"), Tint.Of("#cbd8f0"), new(-200, 330), new(100, 300), new(360, 262), new(640, 300), new(900, 276), new(1160, 372), new(1400, 420), new(1590, 492));
        Ridge(Tint.Of("#a3b6e0"), Tint.Of("#cbd8f0"), new(1900, 494), new(2060, 440), new(2200, 384), new(2380, 290), new(2560, 262), new(2760, 300), new(2950, 280));
        Ridge(Tint.Of("#8fb8b4"), Tint.Of("#bfdcd8"), new(-200, 380), new(100, 390), new(420, 372), new(760, 408), new(1080, 424), new(1330, 460), new(1480, 494));
        Ridge(Tint.Of("#8fb8b4"), Tint.Of("#bfdcd8"), new(2020, 496), new(2190, 452), new(2380, 400), new(2600, 372), new(2760, 380), new(2950, 360));
    }

    private static void PaintBay(Scenery scene, LightBook lights)
    {
        var house = new TownHouse(scene, lights);
        string[] walls = ["#ffd9b3", "#f9b9a4", "#fff0d6", "#cfe8dc", "#f7c9d4", "#ffe0a0"], roofs = ["#d9795f", "#c97a86", "#b8708f"];
        SKPath hill = Shape.Pieces(
            [new(1990, 496), new(2120, 462), new(2300, 372), new(2520, 320), new(2760, 300), new(3100, 330)], [new(3100, 330), new(3100, 512), new(1990, 512)]);
        scene.Gradient(hill, 300, 500, Tint.Of("#9fd09a"), Tint.Of("#6fa9a0"));
        for (int i = 0; i < 60; i++)
        {
            float x = scene.Next(2220, 3060), y = float.Lerp(450, 330, Math.Min(1, (x - 2220) / 640)) + scene.Next(0, 60), size = scene.Next(9, 18);
            scene.Fill(Shape.Oval(x, y, size, size * 1.1f), Tint.Of(i % 3 == 0 ? "#5f9f8a" : "#7fbb8c"));
        }
        for (int row = 0; row < 3; row++) for (float x = 2330 - row * 90 + scene.Next(0, 20); x < 3080;)
        {
            float width = scene.Next(30, 48);
            if (scene.Chance(0.78f)) house.DrawFar(x, 408 + row * 44, width, scene.Next(34, 62), walls[(int)scene.Next(0, 5.99f)], roofs[(int)scene.Next(0, 2.99f)]);
            x += width + scene.Next(0, 8);
        }
        // The lighthouse stands on the last rocks.
        scene.Fill(Shape.Blob(new Vector2(1930, 500), new(1990, 476), new(2070, 474), new(2160, 484), new(2200, 504), new(2050, 512)), Tint.Of("#8f9ac0"));
        scene.Fill(Shape.Blob(new Vector2(1950, 500), new(1996, 482), new(2060, 481), new(2100, 500)), Tint.Of("#b9c0dc"));
        const float X = 2040, Foot = 482;
        SKPath shaft = Shape.Polygon(new(X - 21, Foot), new(X - 13, Foot - 168), new(X + 13, Foot - 168), new(X + 21, Foot));
        scene.Fill(shaft, Tint.White);
        scene.Pencil.Within(shaft, () =>
        {
            foreach (float y in (float[])[150f, 94, 38]) scene.Box(X - 30, Foot - y, 60, 28, Tint.Of("#ee5577"));
            scene.GradientAcross(Shape.Box(X, Foot - 170, 24, 172), X, X + 20, Tint.Of("#5a5a9a").Fade(0), Tint.Of("#5a5a9a").Fade(0.4f));
        });
        scene.Box(X - 20, Foot - 176, 40, 8, Tint.Of("#4c4a7a"), 3);
        SKPath lamp = Shape.Box(X - 11, Foot - 200, 22, 25, 3);
        scene.Fill(lamp, Tint.Of("#fff3cf"));
        lights.Add(lamp, Tint.Of("#ffe9b0"), 0.15f, 34, 1);
        scene.Fill(Shape.Pieces([new(X - 17, Foot - 199), new(X - 10, Foot - 212), new(X, Foot - 221), new(X + 10, Foot - 212), new(X + 17, Foot - 199)], [new(X + 17, Foot - 199), new(X - 17, Foot - 199)]), Tint.Of("#d94468"));
    }

    private static void PaintOldTown(Scenery scene, LightBook lights)
    {
        var house = new TownHouse(scene, lights);
        string[] walls = ["#ffd9b3", "#f9bda4", "#fff0d6", "#c9e6da", "#f7c9d4", "#ffe0a0", "#d6cdf0", "#bcd9f2"], roofs = ["#d9795f", "#c9708a", "#e08a62", "#8f86c4"];
        scene.Gradient(
            Shape.Pieces([new(-60, 20), new(420, 20), new(760, 120), new(1120, 330), new(1400, 470), new(1560, 640)], [new(1560, 640), new(1560, 780), new(-60, 780)]),
            0, 640, Tint.Of("#a9d59a"), Tint.Of("#6fae9a"));
        float[] feet = [150, 250, 350, 450, 555, 665, 775];
        float[] ends = [560, 800, 970, 1140, 1290, 1400, 1480];
        for (int row = 0; row < feet.Length; row++)
        {
            for (int i = 0; i < 16; i++)
            {
                float at = scene.Next(-40, ends[row] + 60), size = scene.Next(18, 34);
                scene.Fill(Shape.Oval(at, feet[row] - 60 - size, size, size * 1.2f), Tint.Of(i % 2 == 0 ? "#5fa78a" : "#83c08a"));
            }
            if (row == 5)
            {
                scene.Canvas.Save();
                scene.Canvas.Translate(1404, 650);
                scene.Canvas.Scale(0.84f);
                DrawClockTower(scene, new LightBook("clock"), 0, 0);
                scene.Canvas.Restore();
                lights.Add(Shape.Oval(1404, 650 - 341 * 0.84f, 25, 25), Tint.Of("#ffdf9a"), 0.12f, 22, 0.75f);
            }
            for (float x = -50 + scene.Next(-40, 0); x < ends[row];)
            {
                float width = scene.Next(62, 104);
                float limit = feet[row] + 0.0f;
                if (scene.Chance(0.9f)) house.DrawFar(x, limit + scene.Next(-8, 8), width, scene.Next(86, 142), walls[(int)scene.Next(0, 7.99f)], roofs[(int)scene.Next(0, 3.99f)]);
                x += width + scene.Next(-3, 10);
            }
            // Air rises between the rows.
            scene.Pencil.Fill(Shape.Box(-60, feet[row] - 60, 1740, 66), SKShader.CreateLinearGradient(
                new SKPoint(0, feet[row] - 60), new SKPoint(0, feet[row] + 6), [Tint.Of("#e6ecf8").Fade(0), Tint.Of("#e6ecf8").Fade(0.34f)], SKShaderTileMode.Clamp), SKBlendMode.SrcATop);
        }
        // The rocks under the last houses.
        scene.Fill(Shape.Blob(new Vector2(1280, 790), new(1330, 690), new(1440, 700), new(1530, 740), new(1600, 775), new(1500, 800)), Tint.Of("#a8a6c8"));
        scene.Fill(Shape.Blob(new Vector2(1300, 790), new(1340, 706), new(1420, 712), new(1460, 790)), Tint.Of("#cbc6da"));
    }

    public static void DrawClockTower(Scenery scene, LightBook lights, float x, float foot)
    {
        Tint wall = Tint.Of("#fff0dc"), roof = Tint.Of("#4fa8a4");
        scene.GradientAcross(Shape.Box(x - 37, foot - 400, 74, 400), x - 37, x + 37, wall, wall.Shade.Mix(wall, 0.3f));
        foreach (float y in (float[])[290f, 396]) scene.Box(x - 45, foot - y, 90, 12, Tint.White, 4);
        scene.Fill(Shape.Polygon(new(x - 50, foot - 392), new(x, foot - 510), new(x + 50, foot - 392)), roof);
        scene.Fill(Shape.Polygon(new(x, foot - 510), new(x + 50, foot - 392), new(x + 12, foot - 392)), roof.Shade);
        scene.Line(Tint.Of("#ffd166"), 5, new(x, foot - 508), new(x, foot - 548));
        scene.Fill(Motifs.NoteHead(new Vector2(x, foot - 552), 10), Tint.Of("#ffd166"));
        SKPath face = Shape.Oval(x, foot - 341, 30, 30);
        scene.Fill(Shape.Oval(x, foot - 341, 36, 36), Tint.Of("#ee6a8a"));
        scene.Fill(face, Tint.White);
        lights.Add(face, Tint.Of("#ffdf9a"), 0.12f, 22, 0.75f);
        for (int i = 0; i < 12; i++) scene.Pencil.Dot(new Vector2(x, foot - 341) + Motifs.Way(i * 30) * 24, 2.2f, Tint.Of("#6a5f9a"));
        for (int i = 0; i < 3; i++)
        {
            SKPath pane = Shape.Box(x - 9, foot - 250 + i * 70, 18, 36, 9);
            scene.Fill(pane, Tint.Of("#7f93c4"));
            lights.Add(pane, null, null, 10);
        }
    }

    private static void PaintQuay(Scenery scene, LightBook lights)
    {
        DrawPavement(scene);
        var house = new TownHouse(scene, lights);
        // Shadow of the whole row on the stones.
        scene.Melt(Shape.Box(0, Quay, 1262, 40), Quay, Quay + 40, Tint.Of("#5a4f8a").Fade(0.42f), Tint.Of("#5a4f8a").Fade(0));
        house.Draw(-36, Quay, 250, 2, "#c9e4f4", "#7a86c8", "#4a6fb5", 4, "home");
        house.Draw(214, Quay, 300, 2, "#ffc2b4", "#c9708a", "#e0567f", 0, "records");
        house.Draw(514, Quay, 196, 1, "#ffe6b0", "#e08a62", "#2fa39a", 3, "arch");
        house.Draw(710, Quay, 316, 2, "#bfe6d6", "#e0785f", "#f08a3c", 1, "cafe");
        house.Draw(1026, Quay, 232, 1, "#fff1da", "#8f86c4", "#4a7fc0", 2, "nets");
        DrawIvy(scene, lights, 1254, Quay);

        // The ferry's house at the far end.
        scene.Melt(Shape.Box(2790, Quay, 470, 40), Quay, Quay + 40, Tint.Of("#5a4f8a").Fade(0.42f), Tint.Of("#5a4f8a").Fade(0));
        house.Draw(2800, Quay, 330, 1, "#fff4e4", "#3fa9a0", "#ee5577", 1, "cafe");
        house.Draw(3130, Quay, 140, 1, "#ffd0c0", "#3fa9a0", "#2fa39a", 4, "door");
    }

    private static void DrawIvy(Scenery scene, LightBook lights, float x, float foot)
    {
        for (int i = 0; i < 46; i++)
        {
            float y = foot - 8 * i - scene.Next(0, 8), reach = 26 - i * 0.3f;
            SKPath leaf = Motifs.Leaf(new Vector2(x + scene.Next(-reach, 4), y), scene.Next(9, 15), scene.Next(20, 160));
            lights.Cover(leaf);
            scene.Fill(leaf, Tint.Of(i % 3 == 0 ? "#8fce8a" : i % 3 == 1 ? "#5fae80" : "#479274"));
        }
    }

    private static void DrawPavement(Scenery scene)
    {
        Tint stone = Tint.Of("#f3ddc9"), low = Tint.Of("#dcb8b4"), joint = Tint.Of("#b98f9c");
        scene.Gradient(Shape.Box(0, Quay - 10, 3600, 680), Quay, 1300, stone, low, low.Shade);
        // Rows grow towards the viewer, their joints run to one point at the horizon.
        float y = Quay + 6;
        for (int row = 0; y < 1420; row++)
        {
            float tall = (y - Horizon) * 0.115f, wide = (y - Horizon) * 0.43f, next = y + tall;
            float grow = (next - Horizon) / (y - Horizon);
            for (int i = (int)(-1500 / wide) - 2; i < 2300 / wide + 2; i++)
            {
                float a = 1440 + (i + row * 0.37f % 1) * wide, b = a + wide - 4;
                if (b < -80 || a > 3700) continue;
                float Down(float x) => 1440 + (x - 1440) * grow;
                SKColor colour = scene.Next(0, 1) switch { < 0.3f => stone.Light.Fade(scene.Next(0.1f, 0.34f)), < 0.55f => Tint.Of("#e8a99a").Fade(scene.Next(0.06f, 0.2f)), < 0.75f => Tint.Of("#a99ad0").Fade(scene.Next(0.05f, 0.16f)), _ => joint.Fade(0.05f) };
                scene.Fill(Shape.Polygon(new(a, y), new(b, y), new(Down(b), next - 3), new(Down(a), next - 3)), colour);
            }
            scene.Box(0, next - 3, 3600, 2.4f, joint.Fade(0.22f));
            y = next;
        }

        // Five light lines run along the quay like a stave, with a melody of coloured stones on it.
        float Wave(float x) => 18 * MathF.Sin(x * 0.0042f) + 9 * MathF.Sin(x * 0.011f);
        for (int line = 0; line < 5; line++)
        {
            float at = 905 + line * (15 + line * 1.6f);
            var points = new Vector2[46];
            for (int i = 0; i < points.Length; i++) points[i] = new Vector2(-40 + i * 82, at + Wave(-40 + i * 82) * (0.8f + line * 0.08f));
            scene.Line(Tint.White.Fade(0.62f), 4.2f + line * 0.5f, points);
        }
        string[] colours = ["#ff8fb0", "#5fd8c8", "#ffc85a", "#9fa8ff"];
        int[] tune = [2, 3, 1, 0, 2, 4, 3, 1, 2, 0, 1, 3, 4, 2, 3, 1];
        for (int i = 0; i < 24; i++)
        {
            float x = 90 + i * 152, at = 905 + tune[i % 16] * (15 + tune[i % 16] * 1.6f) + Wave(x);
            scene.Fill(Shape.Oval(x, at, 22, 9).Turned(SKMatrix.CreateRotationDegrees(-9, x, at)), Tint.Of(colours[i % 4]).Mix(stone, 0.25f));
        }

        // The edge of the quay where no house stands: large pale stones, worn by ropes.
        foreach ((float from, float to) in ((float, float)[])[(1258f, 2796f), (3270, 3600)])
        {
            scene.Box(from, Quay - 12, to - from, 30, Tint.Of("#fff2e2"), 3);
            scene.Box(from, Quay + 13, to - from, 7, Tint.Of("#b98f9c").Fade(0.6f));
            scene.Box(from, Quay - 16, to - from, 6, Tint.Of("#8f7fae"));
            for (float x = from + 60; x < to; x += scene.Next(90, 150)) scene.Box(x, Quay - 10, 3, 25, Tint.Of("#c9a8ac"));
        }
    }

    /// <summary>Over the viewer's head.</summary>
    private static void PaintBulbs(Scenery scene, LightBook lights)
    {
        Vector2 At(float x) => new(x, 26 + 46 * MathF.Abs(MathF.Sin((x + 260) * MathF.PI / 1100)));
        var rope = new Vector2[98];
        for (int i = 0; i < rope.Length; i++) rope[i] = At(-480 + i * 50);
        scene.Line(Tint.Of("#4a4478"), 7, rope);
        for (float x = -405; x < 4360; x += 205)
        {
            Vector2 at = At(x) + new Vector2(0, 28);
            scene.Box(at.X - 8, at.Y - 30, 16, 20, Tint.Of("#4a4478"), 4);
            SKPath bulb = Shape.Oval(at.X, at.Y + 4, 19, 23);
            scene.Fill(bulb, Tint.Of("#fff3d6").Fade(0.95f));
            lights.Add(bulb, LightBook.Warm[(int)scene.Next(0, 3.99f)], 0.1f + 0.1f * MathF.Abs(MathF.Sin(x)), 46, 0.95f);
        }
    }

    /// <summary>Geraniums on a wall, close to the viewer's elbow.</summary>
    private static void PaintFlowers(Scenery scene, LightBook lights)
    {
        foreach (float root in (float[])[470f, 2390, 3600])
        {
            for (int i = 0; i < 22; i++)
            {
                float turn = scene.Next(-165, -15), size = scene.Next(44, 92);
                Vector2 at = new Vector2(root + scene.Next(-210, 210), 1090 + scene.Next(0, 70)) + Motifs.Way(turn) * size;
                scene.Fill(Motifs.Leaf(at, size, turn), Tint.Of(i % 3 == 0 ? "#74b98a" : i % 3 == 1 ? "#4d9a80" : "#357a72"));
            }
            for (int i = 0; i < 9; i++)
            {
                var at = new Vector2(root + scene.Next(-230, 230), 1010 + scene.Next(-50, 70));
                for (int k = 0; k < 6; k++) scene.Fill(Shape.Oval(at.X + scene.Next(-20, 20), at.Y + scene.Next(-16, 16), 15, 14), Tint.Of(i % 3 == 0 ? "#ff9ab8" : "#ff6f8f"));
            }
            scene.Box(root - 230, 1140, 460, 300, Tint.Of("#a9705f"), 20);
        }
    }
}
