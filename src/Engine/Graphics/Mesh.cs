using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// Triangles with a colour and up to five texture channels for each corner. Anything may be set again in every frame: only what was set
/// is uploaded, and nothing waits for it.
/// </summary>
public sealed class Mesh : EngineObject
{
    public const int Channels = 5;

    private Vector3[] positions = [];
    private Color[] colors = [];
    private readonly Vector2[][] channels = [[], [], [], [], []];
    private int[] triangles = [];

    public ReadOnlySpan<Vector3> Positions => positions;

    public ReadOnlySpan<int> Triangles => triangles;

    /// <summary>The parts that were set since the last upload: bit 0 positions, 1 colours, 2 triangles, then the texture channels.</summary>
    internal int Changed { get; set; }

    internal GpuMesh? Gpu { get; set; }

    public void SetPositions(ReadOnlySpan<Vector3> values) => Set(ref positions, values, 0);

    /// <summary>Without colours a mesh is white.</summary>
    public void SetColors(ReadOnlySpan<Color> values) => Set(ref colors, values, 1);

    /// <summary>Three corners for each triangle.</summary>
    public void SetTriangles(ReadOnlySpan<int> corners) => Set(ref triangles, corners, 2);

    public void SetUv(int channel, ReadOnlySpan<Vector2> values) => Set(ref channels[channel], values, 3 + channel);

    internal ReadOnlySpan<byte> Part(int bit) => bit switch
    {
        0 => MemoryMarshal.AsBytes(positions.AsSpan()),
        1 => MemoryMarshal.AsBytes(colors.AsSpan()),
        2 => MemoryMarshal.AsBytes(triangles.AsSpan()),
        _ => MemoryMarshal.AsBytes(channels[bit - 3].AsSpan()),
    };

    private protected override void OnLeave()
    {
        Gpu?.Free();
        Gpu = null;
    }

    private void Set<T>(ref T[] own, ReadOnlySpan<T> values, int bit)
    {
        if (own.Length != values.Length) own = new T[values.Length];
        values.CopyTo(own);
        Changed |= 1 << bit;
    }
}
