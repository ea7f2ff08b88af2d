/*
 * Paints the paved ground from the quay down to Low: a base gradient, rows of stones in
 * perspective, a wavy stave with notes, and the shadows below the houses. PaintGround calls the
 * steps in that order, and the shadows come last so that they darken stones and stave alike.
 * Stones are placed from Horizon, which must lie above the first row.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Harbour;

/// <content>The stones that people walk on, and the stave that runs along them.</content>
internal static partial class HarbourArea
{
    private const float Width = 4300, Low = 1420, StaveTop = 905;
    private const int StaveLines = 5, StavePoints = 54, Notes = 28;

    private static readonly Tint Stone = Tint.Of("#f3ddc9"), LowStone = Tint.Of("#dcb8b4"), Joint = Tint.Of("#b98f9c");

    private static readonly string[] NoteColours = ["#ff8fb0", "#5fd8c8", "#ffc85a", "#9fa8ff"];

    /// <summary>The line of each note, counted from above.</summary>
    private static readonly int[] Tune = [2, 3, 1, 0, 2, 4, 3, 1, 2, 0, 1, 3, 4, 2, 3, 1];

    private static void PaintGround(Scenery scene, LightBook lights)
    {
        scene.Gradient(Shape.Box(0, Quay - 10, Width, Low - Quay + 10), Quay, 1300, Stone, LowStone, LowStone.Shade);
        // Rows grow towards the viewer.
        int row = 0;
        // PaintStones returns the next y, which moves down only while y lies below Horizon. From
        // 758 it takes twelve rows to pass Low.
        for (float y = Quay + 6; y < Low; row++) y = PaintStones(scene, y, row);
        PaintStave(scene);
        PaintShadow(scene, 0, 1262);
        PaintShadow(scene, 2790, 3260);
    }

    /// <summary>A row of stones whose joints run to one point at the horizon.</summary>
    /// <returns>Where the next row begins.</returns>
    private static float PaintStones(Scenery scene, float y, int row)
    {
        const float Vanishing = 1440;
        // All three grow with the distance from the horizon. At y 758 that is 272, so a stone is
        // about 117 wide, the next row begins near 789 and grow is 1.115, as in every row.
        float wide = (y - Horizon) * 0.43f, next = y + (y - Horizon) * 0.115f, grow = (next - Horizon) / (y - Horizon);
        for (int i = (int)(-1500 / wide) - 2; i < (Width - Vanishing) / wide + 2; i++)
        {
            // The remainder shifts each row by part of a stone, 0, 0.37, 0.74, then 0.11, so that
            // joints do not line up from row to row.
            float from = (i + row * 0.37f % 1) * wide, to = from + wide - 4;
            // Testing the upper edge is enough, since grow moves the lower one farther out.
            if (Vanishing + to < -80 || Vanishing + from > Width + 100) continue;
            SKPath stone = Shape.Polygon(
                new(Vanishing + from, y), new(Vanishing + to, y), new(Vanishing + to * grow, next - 3), new(Vanishing + from * grow, next - 3));
            scene.Fill(stone, AnyStone(scene));
        }

        scene.Box(0, next - 3, Width, 2.4f, Joint.Fade(0.22f));
        return next;
    }

    private static SKColor AnyStone(Scenery scene) => scene.Next(0, 1) switch
    {
        < 0.3f => Stone.Light.Fade(scene.Next(0.1f, 0.34f)),
        < 0.55f => Tint.Of("#e8a99a").Fade(scene.Next(0.06f, 0.2f)),
        < 0.75f => Tint.Of("#a99ad0").Fade(scene.Next(0.05f, 0.16f)),
        _ => Joint.Fade(0.05f),
    };

    /// <summary>Five light lines, with a melody of coloured stones on them.</summary>
    private static void PaintStave(Scenery scene)
    {
        for (int line = 0; line < StaveLines; line++)
        {
            var points = new Vector2[StavePoints];
            for (int i = 0; i < points.Length; i++)
            {
                float x = -40 + i * 82;
                points[i] = new Vector2(x, LineAt(line) + Wave(x) * (0.8f + line * 0.08f));
            }

            scene.Line(Tint.White.Fade(0.62f), 4.2f + line * 0.5f, points);
        }

        for (int i = 0; i < Notes; i++)
        {
            float x = 90 + i * 152, y = LineAt(Tune[i % Tune.Length]) + Wave(x);
            SKPath note = Shape.Oval(x, y, 22, 9).Turned(SKMatrix.CreateRotationDegrees(-9, x, y));
            scene.Fill(note, Tint.Of(NoteColours[i % NoteColours.Length]).Mix(Stone, 0.25f));
        }

        // The gaps widen towards the viewer: the lines lie at 905, 921.6, 941.4, 964.4 and 990.6
        // before the wave is added.
        static float LineAt(int line) => StaveTop + line * (15 + line * 1.6f);
        static float Wave(float x) => 18 * MathF.Sin(x * 0.0042f) + 9 * MathF.Sin(x * 0.011f);
    }

    /// <summary>Of a whole row of houses.</summary>
    private static void PaintShadow(Scenery scene, float from, float to)
    {
        Tint shadow = Tint.Of("#5a4f8a");
        scene.Melt(Shape.Box(from, Quay, to - from, 40), Quay, Quay + 40, shadow.Fade(0.42f), shadow.Fade(0));
    }
}
