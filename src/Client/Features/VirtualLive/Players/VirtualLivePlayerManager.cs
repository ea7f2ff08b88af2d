using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>Knows everybody in the room of a concert, on the square and in the hall, and hands on what they do.</summary>
public sealed partial class VirtualLivePlayerManager : Component
{
    public const string PLAYER_PREFAB_PATH = "VirtualLive/Lobby/LobbyPlayer";
    public const string OFFLINE_PLAYER_PREFAB_PATH = "VirtualLive/Lobby/OfflinePlayer";

    /// <summary>Whoever reads a line later than this missed its balloon, in milliseconds.</summary>
    private const long BalloonTime = 6000;

    private Dictionary<string, IVirtualLivePlayer> players = [];

    /// <summary>Everybody is placed below this object, and comes at its place.</summary>
    [Part] private readonly SceneObject spawnTransform = null!;

    public static VirtualLivePlayerManager? Instance { get; private set; }

    /// <summary>The place that this game shows.</summary>
    public Place HandlingPlace { get; private set; }

    public VirtualLiveLobbyController? LobbyController { get; set; }

    public VirtualLiveController? LiveController { get; private set; }

    public IVirtualLivePlayer? MyPlayer { get; private set; }

    public Dictionary<string, IVirtualLivePlayer>.ValueCollection Players => players.Values;

    public SceneObject SpawnTransform => spawnTransform;

    private static MultiplayManager Room => MultiplayManager.Instance;

    /// <summary>Knows those again who are there already.</summary>
    public void Initialize()
    {
        players = [];
        foreach (SceneObject child in spawnTransform.Children)
            if (child.GetComponent<VirtualLivePlayer>() is { } player) players[player.UserId] = player;
    }

    public void Initialize(VirtualLiveLobbyController controller)
    {
        LobbyController = controller;
        Show(Place.VirtualLiveLobby);
    }

    /// <summary>From the square into the hall.</summary>
    public void Initialize(VirtualLiveController controller)
    {
        (LobbyController, LiveController) = (null, controller);
        Show(Place.VirtualLive);
    }

    public void SetPlaceHandlingEvent(Place place)
    {
        HandlingPlace = place;
        if (MultiplayManager.ExistsInstance) Room.RPC.OnRPCRecvVirtualLiveLobbyAction = place == Place.VirtualLiveLobby ? OnReceiveAction : null;
    }

    /// <summary>One's own, for everybody in the room.</summary>
    public void CreatePlayer()
    {
        if (MyPlayer is not null)
        {
            if (MyPlayer.UserId == Room.MyPlayer.UserId) return;
            MyPlayer.Transform.SceneObject.Destroy();
            MyPlayer = null;
        }

        Room.Instantiate(PLAYER_PREFAB_PATH, Vector3.Zero, Quaternion.Identity);
    }

    /// <summary>For a concert that one sees alone.</summary>
    public void CreateOfflinePlayer()
    {
        if (MyPlayer is null) Templates.Create(OFFLINE_PLAYER_PREFAB_PATH).GetComponent<VirtualLivePlayer>()!.ActivateAlone();
    }

    public void RegisterPlayer(IVirtualLivePlayer player)
    {
        players[player.UserId] = player;
        if (player.IsMine) MyPlayer = player;
    }

    public void UnregisterPlayer(string userId)
    {
        players.Remove(userId);
        if (MyPlayer?.UserId == userId) MyPlayer = null;
    }

    public void OnChangeLobbyStatus(string userId, LobbyStatus status) => players.GetValueOrDefault(userId)?.State.CurrentPlayerBehaviour?.SetupLobbyStatus(status);

    public void OnPlayerChangePlace(string userId, Place place) => players.GetValueOrDefault(userId)?.State.ChangePlayerPlace(place);

    public void UpdateProcess()
    {
        foreach (IVirtualLivePlayer player in players.Values) player.UpdatePlayer();
    }

    public new void Destroy()
    {
        if (MultiplayManager.ExistsInstance) Room.RPC.OnRPCRecvVirtualLiveLobbyAction = null;
        if (Instance == this) Instance = null;
        SceneObject.Destroy();
    }

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            LogUtility.LogError("既にVirtualLivePlayerManagerが存在します.");
            SceneObject.Destroy();
            return;
        }

        Instance = this;
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }

    /// <summary>Gives life to those who are in a place already: the others, and whoever was turned back at the door of the hall.</summary>
    private void Show(Place place)
    {
        SetPlaceHandlingEvent(place);
        foreach (IVirtualLivePlayer player in players.Values)
            if (player.State.CurrentPlace == place) player.State.CurrentPlayerBehaviour?.OnInitialize();
    }
}
