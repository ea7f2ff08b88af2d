using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>A band along a curved middle line. Points are named by t, along it from 0 to 1, and s, across it from −1 to 1.</summary>
internal sealed class Ribbon
{
    private const int Steps = 56;

    private readonly Vector2[] middle = new Vector2[Steps + 1];
    private readonly Vector2[] across = new Vector2[Steps + 1];
    private readonly Func<float, float, float> width;

    /// <param name="width">The half width at t on the side s.</param>
    public Ribbon(ReadOnlySpan<Vector2> line, Func<float, float, float> width)
    {
        this.width = width;
        using SKPath path = Shape.Curve(line);
        using var measure = new SKPathMeasure(path, false, 4);
        for (int i = 0; i <= Steps; i++)
        {
            measure.GetPositionAndTangent(measure.Length * i / Steps, out SKPoint point, out SKPoint tangent);
            middle[i] = point;
            across[i] = new Vector2(-tangent.Y, tangent.X);
        }
        Length = measure.Length;
    }

    public Ribbon(ReadOnlySpan<Vector2> line, float from, float to) : this(line, (t, _) => float.Lerp(from, to, t))
    {
    }

    public float Length { get; }

    public Vector2 At(float t, float s = 0)
    {
        float place = Math.Clamp(t, 0, 1) * Steps;
        int i = Math.Min((int)place, Steps - 1);
        Vector2 side = Vector2.Lerp(across[i], across[i + 1], place - i);
        return Vector2.Lerp(middle[i], middle[i + 1], place - i) + side * (s * width(t, s));
    }

    public SKPath Outline() => Part(0, 1, -1, 1);

    /// <summary>The piece between two places along and two lines across.</summary>
    public SKPath Part(float fromT, float toT, float fromS, float toS) => Part(fromT, toT, _ => fromS, _ => toS);

    public SKPath Part(float fromT, float toT, Func<float, float> fromS, Func<float, float> toS)
    {
        var points = new Vector2[2 * Steps + 2];
        for (int i = 0; i <= Steps; i++)
        {
            float t = float.Lerp(fromT, toT, (float)i / Steps);
            points[i] = At(t, fromS(t));
            points[^(i + 1)] = At(t, toS(t));
        }
        return Shape.Polygon(points);
    }

    /// <summary>A line along the ribbon.</summary>
    public Vector2[] Strand(float fromT, float toT, float s)
    {
        var points = new Vector2[9];
        for (int i = 0; i < points.Length; i++) points[i] = At(float.Lerp(fromT, toT, i / 8f), s);
        return points;
    }
}
