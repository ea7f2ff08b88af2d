/*
 * Multiplies the distances of a loaded skeleton in place by walking the same Accept methods that
 * read it. Only Length, Lengths and Vertices change values; the other kinds, such as angles, mixes
 * and colours, pass through empty overrides.
 */
namespace Velmo.Engine;

/// <summary>Makes a skeleton larger or smaller.</summary>
internal sealed class SkelScaler(float scale) : SkelPass
{
    public override void Length(ref float value) => value *= scale;

    public override void Lengths(ref float[] values, int count)
    {
        for (int i = 0; i < values.Length; i++) values[i] *= scale;
    }

    public override void Vertices(SkeletonBinary.Vertices vertices, int count)
    {
        // Held by bones, each place is followed by its weight.
        int weight = vertices.bones is null ? -1 : 2;
        // With bones, indices 0 and 1 are scaled and 2 is kept, then 3 and 4 are scaled and 5 is
        // kept.
        for (int i = 0; i < vertices.vertices.Length; i++)
            if (weight < 0 || i % 3 != weight) vertices.vertices[i] *= scale;
    }

    /// <summary>
    /// Visits the records already there, as no count is read.
    /// </summary>
    public override void List<T>(List<T> items, Action<T> accept) => items.ForEach(accept);

    public override void Varint(ref int value) { }

    public override void SignedVarint(ref int value) { }

    public override void Int(ref int value) { }

    public override void Float(ref float value) { }

    public override void Byte(ref byte value) { }

    public override void String(ref string? value) { }

    public override void Floats(ref float[] values, int count) { }

    public override void Shorts(ref ushort[] values) { }

    public override void Indices(ref int[] values) { }
}
