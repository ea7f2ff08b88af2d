namespace Velmo.Server;

/// <summary>One player during one call. A handler changes <see cref="Data"/> as it likes; what has changed is stored when it returns.</summary>
internal sealed class Player
{
    private readonly PlayerDatabase database;
    private readonly Dictionary<string, byte[]> stored;
    private readonly List<Action> news = [];

    public Player(PlayerDatabase database, long id)
    {
        this.database = database;
        Id = id;
        stored = new(database.Read(
            row => KeyValuePair.Create(row.GetString(0), row.GetFieldValue<byte[]>(1)),
            "SELECT name, record FROM kinds WHERE player = $player",
            ("$player", id)));
        Data = UserDataKinds.Join(stored);

        // Players who began before a kind existed have none of it.
        NewPlayer.FillMissingLists(Data);
        Data.newReleaseConditions = null;
    }

    /// <summary>A player without any data yet.</summary>
    public Player(PlayerDatabase database, long id, UserDataAll data)
    {
        this.database = database;
        Id = id;
        stored = [];
        Data = data;
        Data.newReleaseConditions = null;
    }

    public long Id { get; }

    public UserDataAll Data { get; }

    /// <summary>Whether this call has stored anything.</summary>
    public bool HasChanged { get; private set; }

    public UserGamedata Gamedata => Data.user!.userGamedata!;

    /// <summary>For what the reply to this very call tells, and none after it.</summary>
    /// <param name="forget">Takes it out of the data again.</param>
    public void TellOnce(Action forget) => news.Add(forget);

    /// <summary>Lets the next reply tell everything, as if all of it had changed.</summary>
    public void TellAll() => stored.Clear();

    /// <returns>The kinds that have changed, each of them whole, as the client merges them.</returns>
    public UserDataAll Save()
    {
        KeyValuePair<string, byte[]>[] changed = FindChanges();
        UserDataAll told = UserDataKinds.Join(changed);
        if (news.Count > 0)
        {
            foreach (Action forget in news) forget();
            news.Clear();
            changed = FindChanges();
        }

        HasChanged |= changed.Length > 0;
        foreach ((string name, byte[] record) in changed)
        {
            const string sql = "INSERT INTO kinds VALUES ($player, $name, $record) ON CONFLICT DO UPDATE SET record = excluded.record";
            database.Run(sql, ("$player", Id), ("$name", name), ("$record", record));
            stored[name] = record;
        }

        return told;
    }

    private KeyValuePair<string, byte[]>[] FindChanges()
    {
        bool IsStored(KeyValuePair<string, byte[]> kind) =>
            stored.TryGetValue(kind.Key, out byte[]? before) && kind.Value.AsSpan().SequenceEqual(before);

        return [.. UserDataKinds.Split(Data).Where(kind => !IsStored(kind))];
    }
}
