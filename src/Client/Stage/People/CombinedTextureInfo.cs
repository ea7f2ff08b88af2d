namespace Velmo;

/// <summary>The pictures of several renderers above each other in one.</summary>
/// <param name="Id">The shader value that they are.</param>
/// <param name="Offsets">For each renderer where its picture lies: from the left, from below, width, height, all in parts of the whole.</param>
/// <param name="Scales">How often each renderer repeated its picture.</param>
public sealed record CombinedTextureInfo(ValueName Id, RenderTexture Texture, Vector4[] Offsets, Vector2[] Scales)
{
    /// <summary>From a place in the renderer's own picture to that in the whole.</summary>
    public Vector2 Place(int renderer, Vector2 uv) => new Vector2(Offsets[renderer].X, Offsets[renderer].Y) + Stretch(renderer, uv);

    public Vector2 Stretch(int renderer, Vector2 way) => way * Scales[renderer] * new Vector2(Offsets[renderer].Z, Offsets[renderer].W);
}
