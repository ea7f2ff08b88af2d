namespace Velmo.Engine;

/// <summary>Numbers of models in few bytes.</summary>
internal static class SmallNumbers
{
    public static byte[] ToBytes(ReadOnlySpan<float> shares) => Array.ConvertAll(shares.ToArray(), static it => (byte)MathF.Round(it * byte.MaxValue));

    public static ushort[] ToShorts(ReadOnlySpan<float> shares) => Array.ConvertAll(shares.ToArray(), static it => (ushort)MathF.Round(it * ushort.MaxValue));

    /// <summary>How four bones share a corner. The first one takes what rounding leaves: together they are a whole.</summary>
    public static byte[] Share(Vector4 shares)
    {
        byte[] all = ToBytes([shares.X, shares.Y, shares.Z, shares.W]);
        all[0] = (byte)(byte.MaxValue - all[1] - all[2] - all[3]);
        return all;
    }
}
