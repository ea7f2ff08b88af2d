namespace Velmo.Engine;

/// <summary>
/// A pass over all values of a skeleton file, in the order in which they lie there. Each record names its values once, and can so be
/// read, written and scaled.
/// </summary>
internal abstract class SkelPass
{
    /// <summary>The file also holds what only editors need.</summary>
    public bool IsNonessential { get; set; }

    /// <summary>The layout of 3.5: without dark colours and without the modes of transform constraints.</summary>
    public bool IsOldLayout { get; set; }

    /// <summary>Seven bits in each byte, the lowest first.</summary>
    public abstract void Varint(ref int value);

    /// <summary>The same for numbers that may lie below zero: small ones stay short.</summary>
    public abstract void SignedVarint(ref int value);

    public abstract void Int(ref int value);

    public abstract void Float(ref float value);

    public abstract void Byte(ref byte value);

    public abstract void String(ref string? value);

    public abstract void Floats(ref float[] values, int count);

    /// <summary>A count, then so many numbers of two bytes.</summary>
    public abstract void Shorts(ref ushort[] values);

    /// <summary>A count, then so many varints.</summary>
    public abstract void Indices(ref int[] values);

    /// <summary>A count, then so many records.</summary>
    public abstract void List<T>(List<T> items, Action<T> accept) where T : new();

    /// <summary>The corners of a shape, and the bones that hold each of them if there are any.</summary>
    public abstract void Vertices(SkeletonBinary.Vertices vertices, int count);

    /// <summary>A distance, which grows with the skeleton.</summary>
    public virtual void Length(ref float value) => Float(ref value);

    public virtual void Lengths(ref float[] values, int count) => Floats(ref values, count);

    public void Bool(ref bool value)
    {
        byte flag = value ? (byte)1 : (byte)0;
        Byte(ref flag);
        value = flag != 0;
    }

    public void SByte(ref sbyte value)
    {
        byte bits = (byte)value;
        Byte(ref bits);
        value = (sbyte)bits;
    }

    /// <summary>Frames that begin with their time. Each but the last says how its values move to the next.</summary>
    public void Frames<T>(List<T> frames, Action<T> accept) where T : SkelFrame, new()
    {
        T? before = null;
        List(frames, frame =>
        {
            if (before is not null) Curve(before.curve ??= new SkelCurve());
            Float(ref frame.f_time);
            accept(frame);
            before = frame;
        });
    }

    private void Curve(SkelCurve curve)
    {
        Byte(ref curve.b_curveType);
        if (curve.b_curveType != SkeletonBinary.CURVE_BEZIER) return;
        Float(ref curve.f_c1);
        Float(ref curve.f_c2);
        Float(ref curve.f_c3);
        Float(ref curve.f_c4);
    }
}
