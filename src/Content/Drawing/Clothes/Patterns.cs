/*
 * Lays a repeating pattern over a piece of cloth, chosen by the piece's "pattern" word. The three
 * local functions do the work: Across and Down stroke lines, Each calls back for scattered marks,
 * and they share the range from fromV to toV. They overshoot the cloth on purpose, and Within
 * holds the result to its shape. No word draws nothing; an unknown one throws.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Fills cloth with stripes, dots and the like, which follow the body.</summary>
internal static class Patterns
{
    public static void Draw(Pencil pencil, Body body, SKPath cloth, PageLine piece, Tint ground, float fromV, float toV)
    {
        Tint second = piece.Colour("with") ?? ground.Shade;
        switch (piece.Word("pattern"))
        {
            case null: return;
            case "stripes": pencil.Within(cloth, () => Across(9, 3.6f)); break;
            case "thin": pencil.Within(cloth, () => Across(7, 1)); break;
            case "bold": pencil.Within(cloth, () => Across(22, 10)); break;
            case "ribs": pencil.Within(cloth, () => Down(6.5f, 0.9f, second.Fade(0.8f))); break;
            case "pins": pencil.Within(cloth, () => Down(8, 0.9f, second)); break;
            case "dots": pencil.Within(cloth, () => Each(12, (at, _) => pencil.Dot(at, 1.9f, second))); break;
            case "stars": pencil.Within(cloth, () => Each(15, (at, i) => pencil.Fill(Motifs.Star(at, 3.2f, i * 20), second))); break;
            case "leaves": pencil.Within(cloth, () => Each(15, (at, i) => pencil.Fill(Motifs.Leaf(at, 4.2f, i * 55), second))); break;
            case "check":
                pencil.Within(cloth, () =>
                {
                    // Half-opaque bands cross, so the squares where they meet come out stronger.
                    // The thin line starts at 7 instead of 4, three below the middle of each band.
                    Across(14, 5, 0.5f);
                    Down(14, 5, second.Fade(0.5f));
                    Across(14, 0.8f, 1, 7);
                });
                break;
            case { } other: throw new InvalidDataException($"There is no pattern \"{other}\".");
        }

        void Across(float step, float width, float opacity = 1, float start = 4)
        {
            // From 30 to 60 with step 9, lines fall at 34, 43 and 52. The step must be positive or
            // the loop does not end.
            for (float v = fromV + start; v < toV; v += step)
                pencil.Stroke(
                    Shape.Curve(
                        body.At(-70, v - 2), body.At(-30, v + 0.5f), body.At(0, v + 1.6f), body.At(30, v + 0.5f), body.At(70, v - 2)),
                    second.Fade(opacity), width);
        }

        void Down(float step, float width, SKColor colour)
        {
            for (float u = -70; u <= 70; u += step) pencil.Stroke(
                Shape.Curve(body.At(u, fromV - 8), body.At(u * 0.94f, (fromV + toV) / 2), body.At(u, toV + 8)), colour, width);
        }

        void Each(float step, Action<Vector2, int> draw)
        {
            int i = 0;
            for (float v = fromV; v < toV + step; v += step * 0.8f)
            {
                // Odd rows shift by half a step. With step 12 and v = 30, 30 / 9.6 gives row 3,
                // which starts at -58; the next row starts at -64.
                int row = (int)(v / (step * 0.8f));
                for (float u = -64 + row % 2 * step / 2; u < 70; u += step) draw(body.At(u, v), i++);
            }
        }
    }
}
