using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

internal sealed partial class Room
{
    private const int Gather = 50;

    private readonly SortedDictionary<int, RoomObject> objects = [];
    private ITimer? gathering;
    private long lastMove;
    private long sentMove;

    public void Make(IRoomLine line, int view, string template, byte[] start)
    {
        lock (turn)
        {
            if (Find(line) is not { } member || view / RoomLimits.ViewsOfOne != member.Actor || objects.ContainsKey(view)) return;
            if (objects.Values.Count(thing => thing.Owner == member) >= RoomLimits.MostObjects) return;
            var made = new RoomObject(member, view, template, clock.Now, start);
            objects.Add(view, made);
            events.ObjectMade(member.Actor, made.MadeAt, view, template, start);
            Send();
        }
    }

    public void Remove(IRoomLine line, int view)
    {
        lock (turn)
        {
            if (FindOwn(line, view) is null) return;
            objects.Remove(view);
            events.ObjectGone(view);
            Send();
        }
    }

    public void Move(IRoomLine line, int view, ReadOnlySpan<byte> place)
    {
        lock (turn)
        {
            if (FindOwn(line, view) is not { } moving) return;
            moving.MoveTo(place, clock.Now, ++lastMove);
            if (!moving.Owner.IsGuest) gathering ??= clock.After(Gather, SendPlaces);
        }
    }

    /// <summary>People of the town have taken a step. It leaves at once, or with the places that are gathered just now.</summary>
    public void SendSteps()
    {
        lock (turn)
            if (gathering is null && lastMove > sentMove) SendPlaces();
    }

    /// <summary>Nobody of the town is woken for places: whoever wants to know looks up.</summary>
    /// <returns>Where players have gone since this member has last looked.</returns>
    public byte[] Look(IRoomLine line)
    {
        lock (turn)
        {
            if (Find(line) is not { } member || member.KnownMove == lastMove) return [];
            foreach (RoomObject thing in objects.Values)
                if (thing.Move > member.KnownMove && !thing.Owner.IsGuest) Write(thing);
            member.KnownMove = lastMove;
            return events.Take();
        }
    }

    private RoomObject? FindOwn(IRoomLine line, int view) => objects.TryGetValue(view, out RoomObject? thing) && thing.Owner.Line == line ? thing : null;

    /// <summary>
    /// Whoever has heard all so far gets the one frame for everybody. Behind a slow line places wait here, where newer ones take their place, and its
    /// player gets a frame of their own later.
    /// </summary>
    private void SendPlaces()
    {
        lock (turn)
        {
            if (HasEnded) return;
            Stop(ref gathering);
            RoomMessage? common = null;
            foreach (RoomMember member in members)
            {
                if (member.Line is not { } line || member.IsGuest || member.KnownMove == lastMove) continue;
                if (!line.IsFree)
                {
                    gathering ??= clock.After(Gather, SendPlaces);
                    continue;
                }

                line.Send(member.KnownMove == sentMove ? common ??= Places(sentMove) : Places(member.KnownMove));
                member.KnownMove = lastMove;
            }

            sentMove = lastMove;
        }
    }

    private RoomMessage Places(long after)
    {
        WritePlaces(after);
        return new RoomMessage(events.Take());
    }

    private void WritePlaces(long after)
    {
        foreach (RoomObject thing in objects.Values)
            if (thing.Move > after) Write(thing);
    }

    private void Write(RoomObject thing) => events.Place(thing.Owner.Actor, thing.MovedAt, thing.View, thing.Place);

    private void TakeObjects(int actor)
    {
        foreach (RoomObject thing in objects.Values.Where(thing => thing.Owner.Actor == actor).ToArray())
        {
            objects.Remove(thing.View);
            events.ObjectGone(thing.View);
        }
    }
}
