namespace Velmo.Server.Rooms;

/// <summary>How much one game may say. A real one sends some twenty short messages a second; whoever goes on far beyond that loses the line.</summary>
internal sealed class RoomManners(TimeProvider time)
{
    private const double MessagesEachSecond = 60;
    private const double MessagesAtOnce = 600;
    private const double BytesEachSecond = 64 * 1024;
    private const double BytesAtOnce = 1024 * 1024;

    private readonly HashSet<string> told = [];
    private double messages = MessagesAtOnce;
    private double bytes = BytesAtOnce;
    private long then = time.GetTimestamp();

    public bool Allow(int length)
    {
        long now = time.GetTimestamp();
        double passed = time.GetElapsedTime(then, now).TotalSeconds;
        then = now;
        messages = Math.Min(MessagesAtOnce, messages + (passed * MessagesEachSecond)) - 1;
        bytes = Math.Min(BytesAtOnce, bytes + (passed * BytesEachSecond)) - length;
        return messages >= 0 && bytes >= 0;
    }

    /// <summary>Whether this is the first nonsense of its kind: the log tells each once.</summary>
    public bool IsNew(string nonsense) => told.Add(nonsense);
}
