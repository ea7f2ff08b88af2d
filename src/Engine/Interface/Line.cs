using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>A line through points of its own space, where the pivot of the rectangle is the origin.</summary>
public sealed class Line : Graphic
{
    /// <summary>Short enough that a bend of a string looks round: a curve between two points takes so many pieces.</summary>
    private const int PiecesOfCurve = 16;

    private readonly List<Vector2> points = [];
    private readonly List<Vector2> curve = [];
    private float thickness = 4;
    private bool isCurved;
    private bool isCurveStale;

    /// <summary>All points; a copy comes and goes.</summary>
    public Vector2[] Points
    {
        get => [.. points];
        set
        {
            points.Clear();
            points.AddRange(value);
            MarkBent();
        }
    }

    /// <summary>New points lie at the origin.</summary>
    public int PointCount
    {
        get => points.Count;
        set
        {
            int old = points.Count;
            CollectionsMarshal.SetCount(points, value);
            if (value > old) CollectionsMarshal.AsSpan(points)[old..].Clear();
            MarkBent();
        }
    }

    public float Thickness { get => thickness; set => Set(ref thickness, value); }

    /// <summary>On: it bends softly through its points, like a string.</summary>
    public bool IsCurved
    {
        get => isCurved;
        set
        {
            isCurved = value;
            MarkBent();
        }
    }

    /// <summary>A point of a soft bend from one point to the next, which leaves each in the direction from the one before to the one after.</summary>
    /// <param name="t">How far along: 0 to 1.</param>
    public static Vector2 Bend(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float t)
    {
        Vector2 leaving = (to - before) / 2, arriving = (after - from) / 2;
        float rest = 1 - t;
        return rest * rest * (1 + 2 * t) * from + t * t * (3 - 2 * t) * to + t * rest * rest * leaving - t * t * rest * arriving;
    }

    public Vector2 GetPoint(int index) => points[index];

    public void SetPoint(int index, Vector2 point)
    {
        if (points[index] == point) return;
        points[index] = point;
        MarkBent();
    }

    protected override void Draw(DrawList list)
    {
        if (isCurveStale) Bend();
        ReadOnlySpan<Vector2> way = CollectionsMarshal.AsSpan(isCurved ? curve : points);
        list.AddLine(way, thickness, Transform.LocalToWorld, DrawnColor, Material);
    }

    private void MarkBent()
    {
        isCurveStale = isCurved;
        MarkChanged();
    }

    private void Bend()
    {
        isCurveStale = false;
        curve.Clear();
        if (points.Count > 0) curve.Add(points[0]);
        for (int i = 0; i + 1 < points.Count; i++)
        {
            Vector2 before = points[Math.Max(i - 1, 0)], after = points[Math.Min(i + 2, points.Count - 1)];
            for (int piece = 1; piece <= PiecesOfCurve; piece++)
                curve.Add(Bend(before, points[i], points[i + 1], after, piece / (float)PiecesOfCurve));
        }
    }
}
