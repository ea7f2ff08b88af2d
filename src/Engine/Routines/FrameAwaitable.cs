/*
 * One wait that is its own awaiter: its continuation goes to the game loop's AwaitableQueue, which
 * asks IsOver at each Resume and then lets the method go on.
 */
using System.Runtime.CompilerServices;

namespace Velmo.Engine;

internal enum FrameWait
{
    Frames, SixtiethStep, Time, UnscaledTime, Condition,
}

/// <summary>One wait of an <c>async</c> method. Made by <see cref="Velmo.Engine.Frames"/>.</summary>
public readonly struct FrameAwaitable : ICriticalNotifyCompletion
{
    private readonly FrameWait kind;
    /// <summary>
    /// A frame number for Frames, seconds for both clocks; other kinds ignore it.
    /// </summary>
    private readonly double due;
    private readonly Func<bool>? condition;
    private readonly CancellationToken token;

    internal FrameAwaitable(FrameWait kind, double due, Func<bool>? condition, CancellationToken token)
    {
        this.kind = kind;
        this.due = due;
        this.condition = condition;
        this.token = token;
    }

    /// <summary>
    /// So even a delay of 0 goes through the queue.
    /// </summary>
    public bool IsCompleted => false;

    /// <summary>
    /// Cancellation comes first: the condition is not asked, and GetResult throws in the waiting
    /// method.
    /// </summary>
    internal bool IsOver => token.IsCancellationRequested || kind switch
    {
        FrameWait.Frames => Time.Frame >= due,
        FrameWait.SixtiethStep => Time.HasSixtiethStep,
        FrameWait.Time => Time.Now >= due - FrameClock.Hair,
        FrameWait.UnscaledTime => Time.UnscaledNow >= due - FrameClock.Hair,
        _ => condition!(),
    };

    public FrameAwaitable GetAwaiter() => this;

    public void GetResult() => token.ThrowIfCancellationRequested();

    public void OnCompleted(Action continuation) => GameLoop.Current.Awaitables.Add(this, continuation);

    public void UnsafeOnCompleted(Action continuation) => OnCompleted(continuation);
}
