/*
 * Extends Figure with tubes along a curve and with tied bows, both made of sweeps held by the one
 * bone hold that the caller passes. Positions and sizes are in model units, so callers scale
 * beforehand.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>What is tied and what is bent.</summary>
internal static class Ribbons
{
    /// <summary>Adds a thin rod along a curve.</summary>
    /// <param name="isClosed">It ends where it begins.</param>
    public static void AddTube(this Figure figure, Func<float, Vector3> along, float radius, Patch patch, Hold hold, int rows, bool isClosed = false, int columns = 6)
    {
        figure.Sweep(columns, rows, (u, v) =>
        {
            // The curve is sampled up to 0.01 beyond both ends, so the function given must accept
            // values slightly below 0 and above 1, and must not stand still there.
            Vector3 way = Vector3.Normalize(along(v + 0.01f) - along(v - 0.01f));
            // Where the tube runs nearly along Z, a cross product with Z would shrink to nothing
            // and could not be normalized, so Y steps in.
            Vector3 side = Vector3.Normalize(Vector3.Cross(MathF.Abs(way.Z) > 0.9f ? Vector3.UnitY : Vector3.UnitZ, way)), up = Vector3.Cross(way, side);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // An open tube tapers to a point within its first and last row. There the surface
            // meets the curve itself, and the tiny Z in the bend keeps that normal from being a
            // zero vector.
            float r = isClosed ? radius : radius * Ease.Power(MathF.Min(1, MathF.Min(v, 1 - v) * rows), 0.5f);
            return along(v) + (side * cos + up * sin) * r;
        }, patch, (_, _, _) => hold, line: 0.5f, bend: (u, v, at, _) => Vector3.Normalize(at - along(v) + new Vector3(0, 0, 1e-6f)));
    }

    /// <summary>Adds a bow that looks ahead: two lobes, a knot, and perhaps its ends.</summary>
    public static void AddBow(this Figure figure, Vector3 middle, float size, Tint main, Hold hold, bool hasEnds)
    {
        Patch cloth = figure.Atlas.Add(48, 48, 1, 1, pencil =>
        {
            pencil.Canvas.Clear(main);
            for (int i = 0; i < 3; i++) pencil.Brush(main.Shade, 0.1f, Taper.End, new(0, 0.3f + i * 0.2f), new(0.5f, 0.25f + i * 0.25f));
        });
        foreach (int side in (int[])[-1, 1])
        {
            // A lobe: thin at the knot, full at its end.
            figure.Sweep(10, 6, (u, v) =>
            {
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                // About 0.24 at the knot, 0.8 past the middle, and 0 at v = 1, which closes the
                // lobe.
                float full = Ease.Power(MathF.Sin(MathF.PI * (0.1f + 0.9f * v)), 0.55f) * (0.45f + 0.75f * v);
                return middle + new Vector3(side * (0.4f + 6 * v), cos * full * 2.9f + 0.9f * v, sin * full * 1.3f - 0.9f * v * v) * size;
            }, cloth, (_, _, _) => hold, texel: static (u, v) => new Vector2(v, MathF.Abs(u * 2 - 1)), line: 0.8f);
            if (!hasEnds) continue;
            figure.Sweep(6, 5, (u, v) =>
            {
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                return middle + new Vector3(side * (0.6f + 2.6f * v) + cos * (0.7f + 1.1f * v), -0.6f - 8 * v - side * cos * 0.8f * v, sin * 0.35f - 0.4f + 0.2f * v) * size;
            }, cloth, (_, _, _) => hold, line: 0.8f);
        }

        Patch knot = figure.Atlas.Flat(main.Mix(main.Shade, 0.4f));
        figure.AddDisc(middle + new Vector3(0, 0, 0.2f), Vector3.UnitZ, 1.5f * size, 1.5f * size, knot, hold, 8, 0.5f);
    }
}
