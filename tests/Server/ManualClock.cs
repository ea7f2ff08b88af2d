namespace Velmo.Server.Tests;

/// <summary>A clock that the test sets. What waits for a time happens when the clock has passed it.</summary>
internal sealed class ManualClock : TimeProvider
{
    private readonly List<Alarm> alarms = [];
    private DateTimeOffset now = new(2026, 4, 5, 12, 0, 0, TimeSpan.FromHours(9));

    public DateTimeOffset Now
    {
        get => now;
        set
        {
            while (true)
            {
                // Some evenings have a hundred thousand such moments: nobody sleeps a thousandth of a second for each.
                for (var wait = default(SpinWait); IsAwaited();) wait.SpinOnce(sleep1Threshold: -1);
                if (NextBefore(value) is not { } alarm) break;
                now = alarm.At > now ? alarm.At : now;
                alarm.Ring();
            }

            now = value;
        }
    }

    /// <summary>Whether somebody still does what an earlier moment has brought. The clock stands still meanwhile, however slow the machine is.</summary>
    public Func<bool> IsAwaited { get; set; } = static () => false;

    public int Waiting
    {
        get
        {
            lock (alarms) return alarms.Count;
        }
    }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => now.UtcTicks;

    public override DateTimeOffset GetUtcNow() => now.ToUniversalTime();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var alarm = new Alarm(this, () => callback(state));
        alarm.Change(dueTime, period);
        return alarm;
    }

    private Alarm? NextBefore(DateTimeOffset time)
    {
        lock (alarms)
        {
            Alarm? next = null;
            foreach (Alarm alarm in alarms) // In a game it is asked in each frame, and must make no garbage.
                if (next is null || alarm.At < next.At) next = alarm;
            if (next is null || next.At > time) return null;
            alarms.Remove(next);
            return next;
        }
    }

    private sealed class Alarm(ManualClock clock, Action ring) : ITimer
    {
        private TimeSpan period;

        public DateTimeOffset At { get; private set; }

        public void Ring()
        {
            if (period > TimeSpan.Zero) Change(period, period);
            ring();
        }

        public bool Change(TimeSpan dueTime, TimeSpan every)
        {
            lock (clock.alarms)
            {
                clock.alarms.Remove(this);
                period = every;
                At = clock.now + dueTime;
                if (dueTime >= TimeSpan.Zero) clock.alarms.Add(this);
                return true;
            }
        }

        public void Dispose()
        {
            lock (clock.alarms) clock.alarms.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
