namespace Velmo.Server.Rooms;

/// <summary>
/// The accounts of the town's people. They are like all others, so profiles, results and rankings know nothing special of them, but nobody has the
/// secret that signs in.
/// </summary>
internal sealed class TownAccounts(PlayerDatabase database, Func<GameContent> content, TimeProvider clock)
{
    private readonly Lock first = new();
    private TownPerson[]? people;

    public GameContent Content => content();

    /// <summary>The same ones for everybody who asks. The first time makes those that are missing, and those whose line has changed.</summary>
    public IReadOnlyList<TownPerson> Open()
    {
        lock (first)
        {
            if (people is not null) return people;
            TownPerson[] all = TownPerson.ReadAll();
            foreach (TownPerson person in all) person.Id = database.Transact(ledger => FindOrMake(ledger, person));
            return people = all;
        }
    }

    /// <summary>What a person owns by now.</summary>
    public UserDataAll Read(TownPerson person) => database.Transact(ledger => new Player(ledger, person.Id).Data);

    public void Cheer(TownPerson person, long performance, int points) => database.Transact(ledger =>
    {
        new Cheers(ledger, performance).Add(person.Id, points);
        return points;
    });

    private long FindOrMake(Ledger ledger, TownPerson person)
    {
        var known = ledger.Read(row => (Id: row.GetInt64(0), Line: row.GetString(1)), "SELECT player, line FROM people WHERE name = $name", ("$name", person.Name));
        if (known.Count > 0 && known[0].Line == person.Line) return known[0].Id;
        long id = known.Count > 0 ? known[0].Id : PlayerAccounts.Add(ledger).Id;
        Write(ledger, person, id);
        return id;
    }

    private void Write(Ledger ledger, TownPerson person, long id)
    {
        long now = clock.GetUtcNow().ToUnixTimeMilliseconds();
        var registration = new UserRegistration { userId = id, signature = "", registeredAt = (ulong)now };
        UserDataAll data = TownBelongings.PageOf(person, Content.Tables).Create(Content.Tables, registration);
        data.user!.userGamedata!.name = person.Name;
        data.userProfile!.word = $"{person["home"]}. {person["word"]}";
        new Player(id, data).Save(ledger);
        const string sql = "INSERT INTO people VALUES ($name, $player, $line) ON CONFLICT DO UPDATE SET line = excluded.line";
        ledger.Run(sql, ("$name", person.Name), ("$player", id), ("$line", person.Line));
    }
}
