/*
 * Plays the server's side of a room from memory. The constructor queues the welcome and the filled
 * room, then records one message in which actors 2 to 15 move; Walk stamps a new time into it and
 * queues it, and TryTake hands the messages out in order. What the client says, asks or moves is
 * dropped.
 */
using System.Buffers.Binary;
using System.Numerics;
using Velmo.Multiplay;

namespace Velmo.Client.Bench.Rooms;

/// <summary>A line that tells of a plaza with fifteen people, fourteen of whom walk.</summary>
internal sealed class RecordedLine : IServiceLink
{
    private const int People = 15, ViewsOfOne = 1000, AnyTime = 0x11223344;
    private const string Walker = "Stroller";

    private readonly Queue<byte[]> news = new();
    private readonly byte[] walk;
    private readonly int[] times;
    private int time;

    public RecordedLine()
    {
        var frame = new RoomFrame();
        frame.Welcome(1);
        news.Enqueue(frame.Take());
        frame.Joined("plaza", 1, 1, new RoomOptions { MaxPlayers = People }, People);
        for (int actor = 1; actor <= People; actor++) frame.Player(actor, $"{actor}", $"Nr. {actor}", false, new() { ["POS"] = actor });
        for (int actor = 2; actor <= People; actor++) frame.ObjectMade(actor, 0, Of(actor), Walker, Place(actor));
        news.Enqueue(frame.Take());
        // Walks repeat these same places, one unit beyond where each was made; only the time
        // differs.
        for (int actor = 2; actor <= People; actor++) frame.Place(actor, AnyTime, Of(actor), Place(actor + 1));
        walk = frame.Take();
        // AnyTime marks where times stand in the bytes, so it must not turn up in other data,
        // which Walk would overwrite.
        times = [.. Enumerable.Range(0, walk.Length - 4).Where(at => BinaryPrimitives.ReadInt32BigEndian(walk.AsSpan(at)) == AnyTime)];
    }

    public DisconnectCause? Cause => null;

    /// <summary>Everybody has taken a step.</summary>
    public void Walk()
    {
        time += 100;
        foreach (int at in times) BinaryPrimitives.WriteInt32BigEndian(walk.AsSpan(at), time);
        // The same array is queued each time, so take it before the next Walk, which changes it in
        // place.
        news.Enqueue(walk);
    }

    public bool TryTake(out LineNews taken)
    {
        bool isThere = news.TryDequeue(out byte[]? events);
        taken = new LineNews(events);
        return isThere;
    }

    public void Open()
    {
    }

    public void Say(string name, params object?[] values)
    {
    }

    public void Ask(string name, Action<short> hear, params object?[] values)
    {
    }

    public void Move(int view, ReadOnlySpan<byte> values)
    {
    }

    public void Close(DisconnectCause why)
    {
    }

    /// <summary>
    /// Actor 2 gets view 2001.
    /// </summary>
    private static int Of(int actor) => (actor * ViewsOfOne) + 1;

    private static ReadOnlySpan<byte> Place(float x)
    {
        var place = new NetworkStream();
        place.Write(new Vector3(x, 0, 0));
        place.Write(Quaternion.Identity);
        place.Write(Vector3.One);
        return place.Written;
    }
}
