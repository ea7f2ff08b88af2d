using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>How the C library under the graphics driver deals with memory.</summary>
internal static partial class SystemMemory
{
    private const int TrimThreshold = -1, TopPad = -2, MostMaps = -4;

    /// <summary>
    /// A driver that draws in software takes and frees many megabytes in each frame. Handing them back to the system every time costs as
    /// much as the drawing itself, so up to 256 MB stay. Other systems do this well by themselves.
    /// </summary>
    public static void KeepFreed()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            SetOption(TrimThreshold, 256 << 20);
            SetOption(MostMaps, 0); // Or large ones would go back at once.
            SetOption(TopPad, 16 << 20);
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // A C library without the option.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
