namespace Velmo.Engine;

/// <summary>A picture that cameras and full-screen passes draw into. Its colours are multiplied by their opacity.</summary>
public sealed class RenderTexture(int width, int height, TextureFormat format = TextureFormat.Rgba8) : Texture(width, height, format)
{
    /// <summary>24 bits of depth and a stencil for masks.</summary>
    public bool HasDepth { get; init; } = true;

    /// <summary>More than 1: edges of meshes are smooth, as if each pixel were drawn so many times.</summary>
    public int Samples { get; init; } = 1;

    /// <summary>
    /// Up to two further pictures of the same size that are painted along with this one, behind its depth. Shaders call them <c>second</c>
    /// and <c>third</c>.
    /// </summary>
    public IReadOnlyList<RenderTexture> Beside { get; init; } = [];

    internal GpuHandle? Frame { get; set; }

    /// <summary>Where drawing goes when there are several samples for a pixel.</summary>
    internal GpuHandle? SmoothFrame { get; set; }

    /// <summary>Its depth and stencil are to be cleared before anything asks for them.</summary>
    internal bool IsDepthStale { get; set; }

    /// <summary>Its pixels now, four bytes each, the lowest row first. Waits for the drawing to end: nothing for every frame.</summary>
    public byte[] ReadPixels() => GameLoop.Current.Graphics.Device?.Read(this, Width, Height) ?? new byte[Width * Height * 4];

    /// <summary>Gives it another size. It is empty then; whoever shows it need not care.</summary>
    public void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height)) return;
        OnLeave();
        (Width, Height) = (width, height);
    }

    private protected override void OnLeave()
    {
        Frame?.Free();
        SmoothFrame?.Free();
        Frame = SmoothFrame = null;
        base.OnLeave();
    }
}
