namespace Velmo.Server.Rooms;

/// <summary>
/// Whoever plays alone is not alone: people of the town come by, one after the other, and make room when players arrive. Each of them is in one
/// place at a time.
/// </summary>
internal sealed partial class Townspeople(TownAccounts accounts, RoomClock clock, ServerOptions options)
{
    /// <summary>Until somebody looks again at a room that wants nobody.</summary>
    private const double Glance = 1;

    private readonly List<TownVisit> visits = [];
    private readonly Lock turn = new();
    /// <summary>Who is in a room, or on the way there.</summary>
    private readonly Dictionary<Townsperson, Room> away = [];
    private int atWork;

    public RoomClock Clock => clock;

    public TownBeat Beat { get; } = new(clock);

    /// <summary>Somebody is on the way, or does something just now. Whoever turns the clock by hand lets them finish first.</summary>
    public bool AreBusy => Volatile.Read(ref atWork) > 0;

    public GameContent Content => accounts.Content;

    public TownTrouble? Trouble => options.Trouble;

    public bool Knows(string userId) => accounts.Open().Any(person => person.UserId == userId);

    public void Log(string line) => options.Log(line);

    public void BeginWork() => Interlocked.Increment(ref atWork);

    public void EndWork() => Interlocked.Decrement(ref atWork);

    /// <summary>This one is free again.</summary>
    public void Return(Townsperson person)
    {
        lock (turn) away.Remove(person);
    }

    public void Visit(
        string lobby, int upTo, double first, (double Least, double Most) next, Func<TownPerson, Townsperson> make, bool onlyPublished = false) =>
        visits.Add(new TownVisit(lobby, upTo, first, next, make, onlyPublished));

    /// <summary>A room has opened.</summary>
    public void Watch(Room room)
    {
        if (visits.Find(visit => room.Lobby.StartsWith(visit.Lobby, StringComparison.Ordinal)) is { } visit) Look(room, visit);
    }

    private void Look(Room room, TownVisit visit)
    {
        if (room.HasEnded) return;
        if (visit.Wants(room.Listing)) Wait(visit.First, () => Come(room, visit));
        else Wait(Glance, () => Look(room, visit));
    }

    private void Come(Room room, TownVisit visit)
    {
        if (room.HasEnded) return;
        if (!visit.Wants(room.Listing))
        {
            Wait(Glance, () => Look(room, visit));
            return;
        }

        // The first time, accounts are made; nobody's clock waits for that.
        BeginWork();
        Task.Run(() =>
        {
            try
            {
                Invite(room, visit);
            }
            catch (Exception error)
            {
                options.Log($"rooms: nobody of the town can come: {error}");
            }
            finally
            {
                EndWork();
            }
        });
        Wait(visit.Next.Least + (options.Dice(1001) / 1000.0 * (visit.Next.Most - visit.Next.Least)), () => Come(room, visit));
    }

    private void Invite(Room room, TownVisit visit)
    {
        TownPerson[] people = [.. accounts.Open().Where(person => !room.HasSomebodyCalled(person.Name))];
        Townsperson coming;
        lock (turn)
        {
            HashSet<string> inside = [.. away.Where(other => other.Value == room).Select(other => other.Key.Person.Name)];
            TownPerson[] free = [.. people.Where(person => !away.Keys.Any(other => other.Person == person))];
            if (inside.Count >= visit.UpTo || free.Length == 0) return;
            TownPerson[] friends = Array.FindAll(free, person => inside.Contains(person.Friend));
            TownPerson chosen = friends.Length > 0 && options.Dice(2) == 0 ? friends[0] : free[options.Dice(free.Length)];
            coming = visit.Make(chosen);
            away.Add(coming, room);
        }

        if (!coming.Visit(room, accounts.Read(coming.Person), this, new Random(options.Dice(int.MaxValue)))) Return(coming);
    }

    private void Wait(double seconds, Action action) => clock.After((int)(seconds * 1000), action);
}
