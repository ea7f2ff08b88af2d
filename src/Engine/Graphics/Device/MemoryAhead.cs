using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// Memory for a driver that draws in software. The system hands it out page by page, on first touch, and for a large texture that takes
/// longer than a frame. So another thread touches it before; once freed, it is what the driver finds first.
/// </summary>
internal sealed unsafe class MemoryAhead
{
    private const int PageSize = 4096;

    /// <summary>One at a time: the other processors draw.</summary>
    private static Task last = Task.CompletedTask;

    private readonly Task touching;
    private void* memory;

    /// <param name="bytes">As many as the driver will take, or a few more.</param>
    public MemoryAhead(long bytes)
    {
        memory = NativeMemory.Alloc((nuint)bytes);
        touching = last = last.ContinueWith(_ =>
        {
            for (long at = 0; at < bytes; at += PageSize) ((byte*)memory)[at] = 0;
        });
    }

    public bool IsReady => touching.IsCompleted;

    public void Free()
    {
        touching.Wait();
        NativeMemory.Free(memory);
        memory = null;
    }
}
