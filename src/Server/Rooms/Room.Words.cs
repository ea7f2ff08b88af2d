using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

internal sealed partial class Room
{
    public void SetRoom(IRoomLine line, PropertyTable changes)
    {
        lock (turn)
        {
            if (!IsMaster(line) || !RoomLimits.Allow(options.Properties, changes)) return;
            options.Properties.Merge(changes);
            events.RoomProperties(changes);
            Listing = List();
            Send();
        }
    }

    public void Change(IRoomLine line, RoomSetting setting, int value)
    {
        lock (turn)
        {
            if (!IsMaster(line) || setting > RoomSetting.EmptyRoomTtl) return;
            options[setting] = RoomLimits.Of(setting, value);
            events.Setting(setting, options[setting]);
            Listing = List();
            Send();
        }
    }

    public void SetPlayer(IRoomLine line, PropertyTable changes)
    {
        lock (turn)
        {
            if (Find(line) is not { } member || !RoomLimits.Allow(member.Properties, changes)) return;
            member.Properties.Merge(changes);
            events.PlayerProperties(member.Actor, changes);
            Send();
        }
    }

    public void Call(IRoomLine line, CallTarget target, string name, ReadOnlySpan<byte> arguments)
    {
        lock (turn)
        {
            if (Find(line) is not { } member) return;
            events.Call(member.Actor, clock.Now, target, name, arguments);
            Send();
        }
    }
}
