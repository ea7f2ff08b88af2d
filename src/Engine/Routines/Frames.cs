namespace Velmo.Engine;

/// <summary>Waits for <c>await</c>. Code goes on at the awaitables' step of a frame, on the main thread; a cancelled token throws there.</summary>
public static class Frames
{
    public static FrameAwaitable Next(CancellationToken token = default) => Skip(1, token);

    public static FrameAwaitable Skip(int frames, CancellationToken token = default) =>
        new(FrameWait.Frames, Time.Frame + Math.Max(1, frames), null, token);

    /// <inheritdoc cref="Time.HasSixtiethStep"/>
    public static FrameAwaitable SixtiethStep(CancellationToken token = default) => new(FrameWait.SixtiethStep, 0, null, token);

    /// <summary>0 is the next frame.</summary>
    public static FrameAwaitable Delay(int milliseconds, bool unscaled = false, CancellationToken token = default) => unscaled
        ? new FrameAwaitable(FrameWait.UnscaledTime, Time.UnscaledNow + milliseconds / 1000.0, null, token)
        : new FrameAwaitable(FrameWait.Time, Time.Now + milliseconds / 1000.0, null, token);

    /// <summary>Asked once a frame, first in the next one.</summary>
    public static FrameAwaitable Until(Func<bool> condition, CancellationToken token = default) =>
        new(FrameWait.Condition, 0, condition, token);

    /// <summary>Lets work go on without anybody waiting for it. Its errors go to the log.</summary>
    public static async void Forget(this Task work)
    {
        try
        {
            await work;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception error)
        {
            Log.Exception(error, "Work that nobody waits for");
        }
    }
}
