using System.Collections.Concurrent;

namespace Velmo.Engine;

/// <summary>Where other threads leave their results for the main thread. They are taken in at the beginning of a frame.</summary>
public sealed class Inbox
{
    private readonly ConcurrentQueue<Action> arrived = new();

    public void Post(Action result) => arrived.Enqueue(result);

    /// <summary>What arrives while this runs waits for the next call.</summary>
    internal void Deliver()
    {
        for (int left = arrived.Count; left > 0 && arrived.TryDequeue(out Action? result); left--)
        {
            try
            {
                result();
            }
            catch (Exception error)
            {
                Log.Exception(error, "A result handed to the main thread");
            }
        }
    }
}
