using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Velmo.Client.Bench.Live;

/// <summary>How long this thread has worked. Where the system tells it, other programs on the machine do not count.</summary>
internal static unsafe partial class WorkClock
{
    private const int ThreadTime = 3;

    public static double Milliseconds
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;
            long* time = stackalloc long[2];
            GetTime(ThreadTime, time);
            return (time[0] * 1e3) + (time[1] / 1e6);
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, long* secondsAndNanoseconds);
}
