/*
 * Keeps one member's body, look and place in this game. Activate or ActivateAlone records who it
 * is and calls Enter, which builds State, registers with the player manager, sets the place and
 * starts dressing the avatar without waiting for it. From then on UpdatePlayer sets visibility and
 * fading and runs the current state, while OnLateUpdate corrects where others stand. State is null
 * until Enter has run, so UpdatePlayer must not come earlier; Avatar stays null until dressing
 * ends, so whoever uses it has to check.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>A member of the room, in every game of it. Its owner's game moves it.</summary>
public sealed partial class VirtualLivePlayer : Component, IVirtualLivePlayer, INetworkInstantiated
{
    /// <summary>Metres. Between two of their places others may cut a corner.</summary>
    private const float OffGround = 0.5f;

    private static readonly int layer = RenderLayers.Find("Lobby");

    [Part] private readonly SceneObject avatarRoot = null!, shadow = null!;
    [Part] private readonly AvatarCameraRoot cameraRoot = null!;
    [Part] private readonly EventSystemGestureHandler gestureHandler = null!;
    [Part] private readonly ParticleSystem footPrintEffect = null!;
    [Part] private readonly Text userNameMesh = null!;
    private VirtualLiveTransformView walk = null!;
    private VirtualLivePlayerManager? playerManager;

    public AvatarCameraRoot CameraRoot => cameraRoot;

    public AvatarModel? Avatar { get; set; }

    public SceneObject AvatarRoot => avatarRoot;

    public VirtualLivePlayerStateManager State { get; private set; } = null!;

    public string UserId { get; private set; } = "";

    public RoomPlayer? RoomPlayer { get; private set; }

    /// <summary>
    /// Enter asks this to decide about the agent, so RoomPlayer or isAlone must be set before Enter
    /// runs.
    /// </summary>
    public bool IsMine => isAlone || RoomPlayer is { IsLocal: true };

    public Collider GestureCollider { get; private set; } = null!;

    public Action<IVirtualLivePlayer>? OnClick { get; set; }

    public bool HasToldPlace => walk.HasPlace;

    public Action? OnReceiveRemoteTransform
    {
        get => walk.OnReadTransform;
        set => walk.OnReadTransform = value;
    }

    public Vector3 TargetPosition { get; set; }

    public Vector3 PadVector { get; private set; }

    public Text UserNameMesh => userNameMesh;

    public EventSystemGestureHandler GestureHandler => gestureHandler;

    public NavMeshAgent? NavMeshAgent { get; private set; }

    /// <summary>None on the square.</summary>
    private VirtualLiveCameraManager? EyesInHall => State.CurrentPlace == Place.VirtualLive ? playerManager?.LiveController?.VirtualLiveCameraManager.OrNone() : null;

    void INetworkInstantiated.OnInstantiated(CallInfo info) => Activate(info.Sender);

    public void Activate(RoomPlayer owner)
    {
        (RoomPlayer, UserId) = (owner, owner.UserId);
        userNameMesh.Content = VisitorText.NameOf(owner);
        Enter(MultiplayUtility.GetPlayerCustomProperties<Place>(owner, PLACE));
    }

    public void UpdatePlayer()
    {
        // Whoever is in the hall is not seen on the square, and whoever stands behind one's back costs nothing.
        if (Avatar is not null && !IsMine) avatarRoot.SetActive(State.CurrentPlace == playerManager?.HandlingPlace && EyesInHall?.MaySee(Transform.Position) != false);
        ShowShadow();
        if (!IsMine) Avatar?.SetAvatarAlpha(State.CurrentPlace == Place.VirtualLive ? GetAlphaByCameraDistance() : 1);
        State.Update();
        if (isTreading) Tread();
    }

    /// <summary>Nobody stands before one's own eyes.</summary>
    public float GetAlphaByCameraDistance()
    {
        // Without an own player there is nobody to measure from, so they stay opaque.
        if (playerManager?.MyPlayer is not { } me) return 1;
        float distance = Vector3.Distance(Transform.Position, me.CameraRoot.Transform.Position);
        // Alpha is 0 up to the near distance, 1 from the far one on, and grows evenly between
        // them: halfway it is 0.5.
        return Math.Clamp((distance - VirtualLiveConfig.AvatarFadeDistanceNear) / (VirtualLiveConfig.AvatarFadeDistanceFar - VirtualLiveConfig.AvatarFadeDistanceNear), 0, 1);
    }

    public void UpdateFootStamp(bool isEmit)
    {
        // In the hall a run leaves no prints and makes no sound: the flag stays false and the
        // effect is stopped.
        isTreading = isEmit && State.CurrentPlace == Place.VirtualLiveLobby;
        if (isTreading) footPrintEffect.Play();
        else footPrintEffect.Stop();
    }

    protected override void OnCreated() => walk = this.GetComponent<VirtualLiveTransformView>()!;

    /// <summary>Whatever their game says, nobody stands in the sea, flies over the square, or takes its places into the hall, where they lie on the stage.</summary>
    protected override void OnLateUpdate()
    {
        if (IsMine) return;
        if (State.CurrentPlace != Place.VirtualLiveLobby)
        {
            // The clamp keeps the seat within the plan: an index of -1 becomes seat 0, and one too
            // high becomes the last seat.
            if (Transform.Position.Z > -HallPlan.Front) Transform.Position = HallPlan.PlaceOf(Math.Clamp(Read(POSITION_INDEX), 0, HallPlan.LastSeat));
            return;
        }

        SquarePlan plan = SquarePlan.Instance;
        Vector3 place = Transform.Position;
        var feet = new Vector2(place.X, place.Z);
        // Feet on blocked ground are moved only when the nearest spot's middle is more than 0.5 m
        // away: at 0.3 m they stay, at 0.8 m they are put there.
        if (!plan.Ground.IsFree(feet) && plan.Ground.MiddleOf(plan.Ground.Nearest(feet)) is var ground && Vector2.Distance(feet, ground) > OffGround) feet = ground;
        Transform.Position = new Vector3(feet.X, plan.HeightAt(feet), feet.Y);
    }

    protected override void OnDestroyed() => playerManager.OrNone()?.UnregisterPlayer(UserId);

    /// <summary>
    /// The order matters. The agent is added before State is built, as SetNavMeshAgentActive does
    /// nothing without one. ShowShadow reads State.CurrentPlace and so follows ChangePlayerPlace.
    /// Dressing comes last, because LoadAvatar ends by calling the current behaviour.
    /// </summary>
    private void Enter(Place place)
    {
        SceneObject.Name = $"LobbyPlayer{UserId}";
        userNameMesh.SceneObject.SetActive(false);
        playerManager = VirtualLivePlayerManager.Instance;
        SceneObject.SetParent(playerManager?.SpawnTransform, keepWorld: false);
        GestureCollider = gestureHandler.GetComponent<Collider>()!;
        if (IsMine) NavMeshAgent = SceneObject.AddComponent<NavMeshAgent>();
        State = new VirtualLivePlayerStateManager(this);
        playerManager?.RegisterPlayer(this);
        State.ChangePlayerPlace(place);
        ShowShadow();
        LoadAvatar().Forget();
    }

    /// <summary>Over the heads of a full hall nobody sees the ground.</summary>
    private void ShowShadow() => shadow.SetActive(EyesInHall is null or { CameraType: VirtualLiveCameraType.ThirdPerson });

    /// <summary>Whoever cannot be dressed as they wish wears what everybody has.</summary>
    private async Task LoadAvatar()
    {
        avatarRoot.Transform.LocalScale = Vector3.Zero; // Not switched off: avatars look for their parts.
        AvatarModel avatar;
        try
        {
            avatar = await AvatarFactory.CreateAsync(FindLook(), avatarRoot);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            LogUtility.LogException(exception);
            if (!this.IsAlive()) return;
            // What the failed attempt left under the root goes before the plain look is built
            // there; counting down keeps the remaining indexes right if the list shrinks.
            for (int i = avatarRoot.Children.Count - 1; i >= 0; i--) avatarRoot.Children[i].Destroy();
            avatar = await AvatarFactory.CreateAsync(new AvatarModelData(), avatarRoot);
        }

        if (!this.IsAlive()) return;
        Avatar = avatar;
        // Only a start: in the hall OnAvatarLoaded may choose another layer, so this has to come
        // before it.
        avatar.SceneObject.SetLayer(layer);
        avatarRoot.Transform.LocalScale = Vector3.One;
        // The behaviour may have begun while Avatar was null and its motion calls did nothing;
        // here it can catch up.
        State.CurrentPlayerBehaviour?.OnAvatarLoaded();
    }

    /// <summary>
    /// Alone there is no room player whose properties could be read, so the look comes from the
    /// user's own data.
    /// </summary>
    private AvatarModelData FindLook() => isAlone ? OwnLook : new AvatarModelData(
        Read(AVATAR_COSTUME_ID), Read(AVATAR_ACCESORY_ID), Read(AVATAR_SKIN_COLOR_ID), Read(AVATAR_COORDINATE_ID), Read(AVATAR_PENLIGHT_ID));

    private int Read(string key) => MultiplayUtility.GetPlayerCustomProperties<int>(RoomPlayer, key);
}
