using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>A <see cref="PuppetBend"/> made ready for the frames.</summary>
/// <param name="isWhole">It moves all vertices alike.</param>
internal abstract class LayerBend(bool isWhole)
{
    public bool IsWhole { get; } = isWhole;

    /// <param name="count">The vertices of the layer.</param>
    public static LayerBend Create(PuppetBend bend, int count) => bend switch
    {
        PuppetShift shift => new ShiftBend(shift, count),
        PuppetTurn turn => new TurnBend(turn, count),
        PuppetHang hang => new HangBend(hang, count),
        PuppetJoint joint => new JointBend(joint, count),
        _ => throw new ArgumentException($"Nothing bends by {bend.GetType().Name}"),
    };

    /// <summary>One number of each item, filled up to whole vectors. A single item serves all.</summary>
    public static float[] Spread<T>(T[] items, int count, Func<T, float> number)
    {
        int size = Vector<float>.Count, room = items.Length == 1 ? size : (count + size - 1) / size * size;
        var spread = new float[room];
        for (int i = 0; i < room && items.Length > 0; i++) spread[i] = number(items[Math.Min(i, items.Length - 1)]);
        return spread;
    }

    public abstract bool MovesAt(ReadOnlySpan<float> pulls);

    public abstract void Move(Span<Vector<float>> x, Span<Vector<float>> y, ReadOnlySpan<float> pulls);

    /// <summary>What it does to everything, read off three points.</summary>
    public Matrix3x2 ToMatrix(ReadOnlySpan<float> pulls)
    {
        Span<Vector<float>> x = [Vector<float>.Zero.WithElement(1, 1)], y = [Vector<float>.Zero.WithElement(2, 1)];
        Move(x, y, pulls);
        return new Matrix3x2(x[0][1] - x[0][0], y[0][1] - y[0][0], x[0][2] - x[0][0], y[0][2] - y[0][0], x[0][0], y[0][0]);
    }

    /// <summary>The same vector again and again where a single item serves all.</summary>
    protected static Vector<float> At(ReadOnlySpan<Vector<float>> values, int i) => values[values.Length == 1 ? 0 : i];

    protected static ReadOnlySpan<Vector<float>> Vectors(float[] values) => MemoryMarshal.Cast<float, Vector<float>>(values);
}
