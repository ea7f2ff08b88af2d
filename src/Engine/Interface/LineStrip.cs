namespace Velmo.Engine;

/// <summary>Lines of a width, with smooth edges. They join the draw calls of shapes and text.</summary>
public static class LineStrip
{
    /// <summary>A sharp bend runs into a point of at most so many half widths.</summary>
    private const float LongestPoint = 3;

    /// <summary>Draws one line through points of a plane.</summary>
    public static void AddLine(
        this DrawList list, ReadOnlySpan<Vector2> points, float width, in Matrix4x4 toWorld, Color color,
        Material? material = null, bool hasFlatEnds = false)
    {
        float length = 0;
        int pieces = 0;
        for (int i = 1; i < points.Length; i++)
        {
            length += Vector2.Distance(points[i - 1], points[i]);
            if (points[i - 1] != points[i]) pieces++;
        }

        if (pieces == 0 || width <= 0) return;

        // The shader paints a straight bar; its corners are placed along the points.
        float overhang = hasFlatEnds ? 0 : width / 2;
        Style style = list.AddStyle(Shape.Box(new Vector2(length + overhang * 2, width), overhang));
        Span<Vertex> corners = list.AddQuads(null, pieces, material);
        float scale = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length();
        float pixel = list.UnitsPerPixel / MathF.Max(scale, 1e-9f), reach = width / 2 + pixel;
        overhang += pixel;

        float passed = 0;
        int start = 0, end = Next(points, 0);
        Vector2 before = Vector2.Zero, ahead = Vector2.Normalize(points[end] - points[start]);
        while (end < points.Length)
        {
            int next = Next(points, end);
            Vector2 after = next < points.Length ? Vector2.Normalize(points[next] - points[end]) : Vector2.Zero;
            Vector2 firstCap = before == Vector2.Zero ? -ahead : default, lastCap = after == Vector2.Zero ? ahead : default;
            PlaceEnd(out corners[0], out corners[1], points[start], Side(before, ahead), firstCap, passed, toWorld);
            passed += Vector2.Distance(points[start], points[end]);
            PlaceEnd(out corners[3], out corners[2], points[end], Side(ahead, after), lastCap, passed, toWorld);
            (start, end, before, ahead) = (end, next, ahead, after);
            corners = corners[4..];
        }

        void PlaceEnd(out Vertex right, out Vertex left, Vector2 point, Vector2 side, Vector2 cap, float at, in Matrix4x4 toWorld)
        {
            float x = at - length / 2 + (cap == default ? 0 : at == 0 ? -overhang : overhang);
            point += cap * overhang;
            right = new Vertex(Vector3.Transform(new Vector3(point - side * reach, 0), toWorld), color, new Vector2(x, -reach), style);
            left = new Vertex(Vector3.Transform(new Vector3(point + side * reach, 0), toWorld), color, new Vector2(x, reach), style);
        }
    }

    /// <summary>To the left of the way, and so long that the edges of both pieces meet there.</summary>
    private static Vector2 Side(Vector2 before, Vector2 after)
    {
        Vector2 sum = new(-before.Y - after.Y, before.X + after.X);
        if (before == Vector2.Zero || after == Vector2.Zero) return sum;
        float turn = 1 + Vector2.Dot(before, after);
        return turn < 1e-4f ? new Vector2(-before.Y, before.X) : sum / MathF.Max(turn, sum.Length() / LongestPoint);
    }

    /// <summary>The next point that lies elsewhere.</summary>
    private static int Next(ReadOnlySpan<Vector2> points, int after)
    {
        int next = after + 1;
        while (next < points.Length && points[next] == points[after]) next++;
        return next;
    }
}
