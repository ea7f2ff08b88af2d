using Microsoft.AspNetCore.SignalR.Client;

namespace Velmo.Multiplay;

/// <summary>
/// The clock of the room service, as milliseconds that begin anew after the largest int. Of the last questions the one counts that was on its way
/// for the shortest time, as it leaves the least in doubt.
/// </summary>
[LoadedOnDemand]
internal sealed class ServiceClock(TimeProvider time)
{
    private const int Kept = 16;
    private static readonly TimeSpan Soon = TimeSpan.FromMilliseconds(50);
    private static readonly TimeSpan Later = TimeSpan.FromSeconds(5);

    private readonly Queue<(double Doubt, double Offset)> answers = new();
    private double offset;
    private int last;

    /// <summary>Never steps back, though it may stand still for a moment.</summary>
    public int Now
    {
        get
        {
            int now = unchecked((int)(long)(Local + Volatile.Read(ref offset)));
            if (unchecked(now - last) is > 0 or < -1000) last = now;
            return last;
        }
    }

    /// <summary>Milliseconds there and back, when the line was at its best lately.</summary>
    public int RoundTrip { get; private set; }

    private double Local => time.GetTimestamp() * 1000.0 / time.TimestampFrequency;

    public async Task Learn(HubConnection hub, CancellationToken end)
    {
        lock (answers) answers.Clear(); // Another line may lead to another clock.
        for (int asked = 0; ; asked++)
        {
            double sent = Local;
            int service = await hub.InvokeAsync<int>(RoomHubCalls.Now, end).ConfigureAwait(false);
            Add(sent, Local, service);
            await Task.Delay(asked < Kept ? Soon : Later, time, end).ConfigureAwait(false);
        }
    }

    internal void Add(double sent, double received, int service)
    {
        double here = (sent + received) / 2;
        // Both clocks begin anew at their own time: only the nearest way round between them is meant.
        double found = offset + unchecked(service - (int)(long)(here + offset));
        lock (answers)
        {
            answers.Enqueue((received - sent, found));
            if (answers.Count > Kept) answers.Dequeue();
            (double doubt, double best) = answers.MinBy(answer => answer.Doubt);
            RoundTrip = (int)doubt;
            Volatile.Write(ref offset, best);
        }
    }
}
