namespace Velmo.Content.Solid;

internal static class Forms
{
    /// <summary>Adds a round thing with soft edges: a button, a buckle, a knot, an ear pad.</summary>
    /// <param name="way">Where it looks.</param>
    /// <param name="petals">How deep it is cut into five petals.</param>
    public static void AddDisc(this Figure figure, Vector3 at, Vector3 way, float radius, float thick, Patch patch, Hold hold, int columns = 12, float roundness = 0.1f, float petals = 0)
    {
        way = Vector3.Normalize(way);
        Vector3 side = Vector3.Normalize(Vector3.Cross(MathF.Abs(way.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, way)), up = Vector3.Cross(way, side);
        figure.Sweep(columns, 4, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float r = radius * Ease.Power(MathF.Sin(v * MathF.PI), 0.35f + roundness) * (1 + petals * MathF.Cos(u * MathF.Tau * 5));
            return at + (side * cos + up * sin) * r - way * (MathF.Cos(v * MathF.PI) * thick * 0.5f);
        }, patch, (_, _, _) => hold, line: 0.7f);
    }
}
