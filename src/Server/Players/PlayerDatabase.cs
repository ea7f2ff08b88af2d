using Microsoft.Data.Sqlite;

namespace Velmo.Server;

/// <summary>
/// All players in one file. Each call has a transaction of its own, and what it has stored is on the disk before anyone is answered.
/// </summary>
internal sealed class PlayerDatabase : IDisposable
{
    private const string Schema = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = FULL;
        PRAGMA foreign_keys = ON;
        CREATE TABLE IF NOT EXISTS players (
            id INTEGER PRIMARY KEY AUTOINCREMENT, salt BLOB NOT NULL, credential BLOB NOT NULL, session BLOB UNIQUE);
        CREATE TABLE IF NOT EXISTS kinds (
            player INTEGER NOT NULL, name TEXT NOT NULL, record BLOB NOT NULL, PRIMARY KEY (player, name)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS lives (
            id TEXT PRIMARY KEY, player INTEGER NOT NULL, startedAt INTEGER NOT NULL, start BLOB NOT NULL, reply BLOB) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS continues (
            live TEXT PRIMARY KEY REFERENCES lives ON DELETE CASCADE, token BLOB NOT NULL, reply BLOB NOT NULL) WITHOUT ROWID;
        """;

    private readonly SqliteConnection connection;
    private readonly Lock access = new();

    /// <exception cref="InvalidDataException">The file cannot be read. It stays as it is.</exception>
    public PlayerDatabase(string folder)
    {
        string file = Path.Join(Directory.CreateDirectory(folder).FullName, "players.db");
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            connection.Open();
            Run(Schema);
        }
        catch (SqliteException error)
        {
            connection.Dispose();
            throw new InvalidDataException($"The players in {file} cannot be read: {error.Message}");
        }
    }

    public void Dispose()
    {
        lock (access) connection.Dispose();
    }

    /// <summary>Everything that happens inside is stored together. An error stores nothing.</summary>
    public T Transact<T>(Func<T> work)
    {
        lock (access)
        {
            using SqliteTransaction transaction = connection.BeginTransaction();
            T result = work();
            transaction.Commit();
            return result;
        }
    }

    public void Run(string sql, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        using SqliteCommand command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    public List<T> Read<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        using SqliteCommand command = Command(sql, values);
        using SqliteDataReader reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    private SqliteCommand Command(string sql, ReadOnlySpan<(string Name, object? Value)> values)
    {
        SqliteCommand command = connection.CreateCommand();
        command.CommandText = sql;
        foreach ((string name, object? value) in values) command.Parameters.AddWithValue(name, value ?? DBNull.Value);
        return command;
    }
}
