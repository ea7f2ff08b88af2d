namespace Velmo.Server.Rooms;

/// <summary>The one time of all rooms. Whatever waits in them waits by it.</summary>
internal sealed class RoomClock(TimeProvider time)
{
    /// <summary>Milliseconds, which begin anew below zero behind the largest number.</summary>
    public int Now => unchecked((int)(long)time.GetElapsedTime(0).TotalMilliseconds);

    public TimeProvider Time => time;

    public ITimer After(int milliseconds, Action action) =>
        time.CreateTimer(static action => ((Action)action!)(), action, TimeSpan.FromMilliseconds(milliseconds), Timeout.InfiniteTimeSpan);
}
