namespace Velmo.Server.Rooms;

/// <summary>
/// How much one player may say, also over several lines. A real game sends some twenty short messages a second; whoever goes on far beyond that loses
/// the line.
/// </summary>
internal sealed class RoomManners(TimeProvider time)
{
    private const double MessagesEachSecond = 60;
    private const double MessagesAtOnce = 600;
    private const double BytesEachSecond = 64 * 1024;
    private const double BytesAtOnce = 1024 * 1024;

    private readonly Lock turn = new();
    private readonly HashSet<string> told = [];
    private double messages = MessagesAtOnce;
    private double bytes = BytesAtOnce;
    private long then = time.GetTimestamp();

    /// <summary>After such a silence everything is allowed again, and nobody needs to remember.</summary>
    public static int Forgotten { get; } = (int)(1000 * Math.Max(MessagesAtOnce / MessagesEachSecond, BytesAtOnce / BytesEachSecond));

    public bool Allow(int length)
    {
        lock (turn)
        {
            long now = time.GetTimestamp();
            double passed = time.GetElapsedTime(then, now).TotalSeconds;
            then = now;
            messages = Math.Max(-1, Math.Min(MessagesAtOnce, messages + (passed * MessagesEachSecond)) - 1);
            bytes = Math.Max(-1, Math.Min(BytesAtOnce, bytes + (passed * BytesEachSecond)) - length);
            return messages >= 0 && bytes >= 0;
        }
    }

    /// <summary>Whether this is the first nonsense of its kind: the log tells each once.</summary>
    public bool IsNew(string nonsense)
    {
        lock (turn) return told.Add(nonsense);
    }
}
