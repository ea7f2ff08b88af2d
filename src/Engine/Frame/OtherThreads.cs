namespace Velmo.Engine;

/// <summary>
/// What the game waits for while other threads do it. Whoever steps a game by hand lets it end first: then no second passes meanwhile, however slow
/// the machine is.
/// </summary>
public static class OtherThreads
{
    private static Work current = new();

    /// <summary>Until the last result lies where the main thread takes it in.</summary>
    public static bool AreBusy => current.IsRunning;

    public static Task Do(Action work) => Do(() =>
    {
        work();
        return true;
    });

    public static Task<T> Do<T>(Func<T> work)
    {
        // Whoever awaits it is told by the very call that ends it, and so before this counts as over.
        var done = new TaskCompletionSource<T>();
        Run(() =>
        {
            T result;
            try
            {
                result = work();
            }
            catch (Exception error)
            {
                done.SetException(error);
                return;
            }

            done.SetResult(result);
        });
        return done.Task;
    }

    /// <summary>For work that hands over its result and its errors by itself.</summary>
    internal static void Run(Action work)
    {
        Work counted = Begin();
        Task.Run(() =>
        {
            try
            {
                work();
            }
            finally
            {
                counted.End();
            }
        });
    }

    /// <summary>To be ended once, wherever that is.</summary>
    internal static Work Begin()
    {
        Work counted = current;
        counted.Add();
        return counted;
    }

    /// <summary>A new game does not wait for what an earlier one has left behind.</summary>
    internal static void BeginAnew() => current = new Work();

    internal sealed class Work
    {
        private int running;

        public bool IsRunning => Volatile.Read(ref running) > 0;

        public void Add() => Interlocked.Increment(ref running);

        public void End() => Interlocked.Decrement(ref running);
    }
}
