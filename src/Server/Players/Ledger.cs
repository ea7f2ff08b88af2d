using Microsoft.Data.Sqlite;

namespace Velmo.Server;

/// <summary>
/// What one call reads in the players' file, and what it writes there. All its changes wait for its end and are stored together. Whoever reads
/// after a change finds it: from then on until the end, nobody else writes.
/// </summary>
internal sealed class Ledger(PlayerDatabase database) : IDisposable
{
    private readonly List<Entry> entries = [];
    private bool isAlone;

    public void Run(string sql, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        if (!isAlone) entries.Add(new Entry(sql, values.ToArray()));
        else database.Run(sql, values);
    }

    public List<T> Read<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        if (entries.Count > 0) HoldAlone();
        return !isAlone ? database.Look(read, sql, values) : database.Read(read, sql, values);
    }

    /// <summary>A change that tells something about itself, such as the id of a new row.</summary>
    public List<T> Change<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        HoldAlone();
        return database.Read(read, sql, values);
    }

    /// <returns>Ends when everything is stored, for whoever is alone also on the disk.</returns>
    public Task Commit()
    {
        if (!isAlone) return entries.Count > 0 ? database.Write(entries) : Task.CompletedTask;
        Task onDisk = database.Commit();
        Dispose();
        return onDisk;
    }

    /// <summary>Without a <see cref="Commit"/> nothing is stored.</summary>
    public void Dispose()
    {
        if (!isAlone) return;
        isAlone = false;
        database.End();
    }

    private void HoldAlone()
    {
        if (isAlone) return;
        database.Begin();
        isAlone = true;
        foreach (Entry entry in entries) database.Run(entry.Sql, entry.Values);
        entries.Clear();
    }

    /// <summary>One change, as it waits.</summary>
    internal readonly record struct Entry(string Sql, (string Name, object? Value)[] Values);
}
