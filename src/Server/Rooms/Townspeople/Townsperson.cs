using System.Collections.Concurrent;
using System.Numerics;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>
/// Somebody of the town who is in a room like any player, but inside the server: hears what members hear and does what members may do. All of it
/// happens in turns of its own, by the server's clock.
/// </summary>
internal abstract class Townsperson(TownPerson person) : IRoomListener, IRoomDesk, IRoomLine
{
    private readonly ConcurrentQueue<Action> turns = new();
    private readonly HashSet<ITimer> waits = [];
    private readonly NetworkStream numbers = new();
    private RoomMirror mirror = null!;
    private Room inside = null!;
    private Townspeople town = null!;
    private volatile Action? step;
    private int isWorking;
    private int lastView;
    private bool hasLeft;

    public TownPerson Person { get; } = person;

    public bool IsFree => true;

    /// <summary>The room as a game sees it.</summary>
    protected Multiplay.Room Room => mirror.Room!;

    protected RoomPlayer Me => mirror.Me;

    protected GameContent Content => town.Content;

    /// <summary>What a test wants of the first of the town who is here.</summary>
    protected TownTrouble? Trouble => Room.Players.First(IsNeighbour) == Me ? town.Trouble : null;

    /// <summary>Tests give its seed.</summary>
    protected Random Dice { get; private set; } = null!;

    /// <summary>The service's clock, as all in the room know it.</summary>
    protected int Now => town.Clock.Now;

    /// <returns>Whether the room has let them in.</returns>
    public bool Visit(Room room, UserDataAll data, Townspeople people, Random dice)
    {
        (inside, town, Dice) = (room, people, dice);
        mirror = new RoomMirror(this, this);
        return room.Enter(this, Person.UserId, Person.Name, Travel(Introduce(data, room.Properties)), isGuest: true) == RoomCode.Ok;
    }

    /// <summary>What all may know of this person from the first moment.</summary>
    /// <param name="data">What the account owns.</param>
    /// <param name="room">Its properties.</param>
    protected abstract PropertyTable Introduce(UserDataAll data, PropertyTable room);

    protected void Set(PropertyTable own) => inside.SetPlayer(this, Travel(own));

    protected void Call(string name, CallTarget to, params ReadOnlySpan<object?> arguments) => inside.Call(this, to, name, RoomValues.ToBytes(arguments));

    /// <summary>Makes something that all see.</summary>
    /// <returns>Its view.</returns>
    protected int Make(string template, Vector3 position, Quaternion rotation)
    {
        int view = (Me.ActorNumber * RoomLimits.ViewsOfOne) + ++lastView;
        numbers.BeginWriting();
        numbers.Write(position);
        numbers.Write(rotation);
        inside.Make(this, view, template, numbers.Written.ToArray());
        return view;
    }

    /// <summary>Where it is now, some ten times a second while it moves.</summary>
    protected void Sync(int view, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        numbers.BeginWriting();
        numbers.Write(position);
        numbers.Write(rotation);
        numbers.Write(scale);
        inside.Move(this, view, numbers.Written);
    }

    /// <summary>
    /// From now on takes a step at each <see cref="TownBeat"/>. All that this person hears waits until the next one, which nobody notices in an answer.
    /// </summary>
    protected void Walk(Action step)
    {
        this.step = step;
        town.Beat.Add(this);
    }

    /// <summary>Where have players gone? <see cref="OnMove"/> hears it.</summary>
    protected void LookUp() => Hear(inside.Look(this));

    /// <summary>Once. It does not happen any more when this person has left.</summary>
    protected void After(double seconds, Action action)
    {
        ITimer timer = null!;
        timer = town.Clock.Time.CreateTimer(_ => Post(ActOnce), null, TimeSpan.FromSeconds(seconds), Timeout.InfiniteTimeSpan);
        waits.Add(timer);

        // In a turn of its own, and so after this one.
        void ActOnce()
        {
            waits.Remove(timer);
            timer.Dispose();
            action();
        }
    }

