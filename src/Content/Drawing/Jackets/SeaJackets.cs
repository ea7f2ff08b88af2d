/*
 * Paints two song pictures of the sea, one at dawn from a ferry and one of a harbour at night.
 * Both put a distant scene behind water and singers in front, and the ferry adds its waves and bow
 * through helpers of its own. Scenes count in tenths of a sleeve unit, so 590 inside a scene is 59
 * outside it, and heights have to be converted when the two are lined up.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Songs that go to sea, or stay at its edge.</summary>
internal static class SeaJackets
{
    /// <summary>Two friends on the last ferry meet the first light.</summary>
    public static void Ferry(Sleeve sleeve)
    {
        sleeve.Sky("#ff7f9c", "#ffa08c", "#ffd59a", "#ffe9b8");
        var sun = new Vector2(60, 44);
        sleeve.Rays(sun.X, sun.Y, 14, Tint.White.Fade(0.17f));
        sleeve.Disc(sun.X, sun.Y, 34, Tint.White.Fade(0.2f));
        sleeve.Disc(sun.X, sun.Y, 26, Tint.Of("#fff3cf"));
        // Hills and houses stand at 590, which is 59 on the sleeve. The first wave starts near 58
        // and is drawn afterwards, so it covers their feet and the lower part of the sun.
        sleeve.Scene("dawn", scene =>
        {
            Clouds.DrawOne(scene, new Vector2(-60, 250), 330, 0.95f);
            Clouds.DrawOne(scene, new Vector2(800, 200), 290, 0.95f);
            Sky.DrawHills(scene, 590, 90, 0.1f);
            Houses.DrawRow(scene, -20, 300, 590, 66, 0.35f);
            Houses.DrawRow(scene, 850, 1020, 590, 56, 0.3f);
        });
        Waves(sleeve, 58, "#7a8cd8", "#5a74c8", "#4560b4");
        // Each step moves right by 1.3 and narrows by 2.6, which keeps the bar centred on 60: the
        // last runs from 53.8 to 66.2. That 60 repeats the sun's x and must move with it.
        for (int i = 0; i < 7; i++) sleeve.Box(
            60 - 14 + i * 1.3f, 60 + i * 2.1f, 28 - i * 2.6f, 1.1f, Tint.Of("#fff3cf").Fade(0.85f), 0.55f);
        sleeve.Person(2, "pose wave mood laugh mirrored at 29 eyes 42 size 0.26", "golden", sun);
        sleeve.Person(1, "pose lookout mood joy at 67 eyes 37 size 0.27 wind 0.4", "golden", sun);
        // The bow follows the singers so that rail and hull stand in front of them.
        DrawBow(sleeve);
        sleeve.Scene("golden", scene =>
        {
            foreach ((float x, float y, float size) in new[] { (140f, 120f, 60f), (270, 60, 40), (860, 90, 50) }) Sky.DrawGull(
                scene, new Vector2(x, y), size);
        });
    }

    /// <summary>The bow, with its rail and three bull's eyes, carries them.</summary>
    private static void DrawBow(Sleeve sleeve)
    {
        Tint navy = Tint.Of("#2c2a5e"), brass = Tint.Of("#f0b45e");
        for (int i = 0; i < 8; i++)
        {
            sleeve.Box(4 + i * 13, 69, 1.8f, 9, Tint.White);
            sleeve.Box(4 + i * 13, 69, 0.6f, 9, Tint.White.Shade);
        }
        sleeve.Box(-2, 67.6f, 104, 2.8f, Tint.White, 1.4f);
        sleeve.Box(-2, 69.5f, 104, 0.9f, Tint.White.Shade, 0.45f);
        // Hull, shaded foot and pink stripe sag by the same 2.5 units in the middle, which keeps
        // them parallel.
        sleeve.Fill(Shape.Pieces([new(-4, 76), new(50, 78.5f), new(104, 76)], [new(104, 104), new(-4, 104)]), navy);
        sleeve.Fill(Shape.Pieces([new(-4, 95), new(50, 97.5f), new(104, 95)], [new(104, 104), new(-4, 104)]), navy.Shade);
        sleeve.Line(Tint.Of("#ff5599"), 2.2f, new(-4, 80.5f), new(50, 83), new(104, 80.5f));
        foreach (float x in new[] { 22f, 50, 78 })
        {
            // Glow, shadow, brass and pane shrink from one to the next, so the order leaves a
            // brass ring 1.4 units wide.
            sleeve.Glow(x, 90.5f, 12, brass, 0.6f);
            sleeve.Disc(x + 0.4f, 91, 5, navy.Shade.Shade);
            sleeve.Disc(x, 90.5f, 4.7f, brass);
            sleeve.Disc(x, 90.5f, 3.3f, Tint.Of("#fff3cf"));
        }
    }

    /// <summary>Whoever counts the lights of the harbour never comes to the end: the water doubles them.</summary>
    public static void Lights(Sleeve sleeve)
    {
        sleeve.Sky("#17143c", "#2a2460", "#5a4396", "#c86a96", "#1b1746");
        sleeve.Scene("night", scene =>
        {
            Sky.DrawStars(scene, 420, 130);
            Sky.DrawHills(scene, 640, 90, 0.1f);
            Houses.DrawRow(scene, -20, 1040, 640, 84, 0.5f);
            Sea.Draw(scene, 636, 1000);
            (float X, float Size)[] lamps = [(470, 0.5f), (560, 0.62f), (664, 0.78f), (786, 0.98f), (934, 1.24f)];
            // Lamps are listed from far to near, so a nearer one is drawn over those behind it. A
            // size of 0.5 puts the foot at 645, and 1.24 at about 712.
            foreach ((float x, float size) in lamps)
            {
                // Each lamp stands nearer than the last, on a quay that comes towards us.
                float foot = 600 + 90 * size;
                Sea.DrawShine(scene, x, foot + 6, 1000, Tint.Of("#ffc861"), 96 * size);
                Town.DrawLamp(scene, new Vector2(x, foot), size);
                scene.Glow(new Vector2(x, foot - 300 * size), 210 * size, Tint.Of("#ffc861"), 0.85f);
            }
            // The quay's slope is written out separately from the lamps' feet, and is chosen to
            // run close to them; changing one means changing the other.
            scene.Fill(
                Shape.Polygon(new(380, 640), new(1010, 706), new(1010, 728), new(380, 646)),
                scene.Hour.Near.Light.Mix(scene.Hour.Near, 0.7f));
        });
        sleeve.Person(16, "pose point mood tender at 31 eyes 47 size 0.37 gaze 0.9 -0.5", "dusk", new Vector2(78, 33));
    }

    /// <summary>
    /// Bands are filled down to 105, so the colours must go from the farthest to the nearest, or a
    /// far band would cover a near one.
    /// </summary>
    private static void Waves(Sleeve sleeve, float top, params ReadOnlySpan<string> colours)
    {
        for (int i = 0; i < colours.Length; i++)
        {
            // With a top of 58 the bands start at 58, 65 and 72. The swing changes sign between
            // them, so crests in one stand above troughs in the next.
            float y = top + i * 7, swing = i % 2 == 0 ? 1.4f : -1.4f;
            sleeve.Fill(
                Shape.Pieces(
                    [
                        new(-5, y), new(14, y - swing), new(32, y + swing), new(50, y - swing), new(68, y + swing), new(86, y - swing),
                        new(105, y)],
                    [new(105, 105), new(-5, 105)]),
                Tint.Of(colours[i]));
        }
    }
}
