namespace Velmo.Server.Rooms;

/// <summary>Something that all members see. It goes with its maker.</summary>
internal sealed class RoomObject(RoomMember owner, int view, string template, int madeAt, byte[] start)
{
    public RoomMember Owner { get; } = owner;

    public int View { get; } = view;

    public string Template { get; } = template;

    public int MadeAt { get; } = madeAt;

    /// <summary>Where it began.</summary>
    public byte[] Start { get; } = start;

    /// <summary>Where it is now; none until it has moved.</summary>
    public byte[]? Place { get; private set; }

    public int MovedAt { get; private set; }

    /// <summary>The number of its last move among all of the room.</summary>
    public long Move { get; private set; }

    public void MoveTo(ReadOnlySpan<byte> place, int time, long move)
    {
        if (Place?.Length != place.Length) Place = new byte[place.Length];
        place.CopyTo(Place);
        (MovedAt, Move) = (time, move);
    }
}
