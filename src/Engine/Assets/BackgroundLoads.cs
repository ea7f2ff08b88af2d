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

    /// <summary>Nothing is loaded, and nothing waits for its turn.</summary>
    public static bool AreDone
    {
        get
        {
            lock (Waiting) return running == 0 && Waiting.Count == 0;
        }
    }

    /// <summary>Does something among the loads, on another thread. Errors come to whoever awaits it.</summary>
    public static Task Do(Action work)
    {
        var done = new TaskCompletionSource();
        Run(() =>
        {
            try
            {
                work();
            }
            catch (Exception error)
            {
                done.SetException(error);
                return;
            }

            done.SetResult();
        });
        return done.Task;
    }

    internal static void Run(Action load)
    {
        OtherThreads.Work counted = OtherThreads.Begin();
        lock (Waiting)
        {
            Waiting.Enqueue(() =>
            {
                try
                {
                    load();
                }
                finally
                {
                    counted.End();
                }
            });
        }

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
            try
            {
                next();
            }
            finally
            {
                lock (Waiting) running--;
                StartNext();
            }
        });
    }
}
