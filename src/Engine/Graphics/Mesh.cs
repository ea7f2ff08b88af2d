using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// Triangles with a colour, a normal, the bones that hold it and up to five texture channels for each corner. Anything may be set again in
/// every frame: only what was set is uploaded, and nothing waits for it.
/// </summary>
public sealed class Mesh : EngineObject
{
    public const int Channels = 5;

    internal const int PositionsPart = 0, ColorsPart = 1, TrianglesPart = 2, TexelsPart = 3, NormalsPart = TexelsPart + Channels, WeightsPart = NormalsPart + 1;

    private Vector3[] positions = [];
    private Color[] colors = [];
    private readonly Vector2[][] channels = [[], [], [], [], []];
    private int[] triangles = [];
    private Vector3[] normals = [];
    private BoneWeights[] weights = [];

    public ReadOnlySpan<Vector3> Positions => positions;

    public ReadOnlySpan<Color> Colors => colors;

    public ReadOnlySpan<int> Triangles => triangles;

    public ReadOnlySpan<Vector3> Normals => normals;

    public ReadOnlySpan<BoneWeights> Weights => weights;

    /// <summary>For each bone the way from the mesh to that bone, as both stood when they were tied together.</summary>
    public IReadOnlyList<Matrix4x4> BindPoses { get; set; } = [];

    /// <summary>Other forms that a <see cref="SkinnedMeshRenderer"/> mixes in.</summary>
    public IReadOnlyList<MorphTarget> MorphTargets { get; set; } = [];

    /// <summary>A bit for each part that was set since the last upload.</summary>
    internal int Changed { get; set; }

    internal GpuMesh? Gpu { get; set; }

    public void SetPositions(ReadOnlySpan<Vector3> values) => Set(ref positions, values, PositionsPart);

    /// <summary>Without colours a mesh is white.</summary>
    public void SetColors(ReadOnlySpan<Color> values) => Set(ref colors, values, ColorsPart);

    /// <summary>Three corners for each triangle.</summary>
    public void SetTriangles(ReadOnlySpan<int> corners) => Set(ref triangles, corners, TrianglesPart);

    public ReadOnlySpan<Vector2> Uv(int channel) => channels[channel];

    public void SetUv(int channel, ReadOnlySpan<Vector2> values) => Set(ref channels[channel], values, TexelsPart + channel);

    public void SetNormals(ReadOnlySpan<Vector3> values) => Set(ref normals, values, NormalsPart);

    public void SetWeights(ReadOnlySpan<BoneWeights> values) => Set(ref weights, values, WeightsPart);

    /// <summary>A mesh that can take another form while this one stays. What is not set anew is kept once for both.</summary>
    internal Mesh CreateVariant()
    {
        var variant = new Mesh { Name = Name, BindPoses = BindPoses, MorphTargets = MorphTargets };
        (variant.colors, variant.triangles, variant.weights) = (colors, triangles, weights);
        channels.CopyTo(variant.channels, 0);
        variant.SetPositions(positions);
        variant.SetNormals(normals);
        variant.channels[0] = [.. channels[0]];
        return variant;
    }

    /// <summary>Takes the form of the mesh that this one is a variant of, and a share of each of its morph targets.</summary>
    internal void Mix(Mesh rest, ReadOnlySpan<float> shares)
    {
        rest.positions.CopyTo(positions, 0);
        rest.normals.CopyTo(normals, 0);
        rest.channels[0].CopyTo(channels[0], 0);
        for (int i = 0; i < shares.Length; i++)
            if (shares[i] != 0) MorphTargets[i].AddTo(positions, normals, channels[0], shares[i]);
        Changed |= (1 << PositionsPart) | (1 << NormalsPart) | (1 << TexelsPart);
    }

    internal ReadOnlySpan<byte> Part(int part) => part switch
    {
        PositionsPart => MemoryMarshal.AsBytes(positions.AsSpan()),
        ColorsPart => MemoryMarshal.AsBytes(colors.AsSpan()),
        TrianglesPart => MemoryMarshal.AsBytes(triangles.AsSpan()),
        NormalsPart => MemoryMarshal.AsBytes(normals.AsSpan()),
        WeightsPart => MemoryMarshal.AsBytes(weights.AsSpan()),
        _ => MemoryMarshal.AsBytes(channels[part - TexelsPart].AsSpan()),
    };

    private protected override void OnLeave()
    {
        Gpu?.Free();
        Gpu = null;
    }

    private void Set<T>(ref T[] own, ReadOnlySpan<T> values, int part)
    {
        if (own.Length != values.Length) own = new T[values.Length];
        values.CopyTo(own);
        Changed |= 1 << part;
    }
}
