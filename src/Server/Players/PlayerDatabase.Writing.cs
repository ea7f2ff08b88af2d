namespace Velmo.Server;

/// <summary>Stores what many calls have changed in one go.</summary>
internal sealed partial class PlayerDatabase
{
    /// <summary>So often one call writes before it is answered, first for itself.</summary>
    private const int MostRounds = 5;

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

            Store(all);
        }

        return false;
    }

    private void Store(IReadOnlyList<Sheet> sheets)
    {
        try
        {
            Begin();
            try
            {
                foreach (Ledger.Entry entry in sheets.SelectMany(static sheet => sheet.Entries)) Run(entry.Sql, entry.Values);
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
            else foreach (Sheet sheet in sheets) Store([sheet]);
            return;
        }

        foreach (Sheet sheet in sheets) sheet.SetResult();
    }

    /// <summary>The changes of one call.</summary>
    private sealed class Sheet(IReadOnlyList<Ledger.Entry> entries) : TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously)
    {
        public IReadOnlyList<Ledger.Entry> Entries { get; } = entries;
    }
}
