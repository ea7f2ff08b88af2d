using System.Collections.Concurrent;
using Kt;
using Microsoft.Data.Sqlite;
using Microsoft.Win32.SafeHandles;
using Velmo.Shared;

namespace Velmo.Server;

/// <summary>
/// All players in one file. What one call changes is stored together, in the journal before anyone is answered: however this program ends, it is there.
/// To the disk it goes at the same moment, which a power cut can spoil. Those who write alone, such as new players, wait for that, too.
/// </summary>
internal sealed partial class PlayerDatabase : IDisposable
{
    /// <summary>Of the <see cref="SqliteException"/> that says so.</summary>
    public const int FullDiskCode = 13;

    private const string Schema = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;
        PRAGMA foreign_keys = ON;
        PRAGMA cache_size = -32000;
        CREATE TABLE IF NOT EXISTS players (
            id INTEGER PRIMARY KEY AUTOINCREMENT, salt BLOB NOT NULL, credential BLOB NOT NULL, session BLOB UNIQUE);
        CREATE TABLE IF NOT EXISTS kinds (
            player INTEGER NOT NULL, name TEXT NOT NULL, record BLOB NOT NULL, PRIMARY KEY (player, name)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS changes (id INTEGER PRIMARY KEY, player INTEGER NOT NULL, record BLOB NOT NULL);
        CREATE INDEX IF NOT EXISTS changesOfPlayers ON changes (player);
        CREATE TABLE IF NOT EXISTS town (player INTEGER PRIMARY KEY, day INTEGER NOT NULL, heard TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS lives (
            id TEXT PRIMARY KEY, player INTEGER NOT NULL, startedAt INTEGER NOT NULL, start BLOB NOT NULL, reply BLOB);
        CREATE INDEX IF NOT EXISTS livesOfPlayers ON lives (player, startedAt);
        CREATE TABLE IF NOT EXISTS parties (
            id TEXT NOT NULL, player INTEGER NOT NULL, startedAt INTEGER NOT NULL, party BLOB NOT NULL, start BLOB, reply BLOB,
            PRIMARY KEY (id, player)) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS partiesByAge ON parties (startedAt);
        CREATE TABLE IF NOT EXISTS paid (
            player INTEGER PRIMARY KEY REFERENCES players ON DELETE CASCADE, mark BLOB NOT NULL, reply BLOB NOT NULL);
        CREATE TABLE IF NOT EXISTS transfers (
            player INTEGER PRIMARY KEY REFERENCES players ON DELETE CASCADE, id TEXT UNIQUE NOT NULL, salt BLOB NOT NULL, password BLOB NOT NULL);
        CREATE TABLE IF NOT EXISTS platforms (
            subject TEXT PRIMARY KEY, player INTEGER UNIQUE NOT NULL REFERENCES players ON DELETE CASCADE) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS cheers (
            performance INTEGER NOT NULL, player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, points INTEGER NOT NULL, PRIMARY KEY (performance, player)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS reports (
            player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, id TEXT NOT NULL, PRIMARY KEY (player, id)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS channels (live INTEGER PRIMARY KEY, rooms INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS arrivals (
            player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, salt BLOB NOT NULL, credential BLOB NOT NULL);
        CREATE TABLE IF NOT EXISTS people (
            name TEXT PRIMARY KEY, player INTEGER UNIQUE NOT NULL REFERENCES players ON DELETE CASCADE, line TEXT NOT NULL) WITHOUT ROWID;
        """;

    private readonly string file;
    private readonly Lock access = new();
    private readonly ConcurrentBag<SqlLine> lookouts = [];
    private readonly SafeFileHandle journal;
    private readonly JournalFlush flush;
    private SqlLine line = null!;

    /// <exception cref="InvalidDataException">The file cannot be read, and there is no copy of it. It stays as it is.</exception>
    public PlayerDatabase(string folder)
    {
        file = Path.Join(Directory.CreateDirectory(folder).FullName, "players.db");
        if (!HasJournal)
        {
            TakeCopy();
            if (!TryOpen()) throw Damaged();
        }
        else
        {
            if (!TryOpen() && !(TakeCopy() && TryOpen())) throw Damaged();

            // The copy is older than what the journal held.
            Close();
            TryOpen();
        }

        journal = File.OpenHandle(Journal, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
        flush = new JournalFlush(() => RandomAccess.FlushToDisk(journal));
    }

    private string Journal => $"{file}-wal";

    /// <summary>While one lies beside the file, the file alone does not tell all: a server is at work, or was killed.</summary>
    private bool HasJournal => File.Exists(Journal);

    public void Dispose()
    {
        foreach (SqlLine lookout in lookouts) lookout.Dispose();
        journal.Dispose();
        lock (access) Close();
    }

    /// <summary>Everything that happens inside is stored together, before this returns. An error stores nothing.</summary>
    public T Transact<T>(Func<Ledger, T> work)
    {
        using var ledger = new Ledger(this);
        T result = work(ledger);
        ledger.Commit().GetAwaiter().GetResult();
        return result;
    }

    /// <summary>Until the <see cref="End"/>, which the same thread tells, nobody else writes.</summary>
    public void Begin()
    {
        access.Enter();
        try
        {
            line.Begin();
        }
        catch
        {
            access.Exit();
            throw;
        }
    }

    /// <summary>Stores all since the <see cref="Begin"/>.</summary>
    /// <returns>Ends when it is on the disk.</returns>
    public Task Commit()
    {
        line.Commit();
        return flush.Begin();
    }

    /// <summary>Without a <see cref="Commit"/> nothing is stored.</summary>
    public void End()
    {
        try
        {
            line.End();
        }
        finally
        {
            access.Exit();
        }
    }

    /// <summary>Between <see cref="Begin"/> and <see cref="End"/> alone.</summary>
    public void Run(string sql, params ReadOnlySpan<(string Name, object? Value)> values) => line.Run(sql, values);

    /// <inheritdoc cref="Run"/>
    public List<T> Read<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<(string Name, object? Value)> values) => line.Read(read, sql, values);

    /// <summary>Reads what is stored, and waits for nobody: as many lines are opened as there are calls that read at once.</summary>
    public List<T> Look<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        if (!lookouts.TryTake(out SqlLine? lookout)) lookout = new SqlLine(file);
        try
        {
            return lookout.Read(read, sql, values);
        }
        finally
        {
            lookouts.Add(lookout);
        }
    }

    /// <summary>False for a damaged file.</summary>
    private bool TryOpen()
    {
        SqlLine? opened = null;
        try
        {
            opened = new SqlLine(file);
            opened.Run(Schema);
            if (opened.Read(row => row.GetString(0), "PRAGMA quick_check") is not ["ok"])
            {
                opened.Dispose();
                return false;
            }

            line = opened;
            return true;
        }
        catch (SqliteException error)
        {
            const int isDamaged = 11, isNoDatabase = 26;
            opened?.Dispose();
            if (error.SqliteErrorCode is isDamaged or isNoDatabase) return false;
            throw new InvalidDataException($"The players in {file} cannot be read: {error.Message}");
        }
    }

    /// <summary>Puts the copy in the place of a file that something else has changed. False without need or a sound copy.</summary>
    private bool TakeCopy()
    {
        if (!KeptFile.Restore(file, out string? aside)) return false;
        if (HasJournal) File.Move(Journal, $"{aside}-wal");
        File.Delete($"{file}-shm");
        LogUtility.LogWarning("The players in {0} were damaged. Their copy counts, and the old file stays as {1}", file, aside);
        Losses.Add("MSG_LOST_PLAYERS");
        return true;
    }

    private InvalidDataException Damaged() => new($"The players in {file} cannot be read: the file is damaged");

    /// <summary>Leaves the file with a copy of its last state.</summary>
    private void Close()
    {
        KeptFile.DeleteCopy(file);
        line.Dispose();
        if (!HasJournal) KeptFile.Copy(file);
    }
}
