/*
 * Paints the two blurred layers nearest the viewer, hanging chains for the top edge and tool
 * benches for the bottom, with positions worked out from loop counters and fixed numbers instead
 * of the scene's random ones.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Workshop;

/// <content>What is right before the viewer: chains and weights above, tools below.</content>
internal static partial class WorkshopArea
{
    private static void PaintChains(Scenery scene, LightBook lights)
    {
        for (int i = 0; i < 17; i++)
        {
            // The remainders vary spacing and length; i = 6, 7 and 8 give x 1382, 1689 and 1996,
            // which the test below skips.
            float x = -700 + i * 330 + i * 97 % 120, length = 60 + i * 71 % 130;
            // Nothing hangs before the clockmaker's table.
            if (MathF.Abs(x - 1700) < 460) continue;
            for (float y = -50; y < length; y += 24) scene.Pencil.Stroke(Shape.Oval(x, y, 8, 13), Brass, 6);
            if (i % 3 == 0) scene.Pencil.Tone(Motifs.Gear(new Vector2(x, length + 46), 54, 12), Brass, 8);
            else scene.Pencil.Tone(Shape.Box(x - 22, length, 44, 96, 18), i % 3 == 1 ? Brass : Tint.Of("#c98a9a"), 9);
        }
    }

    private static void PaintBench(Scenery scene, LightBook lights)
    {
        foreach (float root in (float[])[-360, 900, 2780, 3940])
        {
            scene.Pencil.Tone(Shape.Box(root - 330, 1092, 660, 100, 20), Wood, 12);
            foreach ((float x, float size, int teeth) in ((float, float, int)[])[(-230, 66, 12), (-120, 44, 10), (210, 78, 14)])
                scene.Pencil.Tone(Motifs.Gear(new Vector2(root + x, 1096 - size * 0.7f), size, teeth), x > 0 ? Tint.Of("#e8935a") : Brass, 8);
            for (int i = 0; i < 4; i++) scene.Line(Tint.Of(i % 2 == 0 ? "#d8dcec" : "#ff8fa8"), 15, new(root + 20 + i * 24, 1070), new(root - 10 + i * 44, 930 - i % 2 * 30));
            // Comes after the handles so that the box covers their lower ends and they seem to
            // stand in it.
            scene.Pencil.Tone(Shape.Box(root, 1020, 120, 100, 20), Tint.Of("#8888cc"), 12);
        }
    }
}
