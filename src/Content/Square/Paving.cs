/*
 * Lays the ground as flat sheets at slightly different heights. Build goes outwards ring by ring,
 * asks LightAt which light reaches a stone most, and gives the stone to that light's carpenter.
 * BuildStrings takes places from Along, which sets five lines beside the path of Curve. The dark
 * ground lies 0.02 below the stones and the strings 0.008 above them; at equal heights the
 * surfaces would flicker through each other.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Stages;
using Velmo.Shared;
using static Velmo.Content.Square.SquareColours;

namespace Velmo.Content.Square;

/// <summary>The ground: stones in rings about the water, and five strings with notes that lead from where people arrive to the bridge.</summary>
internal static class Paving
{
    /// <summary>
    /// Wide is the step from one ring to the next and includes the Gap, so a stone is 0.625 deep.
    /// </summary>
    private const float Quay = 13.2f, Inner = 2.95f, Wide = 0.66f, Gap = 0.035f;

    public static void Build(SquareSet set, Vector3 ring, IReadOnlyList<Vector2> lamps)
    {
        // The fixed seed repeats the same paving at each build. Stones draw from one sequence, so
        // an extra draw or another limit changes the colours of those that follow.
        var random = new SeededRandom(4);
        // This sheet shows through the gaps as the joints.
        set.Plain.With(Sand.Shade.Shade).Sheet(new(-26, -0.02f, -12), new(-26, -0.02f, Quay), new(26, -0.02f, Quay), new(26, -0.02f, -12), Vector3.UnitY);
        for (int row = 0; row < 28; row++)
        {
            float inner = Inner + row * Wide, outer = inner + Wide - Gap, start = random.NextFloat();
            // Rounding down makes stones a little longer than 1.05: the first ring is 18.5 around,
            // which gives 17 stones of about 1.09.
            int count = (int)(inner * MathF.Tau / 1.05f);
            for (int i = 0; i < count; i++)
            {
                // The random start turns the ring by part of a stone, so joints seldom line up.
                // Gap / inner makes the width of the gap an angle.
                float from = (i + start) / count * MathF.Tau, to = from + MathF.Tau / count - Gap / inner;
                Vector3 at = On((from + to) / 2, (inner + outer) / 2);
                // Only the middle of a stone is tested, so its corners may reach past these
                // limits.
                if (at.Z > Quay - 0.5f || MathF.Abs(at.X) > 15 || at.Z < -9) continue;
                Tint stone = row % 6 == 5 ? Tint.Of("#d99a8a") : Sand.Mix(random.NextFloat() < 0.5f ? Cream : Tint.Of("#d8a890"), 0.1f + 0.4f * random.NextFloat());
                (int light, float reach) = LightAt(at, inner, lamps);
                set.By(light).With(stone, reach).Sheet(On(from, inner), On(from, outer), On(to, outer), On(to, inner), Vector3.UnitY);
            }
        }

        Vector3 On(float angle, float radius)
        {
            (float sin, float cos) = MathF.SinCos(angle);
            return ring + new Vector3(sin * radius, 0, -cos * radius);
        }
    }

    /// <summary>They come from where people arrive, and end at the bridge into the ring.</summary>
    public static void BuildStrings(Carpenter set)
    {
        const int Steps = 90;
        for (int i = 0; i < 5; i++)
        {
            for (int n = 0; n < Steps; n++)
            {
                (Vector3 a, Vector3 side) = Along(n / (float)Steps, i);
                (Vector3 b, Vector3 next) = Along((n + 1f) / Steps, i);
                // The end of one piece is computed like the start of the next, so the string has
                // no breaks.
                set.With(Cream, 0.12f).Sheet(a - side * 0.028f, b - next * 0.028f, b + next * 0.028f, a + side * 0.028f, Vector3.UnitY);
            }
        }

        for (int n = 0; n < 11; n++)
        {
            (Vector3 at, Vector3 side) = Along(0.06f + n * 0.083f, n * 3 % 5);
            // This gives back the direction of the path, since side is that direction turned a
            // quarter.
            Vector3 ahead = Vector3.Cross(side, Vector3.UnitY);
            set.With(Five[n * 2 % 5], 0.16f);
            for (int i = 0; i < 20; i++) set.Flat(at + Head(i), at + Head(i + 1), at, Vector3.UnitY);

            Vector3 Head(int i)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 20);
                (float s, float c) = MathF.SinCos(0.42f);
                (float x, float y) = (cos * 0.23f, sin * 0.165f);
                return ahead * (x * c - y * s) + side * (x * s + y * c) + new Vector3(0, 0.006f, 0);
            }
        }
    }

    /// <summary>The strongest light on a stone: a pool below each lamp, and what the ring throws about itself.</summary>
    private static (int Light, float Reach) LightAt(Vector3 at, float fromRing, IReadOnlyList<Vector2> lamps)
    {
        (int light, float reach) = (SquareLight.Floor, 0.5f * MathF.Max(0, 1 - (fromRing - Inner) / 3.4f));
        // The ring's light is the one to beat: 0.5 at the first stones, nothing 3.4 further out. A
        // lamp gives 0.62 at its foot and nothing from 4.8 on. On equal reach the earlier light
        // stays.
        for (int i = 0; i < lamps.Count; i++)
        {
            float own = 0.62f * MathF.Max(0, 1 - Vector2.Distance(lamps[i], new(at.X, at.Z)) / 4.8f);
            if (own > reach) (light, reach) = (SquareLight.Lamp + i, own);
        }

        return reach > 0.01f ? (light, reach) : (SquareLight.None, 0);
    }

    private static (Vector3 At, Vector3 Side) Along(float t, int line)
    {
        Vector3 at = Curve(t), way = Vector3.Normalize(Curve(t + 0.01f) - at), side = new(way.Z, 0, -way.X);
        return (at + side * ((line - 2) * float.Lerp(0.4f, 0.23f, t)) + new Vector3(0, 0.008f, 0), side);
    }

    /// <summary>
    /// A cubic Bézier curve. Along also asks for t slightly above 1, where the formula simply runs
    /// on.
    /// </summary>
    private static Vector3 Curve(float t)
    {
        float s = 1 - t;
        return s * s * s * new Vector3(-9.5f, 0, -3.4f) + 3 * s * s * t * new Vector3(-2.5f, 0, -4.4f) + 3 * s * t * t * new Vector3(3.4f, 0, 0.4f) + t * t * t * new Vector3(0, 0, 4.05f);
    }
}
