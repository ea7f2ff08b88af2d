using System.Runtime;

namespace Velmo;

/// <summary>Keeps the collector of memory away from a running live.</summary>
internal static class QuietMemory
{
    private static GCLatencyMode? former;

    /// <summary>Collects everything now, and then as little as possible.</summary>
    public static void Begin()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        former ??= GCSettings.LatencyMode;
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
    }

    public static void End()
    {
        if (former is { } mode) GCSettings.LatencyMode = mode;
        former = null;
    }
}
