using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>A tree with a round crown, as wide as it is high.</summary>
internal static class TownTree
{
    public static readonly string[] Spring = ["#e8809f", "#ff9fb8", "#ffc4d2", "#ffe4ea"], Summer = ["#4a9a7a", "#62b284", "#8acb8c", "#b9e29a"], Autumn = ["#c9685a", "#e88a5a", "#ffad62", "#ffd08a"];

    private static readonly (float X, float Y, float R)[] Crown =
        [(-96, -170, 66), (-40, -136, 62), (44, -138, 64), (104, -176, 64), (-74, -250, 74), (78, -256, 72), (0, -196, 86), (0, -318, 82)];

    /// <param name="tones">Of its leaves, from the shade into the light.</param>
    public static void Draw(Scenery scene, string[] tones)
    {
        const int Bumps = 11, Leaves = 60;
        scene.Fill(Shape.Oval(20, 4, 126, 30), Tint.Of("#4a4f8a").Fade(0.26f));
        scene.GradientAcross(
            Shape.Pieces([new(-26, 6), new(-15, -30), new(-17, -130)], [new(-17, -130), new(17, -130)], [new(17, -130), new(15, -30), new(30, 8)], [new(30, 8), new(-26, 6)]),
            -14, 18, Tint.Of("#b98470"), Tint.Of("#7f5668"));
        for (int tone = 0; tone < tones.Length; tone++)
        {
            SKColor colour = Tint.Of(tones[tone]);
            foreach ((float x, float y, float r) in Crown)
            {
                float size = r * (1 - tone * 0.2f);
                Vector2 middle = new(x - tone * r * 0.14f, y - tone * r * 0.17f);
                scene.Fill(Shape.Oval(middle.X, middle.Y, size * 0.9f, size * 0.86f), colour);
                for (int bump = 0; bump < Bumps; bump++)
                {
                    Vector2 at = middle + Motifs.Way(bump * 360f / Bumps + r) * size * 0.82f;
                    scene.Fill(Shape.Oval(at.X, at.Y, size * 0.24f, size * 0.23f), colour);
                }
            }
        }

        for (int i = 0; i < Leaves; i++)
        {
            float turn = scene.Next(0, 360);
            Vector2 at = new Vector2(0, -218) + Motifs.Way(turn) * new Vector2(146, 150) * MathF.Sqrt(scene.Next(0, 1));
            if (tones == Spring) scene.Fill(Motifs.Flower(at, 8), Tint.Of(i % 3 == 0 ? "#ffffff" : "#ffdce6"));
            else scene.Fill(Motifs.Leaf(at, 8, turn), Tint.Of(tones[i % 2 * 2 + 1]).Light);
        }
    }
}
