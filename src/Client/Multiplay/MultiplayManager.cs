namespace Velmo.Multiplay;

/// <summary>
/// The game's one session at the room service: lobbies, rooms, and whoever is in them. Making it opens no line and loads nothing; all that it tells
/// arrives at the beginning of a frame.
/// </summary>
public sealed partial class MultiplayManager : SingletonComponent<MultiplayManager>
{
    public const int RPC_VIEW_ID = 999;

    /// <summary>A lost line has this and its cause as its code.</summary>
    public const int ERROR_CODE_DISCONNETCT = 1000;

    public const int ERROR_CODE_CCU_LIMIT = 99999;
    public const int EVENT_RESROUCE_SIZE = 128;
    public const int LIFETIME_FOR_EMPTY_ROOM = 1000;
    public const int LIFETIME_FOR_DISCONNETCT_PLAYER = 0;
    public const int DEFAULT_MAX_PLAYER = 5;

    private readonly ServiceClock clock = new(LineTime);
    private RoomSession session = null!;
    private NetworkObjects objects = null!;
    private NetworkView view = null!;

    /// <summary>By which a session measures how late it is at the service. Tests let it pass as they like.</summary>
    internal static TimeProvider LineTime { get; set; } = TimeProvider.System;

    public MultiplayRPC RPC { get; private set; } = null!;

    public ChatManager Chat { get; private set; } = null!;

    /// <summary>Whether the chat works at all; without it nothing is sent or heard there.</summary>
    public bool EnableChat
    {
        get => Chat.IsAlive() && Chat.Enabled;
        set
        {
            if (Chat.IsAlive()) Chat.Enabled = value;
        }
    }

    /// <summary>Off: whatever happens in the room waits, in its order. Only a lost line is told.</summary>
    public bool IsReceiveMessage
    {
        get => session.IsReceiving;
        set => session.IsReceiving = value;
    }

    public bool IsConnected => session.IsConnected;

    public bool InRoom => CurrentRoom is not null;

    public bool IsMasterClient => MyPlayer.IsMasterClient;

    /// <summary>Oneself, also outside a room.</summary>
    public RoomPlayer MyPlayer => session.Mirror.Me;

    public Room? CurrentRoom => session.Mirror.Room;

    public NetworkStatus CurrentNetworkStatus => session switch
    {
        { IsConnecting: true } => NetworkStatus.Connecting,
        { IsConnected: false } => NetworkStatus.Disconnected,
        { IsJoining: true } => NetworkStatus.Joining,
        _ => InRoom ? NetworkStatus.InRoom : NetworkStatus.Connected,
    };

    /// <summary>The clock that all games of a room share, in milliseconds. After the largest int it begins anew at the smallest.</summary>
    public int ServerTimestamp => clock.Now;

    /// <summary>Milliseconds to the room service and back.</summary>
    public int RoundTrip => clock.RoundTrip;

    /// <summary>All that the room service has told this game so far.</summary>
    public long BytesHeard => session.BytesHeard;

    /// <summary>How many are at the room service, as it said when this game came.</summary>
    public int UsersOnline { get; private set; }

    protected override void OnInitialize()
    {
        session = new RoomSession(this, MakeLink, OnEnded);
        objects = new NetworkObjects(session);

        var chat = new SceneObject("Chat", SceneObject);
        Chat = chat.AddComponent<ChatManager>();
        Chat.Initialize();
        EnableChat = false;

        view = SceneObject.GetComponent<NetworkView>() ?? SceneObject.AddComponent<NetworkView>();
        view.ViewID = RPC_VIEW_ID;
        RPC = SceneObject.GetComponent<MultiplayRPC>() ?? SceneObject.AddComponent<MultiplayRPC>();
        RPC.Setup(view);
        GameLoop.Current.Events.Join(session.Deliver);
    }

    protected override void OnDestroyed()
    {
        GameLoop.Current.Events.Leave(session.Deliver);
        session.Close(DisconnectCause.DisconnectByClientLogic);
        base.OnDestroyed();
    }
}
