namespace Velmo.Engine;

/// <summary>
/// What the game waits for while other threads do it. Whoever steps a game by hand lets it end first: then no second passes meanwhile, however slow
/// the machine is.
/// </summary>
public static class OtherThreads
{
    private static int running;

    /// <summary>Until the last result lies where the main thread takes it in.</summary>
    public static bool AreBusy => Volatile.Read(ref running) > 0;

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
        Begin();
        Task.Run(() =>
        {
            try
            {
                work();
            }
            finally
            {
                End();
            }
        });
    }

    internal static void Begin() => Interlocked.Increment(ref running);

    internal static void End() => Interlocked.Decrement(ref running);
}
