/*
 * Builds plants from the leaf, flower and direction helpers in Motifs, with sizes and colours
 * varied by the scene's random numbers. DrawBed composes DrawBush and DrawFlowers, which in turn
 * uses DrawBlossom; DrawFrond stands alone and takes no random numbers. Angles are in degrees with
 * -90 pointing up, because y grows downwards.
 */
namespace Velmo.Content.Drawing;

/// <summary>Draws leaves, ferns and flowers.</summary>
internal static class Plants
{
    private static readonly Tint[] Blossoms = [
        Tint.Of("#ff9cbd"), Tint.Of("#ffd166"), Tint.Of("#fff0f4"), Tint.Of("#c9a4f0"), Tint.Of("#ff8a70")];

    public static void DrawBush(Scenery scene, Vector2 foot, float size, Tint green)
    {
        for (int i = 0; i < 13; i++)
        {
            // Leaves alternate right and left of upright and open outwards: -83.5, -96.5, -70.5,
            // and so on to -5.5 for the last. The outer leaves are painted over the upright ones.
            float degrees = -90 + (i % 2 == 0 ? 1 : -1) * (i / 2 + 0.5f) * 13;
            float length = size * scene.Next(0.42f, 0.58f);
            Vector2 way = Motifs.Way(degrees), at = foot + way * length;
            Tint colour = green.Mix(green.Shade.Shade, scene.Next(0, 0.8f));
            scene.Fill(Motifs.Leaf(at, length, degrees), colour);
            // The vein starts at 0.3 and ends at 1.7 lengths from the foot, while the leaf is
            // centred at one length.
            scene.Line(colour.Light.Fade(0.35f), size * 0.009f, foot + way * length * 0.3f, at + way * length * 0.7f);
        }
    }

    /// <summary>Bushes side by side, and the flowers of them all before their leaves.</summary>
    public static void DrawBed(Scenery scene, Tint green, params ReadOnlySpan<(Vector2 Foot, float Size)> bushes)
    {
        // Two passes, since a single one would let the next bush cover the flowers of the one
        // before.
        foreach ((Vector2 foot, float size) in bushes) DrawBush(scene, foot, size, green);
        foreach ((Vector2 foot, float size) in bushes) DrawFlowers(scene, foot, size);
    }

    private static void DrawFlowers(Scenery scene, Vector2 foot, float size)
    {
        for (int i = 0; i < 4; i++)
        {
            Vector2 at = foot + Motifs.Way(scene.Next(-150, -30)) * size * scene.Next(0.6f, 0.95f);
            DrawBlossom(scene, at, size * scene.Next(0.08f, 0.13f));
        }
    }

    public static void DrawBlossom(Scenery scene, Vector2 at, float size)
    {
        // The upper bound stays below 5, so the cast gives 0 to 4, the valid indices of Blossoms;
        // change it together with the array.
        Tint colour = Blossoms[(int)scene.Next(0, 4.99f)].Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.2f : 0);
        scene.Fill(Motifs.Flower(at, size * 1.1f), colour.Shade);
        scene.Fill(Motifs.Flower(at - new Vector2(0, size * 0.09f), size), colour);
        scene.Pencil.Dot(at, size * 0.26f, Tint.Of("#ffe08a"));
    }

    /// <summary>A hanging or standing frond with leaflets on both sides.</summary>
    public static void DrawFrond(Scenery scene, Vector2 from, Vector2 bend, Vector2 to, float leaf, Tint green)
    {
        var stem = new Ribbon([from, bend, to], 1, 1);
        scene.Line(green.Shade, leaf * 0.13f, from, bend, to);
        for (int i = 1; i < 14; i++)
        {
            float t = i / 14f;
            // The direction comes from two points close by on the stem, so the stem must have some
            // length: equal points would normalise to NaN.
            Vector2 at = stem.At(t), way = Vector2.Normalize(stem.At(Math.Min(1, t + 0.05f)) - stem.At(t - 0.05f));
            // Leaflets shrink towards the tip, from about 1.03 to 0.38 of the given leaf.
            float degrees = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI, size = leaf * (1.08f - t * 0.75f);
            foreach (int side in new[] { -1, 1 })
            {
                float turn = degrees + side * 58;
                scene.Fill(Motifs.Leaf(at + Motifs.Way(turn) * size * 0.8f, size, turn), side < 0 ? green : green.Shade);
            }
        }
    }
}
