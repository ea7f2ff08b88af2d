using Silk.NET.OpenGL;

namespace Velmo.Engine;

/// <summary>
/// Something that lives on the graphics card. It goes when its owner frees it, or when nobody knows it any more; always on the main
/// thread, at the beginning of the next frame's drawing.
/// </summary>
internal class GpuHandle(GraphicsDevice device, uint name, Action<GL, uint> delete)
{
    private bool isFree;

    ~GpuHandle() => Leave();

    public GraphicsDevice Device => device;

    public uint Name => name;

    public void Free()
    {
        Leave();
        GC.SuppressFinalize(this);
    }

    private void Leave()
    {
        if (isFree) return;
        isFree = true;
        device.DeleteLater(name, delete);
    }
}
