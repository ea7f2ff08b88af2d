using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Outlines from points. A smooth one is a centripetal Catmull-Rom curve, which never overshoots.</summary>
internal static class Shape
{
    /// <summary>A closed smooth outline.</summary>
    public static SKPath Blob(params ReadOnlySpan<Vector2> points)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0]);
        int n = points.Length;
        for (int i = 0; i < n; i++) CurveTo(path, points[(i + n - 1) % n], points[i], points[(i + 1) % n], points[(i + 2) % n]);
        path.Close();
        return path.Detach();
    }

    /// <summary>An open smooth line; closed by a straight one when it is filled.</summary>
    public static SKPath Curve(params ReadOnlySpan<Vector2> points)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0]);
        AddCurve(path, points);
        return path.Detach();
    }

    /// <summary>Smooth pieces that meet at corners, as a closed outline.</summary>
    public static SKPath Pieces(
        Vector2[] first, Vector2[]? second = null, Vector2[]? third = null, Vector2[]? fourth = null, Vector2[]? fifth = null,
        Vector2[]? sixth = null)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(first[0]);
        AddCurve(path, first);
        foreach (Vector2[]? piece in new[] { second, third, fourth, fifth, sixth })
        {
            if (piece is null) break;
            path.LineTo(piece[0]);
            AddCurve(path, piece);
        }
        path.Close();
        return path.Detach();
    }

    public static SKPath Polygon(params ReadOnlySpan<Vector2> points)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(points[0]);
        foreach (Vector2 point in points[1..]) path.LineTo(point);
        path.Close();
        return path.Detach();
    }

    public static SKPath Oval(float x, float y, float radiusX, float radiusY)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY));
        return path.Detach();
    }

    public static SKPath Box(float x, float y, float width, float height, float corner = 0)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(new SKRect(x, y, x + width, y + height), corner, corner);
        return path.Detach();
    }

    /// <summary>A straight tube with round ends, of straight pieces: arcs that touch make unions fail.</summary>
    /// <param name="isCut">Ends flat at its far end.</param>
    public static SKPath Tube(Vector2 from, Vector2 to, float fromRadius, float toRadius, bool isCut = false)
    {
        const int Steps = 18;
        Vector2 way = to - from;
        float length = way.Length();
        if (length <= MathF.Abs(fromRadius - toRadius) + 0.01f) return Oval(from.X, from.Y, fromRadius, fromRadius);

        // The sides touch both circles, so they leave them a little before or behind their middles.
        float lean = MathF.Asin((fromRadius - toRadius) / length), ahead = MathF.Atan2(way.Y, way.X);
        var points = new List<Vector2>();
        for (int i = 0; i <= Steps; i++) points.Add(from + On(ahead + MathF.PI / 2 - lean + (MathF.PI + 2 * lean) * i / Steps) * fromRadius);
        if (isCut)
        {
            points.Add(to + On(ahead - MathF.PI / 2) * toRadius);
            points.Add(to + On(ahead + MathF.PI / 2) * toRadius);
        }
        else
        {
            for (int i = 0; i <= Steps; i++) points.Add(to + On(ahead - MathF.PI / 2 + lean + (MathF.PI - 2 * lean) * i / Steps) * toRadius);
        }
        return Polygon([.. points]);

        static Vector2 On(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));
    }

    /// <summary>An open arc of a circle, in degrees clockwise from the right.</summary>
    public static SKPath Arc(Vector2 at, float radius, float from, float sweep)
    {
        using var path = new SKPathBuilder();
        path.AddArc(new SKRect(at.X - radius, at.Y - radius, at.X + radius, at.Y + radius), from, sweep);
        return path.Detach();
    }

    /// <summary>A rosette of bumps: curls, clouds, trees.</summary>
    public static SKPath Scallops(float x, float y, float radiusX, float radiusY, int bumps, float height, float start = 0)
    {
        var points = new Vector2[bumps * 12];
        for (int i = 0; i < points.Length; i++)
        {
            float angle = start + i * MathF.Tau / points.Length;
            float bump = 1 + height * MathF.Abs(MathF.Sin(i * MathF.PI / 12));
            points[i] = new Vector2(x + radiusX * bump * MathF.Cos(angle), y + radiusY * bump * MathF.Sin(angle));
        }
        return Polygon(points);
    }

    /// <summary>One outline around all of them.</summary>
    public static SKPath Union(params IEnumerable<SKPath> paths)
    {
        SKPath[] all = [.. paths];
        using var builder = new SKPath.OpBuilder();
        foreach (SKPath path in all) builder.Add(path, SKPathOp.Union);
        var result = new SKPath();
        if (builder.Resolve(result) && all.All(part => Covers(result, part))) return result;

        // Edges that nearly coincide can defeat it. Laid over each other the parts look the same, if all run the same way round.
        using var heap = new SKPathBuilder { FillType = SKPathFillType.Winding };
        foreach (SKPath path in all)
        {
            if (IsClockwise(path)) heap.AddPath(path);
            else heap.ReverseAddPath(path);
        }
        return heap.Detach();
    }

    /// <summary>Whether a union has kept a part: neither its ends nor a place inside are lost.</summary>
    private static bool Covers(SKPath union, SKPath part)
    {
        const int Places = 5;
        SKRect room = union.Bounds, box = part.Bounds;
        room.Inflate(0.5f, 0.5f);
        if (part.IsEmpty) return true;
        if (!room.Contains(box)) return false;
        for (int i = 0; i < Places * Places; i++)
        {
            float x = box.Left + box.Width * (i % Places + 0.5f) / Places, y = box.Top + box.Height * (i / Places + 0.5f) / Places;
            if (part.Contains(x, y) && !union.Contains(x, y)) return false;
        }
        return true;
    }

    private static bool IsClockwise(SKPath path)
    {
        SKPoint[] points = path.Points;
        float area = 0;
        for (int i = 0; i < points.Length; i++)
        {
            SKPoint here = points[i], next = points[(i + 1) % points.Length];
            area += here.X * next.Y - next.X * here.Y;
        }
        return area > 0;
    }

    /// <summary>Makes an outline ready for many threads at once: its bounds are measured now instead of at its first use.</summary>
    public static SKPath Shared(this SKPath path)
    {
        _ = path.Bounds;
        return path;
    }

    public static SKPath Moved(this SKPath path, float x, float y) => path.Turned(SKMatrix.CreateTranslation(x, y));

    public static SKPath Turned(this SKPath path, SKMatrix matrix)
    {
        var result = new SKPath();
        path.Transform(matrix, result);
        return result;
    }

    private static void AddCurve(SKPathBuilder path, ReadOnlySpan<Vector2> points)
    {
        for (int i = 0; i + 1 < points.Length; i++)
        {
            Vector2 before = i > 0 ? points[i - 1] : 2 * points[0] - points[1];
            Vector2 after = i + 2 < points.Length ? points[i + 2] : 2 * points[^1] - points[^2];
            CurveTo(path, before, points[i], points[i + 1], after);
        }
    }

    private static void CurveTo(SKPathBuilder path, Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3)
    {
        float d1 = Vector2.Distance(p0, p1), d2 = Vector2.Distance(p1, p2), d3 = Vector2.Distance(p2, p3);
        if (d2 < 1e-4f) return;
        (float r1, float r2, float r3) = (MathF.Sqrt(d1), MathF.Sqrt(d2), MathF.Sqrt(d3));
        Vector2 c1 = d1 < 1e-4f ? p1 : (d1 * p2 - d2 * p0 + (2 * d1 + 3 * r1 * r2 + d2) * p1) / (3 * r1 * (r1 + r2));
        Vector2 c2 = d3 < 1e-4f ? p2 : (d3 * p1 - d2 * p3 + (2 * d3 + 3 * r3 * r2 + d2) * p2) / (3 * r3 * (r3 + r2));
        path.CubicTo(c1, c2, p2);
    }
}
