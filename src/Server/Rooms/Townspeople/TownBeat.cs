namespace Velmo.Server.Rooms;

/// <summary>
/// One timer for all of the town who walk, wherever they are: a server that wakes up pays more for that than for all their steps. What a room's people
/// have moved leaves together.
/// </summary>
internal sealed class TownBeat(RoomClock clock)
{
    /// <summary>Seconds from one step to the next.</summary>
    public const double Step = 0.1;

    private readonly Lock turn = new();
    private ITimer? timer;

    /// <summary>Never changed but replaced: people come and go while others take their steps.</summary>
    private volatile Townsperson[] walkers = [];

    public void Add(Townsperson person)
    {
        lock (turn)
        {
            walkers = [.. walkers, person];
            timer ??= clock.Time.CreateTimer(static beat => ((TownBeat)beat!).Beat(), this, TimeSpan.FromSeconds(Step), TimeSpan.FromSeconds(Step));
        }
    }

    public void Remove(Townsperson person)
    {
        lock (turn)
        {
            walkers = Array.FindAll(walkers, other => other != person);
            if (walkers.Length > 0) return;
            timer?.Dispose();
            timer = null;
        }
    }

    private void Beat()
    {
        Townsperson[] all = walkers;
        foreach (Townsperson person in all) person.TakeStep();
        foreach (Townsperson person in all) person.ShowStep();
    }
}
