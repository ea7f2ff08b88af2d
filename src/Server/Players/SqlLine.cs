using Microsoft.Data.Sqlite;

namespace Velmo.Server;

/// <summary>One way into a database, for one thread at a time. It remembers each statement that it has heard once.</summary>
internal sealed class SqlLine : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> known = new(StringComparer.Ordinal);
    private bool isOpen;

    /// <exception cref="SqliteException">The file cannot be opened.</exception>
    public SqlLine(string file)
    {
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
    }

    public void Run(string sql, params ReadOnlySpan<(string Name, object? Value)> values) => Command(sql, values).ExecuteNonQuery();

    public List<T> Read<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        using SqliteDataReader reader = Command(sql, values).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    public void Begin()
    {
        Run("BEGIN IMMEDIATE");
        isOpen = true;
    }

    public void Commit()
    {
        Run("COMMIT");
        isOpen = false;
    }

    /// <summary>Without a <see cref="Commit"/>, all since the <see cref="Begin"/> is as it was.</summary>
    public void End()
    {
        if (isOpen) Run("ROLLBACK");
        isOpen = false;
    }

    public void Dispose()
    {
        foreach (SqliteCommand command in known.Values) command.Dispose();
        connection.Dispose();
    }

    private SqliteCommand Command(string sql, ReadOnlySpan<(string Name, object? Value)> values)
    {
        if (!known.TryGetValue(sql, out SqliteCommand? command))
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            known.Add(sql, command);
        }

        command.Parameters.Clear();
        foreach ((string name, object? value) in values) command.Parameters.AddWithValue(name, value ?? DBNull.Value);
        return command;
    }
}
