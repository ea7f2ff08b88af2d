namespace Velmo.Content.Solid;

internal sealed partial class Hair
{
    /// <summary>Half of a cut through a lock: five points across the outside and one inside.</summary>
    private static readonly (float Aside, float Lift)[] Ring = [(-1, 0), (-0.55f, 0.75f), (0, 1), (0.55f, 0.75f), (1, 0), (0, -0.5f)];

    /// <summary>One side of a lock stays wide to the tip, the other runs thin.</summary>
    /// <param name="Path">Its middle line, in the head's own places.</param>
    /// <param name="Bend">The side that stays wide: 1 or −1.</param>
    private sealed record Lock(Func<float, Vector3> Path, float Width, float Bend)
    {
        private static readonly Vector3 Core = new(0, -4, -3);

        public Func<Vector3, Hold>? Hold { get; init; }

        public Patch? Patch { get; init; }

        public int Steps { get; init; } = 8;

        /// <summary>How far the tip turns aside.</summary>
        public float Hook { get; init; }

        /// <summary>What it lies around; usually the head.</summary>
        public Vector3? Middle { get; init; }

        public float Thick { get; init; } = 0.3f;

        /// <summary>Above 0 it ends as if cut.</summary>
        public float Blunt { get; init; }

        /// <summary>It throws a shadow on the face.</summary>
        public bool IsInFront { get; init; }

        public Vector3 From(float t) => Path(t) - (Middle ?? Core);

        public (Vector3 At, Vector3 Side, Vector3 Out) Frame(float t)
        {
            Vector3 at = Path(t), way = Vector3.Normalize(Path(MathF.Min(1, t + 0.02f)) - Path(MathF.Max(0, t - 0.02f))), away = From(t);
            // Below the head, locks face away from its axis.
            if (Middle is null && away.Y > 0) away.Y = 0;
            Vector3 side = Vector3.Normalize(Vector3.Cross(way, away));
            return (at + side * (Hook * Bend * Ease.Power(t, 3)), side, Vector3.Normalize(Vector3.Cross(side, way)));
        }

        /// <summary>Its width on one side.</summary>
        public float Half(float t, float side)
        {
            bool isWide = side * Bend > 0;
            float peak = (isWide ? 0.62f : 0.4f) + 0.12f * Blunt;
            if (t < peak) return Width * (0.5f + 0.5f * MathF.Sin(MathF.PI / 2 * t / peak));
            return Width * Ease.Power(MathF.Cos(MathF.PI / 2 * (t - peak) / (1 - peak)), (isWide ? 0.75f : 0.95f) - 0.42f * Blunt);
        }
    }

    private void AddLock(Lock it)
    {
        figure.Sweep(Ring.Length, it.Steps, At, it.Patch ?? strands, (_, t, _) => it.Hold?.Invoke(it.Path(t)) ?? head, Stuff.Hair, 0.85f,
            shine: (_, t) =>
            {
                Vector3 at = it.Path(t) - new Vector3(0, -9, -2.5f);
                return at.Y > 5 ? 0 : Shine(MathF.Asin(Math.Clamp(-at.Y / at.Length(), -1, 1)) / Degree);
            },
            bend: (u, t, _, _) =>
            {
                (_, Vector3 side, Vector3 out_) = it.Frame(t);
                int i = (int)MathF.Round(u * Ring.Length) % Ring.Length;
                // Half of the shading is that of the whole head of hair, or it looks like a broom.
                Vector3 all = it.From(t);
                all = Vector3.Normalize(all with { Y = MathF.Min(all.Y, 8) });
                Vector3 round = i == 5 ? -out_ : Vector3.Lerp(out_, all, 0.5f) + side * (Ring[i].Aside * 0.5f);
                return round with { Y = -round.Y };
            },
            texel: static (u, t) => new Vector2((int)MathF.Round(u * Ring.Length) switch { 6 => 0, 5 => 0.5f, var i => (Ring[i].Aside + 1) / 2 }, t));
        if (it.IsInFront) Shadow.Add(Outline(it));

        Vector3 At(float u, float t)
        {
            (Vector3 at, Vector3 side, Vector3 out_) = it.Frame(t);
            float place = u * Ring.Length, share = place - MathF.Floor(place);
            int i = (int)place % Ring.Length;
            (float aside, float lift) = Ring[i];
            (float nextAside, float nextLift) = Ring[(i + 1) % Ring.Length];
            aside = float.Lerp(aside, nextAside, share);
            return shape.Place(at + side * (aside * it.Half(t, aside)) + out_ * (float.Lerp(lift, nextLift, share) * it.Thick * it.Half(t, 0)));
        }
    }

    private static Vector2[] Outline(Lock it)
    {
        var outline = new Vector2[18];
        for (int i = 0; i < 9; i++)
        {
            float t = 0.2f + 0.1f * i;
            (Vector3 at, Vector3 side, _) = it.Frame(t);
            Vector3 left = at - side * it.Half(t, -1), right = at + side * it.Half(t, 1);
            outline[i] = new Vector2(left.X, left.Y);
            outline[^(i + 1)] = new Vector2(right.X, right.Y);
        }

        return outline;
    }
}
