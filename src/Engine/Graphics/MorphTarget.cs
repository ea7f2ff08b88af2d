using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>Another form of a mesh: how far each corner, its normal and its place on the picture move when it is taken on whole.</summary>
public sealed class MorphTarget
{
    private readonly Vector3[] moves, turns;
    private readonly Vector2[] slides;

    /// <summary>Most corners of a person stay where they are, so only the run from the first to the last that moves is kept.</summary>
    /// <param name="turns">What is added to the normals; nothing when they stay.</param>
    /// <param name="slides">What is added to the first texture channel: an iris stays where it is while the lid moves over it.</param>
    public MorphTarget(string name, ReadOnlySpan<Vector3> moves, ReadOnlySpan<Vector3> turns = default, ReadOnlySpan<Vector2> slides = default)
    {
        Name = name;
        int first = int.MaxValue, end = 0;
        Widen(moves);
        Widen(turns);
        Widen(slides);
        First = Math.Min(first, end);
        (this.moves, this.turns, this.slides) = (Part(moves), Part(turns), Part(slides));

        void Widen<T>(ReadOnlySpan<T> all) where T : struct, IEquatable<T>
        {
            if (all.IndexOfAnyExcept(default(T)) is not (>= 0 and int start)) return;
            (first, end) = (Math.Min(first, start), Math.Max(end, all.LastIndexOfAnyExcept(default(T)) + 1));
        }

        T[] Part<T>(ReadOnlySpan<T> all) => all.IsEmpty ? [] : all[First..end].ToArray();
    }

    public string Name { get; }

    /// <summary>The corner that <see cref="Moves"/>, <see cref="Turns"/> and <see cref="Slides"/> begin with.</summary>
    public int First { get; }

    public ReadOnlySpan<Vector3> Moves => moves;

    public ReadOnlySpan<Vector3> Turns => turns;

    public ReadOnlySpan<Vector2> Slides => slides;

    /// <summary>Adds a share of this form to a mesh's corners.</summary>
    internal void AddTo(Span<Vector3> positions, Span<Vector3> normals, Span<Vector2> texels, float share)
    {
        Add(moves, positions, share);
        if (!normals.IsEmpty) Add(turns, normals, share);
        if (!texels.IsEmpty) Add(slides, texels, share);
    }

    private void Add<T>(T[] changes, Span<T> values, float share) where T : unmanaged
    {
        Span<float> from = MemoryMarshal.Cast<T, float>(changes.AsSpan()), to = MemoryMarshal.Cast<T, float>(values.Slice(First, changes.Length));
        for (int i = 0; i < from.Length; i++) to[i] += from[i] * share;
    }
}