    /// <summary>Nobody does anything at a beat.</summary>
    protected double Between(double least, double most) => least + (Dice.NextDouble() * (most - least));

    /// <summary>Whether this is one of the town too.</summary>
    protected bool IsNeighbour(RoomPlayer player) => town.Knows(player.UserId);

    protected void Leave() => inside.Leave(this, mayReturn: false);

    public virtual void OnJoined()
    {
    }

    public virtual void OnLeft()
    {
    }

    public virtual void OnPlayerEntered(RoomPlayer player)
    {
    }

    public virtual void OnPlayerLeft(RoomPlayer player)
    {
    }

    public virtual void OnMasterSwitched(RoomPlayer player)
    {
    }

    public virtual void OnRoomProperties(PropertyTable changes)
    {
    }

    public virtual void OnPlayerProperties(RoomPlayer player, PropertyTable changes)
    {
    }

    public virtual void OnCall(RoomPlayer sender, int sentAt, string name, CallArguments arguments)
    {
    }

    /// <summary>Somebody else has moved something: told on the way in, and by <see cref="LookUp"/>.</summary>
    public virtual void OnMove(RoomPlayer owner, int sentAt, int view, NetworkStream values)
    {
    }

    /// <summary>On the thread of the beat, unless another one works for this person just now.</summary>
    internal void TakeStep()
    {
        turns.Enqueue(step!);
        if (Interlocked.Exchange(ref isWorking, 1) != 0) return;
        town.BeginWork();
        Work();
    }

    /// <summary>When all have taken theirs.</summary>
    internal void ShowStep() => inside.SendSteps();

    void IRoomLine.Send(RoomMessage message) => Post(() =>
    {
        Hear(message.Events);
        if (mirror.Room is null) End();
    });

    void IRoomLine.Close(DisconnectCause cause) => Post(() =>
    {
        mirror.Leave();
        End();
    });

    void IRoomDesk.SetRoom(PropertyTable changes)
    {
        // Townspeople are never the master.
    }

    void IRoomDesk.ChangeSetting(RoomSetting setting, int value)
    {
        // Nor do they change how a room is.
    }

    void IRoomDesk.SetPlayer(PropertyTable changes) => Set(changes);

    /// <summary>What comes out at the other end of a line.</summary>
    private static PropertyTable Travel(PropertyTable own) => RoomValues.ToTable(RoomValues.ToBytes(own));

    private void Hear(byte[] events)
    {
        for (int next = 0; next < events.Length;) next = mirror.Apply(events, next);
    }

    private void End()
    {
        if (step is not null) town.Beat.Remove(this);
        foreach (ITimer wait in waits) wait.Dispose();
        waits.Clear();
        hasLeft = true;
        town.Return(this);
    }

    /// <summary>Never inside the room's own turn, which is where the news comes from.</summary>
    private void Post(Action turn)
    {
        turns.Enqueue(turn);
        if (step is not null || Interlocked.Exchange(ref isWorking, 1) != 0) return;
        town.BeginWork();
        ThreadPool.UnsafeQueueUserWorkItem(static me => me.Work(), this, preferLocal: false);
    }

    private void Work()
    {
        do
        {
            while (turns.TryDequeue(out Action? turn)) Take(turn);

            // Seen by all before anybody looks into the queue again, or a turn could be left there.
            Interlocked.Exchange(ref isWorking, 0);
        }
        while (!turns.IsEmpty && Interlocked.Exchange(ref isWorking, 1) == 0);
        town.EndWork();
    }

    private void Take(Action turn)
    {
        // Something may have waited for its turn when they left.
        if (hasLeft) return;
        try
        {
            turn();
        }
        catch (Exception error)
        {
            town.Log($"rooms: {Person.Name} has lost the thread and leaves: {error}");
            Leave();
        }
    }
}
