using Silk.NET.OpenGL;

namespace Velmo.Engine;

/// <summary>Where the drawing goes: the window, or a picture.</summary>
public sealed unsafe partial class GraphicsDevice
{
    private RenderTexture? target;
    private bool isDepthOfWindowStale;

    private int TargetCount => 1 + (target?.Beside.Count ?? 0);

    private bool IsDepthStale
    {
        get => target?.IsDepthStale ?? isDepthOfWindowStale;
        set
        {
            if (target is null) isDepthOfWindowStale = value;
            else target.IsDepthStale = value;
        }
    }

    /// <summary>Lets everything that follows draw into a target; none is the window.</summary>
    internal void SetTarget(RenderTexture? target, int width, int height)
    {
        if (target != this.target) FinishTarget();
        this.target = target;
        if (target is null)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        }
        else
        {
            if (target.Frame?.Device != this) CreateFrames(target);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, (target.SmoothFrame ?? target.Frame!).Name);
        }

        gl.Viewport(0, 0, (uint)width, (uint)height);
    }

    /// <param name="color">None leaves the picture.</param>
    internal void Clear(Color? color)
    {
        IsDepthStale = true;
        if (color is not { } it) return;
        gl.ColorMask(true, true, true, true);
        gl.ClearColor(it.R * it.A, it.G * it.A, it.B * it.A, it.A);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>Most pictures need neither depth nor masks and never pay for them.</summary>
    private void ClearStaleDepth()
    {
        if (!IsDepthStale) return;
        IsDepthStale = false;
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
    }

    /// <summary>The pixels of a target or of the window, four bytes each, the lowest row first.</summary>
    internal byte[] Read(RenderTexture? target, int width, int height)
    {
        SetTarget(target, width, height);
        FinishTarget();
        if (target is not null) gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, target.Frame!.Name);
        byte[] pixels = new byte[width * height * 4];
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* first = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        return pixels;
    }

    internal void CopyWindow(RenderTexture target)
    {
        SetTarget(null, target.Width, target.Height);
        Bind(target, 0);
        gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, 0, 0, (uint)target.Width, (uint)target.Height);
    }
}
