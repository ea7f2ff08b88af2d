/*
 * Paints the two nearest layers of the street: lanterns on sagging ropes along the upper edge, and
 * four pieces of railing with leaves and blossoms. Only the lanterns add to the LightBook. Colours
 * above and places below are drawn from scene.Next, in the order of the loops.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Street;

/// <content>What is right before the viewer: paper lanterns above, an iron railing with flowers below.</content>
internal static partial class StreetArea
{
    private static readonly string[] Papers = ["#ffd9a0", "#ff9f9a", "#ffe9b8", "#f7a9c4", "#c9b8f4"];

    private static void PaintLanterns(Scenery scene, LightBook lights)
    {
        const float Span = 760;
        Tint rope = Tint.Of("#4a4478");
        for (float start = -900; start < 4600; start += Span)
        {
            // 4 * share * (1 - share) is 0 at both ends and 1 in the middle, so the rope sags from
            // -34 to 62, and neighbouring spans meet at the same height.
            Vector2 On(float share) => new(start + share * Span, -34 + 4 * 96 * share * (1 - share));
            scene.Line(rope, 6, [.. Enumerable.Range(0, 13).Select(i => On(i / 12f))]);
            for (int i = 1; i < 5; i++)
            {
                Vector2 at = On(i / 5f) + new Vector2(0, 62);
                (float wide, float tall) = i % 2 == 0 ? (44f, 40f) : (34f, 48f);
                scene.Box(at.X - 2, at.Y - tall - 20, 4, 22, rope);
                SKPath paper = Shape.Oval(at.X, at.Y, wide, tall);
                // Cut to a whole number this gives 0 to 4, the places of the five Papers; a sixth
                // would never be chosen.
                Tint colour = Tint.Of(Papers[(int)scene.Next(0, 4.99f)]);
                scene.Gradient(paper, at.Y - tall, at.Y + tall, colour.Light, colour);
                foreach (float cap in (float[])[-tall - 3, tall - 5]) scene.Box(at.X - wide * 0.4f, at.Y + cap, wide * 0.8f, 9, rope, 4);
                lights.Add(paper, colour.Mix(Tint.Of("#ffb45a"), 0.5f), 0.1f + 0.02f * i, 52, 0.8f);
            }
        }
    }

    private static void PaintRailing(Scenery scene, LightBook lights)
    {
        string[] greens = ["#5f9f86", "#3f8474", "#7fbf94"], blossoms = ["#ff9f6a", "#ffd27a", "#ff7f8f"];
        foreach (float left in (float[])[-420, 1010, 2560, 3640])
        {
            float right = left + 560;
            scene.Box(left, 1056, right - left, 15, Iron, 7);
            // The tenth and last post stands at 542 and ends at 552, just short of the rail's 560.
            for (float x = left + 20; x < right; x += 58) scene.Box(x, 1060, 10, 120, Iron, 4);
            for (int i = 0; i < 26; i++)
            {
                float turn = scene.Next(-170, -10), size = scene.Next(34, 62);
                scene.Fill(Motifs.Leaf(new Vector2(left + scene.Next(90, 470), 1064) + Motifs.Way(turn) * size * 0.9f, size, turn), Tint.Of(greens[i % 3]));
            }

            for (int i = 0; i < 14; i++) scene.Fill(Motifs.Flower(new Vector2(left + scene.Next(80, 480), 1020 + scene.Next(-40, 34)), 27), Tint.Of(blossoms[i % 3]));
        }
    }
}
