using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>Runs the square: brings everybody there, hands on what one does, and leads into the concert and out again.</summary>
public sealed partial class VirtualLiveLobbyController : Component
{
    private const string GroundEffect = "VirtualLive/Lobby/TapRing";

    private static VirtualLiveLobbyController? instance;

    [Part] private readonly VirtualLiveLobbyInputHandler inputHandler = null!;
    [Part] private readonly VirtualLiveLobbyCamera lobbyCamera = null!;
    [Part] private readonly VirtualLiveLobbyFieldController fieldController = null!;
    private ScreenLayerVirtualLiveLobbyHeader? layerHeader;
    private ScreenLayerVirtualLiveLobby layerUI = null!;
    private SceneStatus sceneStatus;
    private Vector3? placeOfArrival;

    private enum SceneStatus
    {
        Ready = 0,
        Play = 1,
    }

    public static VirtualLiveLobbyController? Instance => instance.OrNone();

    /// <summary>What the square is made of. Its music is there from the first start on.</summary>
    public static string[] Bundles => [AssetBundleNames.GetVirtualLiveSquareName(), SquareSounds.Bundle];

    /// <summary>It goes along into the hall.</summary>
    public static VirtualLivePlayerManager? PlayerManager => VirtualLivePlayerManager.Instance.OrNone();

    public ScreenLayerVirtualLiveLobbyHUD? LayerHUD { get; private set; }

    public VirtualLiveLobbyChatWindow? ChatWindow => layerUI.ChatWindow;

    public VirtualLiveLobbyCamera LobbyCamera => lobbyCamera;

    public VirtualLiveLobbyInputHandler InputHandler => inputHandler;

    public VirtualLiveLobbyFieldController Field => fieldController;

    public VirtualLiveLobbyEnterArea? EnterArea => fieldController.EnterArea;

    /// <summary>Takes one's own words to the others.</summary>
    public Action<string>? OnSpoken { get; set; }

    /// <summary>Asks whether one wants to go to the concert, in the open ring and by the sign above.</summary>
    public Action? CheckGoToLive { get; set; }

    /// <summary>Where one's own avatar comes to. Nobody arrives on somebody else: each seat has a place of its own. Whoever has lost the line comes back to where they were.</summary>
    public Vector3 PlaceOfArrival
    {
        get => placeOfArrival ?? ArrivalOf(VirtualLiveMultiplayBase.Instance.OrNone()?.MyPositionIndex ?? 0);
        set => placeOfArrival = value;
    }

    public Quaternion LookOnArrival { get; private set; } = Quaternion.Identity;

    private static ScreenManager Manager => ScreenManager.Instance;

    public static Vector3 ArrivalOf(int seat)
    {
        (float sin, float cos) = MathF.SinCos(seat * 2.4f);
        Vector2 place = SquarePlan.Instance.Arrival + new Vector2(sin * 1.6f, cos * 0.7f) * MathF.Sqrt(seat / 4f);
        return new Vector3(place.X, 0, place.Y);
    }

    public static void AddScreens(ScreenManager manager)
    {
        manager.AddScreen(MenuScreenType.VirtualLiveLobbyHeader);
        manager.AddScreen(MenuScreenType.VirtualLiveLobbyHUD);
        manager.ChangeUIScreen(MenuScreenType.VirtualLiveLobby);
    }

    /// <summary>Prepares everything that does not need a room.</summary>
    public void Prepare(SceneObject square, MasterVirtualLiveSchedule? schedule)
    {
        NavMeshAgent.Ground = SquarePlan.Instance.Ground;
        NavMeshAgent.HeightAt = SquarePlan.Instance.HeightAt;
        if (PlayerManager is null) Templates.Create<VirtualLivePlayerManager>().SceneObject.OutliveScenes();
        LayerHUD = Manager.GetLayerComponent<ScreenLayerVirtualLiveLobbyHUD>(MenuScreenType.VirtualLiveLobbyHUD);
        LayerHUD?.Initialize(lobbyCamera);
        layerUI = Manager.GetLayerComponent<ScreenLayerVirtualLiveLobby>(MenuScreenType.VirtualLiveLobby)!;
        layerHeader = Manager.GetLayerComponent<ScreenLayerVirtualLiveLobbyHeader>(MenuScreenType.VirtualLiveLobbyHeader);
        layerUI.OnEmoteAction = OnEmoteAction;
        layerUI.OnStampAction = OnStampAction;
        layerUI.OnSpeak = OnSpeak;
        layerUI.OnGotoLive = () => CheckGoToLive?.Invoke();
        layerUI.OnDragEvent = OnDragPad;
        layerUI.OnVirtualPadUp = OnVirtualPadUp;
        layerUI.Setup(schedule);
        inputHandler.Initialize(lobbyCamera, layerUI, LayerHUD!);
        inputHandler.OnTapGround = OnTapGround;
        fieldController.Setup(lobbyCamera, square, schedule);
        PlayerManager!.Initialize(this);
    }

    /// <summary>Lets people live; the camera follows.</summary>
    public void Begin()
    {
        sceneStatus = SceneStatus.Play;
        foreach (VirtualLiveLobbyIcon icon in fieldController.Icons)
        {
            LayerHUD?.SetupIconView(icon);
            inputHandler.RegisterIconHandler(icon);
        }
    }

    public void OnTapGround(Vector3 position)
    {
        if (PlayerManager?.MyPlayer is not { } player) return;
        Templates.Create(GroundEffect, SceneObject).Transform.Position = position;
        player.MoveTo(position);
    }

    public void OnDragPad(Vector2 direction)
    {
        if (direction != Vector2.Zero) PlayerManager?.MyPlayer?.MoveTo(direction);
    }

    public void OnVirtualPadUp() => PlayerManager?.MyPlayer?.MoveFinish();

    public void OnEmoteAction(int motionId) => PlayerManager?.MyPlayer?.SetEmote(motionId);

    public void OnStampAction(int stampId) => PlayerManager?.MyPlayer?.State.CurrentPlayerBehaviour?.UseStamp(stampId);

    /// <summary>One reads it at once; the log has it when it comes back from the room.</summary>
    public void OnSpeak(string message)
    {
        if (PlayerManager?.MyPlayer is not { } player) return;
        PlayerManager.ShowChatMessage(player.UserId, message);
        OnSpoken?.Invoke(message);
    }

    protected override void OnCreated() => instance = this;

    protected override void OnUpdate()
    {
        if (sceneStatus != SceneStatus.Play) return;
        PlayerManager?.UpdateProcess();
        lobbyCamera.UpdateProcess();
        if (PlayerManager?.MyPlayer is { } me) (PlaceOfArrival, LookOnArrival) = (me.Transform.Position, me.Transform.Rotation);
    }

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
    }
}
