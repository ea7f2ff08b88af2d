using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Stages;

/// <summary>
/// Builds what stands on a stage, in metres: people there look along z, and the crowd sees x run to its left. Everything becomes one mesh whose
/// corners have the colours, so a whole stage is one draw call.
/// </summary>
internal sealed class Carpenter
{
    private readonly List<Vector3> places = [], normals = [];
    private readonly List<Color> colors = [];
    private readonly List<int> triangles = [];
    private Matrix4x4 place = Matrix4x4.Identity;

    /// <summary>The colour of what is built next.</summary>
    public SKColor Paint { get; set; } = SKColors.White;

    /// <summary>How far it shines by itself: 0 is lit by the stage, 1 is a lamp.</summary>
    public float Shine { get; set; }

    /// <summary>What is built next has this colour, and shines so far.</summary>
    public Carpenter With(Tint paint, float shine = 0)
    {
        (Paint, Shine) = (paint, shine);
        return this;
    }

    /// <summary>Builds something at a place: bowed towards the crowd by so many degrees, then turned about the upright axis, and made larger.</summary>
    public void At(Vector3 to, Action build, float turn = 0, float size = 1, float bow = 0) => Placed(
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationX(float.DegreesToRadians(bow)) * Matrix4x4.CreateRotationY(float.DegreesToRadians(turn)) * Matrix4x4.CreateTranslation(to), build);

    /// <summary>Builds something twice: as it is, and as a mirror in the stage's middle shows it.</summary>
    public void Twice(Action build)
    {
        build();
        Placed(Matrix4x4.CreateScale(-1, 1, 1), build);
    }

    /// <summary>A flat piece. Its corners run around it.</summary>
    public void Sheet(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 outside)
    {
        int first = places.Count;
        foreach (Vector3 corner in (ReadOnlySpan<Vector3>)[a, b, c, d]) Add(corner, outside);
        Triangle(first, first + 1, first + 2);
        Triangle(first, first + 2, first + 3);
    }

    public void Box(Vector3 middle, Vector3 size, float lean = 0)
    {
        Matrix4x4 turn = Matrix4x4.CreateRotationZ(float.DegreesToRadians(lean));
        foreach (Vector3 way in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
        {
            Vector3 up = way.Y == 0 ? Vector3.UnitY : Vector3.UnitZ, side = Vector3.Cross(way, up);
            Sheet(Of(way - side - up), Of(way - side + up), Of(way + side + up), Of(way + side - up), Vector3.TransformNormal(way, turn));
        }

        Vector3 Of(Vector3 corner) => middle + Vector3.Transform(corner * size / 2, turn);
    }

    /// <summary>A straight bar with so many sides.</summary>
    public void Bar(Vector3 from, Vector3 to, float radius, int sides = 5, float? toRadius = null)
    {
        Vector3 way = Vector3.Normalize(to - from), side = Vector3.Normalize(Vector3.Cross(way, MathF.Abs(way.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY)), up = Vector3.Cross(side, way);
        Surface(sides, 1, (u, v) => Vector3.Lerp(from, to, v) + Around(u) * (v > 0.5f ? toRadius ?? radius : radius), (u, _) => Around(u));

        Vector3 Around(float u)
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            return side * cos + up * sin;
        }
    }

    /// <summary>A line of bars, as a rope or a rail is.</summary>
    public void Rope(float radius, params ReadOnlySpan<Vector3> points)
    {
        for (int i = 1; i < points.Length; i++) Bar(points[i - 1], points[i], radius, 4);
    }

    /// <summary>Something turned on a lathe: its radius at each height above its foot.</summary>
    public void Turned(Vector3 foot, int sides, params (float Radius, float Height)[] profile)
    {
        for (int i = 1; i < profile.Length; i++)
        {
            (float radius, float height) = profile[i - 1];
            (float next, float top) = profile[i];
            float slope = MathF.Atan2(radius - next, MathF.Max(top - height, 1e-4f));
            Surface(sides, 1, (u, v) => foot + Out(u) * float.Lerp(radius, next, v) + Vector3.UnitY * float.Lerp(height, top, v), (u, _) => Out(u) * MathF.Cos(slope) + Vector3.UnitY * MathF.Sin(slope));
        }

        static Vector3 Out(float u)
        {
            (float sin, float cos) = MathF.SinCos((u + 0.125f) * MathF.Tau);
            return new Vector3(sin, 0, cos);
        }
    }

    public void Ball(Vector3 middle, float radius, int sides = 8, float flat = 1) => Surface(
        sides, sides / 2, (u, v) => middle + On(u, v) * new Vector3(radius, radius * flat, radius), On);

    /// <summary>A board cut out along an outline that can be seen whole from its middle, in metres about that. It faces the crowd.</summary>
    public void Cut(Vector3 middle, float thick, IReadOnlyList<Vector2> outline)
    {
        for (int i = 0; i < outline.Count; i++)
        {
            Vector2 here = outline[i], next = outline[(i + 1) % outline.Count];
            Vector3 a = middle + new Vector3(here, thick / 2), b = middle + new Vector3(next, thick / 2), front = middle + new Vector3(0, 0, thick / 2), back = new(0, 0, -thick);
            Flat(front, a, b, Vector3.UnitZ);
            Vector2 out2 = Vector2.Normalize(new Vector2(next.Y - here.Y, here.X - next.X));
            if (Vector2.Dot(out2, here + next) < 0) out2 = -out2;
            Sheet(a, b, b + back, a + back, new Vector3(out2, 0));
        }
    }

    public void Flat(Vector3 a, Vector3 b, Vector3 c, Vector3 outside)
    {
        int first = places.Count;
        foreach (Vector3 corner in (ReadOnlySpan<Vector3>)[a, b, c]) Add(corner, outside);
        Triangle(first, first + 1, first + 2);
    }

    /// <summary>A beam of four tubes with struts between them, as stages hang their lamps on.</summary>
    public void Truss(Vector3 from, Vector3 to, float wide = 0.2f)
    {
        Vector3 way = to - from;
        Vector3 side = MathF.Abs(way.Y) > MathF.Abs(way.X) ? new(wide / 2, 0, 0) : new(0, wide / 2, 0), deep = new(0, 0, wide / 2);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) Bar(from + side * s + deep * z, to + side * s + deep * z, 0.017f, 4);
        int count = (int)(way.Length() / (wide * 1.4f));
        for (int i = 0; i < count; i++)
        {
            Vector3 a = from + way * i / count, b = from + way * (i + 1) / count, across = side * (i % 2 == 0 ? 1 : -1);
            Bar(a - across + deep, b + across + deep, 0.009f, 3);
            Bar(a + across - deep, b - across - deep, 0.009f, 3);
        }
    }

