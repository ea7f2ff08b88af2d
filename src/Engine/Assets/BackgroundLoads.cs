namespace Velmo.Engine;

/// <summary>How much of the machine loads may take from the running game.</summary>
public enum LoadPriority
{
    Low = 1, Normal = 2, High = 4,
}

/// <summary>Loads wait here for their turn, first come first served.</summary>
public static class BackgroundLoads
{
    private static readonly Queue<Action> Waiting = new();
    private static int running;

    /// <summary>Its number says how many loads run at once.</summary>
    public static LoadPriority Priority { get; set; } = LoadPriority.Normal;

    internal static void Run(Action load)
    {
        lock (Waiting) Waiting.Enqueue(load);
        StartNext();
    }

    private static void StartNext()
    {
        Action? next;
        lock (Waiting)
        {
            if (running >= (int)Priority || !Waiting.TryDequeue(out next)) return;
            running++;
        }

        Task.Run(() =>
        {
            next();
            lock (Waiting) running--;
            StartNext();
        });
    }
}
