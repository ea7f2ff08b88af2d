using Silk.NET.OpenGL;

namespace Velmo.Engine;

/// <summary>
/// Something that lives on the graphics card. It goes when its owner frees it, or when nobody knows it any more; always on the main
/// thread, at the end of a frame's drawing.
/// </summary>
internal class GpuHandle
{
    private readonly Action<GL, uint> delete;
    private readonly long bytes;
    private bool isFree;

    /// <param name="bytes">Its size, if it is large: the garbage collector then comes sooner for what nobody freed.</param>
    public GpuHandle(GraphicsDevice device, uint name, Action<GL, uint> delete, long bytes = 0)
    {
        (Device, Name, this.delete, this.bytes) = (device, name, delete, bytes);
        if (bytes > 0) GC.AddMemoryPressure(bytes);
    }

    ~GpuHandle() => Leave();

    public GraphicsDevice Device { get; }

    public uint Name { get; }

    public void Free()
    {
        Leave();
        GC.SuppressFinalize(this);
    }

    private void Leave()
    {
        if (isFree) return;
        isFree = true;
        if (bytes > 0) GC.RemoveMemoryPressure(bytes);
        Device.DeleteLater(Name, delete);
    }
}
