/*
 * Adds the fine detail that keeps hair from looking like one flat shape. DrawLoose runs before the
 * dome behind the head is filled, so the dome covers the roots of its strands. DrawStrands runs
 * after the locks, clipped to the crown or the skull, and DrawBand then lays the light over it.
 * The last two place their points by degrees on the skull, so they follow the head.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

internal sealed partial class HairPainter
{
    /// <summary>Single strands that have left the others: without them hair sits on a head like a cap.</summary>
    private void DrawLoose()
    {
        if (hair.Extras.Any(extra => extra.Key == "halo")) return;
        // The seed comes from the hairdo itself, so the same hairdo keeps the same strands at each
        // drawing.
        var random = new Shared.SeededRandom(hair.Fringe.Length * 11 + (long)hair.LeftSide);
        foreach (int side in new[] { -1, 1 })
        {
            if (head.IsFromSide && side == head.Side) continue;
            foreach (float place in new[] { 50f, 34, 8 })
            {
                // It follows the skull from above and then leaves it.
                float height = place + 14 * random.NextFloat(), leaves = 0.06f + 0.06f * random.NextFloat() + MathF.Max(0, head.Wind * side) * 0.15f;
                var line = new Vector2[6];
                for (int i = 0; i < line.Length; i++)
                {
                    // The strand starts at 0.97, just inside the dome. As the cube of t is small
                    // at first, it leaves late: at t = 0.4 it has only 6.4 percent of its final
                    // distance. Wind adds to this only on the side it blows towards.
                    float t = i / 5f, lift = 0.97f + 0.04f * t + leaves * t * t * t;
                    (float sin, float cos) = MathF.SinCos((height + 34 - 66 * t) * MathF.PI / 180);
                    line[i] = new Vector2(side * 43 * lift * cos, -9 - 46 * lift * sin);
                }
                // The narrower stroke on top leaves about 0.65 of the dark one showing on either
                // side.
                pencil.Brush(hair.Colour.Line, 2.6f, Taper.End, line);
                pencil.Brush(hair.Colour, 1.3f, Taper.End, line);
            }
        }
    }

    private void DrawStrands()
    {
        for (int i = -4; i <= 4; i++)
        {
            float azimuth = i * 19 + 5;
            if (!head.IsInFront(azimuth)) continue;
            Vector2 at = head.OnSkull(azimuth, 46, 1.01f);
            // The upper end is drawn towards the parting, so the strands fan out from it: with the
            // parting at 0, azimuth 62 starts at 27.9 and ends at 69.4.
            pencil.Brush(
                hair.Colour.Line.Fade(0.32f), 0.8f, Taper.Both, head.OnSkull(float.Lerp(hair.Parting, azimuth, 0.45f), 72, 1.01f), at,
                head.OnSkull(azimuth * 1.12f, 22, 1.02f));
        }
        pencil.Brush(
            hair.Colour.Line.Fade(0.65f), 1.5f, Taper.End, head.OnSkull(hair.Parting, 84, 1.04f), head.OnSkull(hair.Parting, 70, 1.03f),
            head.OnSkull(hair.Parting * 0.9f, 56, 1.03f));
    }

    /// <summary>The ring of light around the crown: above it is smooth, below each strand lets it run down differently far.</summary>
    private void DrawBand()
    {
        const int Strands = 44;
        // The pieces are 4.6 degrees wide but only 2.7 apart. Winding keeps their overlaps filled,
        // where an even-odd fill would leave holes.
        using var ring = new SKPathBuilder { FillType = SKPathFillType.Winding };
        using var core = new SKPathBuilder { FillType = SKPathFillType.Winding };
        for (int i = 0; i <= Strands; i++)
        {
            // The 1.02 keeps the root above zero at both ends, where the band narrows to 0.14. The
            // sines give an unevenness that is the same each time.
            float across = i * 2f / Strands - 1, uneven = MathF.Sin(i * 2.4f) * MathF.Sin(i * 0.7f + 1), wide = MathF.Sqrt(1.02f - across * across);
            float azimuth = across * 60 + 10 * pencil.Light - head.Turn * 0.5f, middle = 51 - 17 * across * across - head.Nod * 0.6f;
            // The upper edge varies by only 0.6 degrees either way, while the lower one hangs
            // between 1 and 10.2 below the middle, before narrowing.
            Add(ring, azimuth, middle + (3.4f + 0.6f * uneven) * wide, middle - (5.6f + 4.6f * uneven) * wide, 2.3f);
            if (i % 5 is 1 or 2) Add(core, azimuth, middle + 1.8f * wide, middle - (2.6f + 2.4f * uneven) * wide, 1.7f);
        }
        Tint light = hair.Colour.Mix(hair.Tips, 0.4f).Light;
        using SKShader shine = SKShader.CreateRadialGradient(
            On(26 * pencil.Light, 48), 52, [light.Fade(0.72f), light.Fade(0.5f), light.Fade(0.08f)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        pencil.Fill(ring.Detach(), shine);
        using SKShader glint = SKShader.CreateRadialGradient(
            On(26 * pencil.Light, 48), 40, [light.Light.Fade(0.8f), light.Light.Fade(0)], SKShaderTileMode.Clamp);
        pencil.Fill(core.Detach(), glint);

        Vector2 On(float azimuth, float elevation) => head.OnSkull(azimuth, elevation, 1.02f);

        void Add(SKPathBuilder path, float azimuth, float from, float to, float half)
        {
            Vector2 top = On(azimuth * 0.97f, from), low = On(azimuth * 1.03f, to);
            // The widest place lies 30 percent of the way down, so each piece runs out in a long
            // point below.
            float middle = from * 0.7f + to * 0.3f;
            path.AddPath(Shape.Pieces([top, On(azimuth + half, middle), low], [low, On(azimuth - half, middle), top]));
        }
    }
}
