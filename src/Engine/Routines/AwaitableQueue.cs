/*
 * Resumes async code in two stages: callbacks posted through the context run first, then the waits
 * that are over. FrameAwaitable hands its continuation to Add, and a wait that is not over is kept
 * for the next Resume. Posting works from other threads; the lists of waits have no lock, so Add
 * and Resume belong on one thread.
 */
using System.Collections.Concurrent;

namespace Velmo.Engine;

/// <summary>Where <c>async</c> methods wait for their frame. Those that await ordinary tasks come back here too.</summary>
public sealed class AwaitableQueue
{
    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> posted = new();
    private List<(FrameAwaitable Wait, Action Continue)> waiting = [];
    private List<(FrameAwaitable Wait, Action Continue)> checkedNow = [];

    internal AwaitableQueue() => Context = new MainThreadContext(this);

    internal SynchronizationContext Context { get; }

    internal void Add(FrameAwaitable wait, Action goOn) => waiting.Add((wait, goOn));

    internal void Resume()
    {
        // The count is taken once: with 3 queued, a callback that posts again comes fourth and
        // runs in the next call.
        for (int left = posted.Count; left > 0 && posted.TryDequeue(out var work); left--) Guard(work.Callback, work.State);

        // Waits that begin meanwhile are first looked at in the next frame.
        (waiting, checkedNow) = (checkedNow, waiting);
        foreach ((FrameAwaitable wait, Action goOn) in checkedNow)
        {
            if (IsOver(wait)) Guard(Continue, goOn);
            else waiting.Add((wait, goOn));
        }

        checkedNow.Clear();
    }

    private static bool IsOver(FrameAwaitable wait)
    {
        try
        {
            return wait.IsOver;
        }
        catch (Exception error)
        {
            Log.Exception(error, "The condition of a wait");
            // A condition that throws ends its wait, or it would fail and be logged again every
            // frame.
            return true;
        }
    }

    private static void Continue(object? goOn) => ((Action)goOn!)();

    /// <summary>
    /// An error ends only its own piece of work; the rest still gets its turn.
    /// </summary>
    private static void Guard(SendOrPostCallback work, object? state)
    {
        try
        {
            work(state);
        }
        catch (Exception error)
        {
            Log.Exception(error, "Awaited work");
        }
    }

    private sealed class MainThreadContext(AwaitableQueue queue) : SynchronizationContext
    {
        public override void Post(SendOrPostCallback callback, object? state) => queue.posted.Enqueue((callback, state));

        public override void Send(SendOrPostCallback callback, object? state) =>
            throw new NotSupportedException("The main thread is never waited for: use Post");

        public override SynchronizationContext CreateCopy() => this;
    }
}
