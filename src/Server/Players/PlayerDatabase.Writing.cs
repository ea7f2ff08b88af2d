namespace Velmo.Server;

/// <summary>Stores what many calls have changed in one go.</summary>
internal sealed partial class PlayerDatabase
{
    private readonly Lock queue = new();
    private List<Sheet> waiting = [];
    private bool isWriting;

    /// <summary>All of it or nothing is stored. Whoever finds nobody at it writes at once, and leaves those who have come meanwhile to another thread.</summary>
    /// <returns>Ends when it is in the journal. The disk has it a moment later.</returns>
    public Task Write(IReadOnlyList<Ledger.Entry> entries)
    {
        var sheet = new Sheet(entries);
        lock (queue)
        {
            if (isWriting)
            {
                waiting.Add(sheet);
                return sheet.Task;
            }

            isWriting = true;
        }

        Store([sheet]);
        bool haveOthersCome;
        lock (queue) haveOthersCome = isWriting = waiting.Count > 0;
        if (haveOthersCome) Task.Run(WriteAll);
        return sheet.Task;
    }

    private void WriteAll()
    {
        while (true)
        {
            List<Sheet> all;
            lock (queue)
            {
                isWriting = waiting.Count > 0;
                if (!isWriting) return;
                (all, waiting) = (waiting, []);
            }

            Store(all);
        }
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
