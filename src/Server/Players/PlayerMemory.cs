namespace Velmo.Server;

/// <summary>Keeps players between their calls, for as long as they play. Calls of one player wait for each other, those of different players never do.</summary>
internal sealed class PlayerMemory(TimeProvider clock) : IDisposable
{
    /// <summary>Longer than a song, shorter than a break.</summary>
    private static readonly TimeSpan KeptFor = TimeSpan.FromMinutes(10);

    private readonly Dictionary<long, Seat> seats = [];
    private ITimer? timer;

    /// <summary>How many are remembered.</summary>
    public int Count
    {
        get
        {
            lock (seats) return seats.Count;
        }
    }

    /// <summary>Lets the caller have this player for one call.</summary>
    public async Task<Seat> Enter(long id)
    {
        Seat? seat;
        lock (seats)
        {
            timer ??= clock.CreateTimer(_ => Forget(), null, KeptFor, KeptFor);
            if (!seats.TryGetValue(id, out seat)) seats.Add(id, seat = new Seat(this, id));
            seat.Calls++;
        }

        bool isFree = seat.Turn.Wait(0);
        if (!isFree) await seat.Turn.WaitAsync();
        seat.HasWaited = !isFree;
        if (seat.IsOutdated) (seat.IsOutdated, seat.Player) = (false, null);
        return seat;
    }

    /// <summary>Somebody else's call has changed what is stored of this player.</summary>
    public void Outdate(long id)
    {
        lock (seats)
            if (seats.TryGetValue(id, out Seat? seat)) seat.IsOutdated = true;
    }

    public void Dispose()
    {
        lock (seats) timer?.Dispose();
    }

    private void Leave(Seat seat)
    {
        lock (seats)
        {
            seat.LeftAt = clock.GetUtcNow();
            if (--seat.Calls == 0 && seat.Player is null) seats.Remove(seat.Id);
        }

        seat.Turn.Release();
    }

    private void Forget()
    {
        lock (seats)
        {
            DateTimeOffset old = clock.GetUtcNow() - KeptFor;
            foreach (Seat seat in seats.Values.Where(seat => seat.Calls == 0 && seat.LeftAt <= old).ToArray()) seats.Remove(seat.Id);
            if (seats.Count > 0) return;
            timer?.Dispose();
            timer = null;
        }
    }

    /// <summary>Where one player sits between calls.</summary>
    internal sealed class Seat(PlayerMemory memory, long id) : IDisposable
    {
        private volatile bool isOutdated;

        public long Id { get; } = id;

        /// <summary>None before the first call that asks for the player, and after one that has failed.</summary>
        public Player? Player { get; set; }

        public SemaphoreSlim Turn { get; } = new(1, 1);

        /// <summary>Other calls of this player came first.</summary>
        public bool HasWaited { get; set; }

        /// <summary>At work or waiting.</summary>
        public int Calls { get; set; }

        public DateTimeOffset LeftAt { get; set; }

        public bool IsOutdated
        {
            get => isOutdated;
            set => isOutdated = value;
        }

        public void Dispose() => memory.Leave(this);
    }
}
