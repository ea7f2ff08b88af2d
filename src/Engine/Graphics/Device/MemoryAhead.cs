using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// Memory for a driver that draws in software. The system hands it out page by page, on first touch, and for a large texture that takes
/// longer than a frame. So some always lies ready that another thread has touched; once freed, it is what the driver finds first.
/// </summary>
internal sealed unsafe class MemoryAhead : IDisposable
{
    /// <summary>Enough for the largest page of an atlas and its smaller copies.</summary>
    private const int Size = 64 << 20;

    private const int PageSize = 4096;

    private Task touching = Task.CompletedTask;
    private void* memory;

    /// <summary>Of what was freed last.</summary>
    private long left;

    private bool IsTouched => memory is not null && touching.IsCompleted;

    /// <summary>Whether so much is ready. If not, it will be some frames later.</summary>
    public bool Has(long bytes)
    {
        if (left >= bytes || IsTouched) return true;
        left = 0;
        return false;
    }

    /// <summary>Gets more ready when little is left.</summary>
    public void Refill()
    {
        if (memory is not null || left > Size / 2) return;
        left = 0;
        memory = NativeMemory.Alloc(Size);
        touching = Task.Run(() =>
        {
            for (int at = 0; at < Size; at += PageSize) ((byte*)memory)[at] = 0;
        });
    }

    /// <summary>For whatever the driver makes next. Nothing happens while it is not ready.</summary>
    public void Free(long bytes)
    {
        if (left < bytes && IsTouched)
        {
            NativeMemory.Free(memory);
            memory = null;
            left = Size;
        }

        left = Math.Max(left - bytes, 0);
    }

    public void Dispose()
    {
        touching.Wait();
        NativeMemory.Free(memory);
        memory = null;
    }
}
