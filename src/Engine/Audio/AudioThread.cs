using SDL;

namespace Velmo.Engine;

/// <summary>
/// Feeds the device from a thread of its own, not from the device's callback. A callback into managed code would have to wait for every
/// garbage collection, and the device with it; this way the music in store plays on.
/// </summary>
internal sealed class AudioThread : IDisposable
{
    private const int StepMilliseconds = 1;

    private readonly AudioFeeder feeder;
    private readonly Thread thread;
    private readonly AutoResetEvent hurry = new(false);
    private volatile bool isEnding;

    public AudioThread(AudioFeeder feeder)
    {
        this.feeder = feeder;
        thread = new Thread(Run) { Name = "Audio", IsBackground = true };
        thread.Start();
    }

    public void Dispose()
    {
        isEnding = true;
        thread.Join();
        hurry.Dispose();
    }

    /// <summary>Begins the next step now.</summary>
    public void Wake() => hurry.Set();

    private void Run()
    {
        SDL3.SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_TIME_CRITICAL);
        bool hasFailed = false;
        while (!isEnding)
        {
            try
            {
                feeder.Step();
            }
            catch (Exception error)
            {
                // What fails once may fail a thousand times a second.
                if (!hasFailed) Log.Exception(error, "Mixing sound");
                hasFailed = true;
            }

            hurry.WaitOne(StepMilliseconds);
        }
    }
}
