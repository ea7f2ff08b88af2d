/*
 * Makes a Motion awaitable. If it still plays, Wait sits out its end and then runs the
 * continuation; GetResult throws if the token was cancelled, even when the motion was already
 * over.
 */
using System.Runtime.CompilerServices;

namespace Velmo.UI;

/// <summary>Lets code wait for a motion: <c>await motion.ToAwaiter(token)</c>. Cancelling completes the motion.</summary>
public readonly struct TweenAwaiter(Motion tween, CancellationToken cancellationToken) : ICriticalNotifyCompletion
{
    public bool IsCompleted => !tween.IsPlaying;

    public TweenAwaiter GetAwaiter() => this;

    public void OnCompleted(Action continuation) => Wait(continuation).Forget();

    public void UnsafeOnCompleted(Action continuation) => OnCompleted(continuation);

    public void GetResult() => cancellationToken.ThrowIfCancellationRequested();

    private async Task Wait(Action continuation)
    {
        try
        {
            await tween.WaitForEnd(cancellationToken);
        }
        catch (OperationCanceledException)
        {
            // GetResult tells whoever waits.
        }

        // Stands after the catch so that it runs on cancellation too; otherwise the waiting method
        // would never go on.
        continuation();
    }
}

public static class TweenAwaiterExtention
{
    public static TweenAwaiter ToAwaiter(this Motion tween, CancellationToken cancellationToken = default) => new(tween, cancellationToken);
}
