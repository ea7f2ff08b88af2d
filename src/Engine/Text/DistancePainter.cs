using SkiaSharp;

namespace Velmo.Engine;

/// <summary>
/// Draws an outline as distances: each texel holds how far its middle lies from the edge, inside above zero. From such a picture a
/// shader cuts letters, outlines and shadows of any width, sharp at any size.
/// </summary>
internal sealed class DistancePainter
{
    private readonly List<Vector4> lines = [];
    private readonly SKPoint[] points = new SKPoint[4];
    private float[] squares = [];
    private int[] crossings = [];

    /// <summary>Whether parts of the last path lay upon each other. Their hidden edges are then in the picture, as cracks.</summary>
    public bool HasOverlaps { get; private set; }

    /// <summary>Draws a path whose Y points down. The rows follow one another from the bottom and are good until the next call.</summary>
    /// <param name="origin">Where the path's origin lies, in texels from the lower left corner.</param>
    /// <param name="reach">The longest distance that is told apart.</param>
    public ReadOnlySpan<float> Draw(SKPath path, Vector2 origin, int width, int height, float reach)
    {
        // Rows are a whole number of vectors long.
        int stride = (width + Vector<float>.Count - 1) / Vector<float>.Count * Vector<float>.Count;
        if (squares.Length < stride * height)
        {
            squares = new float[stride * height];
            crossings = new int[stride * height];
        }

        squares.AsSpan(0, stride * height).Fill(reach * reach);
        crossings.AsSpan(0, stride * height).Clear();
        Flatten(path, origin);
        foreach (Vector4 line in lines)
        {
            Measure(line, stride, height, reach);
            Cross(line, stride, height);
        }

        HasOverlaps = false;
        for (int y = 0; y < height; y++)
        {
            int turns = 0;
            for (int x = 0; x < width; x++)
            {
                turns += crossings[y * stride + x];
                HasOverlaps |= turns is > 1 or < -1;
                float distance = MathF.Sqrt(squares[y * stride + x]);
                squares[y * width + x] = turns != 0 ? distance : -distance;
            }
        }

        return squares.AsSpan(0, width * height);
    }

    private void Measure(Vector4 line, int stride, int height, float reach)
    {
        var from = new Vector2(line.X, line.Y);
        Vector2 way = new Vector2(line.Z, line.W) - from;
        float perLength = 1 / way.LengthSquared();

        int step = Vector<float>.Count;
        int left = Math.Max(0, (int)(Math.Min(line.X, line.Z) - reach)) / step * step;
        int right = Math.Min(stride, (int)(Math.Max(line.X, line.Z) + reach) + 1);
        int bottom = Math.Max(0, (int)(Math.Min(line.Y, line.W) - reach));
        int top = Math.Min(height, (int)(Math.Max(line.Y, line.W) + reach) + 1);
        Vector<float> first = Vector.CreateSequence(0.5f, 1f);
        for (int y = bottom; y < top; y++)
        {
            float dy = y + 0.5f - from.Y;
            for (int x = left; x < right; x += step)
            {
                Vector<float> dx = first + new Vector<float>(x - from.X);
                Vector<float> share = (dx * way.X + new Vector<float>(dy * way.Y)) * perLength;
                share = Vector.Min(Vector.Max(share, Vector<float>.Zero), Vector<float>.One);
                Vector<float> toX = dx - share * way.X, toY = new Vector<float>(dy) - share * way.Y;
                Span<float> texels = squares.AsSpan(y * stride + x, step);
                Vector.Min(toX * toX + toY * toY, new Vector<float>(texels)).CopyTo(texels);
            }
        }
    }

    /// <summary>Notes where each row passes the line: right of it, the path has turned once more about the texel.</summary>
    private void Cross(Vector4 line, int stride, int height)
    {
        int turn = line.Y < line.W ? 1 : -1;
        if (turn < 0) line = new Vector4(line.Z, line.W, line.X, line.Y);
        float slope = (line.Z - line.X) / (line.W - line.Y);
        int top = Math.Min(height, (int)MathF.Ceiling(line.W - 0.5f));
        for (int y = Math.Max(0, (int)MathF.Ceiling(line.Y - 0.5f)); y < top; y++)
        {
            int x = Math.Max(0, (int)MathF.Ceiling(line.X + (y + 0.5f - line.Y) * slope - 0.5f));
            if (x < stride) crossings[y * stride + x] += turn;
        }
    }

    private void Flatten(SKPath path, Vector2 origin)
    {
        lines.Clear();
        using SKPath.RawIterator parts = path.CreateRawIterator();
        Vector2 start = default, at = default;
        for (SKPathVerb verb; (verb = parts.Next(points)) != SKPathVerb.Done;)
        {
            switch (verb)
            {
                case SKPathVerb.Move: start = at = Point(0); break;
                case SKPathVerb.Line: LineTo(Point(1)); break;
                case SKPathVerb.Quad: CurveTo(Vector2.Lerp(at, Point(1), 2 / 3f), Vector2.Lerp(Point(2), Point(1), 2 / 3f), Point(2)); break;
                case SKPathVerb.Cubic: CurveTo(Point(1), Point(2), Point(3)); break;
                case SKPathVerb.Close: LineTo(start); break;
            }
        }

        Vector2 Point(int i) => origin + new Vector2(points[i].X, -points[i].Y);

        void LineTo(Vector2 to)
        {
            if (to != at) lines.Add(new Vector4(at, to.X, to.Y));
            at = to;
        }

        void CurveTo(Vector2 a, Vector2 b, Vector2 to)
        {
            Vector2 from = at;
            // Straight steps miss the curve by no more than a thirtieth of a texel.
            float bend = Math.Max((from - 2 * a + b).Length(), (a - 2 * b + to).Length());
            int steps = 1 + (int)MathF.Sqrt(bend * 24);
            for (int i = 1; i <= steps; i++)
            {
                float t = i / (float)steps, s = 1 - t;
                LineTo(s * s * s * from + 3 * s * s * t * a + 3 * s * t * t * b + t * t * t * to);
            }
        }
    }
}
