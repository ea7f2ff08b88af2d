namespace Velmo.Engine;

/// <summary>A picture that cameras and full-screen passes draw into. Its colours are multiplied by their opacity.</summary>
public sealed class RenderTexture(int width, int height, TextureFormat format = TextureFormat.Rgba8) : Texture(width, height, format)
{
    /// <summary>24 bits of depth and a stencil for masks.</summary>
    public bool HasDepth { get; init; } = true;
}
