namespace Velmo.Server;

/// <summary>Stores what many calls have changed in one go.</summary>
internal sealed partial class PlayerDatabase
{
    /// <summary>So often one call writes before it is answered, first for itself.</summary>
    private const int MostRounds = 5;

    /// <summary>So many calls wait for each other.</summary>
    private const int MostTogether = 64;

    private readonly Lock queue = new();
    private List<Sheet> waiting = [];
    private bool isWriting;

    /// <summary>
    /// All of it or nothing is stored. Whoever finds nobody at it writes at once, and then for those who have come meanwhile: another thread would have to
    /// wake up first. When they keep coming, one takes over.
    /// </summary>
    /// <returns>Ends when it is in the journal. The disk has it a moment later.</returns>
    public Task Write(IReadOnlyList<Ledger.Entry> entries)
    {
        var sheet = new Sheet(entries);
        lock (queue)
        {
            waiting.Add(sheet);
            if (isWriting) return sheet.Task;
            isWriting = true;
        }

        if (!WriteAll(MostRounds)) Task.Run(() => WriteAll(int.MaxValue));
        return sheet.Task;
    }

    /// <returns>Whether nobody waits any more.</returns>
    private bool WriteAll(int rounds)
    {
        for (; rounds > 0; rounds--)
        {
            List<Sheet> all;
            lock (queue)
            {
                isWriting = waiting.Count > 0;
                if (!isWriting) return true;
                (all, waiting) = (waiting, []);
            }

            Store(all, mayGrow: true);
        }

        return false;
    }

    /// <param name="mayGrow">Those who come meanwhile ride along, and need no turn of their own.</param>
    private void Store(List<Sheet> sheets, bool mayGrow)
    {
        try
        {
            Begin();
            try
            {
                for (int next = 0; next < sheets.Count; next++)
                {
                    foreach (Ledger.Entry entry in sheets[next].Entries) Run(entry.Sql, entry.Values);
                    if (mayGrow && next == sheets.Count - 1 && next < MostTogether) TakeWaiting(sheets);
                }

                _ = Commit();
            }
            finally
            {
                End();
            }
        }
        catch (Exception error)
        {
            // One that cannot be stored is no reason to lose the others.
            if (sheets is [var only]) only.SetException(error);
            else foreach (Sheet sheet in sheets) Store([sheet], mayGrow: false);
            return;
        }

        foreach (Sheet sheet in sheets) sheet.SetResult();
    }

    private void TakeWaiting(List<Sheet> sheets)
    {
        lock (queue)
        {
            sheets.AddRange(waiting);
            waiting.Clear();
        }
    }

    /// <summary>The changes of one call.</summary>
    private sealed class Sheet(IReadOnlyList<Ledger.Entry> entries) : TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously)
    {
        public IReadOnlyList<Ledger.Entry> Entries { get; } = entries;
    }
}
