namespace Velmo.Content.Solid;

/// <summary>
/// Triangles with one skeleton and one atlas. Every surface is a function of two numbers from 0 to 1, so nothing is made by hand, and fewer
/// columns give the same thing for less.
/// </summary>
internal sealed class Figure(string name, int atlasWidth, float detail) : IDisposable
{
    private readonly List<Corner> corners = [];
    private readonly List<int> triangles = [];
    private bool keepsFlat;

    public string Name => name;

    public Skeleton Skeleton { get; } = new();

    public Atlas Atlas { get; } = new(atlasWidth);

    public IReadOnlyList<Corner> Corners => corners;

    public IReadOnlyList<int> Triangles => triangles;

    /// <summary>For each expression the corners that it moves, in runs.</summary>
    public Dictionary<string, List<(int First, Move[] Moves)>> Expressions { get; } = [];

    /// <summary>Adds a surface.</summary>
    /// <param name="at">Its places over u, across or around, and v, along.</param>
    /// <param name="isRound">Whether u = 1 meets u = 0.</param>
    /// <param name="inner">A place behind the surface; usually its own middle.</param>
    /// <param name="bend">Changes a normal, given u, v, the place and the true one.</param>
    /// <param name="texel">The place in the patch; usually u and v.</param>
    /// <returns>The number of its first corner.</returns>
    public int Sweep(
        int columns, int rows, Func<float, float, Vector3> at, Patch patch, Func<float, float, Vector3, Hold> hold, Stuff stuff = Stuff.Cloth,
        float line = 1, bool isRound = true, Vector3? inner = null, Func<float, float, float>? shine = null, Func<float, float, float>? dark = null,
        Func<float, float, Vector3, Vector3, Vector3>? bend = null, Func<float, float, Vector2>? texel = null)
    {
        if (stuff != Stuff.Drawn) (columns, rows) = (Fewer(columns, 4), Fewer(rows, 3));
        int first = corners.Count, width = columns + 1;
        var places = new Vector3[width * (rows + 1)];
        var normals = new Vector3[places.Length];
        for (int i = 0; i < places.Length; i++)
        {
            (float u, float v) = Of(i);
            places[i] = at(u, v);
            normals[i] = Across(at, isRound, u, v);
        }

        if (places.Any(static place => !float.IsFinite(place.LengthSquared()))) throw new InvalidOperationException($"{name}: a surface has a hole in its numbers");
        // Which side is outside shows from the middle.
        Vector3 middle = inner ?? places.Aggregate(static (sum, place) => sum + place) / places.Length;
        bool isFlipped = places.Zip(normals, (place, normal) => Vector3.Dot(place - middle, normal)).Sum() < 0;
        for (int i = 0; i < places.Length; i++)
        {
            (float u, float v) = Of(i);
            float length = normals[i].Length();
            Vector3 normal = length < 1e-9f ? Vector3.Normalize(places[i] - middle + new Vector3(0, 1e-5f, 0)) : normals[i] / (isFlipped ? -length : length);
            if (bend is not null) normal = Vector3.Normalize(bend(u, v, places[i], normal));
            corners.Add(new Corner(
                places[i], normal, patch.At(texel?.Invoke(u, v) ?? new Vector2(u, v)), stuff, line, shine?.Invoke(u, v) ?? 0, dark?.Invoke(u, v) ?? 0, hold(u, v, places[i])));
        }

        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                int a = first + row * width + column, b = a + 1, c = a + width, d = c + 1;
                if (isFlipped) (b, c) = (c, b);
                AddTriangle(a, b, c);
                AddTriangle(b, d, c);
            }
        }

        return first;

        (float U, float V) Of(int i) => ((float)(i % width) / columns, (float)(i / width) / rows);
    }

    /// <summary>Keeps triangles that are flat now but open in an expression.</summary>
    public void KeepFlat(Action build)
    {
        keepsFlat = true;
        build();
        keepsFlat = false;
    }

    /// <summary>Leaves out triangles that nobody will ever see, from a corner on.</summary>
    public void Hide(int first, Func<Vector3, bool> isHidden)
    {
        for (int i = triangles.Count - 3; i >= 0 && triangles[i] >= first; i -= 3)
            if (triangles[i..(i + 3)].TrueForAll(corner => isHidden(corners[corner].Place))) triangles.RemoveRange(i, 3);
    }

    /// <summary>Drops corners that no triangle uses.</summary>
    public void Tidy()
    {
        bool[] isUsed = new bool[corners.Count];
        foreach (int corner in triangles) isUsed[corner] = true;
        foreach ((int first, Move[] moves) in Expressions.Values.SelectMany(static runs => runs)) Array.Fill(isUsed, true, first, moves.Length);
        int[] numbers = new int[isUsed.Length];
        int count = 0;
        for (int i = 0; i < isUsed.Length; i++)
        {
            numbers[i] = count;
            if (isUsed[i]) corners[count++] = corners[i];
        }

        corners.RemoveRange(count, corners.Count - count);
        for (int i = 0; i < triangles.Count; i++) triangles[i] = numbers[triangles[i]];
        foreach (List<(int First, Move[] Moves)> runs in Expressions.Values)
            for (int i = 0; i < runs.Count; i++) runs[i] = (numbers[runs[i].First], runs[i].Moves);
    }

    public void Dispose() => Atlas.Dispose();

    private int Fewer(int count, int least) => Math.Max(Math.Min(count, least), (int)MathF.Round(count * detail));

    /// <summary>The way out of a surface or into it, as long as the piece around the place is large.</summary>
    private static Vector3 Across(Func<float, float, Vector3> at, bool isRound, float u, float v)
    {
        const float Step = 0.012f;
        // At a pole the ring has no width: look a little beside it.
        float beside = Math.Clamp(v, Step * 1.5f, 1 - Step * 1.5f);
        return Vector3.Cross(Turned(u + Step) - Turned(u - Step), at(u, beside + Step) - at(u, beside - Step));

        Vector3 Turned(float u) => at(isRound ? u - MathF.Floor(u) : Math.Clamp(u, 0, 1), beside);
    }

    private void AddTriangle(int a, int b, int c)
    {
        Vector3 one = corners[a].Place, two = corners[b].Place, three = corners[c].Place;
        if (keepsFlat || Vector3.Cross(two - one, three - one).LengthSquared() >= 1e-10f) triangles.AddRange([a, b, c]);
    }
}
