/*
 * Builds plants from flat leaves and cut-out blossoms, with no random numbers: the same seed gives
 * the same plant. A pot puts a bush on itself, while bushes and vines are made of BuildLeaf and
 * BuildBlossom. Seeds must not be negative, since remainders of them pick from Blossoms and a
 * negative index throws.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>Plants for stages: leaves in two tones, and flowers that look at the crowd.</summary>
internal static class Greenery
{
    public static readonly Tint Leaf = Tint.Of("#4fa87a"), Clay = Tint.Of("#d9805a");
    /// <summary>
    /// The remainders below count on five colours: a sixth would not be picked there, and with four
    /// an index could run over the end.
    /// </summary>
    public static readonly Tint[] Blossoms = [Tint.Of("#ff9cbd"), Tint.Of("#ffd166"), Tint.Of("#fff0f4"), Tint.Of("#c9a4f0"), Tint.Of("#ff8a70")];

    public static void BuildPot(Carpenter set, Vector3 foot, float size, int seed)
    {
        set.With(Clay.Mix(Tint.Of("#b0608a"), seed % 3 * 0.16f)).Turned(foot, 9, (0.16f * size, 0), (0.23f * size, 0.3f * size), (0.26f * size, 0.31f * size), (0.26f * size, 0.37f * size), (0.01f, 0.35f * size));
        // The bush starts at 0.34, a little under the pot's lid at 0.35, so no gap shows at its
        // foot.
        set.At(foot + new Vector3(0, 0.34f * size, 0), () => BuildBush(set, 0.8f * size, seed));
    }

    /// <summary>Leaves that lean out to all sides, and flowers among them.</summary>
    public static void BuildBush(Carpenter set, float size, int seed)
    {
        // A turn of 2.4 radians, about 137.5 degrees, keeps successive leaves from standing over
        // each other.
        for (int i = 0; i < 14; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f + seed);
            // With size 1 and seed 5, leaf 4 reaches 0.35 + 2 * 0.09 = 0.53 outwards and 0.55 + 3
            // * 0.09 = 0.82 up.
            float far = size * (0.35f + i * 3 % 5 * 0.09f), high = size * (0.55f + (i * 7 + seed) % 6 * 0.09f);
            BuildLeaf(set, default, new(sin * far, high, cos * far * 0.8f), size * 0.13f, i % 3 == 0 ? Leaf.Light.Mix(Leaf, 0.6f) : i % 3 == 1 ? Leaf : Leaf.Shade);
        }

        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.26f + seed * 0.7f);
            // Abs keeps flowers on the crowd's side of the bush. Five in a row use each colour
            // once; the seed only shifts which comes first.
            BuildBlossom(set, new(sin * size * 0.34f, size * (0.55f + i % 3 * 0.13f), MathF.Abs(cos) * size * 0.34f + 0.06f), size * 0.085f, Blossoms[(i + seed) % 5]);
        }
    }

    public static void BuildLeaf(Carpenter set, Vector3 from, Vector3 to, float wide, Tint green)
    {
        // A leaf must not run straight along z, or the cross product is zero and Normalize gives
        // no usable number. The middle is lifted and pulled forward to make a fold.
        Vector3 side = Vector3.Normalize(Vector3.Cross(to - from, Vector3.UnitZ)) * wide, middle = Vector3.Lerp(from, to, 0.55f) + new Vector3(0, wide * 0.5f, wide * 0.6f);
        set.With(green).Flat(from, middle - side, middle, new(-0.3f, 0.4f, 0.8f));
        set.Flat(middle - side, to, middle, new(-0.3f, 0.4f, 0.8f));
        set.With(green.Shade).Flat(from, middle, middle + side, new(0.3f, 0.4f, 0.8f));
        set.Flat(middle, to, middle + side, new(0.3f, 0.4f, 0.8f));
    }

    public static void BuildBlossom(Carpenter set, Vector3 at, float size, Tint colour)
    {
        set.With(colour, 0.15f).Cut(at, 0.01f, [.. Enumerable.Range(0, 20).Select(i =>
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 20);
            // Every fourth point is drawn in to 0.62, which cuts the round into five petals.
            return new Vector2(sin, cos) * size * (i % 4 == 0 ? 0.62f : i % 2 == 0 ? 1.05f : 0.92f);
        })]);
        set.With(Tint.Of("#ffe08a"), 0.2f).Cut(at + new Vector3(0, 0, 0.01f), 0.01f, Rig.Round(size * 0.3f, 6));
    }

    public static void BuildVine(Carpenter set, Vector3 top, float length, int seed)
    {
        set.With(Leaf.Shade).Bar(top, top - new Vector3(0, length, 0), 0.012f, 3);
        for (int i = 0; i < 12; i++)
        {
            // The first leaf sits one twelfth down and the last at the tip; their reach shrinks
            // from 0.204 to about 0.11.
            Vector3 at = top - new Vector3(0, length * (i + 1) / 12, 0);
            BuildLeaf(set, at, at + new Vector3((i % 2 == 0 ? 0.17f : -0.17f) * (1.2f - i * 0.05f), -0.09f, 0.05f), 0.045f, (i + seed) % 3 == 0 ? Leaf.Shade : Leaf);
        }

        if (seed % 2 == 0) BuildBlossom(set, top - new Vector3(0, length + 0.04f, 0), 0.07f, Blossoms[seed % 5]);
    }
}
