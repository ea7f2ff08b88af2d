/*
 * Keeps and ranks the points of one performance in the database. Add sums up what players report,
 * and IsNew tells a repeated report from a new one, so it has to be asked before Add. Best and Own
 * read the places, while AddTown fills in points for the town's people. All go through the ledger
 * of the call, and so are stored or dropped with it.
 */
namespace Velmo.Server;

/// <summary>What everybody has cheered at one performance.</summary>
internal sealed class Cheers(Ledger ledger, long performance)
{
    private const int Shown = 10;

    /// <summary>
    /// A sum without GROUP BY gives one row even when nobody has cheered, and COALESCE makes it 0,
    /// so the first row is there to take.
    /// </summary>
    public long Total => ledger.Read(static row => row.GetInt64(0), "SELECT COALESCE(SUM(points), 0) FROM cheers WHERE performance = $performance", ("$performance", performance))[0];

    /// <summary>Rooms of a concert by the order in which they ask.</summary>
    public static int CountRoom(Ledger ledger, int live) => ledger.Change(
        static row => row.GetInt32(0), "INSERT INTO channels (live, rooms) VALUES ($live, 1) ON CONFLICT (live) DO UPDATE SET rooms = rooms + 1 RETURNING rooms", ("$live", live))[0] - 1;

    /// <summary>A report may come again, when its reply was lost.</summary>
    public bool IsNew(long player, string? report)
    {
        if (string.IsNullOrEmpty(report)) throw Refusal.BadRequest("A report has an id");
        // The insert returns a row only if this player has not sent this id before. On a conflict
        // nothing is returned and the count is 0.
        return ledger.Change(
            static row => row.GetInt64(0), "INSERT INTO reports (player, id) VALUES ($player, $id) ON CONFLICT DO NOTHING RETURNING player", ("$player", player), ("$id", report)).Count > 0;
    }

    /// <summary>
    /// One row for each player and performance: 50 points and later 30 become 80.
    /// </summary>
    public void Add(long player, int points) => ledger.Run(
        "INSERT INTO cheers (performance, player, points) VALUES ($performance, $player, $points) ON CONFLICT (performance, player) DO UPDATE SET points = points + excluded.points",
        ("$performance", performance), ("$player", player), ("$points", points));

    /// <summary>Who has cheered most. Whoever has as many points shares a place.</summary>
    public UserRanking[] Best(long asking, CachedMaserDataAll tables)
    {
        List<(long Player, long Points)> best = ledger.Read(
            static row => (row.GetInt64(0), row.GetInt64(1)), "SELECT player, points FROM cheers WHERE performance = $performance AND points > 0 ORDER BY points DESC, player LIMIT $shown",
            ("$performance", performance), ("$shown", Shown));
        // The place is one more than the number with more points: 90, 70, 70, 50 give 1, 2, 2, 4.
        // Counting within this list is enough, because whoever has more points than somebody in it
        // is in it too.
        return [.. best.Select(each => RankingOf(each.Player, each.Points, 1 + best.Count(other => other.Points > each.Points), asking))];
    }

    /// <returns>None for whoever has not cheered.</returns>
    public UserRanking? Own(long player)
    {
        // Counts over the whole performance and not just those shown, so a player far down still
        // learns the right place.
        const string sql = "SELECT points, (SELECT COUNT(*) FROM cheers WHERE performance = $performance AND points > own.points) FROM cheers own"
            + " WHERE performance = $performance AND player = $player AND points > 0";
        var own = ledger.Read(static row => (Points: row.GetInt64(0), Better: row.GetInt64(1)), sql, ("$performance", performance), ("$player", player));
        return own is [var (points, better)] ? RankingOf(player, points, 1 + better, player) : null;
    }

    /// <summary>The town's people go to concerts too, when nobody looks. Each comes to every third, and cheers as much as always, whoever asks.</summary>
    public void AddTown()
    {
        foreach (long person in ledger.Read(static row => row.GetInt64(0), "SELECT player FROM people"))
        {
            // The seed comes from performance and person alone, so each call draws the same
            // numbers: performance 2 and person 5 give 67. Another order of the draws below would
            // change who comes and with how many points.
            var dice = new Random((int)(performance * 31 + person));
            if (dice.Next(3) > 0) continue;
            // Points run from 20 to 790 in steps of ten, as the upper bound of Next is left out. A
            // row that is already there stays as it is.
            ledger.Run(
                "INSERT INTO cheers (performance, player, points) VALUES ($performance, $player, $points) ON CONFLICT DO NOTHING",
                ("$performance", performance), ("$player", person), ("$points", 10 * dice.Next(2, 80)));
        }
    }

    private UserRanking RankingOf(long id, long points, long rank, long asking)
    {
        // Only the parts named here are asked for; whoever needs another field below has to add
        // its name.
        UserDataAll player = Player.Look(ledger, id, nameof(UserDataAll.user), nameof(UserDataAll.userDecks), nameof(UserDataAll.userCards), nameof(UserDataAll.userProfile));
        UserGamedata game = player.user!.userGamedata!;
        // The first card of the chosen deck stands for the player. An empty deck gives 0, and the
        // ranking then has no card unless one has that id.
        int leader = Decks.Find(player, game.deck).Cards().FirstOrDefault();
        return new UserRanking
        {
            userId = id, score = points, rank = rank, isOwn = id == asking, name = game.name,
            userCard = player.userCards!.FirstOrDefault(card => card.cardId == leader), userProfile = player.userProfile,
        };
    }
}
