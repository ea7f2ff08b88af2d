/*
 * Holds a first flush open with a semaphore, asks for three more meanwhile, and counts how often
 * the flush really runs: once for the first, once for the three together.
 */
namespace Velmo.Server.Tests;

public sealed class JournalFlushTests
{
    [Fact]
    public async Task Whatever_is_written_during_a_flush_shares_the_next_one()
    {
        int begun = 0;
        using var mayEnd = new SemaphoreSlim(0);
        var journal = new JournalFlush(() =>
        {
            if (Interlocked.Increment(ref begun) == 2) throw new IOException("The disk is gone");
            mayEnd.Wait();
        });
        Task first = journal.Begin();
        // Without this wait the later calls might come before the first flush has begun.
        SpinWait.SpinUntil(() => Volatile.Read(ref begun) == 1);
        Task[] later = [journal.Begin(), journal.Begin(), journal.Begin()];
        Assert.All(later, static it => Assert.False(it.IsCompleted));
        mayEnd.Release();
        await first;
        foreach (Task one in later) await Assert.ThrowsAsync<IOException>(() => one);
        Assert.Equal(2, begun);

        mayEnd.Release();
        await journal.Begin(); // One that failed stops nobody.
        Assert.Equal(3, begun);
    }
}
