/*
 * Answers what others ask about the room and takes its members' words: room and player properties,
 * settings and calls. Each change goes the same way under the room's lock: check that the line may
 * do it, change the state, write the event, and send it to everybody, the caller included. What is
 * not allowed is dropped without an answer.
 */
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

internal sealed partial class Room
{
    /// <summary>None while no player is here.</summary>
    public long? MasterId
    {
        get
        {
            lock (turn) return members.Find(member => member.Actor == master) is { } found ? long.Parse(found.UserId, CultureInfo.InvariantCulture) : null;
        }
    }

    /// <summary>As they are now.</summary>
    public PropertyTable Properties
    {
        get
        {
            lock (turn) return new PropertyTable(options.Properties);
        }
    }

    /// <summary>Of the live that is played here, if there is one.</summary>
    public PartyFigures? Figures { get; set; }

    /// <summary>What each member says of themselves under one key.</summary>
    public IReadOnlyDictionary<long, object?> Tell(string key)
    {
        // User ids must read as whole numbers and be unique; Enter keeps one place per user id.
        // Places whose player is away are included.
        lock (turn)
            return members.ToDictionary(member => long.Parse(member.UserId, CultureInfo.InvariantCulture), member => member.Properties.GetValueOrDefault(key));
    }

    public void SetRoom(IRoomLine line, PropertyTable changes)
    {
        lock (turn)
        {
            if (!IsMaster(line) || !RoomLimits.Allow(options.Properties, changes)) return;
            options.Properties.Merge(changes);
            events.RoomProperties(changes);
            // A listed property may be among the changes, so the listing is made anew.
            Listing = List();
            Send();
        }
    }

    public void Change(IRoomLine line, RoomSetting setting, int value)
    {
        lock (turn)
        {
            // Settings numbered above EmptyRoomTtl are refused.
            if (!IsMaster(line) || setting > RoomSetting.EmptyRoomTtl) return;
            options[setting] = RoomLimits.Of(setting, value);
            // Tells what is stored, not what was asked for: RoomLimits.Of has the last word on the
            // value.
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
            Figures?.Hear(member.UserId, changes);
            events.PlayerProperties(member.Actor, changes);
            Send();
        }
    }

    public void Call(IRoomLine line, CallTarget target, string name, ReadOnlySpan<byte> arguments)
    {
        lock (turn)
        {
            if (Find(line) is not { } member) return;
            Figures?.Hear(member.UserId, name, arguments);
            events.Call(member.Actor, clock.Now, target, name, arguments);
            Send();
        }
    }
}
