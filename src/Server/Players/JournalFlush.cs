using Kt;

namespace Velmo.Server;

/// <summary>Brings to the disk what has been written, on another thread. All that is written while one flush runs shares the next.</summary>
internal sealed class JournalFlush(Action flush)
{
    private readonly Lock turn = new();
    private Task last = Task.CompletedTask;
    private bool isNextWaiting;

    /// <returns>Ends when all that was written before this call is on the disk.</returns>
    public Task Begin()
    {
        lock (turn)
        {
            if (!isNextWaiting) last = last.ContinueWith(_ => Work(), TaskScheduler.Default);
            isNextWaiting = true;
            return last;
        }
    }

    private void Work()
    {
        lock (turn) isNextWaiting = false;
        try
        {
            flush();
        }
        catch (IOException error)
        {
            LogUtility.LogError("The players' journal does not reach the disk: {0}", error.Message);
            throw;
        }
    }
}
