namespace Velmo.Content.Solid;

internal static class Forms
{
    /// <summary>Adds a round thing with soft edges: a button, a buckle, a knot, an ear pad.</summary>
    /// <param name="way">Where it looks.</param>
    /// <param name="petals">How deep it is cut into five petals.</param>
    public static void AddDisc(this Figure figure, Vector3 at, Vector3 way, float radius, float thick, Patch patch, Hold hold, int columns = 12, float roundness = 0.1f, float petals = 0)
    {
        (Vector3 side, Vector3 up, way) = Across(way);
        figure.Sweep(columns, 4, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float r = radius * Ease.Power(MathF.Sin(v * MathF.PI), 0.35f + roundness) * (1 + petals * MathF.Cos(u * MathF.Tau * 5));
            return at + (side * cos + up * sin) * r - way * (MathF.Cos(v * MathF.PI) * thick * 0.5f);
        }, patch, (_, _, _) => hold, line: 0.7f);
    }

    /// <summary>Adds a round rod, closed at both ends.</summary>
    public static void AddRod(this Figure figure, Vector3 from, Vector3 to, float radius, Patch patch, Hold hold, int columns = 7, float line = 0.6f)
    {
        float length = Vector3.Distance(from, to);
        figure.AddLathe(from, to - from, [(0.01f, 0), (radius, 0), (radius, length), (0.01f, length)], patch, hold, columns, line);
    }

    /// <summary>Adds what turns around an axis.</summary>
    /// <param name="profile">From its beginning to its end: how wide it is, and how far along.</param>
    public static void AddLathe(
        this Figure figure, Vector3 at, Vector3 axis, (float Radius, float Along)[] profile, Patch patch, Hold hold, int columns = 16, float line = 0.7f)
    {
        (Vector3 side, Vector3 up, axis) = Across(axis);
        figure.Sweep(columns, profile.Length * 2 - 2, (u, v) =>
        {
            float place = Math.Clamp(v, 0, 1) * (profile.Length - 1);
            int i = Math.Min((int)place, profile.Length - 2);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float r = float.Lerp(profile[i].Radius, profile[i + 1].Radius, place - i);
            return at + (side * cos + up * sin) * r + axis * float.Lerp(profile[i].Along, profile[i + 1].Along, place - i);
        }, patch, (_, _, _) => hold, line: line);
    }

    /// <summary>Adds a flat thing with a soft edge, painted on its front.</summary>
    /// <param name="right">Half of its width, seen from before it.</param>
    /// <param name="up">Half of its height.</param>
    /// <param name="outline">How far its edge is at an angle, as parts of both halves.</param>
    public static void AddSlab(
        this Figure figure, Vector3 at, Vector3 right, Vector3 up, float thick, Patch patch, Hold hold, Func<float, Vector2> outline, int columns = 28, float line = 0.8f)
    {
        Vector3 ahead = Vector3.Normalize(Vector3.Cross(right, up)) * (thick / 2);
        figure.Sweep(columns, 6, (u, v) =>
        {
            Vector2 edge = outline(u * MathF.Tau) * Ease.Power(MathF.Min(1, MathF.Min(v, 1 - v) * 2.9f), 0.8f);
            return at + right * edge.X + up * edge.Y + ahead * Math.Clamp((0.5f - v) * 7, -1, 1);
        }, patch, (_, _, _) => hold, line: line, texel: (u, v) =>
        {
            Vector2 edge = outline(u * MathF.Tau) * (v < 0.5f ? Ease.Power(MathF.Min(1, v * 2.9f), 0.8f) : 0.98f);
            return new Vector2(0.5f + edge.X / 2, 0.5f - edge.Y / 2);
        });
    }

    /// <summary>The outline of a board with soft corners.</summary>
    public static Vector2 Board(float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return new Vector2(Ease.Bulge(cos, 0.28f), Ease.Bulge(sin, 0.28f));
    }

    private static (Vector3 Side, Vector3 Up, Vector3 Way) Across(Vector3 way)
    {
        way = Vector3.Normalize(way);
        Vector3 side = Vector3.Normalize(Vector3.Cross(MathF.Abs(way.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, way));
        return (side, Vector3.Cross(way, side), way);
    }
}
