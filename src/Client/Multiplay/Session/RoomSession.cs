namespace Velmo.Multiplay;

/// <summary>
/// The game's stay at the room service: one line at a time, and the room as it is seen from here. What arrives on other threads waits until
/// <see cref="Deliver"/> hands it on.
/// </summary>
internal sealed class RoomSession : IRoomDesk
{
    private readonly IRoomListener listener;
    private readonly Func<IServiceLink> makeLink;
    private readonly Action<DisconnectCause> onEnded;
    private IServiceLink? link;
    private Action? next;
    private byte[]? events;
    private int position;

    public RoomSession(IRoomListener listener, Func<IServiceLink> makeLink, Action<DisconnectCause> onEnded)
    {
        (this.listener, this.makeLink, this.onEnded) = (listener, makeLink, onEnded);
        Mirror = new RoomMirror(listener, this);
    }

    public RoomMirror Mirror { get; }

    /// <summary>Off: all waits but the end of the line.</summary>
    public bool IsReceiving { get; set; } = true;

    public bool IsConnected { get; private set; }

    public bool IsConnecting => next is not null || (link is { Cause: null } && !IsConnected);

    public long BytesHeard { get; private set; }

    /// <summary>A room was asked for, and there is no answer yet.</summary>
    public bool IsJoining { get; private set; }

    /// <summary>Waits for the end of the line before.</summary>
    public void Open()
    {
        if (link is not null)
        {
            next = Open;
            return;
        }

        link = makeLink();
        link.Open();
    }

    public void Close(DisconnectCause why)
    {
        next = null;
        IsConnected = false;
        link?.Close(why);
    }

    /// <summary>On any thread: the game has been away for too long.</summary>
    public void Lose() => link?.Close(DisconnectCause.ClientTimeout);

    /// <summary>The service has let this game in.</summary>
    public void Enter() => IsConnected = true;

    public void Say(string name, params object?[] values)
    {
        if (IsConnected) link?.Say(name, values);
    }

    /// <summary>Only the newest place of a thing leaves.</summary>
    public void Move(int view, ReadOnlySpan<byte> values)
    {
        if (IsConnected) link?.Move(view, values);
    }

    public void Ask(string name, Action<short> hear, params object?[] values)
    {
        if (IsConnected) link?.Ask(name, hear, values);
    }

    /// <param name="onRefused">Hears the code. Whoever gets in hears that from the room.</param>
    public void AskForRoom(string name, Action<short> onRefused, params object?[] values)
    {
        if (!IsConnected) return;
        IsJoining = true;
        Ask(
            name,
            code =>
            {
                if (code == RoomCode.Ok) return;
                IsJoining = false;
                onRefused(code);
            },
            [.. values, RoomValues.ToBytes(Mirror.Me.Properties)]);
    }

    public void Joined() => IsJoining = false;

    public void SetRoom(PropertyTable changes) => Say(RoomHubCalls.SetRoom, RoomValues.ToBytes(changes));

    public void ChangeSetting(RoomSetting setting, int value) => Say(RoomHubCalls.ChangeSetting, (byte)setting, value);

    public void SetPlayer(PropertyTable changes) => Say(RoomHubCalls.SetPlayer, RoomValues.ToBytes(changes));

    /// <summary>Hands on what has arrived, in order. A handler may stop it between two events.</summary>
    public void Deliver()
    {
        while (link is { } line)
        {
            // Whoever has gone hears nothing more.
            bool hears = IsReceiving && line.Cause is not DisconnectCause.DisconnectByClientLogic;
            if (hears && TakeOne(line)) continue;
            if (line.Cause is { } cause && !(hears && TakeOne(line))) End(cause);
            return;
        }
    }

    private bool TakeOne(IServiceLink line)
    {
        if (events is null)
        {
            if (!line.TryTake(out LineNews news)) return false;
            news.Answer?.Invoke();
            (events, position) = (news.Events, 0);
            BytesHeard += events?.Length ?? 0;
            return true;
        }

        try
        {
            position = Mirror.Apply(events, position);
        }
        catch (Exception error)
        {
            // Whatever it was, it must not come again in the next frame.
            LogUtility.LogException(error);
            events = null;
        }

        if (position >= events?.Length) events = null;
        return true;
    }

    private void End(DisconnectCause cause)
    {
        (link, events, IsConnected, IsJoining) = (null, null, false, false);
        Mirror.Leave();
        onEnded(cause);
        Action? then = next;
        next = null;
        if (link is null) then?.Invoke();
    }
}
