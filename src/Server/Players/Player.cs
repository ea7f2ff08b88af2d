using Kt;

namespace Velmo.Server;

/// <summary>One player. A handler changes <see cref="Data"/> as it likes; what has changed is stored when it returns.</summary>
internal sealed class Player
{
    /// <summary>Of the data as they are now, for one call after the other: each leaves it with what was stored before.</summary>
    [ThreadStatic]
    private static Imprint? found;

    private readonly List<Action> news = [];

    /// <summary>What this call has stored; none when nothing has changed.</summary>
    private byte[]? written;

    /// <summary>Of the data as they are stored.</summary>
    private Imprint stored = new();

    public Player(Ledger ledger, long id)
    {
        Id = id;
        Data = PlayerRecords.Open(ledger, id);
        stored.Take(Data);

        // Players who began before a kind existed have none of it.
        NewPlayer.FillMissingLists(Data);
    }

    /// <summary>A player without any data yet.</summary>
    public Player(long id, UserDataAll data)
    {
        Id = id;
        Data = data;
    }

    public long Id { get; }

    public UserDataAll Data { get; }

    public UserGamedata Gamedata => Data.user!.userGamedata!;

    /// <summary>What the town remembers of its last day with this player. None before anybody has asked.</summary>
    public (int Day, HashSet<int> Heard)? Town { get; set; }

    /// <summary>The live that the player has begun last, and with what. None when it is over.</summary>
    public (string Id, object Start)? Live { get; set; }

    /// <summary>Some kinds of somebody's data, to look at.</summary>
    /// <param name="kinds">By the names of their fields.</param>
    public static UserDataAll Look(Ledger ledger, long id, params string[] kinds) => PlayerRecords.Look(ledger, id, kinds);

    /// <summary>A new call begins.</summary>
    public void Begin()
    {
        written = null;
        Data.newReleaseConditions = null;
    }

    /// <summary>For what the reply to this very call tells, and none after it.</summary>
    /// <param name="forget">Takes it out of the data again.</param>
    public void TellOnce(Action forget) => news.Add(forget);

    /// <summary>Lets the next reply tell everything, as if all of it had changed.</summary>
    public void TellAll() => stored.Clear();

    /// <param name="tell">Told the kinds that have changed, each of them whole, as the client merges them; none when nothing has.</param>
    public void Save(Ledger ledger, Action<UserDataAll?>? tell = null)
    {
        UserDataAll? changes = FindChanges();
        tell?.Invoke(changes);
        if (news.Count > 0)
        {
            foreach (Action forget in news) forget();
            news.Clear();
            changes = FindChanges();
        }

        (stored, found) = (found!, stored);
        if (changes is null) return;
        written = BinarySerializer.Serialize(changes);
        PlayerRecords.Add(ledger, Id, written);
    }

    /// <summary>
    /// The reply is on its way, and the player stays. What has changed is read anew from what was stored: nothing that a handler has put in, such
    /// as a row of the tables, is shared with anybody.
    /// </summary>
    public void Settle()
    {
        if (written is not null) UserDataKinds.Replace(Data, BinarySerializer.Deserialize<UserDataAll>(written)!);
        written = null;
    }

    private UserDataAll? FindChanges()
    {
        found ??= new();
        found.Take(Data);
        return UserDataKinds.ChangesIn(Data, found, stored);
    }
}
