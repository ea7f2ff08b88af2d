using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>How a room reaches one of its members: over a line, or inside this program.</summary>
internal interface IRoomLine
{
    /// <summary>Everything sent so far has left. Places wait until then, so that nobody gets old ones.</summary>
    bool IsFree { get; }

    /// <summary>In turn, and without waiting.</summary>
    void Send(RoomMessage message);

    /// <summary>Tells why, and ends.</summary>
    void Close(DisconnectCause cause);
}
