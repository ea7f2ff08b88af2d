namespace Velmo;

/// <summary>The pictures of several meshes above each other in one.</summary>
/// <param name="Id">The shader value that they are.</param>
/// <param name="Offsets">For each mesh where its picture lies: from the left, from below, width, height, all in parts of the whole.</param>
/// <param name="Scales">How often each mesh repeated its picture.</param>
public sealed record CombinedTextureInfo(ValueName Id, Texture Texture, Vector4[] Offsets, Vector2[] Scales)
{
    /// <summary>From a place in a mesh's own picture to that in the whole.</summary>
    public Vector2 Place(int mesh, Vector2 uv) => new Vector2(Offsets[mesh].X, Offsets[mesh].Y) + Stretch(mesh, uv);

    public Vector2 Stretch(int mesh, Vector2 way) => way * Scales[mesh] * new Vector2(Offsets[mesh].Z, Offsets[mesh].W);
}