    public Mesh ToMesh(string name)
    {
        var mesh = new Mesh { Name = name };
        mesh.SetPositions([.. places]);
        mesh.SetNormals([.. normals]);
        mesh.SetColors([.. colors]);
        mesh.SetTriangles([.. triangles]);
        return mesh;
    }

    private static Vector3 On(float u, float v)
    {
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        (float high, float wide) = MathF.SinCos((v - 0.5f) * MathF.PI);
        return new Vector3(sin * wide, high, cos * wide);
    }

    private void Surface(int columns, int rows, Func<float, float, Vector3> at, Func<float, float, Vector3> normal)
    {
        int first = places.Count, width = columns + 1;
        for (int i = 0; i < width * (rows + 1); i++)
        {
            (float u, float v) = ((float)(i % width) / columns, (float)(i / width) / rows);
            Add(at(u, v), normal(u, v));
        }

        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                int a = first + row * width + column, c = a + width;
                Triangle(a, a + 1, c);
                Triangle(a + 1, c + 1, c);
            }
        }
    }

    private void Placed(Matrix4x4 at, Action build)
    {
        Matrix4x4 old = place;
        place = at * place;
        build();
        place = old;
    }

    private void Add(Vector3 at, Vector3 normal)
    {
        places.Add(Vector3.Transform(at, place));
        normals.Add(Vector3.Normalize(Vector3.TransformNormal(normal, place)));
        colors.Add(new Color(Paint.Red / 255f, Paint.Green / 255f, Paint.Blue / 255f, Shine));
    }

    /// <summary>Corners run clockwise for whoever sees the front, which their normals tell.</summary>
    private void Triangle(int a, int b, int c)
    {
        Vector3 front = Vector3.Cross(places[b] - places[a], places[c] - places[a]);
        if (front.LengthSquared() < 1e-14f) return;
        triangles.AddRange(Vector3.Dot(front, normals[a] + normals[b] + normals[c]) > 0 ? [a, b, c] : [a, c, b]);
    }
}
