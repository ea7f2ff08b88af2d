using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>A frame of events for any number of members. It is put into the line's own form once.</summary>
internal sealed class RoomMessage(byte[] events)
{
    public byte[] Events { get; } = events;

    public SerializedHubMessage OnLine => field ??= new SerializedHubMessage(new InvocationMessage(RoomHubCalls.Events, [Events]));

    /// <summary>What one wants to tell.</summary>
    public static RoomMessage Of(Action<RoomFrame> write)
    {
        var frame = new RoomFrame();
        write(frame);
        return new RoomMessage(frame.Take());
    }
}
