namespace Velmo.Server;

/// <summary>One player. A handler changes <see cref="Data"/> as it likes; what has changed is stored when it returns.</summary>
internal sealed class Player
{
    private readonly Dictionary<string, byte[]> stored;
    private readonly Dictionary<string, byte[]> changed = [];
    private readonly List<Action> news = [];

    /// <summary>What this call has changed, as if it had been read anew. None while the reply tells more than that.</summary>
    private UserDataAll? anew;

    public Player(Ledger ledger, long id)
    {
        Id = id;
        stored = ReadKinds(ledger, id);
        Data = UserDataKinds.Join(stored);

        // Players who began before a kind existed have none of it.
        NewPlayer.FillMissingLists(Data);
    }

    /// <summary>A player without any data yet.</summary>
    public Player(long id, UserDataAll data)
    {
        Id = id;
        stored = [];
        Data = data;
    }

    public long Id { get; }

    public UserDataAll Data { get; }

    /// <summary>Whether this call has stored anything.</summary>
    public bool HasChanged => changed.Count > 0;

    public UserGamedata Gamedata => Data.user!.userGamedata!;

    /// <summary>What the town remembers of its last day with this player. None before anybody has asked.</summary>
    public (int Day, HashSet<int> Heard)? Town { get; set; }

    /// <summary>Some kinds of somebody's data, to look at.</summary>
    /// <param name="kinds">By the names of their fields.</param>
    public static UserDataAll Look(Ledger ledger, long id, params string[] kinds) => UserDataKinds.Join([.. ReadKinds(ledger, id).Where(kind => kinds.Contains(kind.Key))]);

    /// <summary>A new call begins.</summary>
    public void Begin()
    {
        changed.Clear();
        Data.newReleaseConditions = null;
    }

    /// <summary>For what the reply to this very call tells, and none after it.</summary>
    /// <param name="forget">Takes it out of the data again.</param>
    public void TellOnce(Action forget) => news.Add(forget);

    /// <summary>Lets the next reply tell everything, as if all of it had changed.</summary>
    public void TellAll() => stored.Clear();

    /// <returns>The kinds that have changed, each of them whole, as the client merges them.</returns>
    public UserDataAll Save(Ledger ledger)
    {
        KeyValuePair<string, byte[]>[] changes = UserDataKinds.ChangesIn(Data, stored);
        UserDataAll told = UserDataKinds.Join(changes);
        anew = news.Count == 0 ? told : null;
        if (news.Count > 0)
        {
            foreach (Action forget in news) forget();
            news.Clear();
            changes = UserDataKinds.ChangesIn(Data, stored);
        }

        foreach ((string name, byte[] record) in changes)
        {
            const string sql = "INSERT INTO kinds VALUES ($player, $name, $record) ON CONFLICT DO UPDATE SET record = excluded.record";
            ledger.Run(sql, ("$player", Id), ("$name", name), ("$record", record));
            stored[name] = changed[name] = record;
        }

        return told;
    }

    /// <summary>
    /// The reply is written, and the player stays. What has changed is taken from what was stored, as if it had been read anew: nothing that a handler
    /// has put in, such as a row of the tables, is shared with anybody.
    /// </summary>
    public void Settle()
    {
        if (changed.Count > 0) UserDataKinds.Replace(Data, anew ?? UserDataKinds.Join(changed));
        changed.Clear();
        anew = null;
    }

    private static Dictionary<string, byte[]> ReadKinds(Ledger ledger, long id) => new(ledger.Read(
        static row => KeyValuePair.Create(row.GetString(0), row.GetFieldValue<byte[]>(1)), "SELECT name, record FROM kinds WHERE player = $player", ("$player", id)));
}
