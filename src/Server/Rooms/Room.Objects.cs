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
            if (objects.Values.Count(thing => thing.Owner == member.Actor) >= RoomLimits.MostObjects) return;
            var made = new RoomObject(member.Actor, view, template, clock.Now, start);
            objects.Add(view, made);
            events.ObjectMade(made.Owner, made.MadeAt, view, template, start);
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
            gathering ??= clock.After(Gather, SendPlaces);
        }
    }

    private RoomObject? FindOwn(IRoomLine line, int view) =>
        objects.TryGetValue(view, out RoomObject? thing) && Find(line)?.Actor == thing.Owner ? thing : null;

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
                if (member.Line is not { } line || member.KnownMove == lastMove) continue;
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
            if (thing.Move > after) events.Place(thing.Owner, thing.MovedAt, thing.View, thing.Place);
    }

    private void TakeObjects(int actor)
    {
        foreach (RoomObject thing in objects.Values.Where(thing => thing.Owner == actor).ToArray())
        {
            objects.Remove(thing.View);
            events.ObjectGone(thing.View);
        }
    }
}
