namespace Velmo.Engine;

/// <summary>Another form of a mesh: how far each corner and its normal move when it is taken on whole.</summary>
public sealed class MorphTarget
{
    /// <summary>Most corners of a person stay where they are, so only the run from the first to the last that moves is kept.</summary>
    public MorphTarget(string name, ReadOnlySpan<Vector3> moves, ReadOnlySpan<Vector3> turns = default)
    {
        Name = name;
        int end = Math.Max(moves.Length, turns.Length);
        while (First < end && IsStill(First, moves, turns)) First++;
        while (end > First && IsStill(end - 1, moves, turns)) end--;
        Moves = Part(moves, end);
        Turns = Part(turns, end);
    }

    public string Name { get; }

    /// <summary>The corner that <see cref="Moves"/> and <see cref="Turns"/> begin with.</summary>
    public int First { get; }

    public IReadOnlyList<Vector3> Moves { get; }

    /// <summary>What is added to the normals; nothing when they stay.</summary>
    public IReadOnlyList<Vector3> Turns { get; }

    /// <summary>Adds a share of this form to a mesh's corners.</summary>
    internal void AddTo(Span<Vector3> positions, Span<Vector3> normals, float share)
    {
        Add((Vector3[])Moves, positions, share);
        if (!normals.IsEmpty) Add((Vector3[])Turns, normals, share);
    }

    private void Add(Vector3[] changes, Span<Vector3> values, float share)
    {
        values = values.Slice(Math.Min(First, values.Length));
        for (int i = 0; i < Math.Min(changes.Length, values.Length); i++) values[i] += changes[i] * share;
    }

    private static bool IsStill(int corner, ReadOnlySpan<Vector3> moves, ReadOnlySpan<Vector3> turns) =>
        (corner >= moves.Length || moves[corner] == default) && (corner >= turns.Length || turns[corner] == default);

    private Vector3[] Part(ReadOnlySpan<Vector3> all, int end) => all.IsEmpty ? [] : all[First..Math.Min(end, all.Length)].ToArray();
}
