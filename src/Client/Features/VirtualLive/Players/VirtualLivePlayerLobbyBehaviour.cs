/*
 * Carries one player's time on the lobby square. OnInitialize hooks up clicks, input and the name
 * label, and for one's own player also the camera and the place of arrival; OnFinalize undoes the
 * hooks and drops the label. In between, the Move state walks the agent to TargetPosition while
 * Turn brings the body round, and the PadMove state runs the base's steps. Both lead to
 * CheckEnter, which remembers in isEntered whether the player was in the ring, so that the
 * question about the concert comes on entering and not on each frame.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>How somebody is on the square: they run about, send stamps, and come to the ring.</summary>
public sealed class VirtualLivePlayerLobbyBehaviour(IVirtualLivePlayer player) : VirtualLivePlayerBehaviourBase(player)
{
    private const float TurnStep = 0.125f, Sixtieth = 1 / 60f, Hair = 1e-4f;

    /// <summary>Whoever gives way to others still has the same one.</summary>
    private const float SameHeading = 0.999f;

    /// <summary>How near to the ring, and how straight towards it.</summary>
    private const float Reach = 0.6f, Straight = 0.7f;

    private static readonly int layer = RenderLayers.Find("Lobby");

    private VirtualLiveLobbyPlayerHUD? hud;
    /// <summary>
    /// rVecCurrent is the heading wanted now, rVecBefore the one for which the running turn was
    /// started.
    /// </summary>
    private Quaternion rVecCurrent = Quaternion.Identity, rVecBefore = Quaternion.Identity;
    private Vector3 lastPlace;
    /// <summary>
    /// rVecRate is the share of the remaining angle that the next step takes; at 1 the turn is
    /// over. turnTime keeps the time not yet used up by whole steps.
    /// </summary>
    private float rVecRate, turnTime;
    private bool isEntered;

    private static VirtualLiveLobbyController? Lobby => VirtualLivePlayerManager.Instance?.LobbyController;

    public override void OnInitialize()
    {
        base.OnInitialize();
        SetNavMeshAgentActive(true);
        Player.UserNameMesh.SceneObject.SetActive(false);
        Player.AvatarRoot.Transform.LocalPosition = Vector3.Zero;
        Player.GestureHandler.OnClickEvent.Add(OnPointerClick);
        Player.GestureCollider.Enabled = !Player.IsMine;
        ShowLights(false); // Hands are free here.
        ValidateAndRebuild();
        // Without a controller the rest waits: the manager's Show calls this method again once it
        // has one.
        if (Lobby is not { } lobby) return;
        lobby.InputHandler.CleanUpListener();
        lobby.InputHandler.RegisterPlayerHandler(Player);
        if (!Player.IsMine) return;
        lobby.LobbyCamera.BindFollowTarget(Player.Transform);
        ResetPlayerTransform(lobby.PlaceOfArrival, lobby.LookOnArrival);
        Player.Avatar?.DestroyCameraPenlight();
        Player.Avatar?.SceneObject.SetLayer(layer);
    }

    public override void OnAvatarLoaded()
    {
        base.OnAvatarLoaded();
        ShowLights(false);
    }

    /// <summary>
    /// The lobby may be gone by now, since the manager clears LobbyController when the hall takes
    /// over.
    /// </summary>
    public override void OnFinalize()
    {
        base.OnFinalize();
        Player.GestureHandler.OnClickEvent.Remove(OnPointerClick);
        Player.GestureCollider.Enabled = false;
        Lobby?.InputHandler.UnregisterPlayerHandler(Player);
        hud.OrNone()?.Destroy();
        hud = null;
    }

    public override void OnReceiveMovePlace() => Player.Avatar?.SceneObject.SetLayer(layer);

    public override void UseStamp(int stampId)
    {
        Player.SendAction(stampId, ActionType.Stamp);
        Lobby?.LayerHUD?.ShowStamp(Player, stampId);
    }

    public override void ReceiveStampAction(ActionParam param) => Lobby?.LayerHUD?.ShowStamp(Player, param.actionId);

    public override void SetupLobbyStatus(LobbyStatus status) => hud.OrNone()?.SetupBusy(status);

    /// <summary>Gives them a name to read, if they have none.</summary>
    public void ValidateAndRebuild()
    {
        if (!hud.IsAlive()) hud = Lobby?.LayerHUD?.SetupPlayerName(Player);
    }

    /// <summary>Asks once each time one's own player comes into the open ring.</summary>
    public void CheckEnter()
    {
        if (Lobby is not { EnterArea: { } area } lobby) return;
        // IsPushingIn also moves lastPlace on, and runs only when the area itself does not count
        // the player as inside.
        bool isInside = area.JudgeEnterArea(Player.Transform) || IsPushingIn(area);
        // Only a change goes further. Stepping out just clears isEntered, so that the next entry
        // asks again.
        if (isInside == isEntered) return;
        isEntered = isInside;
        if (!isInside) return;
        Player.SetReady();
        lobby.CheckGoToLive?.Invoke();
    }

    /// <summary>Whoever runs against the open ring from any side wants to go in.</summary>
    private bool IsPushingIn(VirtualLiveLobbyEnterArea area)
    {
        Vector3 place = Player.Transform.Position, way = (area.Transform.Position - place) with { Y = 0 }, push = Player.PadVector;
        // Held means hardly moved since the last check, as when something blocks the way.
        bool isHeld = Vector3.Distance(place, lastPlace) < Hair;
        lastPlace = place;
        // The dot product against both lengths is a cosine: above 0.7 the push points within about
        // 45 degrees of the ring's middle. With no push both sides are 0, and the test fails.
        return area.IsActive && isHeld && Player.State.CurrentActionStatus == ActionStatus.PadMove && way.Length() < SquareThing.RingRadius + Reach
            && Vector3.Dot(way, push) > Straight * way.Length() * push.Length();
    }

    protected override StateBehaviour MoveState() => new()
    {
        Initialize = () =>
        {
            (rVecRate, rVecBefore) = (0, Quaternion.Identity);
            SetNavMeshAgentActive(true);
            Player.NavMeshAgent?.Destination = Player.TargetPosition;
            BeginToRun();
            Player.Avatar?.MotionCallback = null;
        },
        Update = UpdateMove,
    };

    protected override StateBehaviour PadMoveState()
    {
        // CheckEnter is joined on behind the base's update, so it judges the place after this
        // frame's move.
        StateBehaviour state = base.PadMoveState();
        return new() { Initialize = state.Initialize, Update = state.Update + CheckEnter };
    }

    private void UpdateMove()
    {
        if (Player.NavMeshAgent is not { } agent) return;
        Vector3 way = agent.SteeringTarget - Player.Transform.Position;
        // Straight above or below the target there is no heading, and Atan2 would give 0 and turn
        // the player away; so the old heading stays.
        if (new Vector2(way.X, way.Z).LengthSquared() > 1e-6f) rVecCurrent = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), 0, 0);
        // The dot product is the cosine of half the angle, so 0.999 lets about 5 degrees pass. Abs
        // is needed because a quaternion and its negative are the same rotation.
        if (MathF.Abs(Quaternion.Dot(rVecBefore, rVecCurrent)) < SameHeading) (rVecRate, rVecBefore) = (0, rVecCurrent);
        if (rVecRate < 1) Turn();
        agent.Walk(Time.DeltaTime);
        // Whoever arrives before the turn is over finishes turning first.
        if (!agent.IsWalking && rVecRate >= 1) Player.SetReady();
        CheckEnter();
    }

    /// <summary>In steps of a sixtieth of a second, however many frames there are.</summary>
    private void Turn()
    {
        // Hair lets a frame just short of a sixtieth count as a whole step. Eight steps with rates
        // 0, 0.125 and so on to 0.875 leave about 0.24% of the angle.
        for (turnTime += Time.DeltaTime; turnTime >= Sixtieth - Hair; turnTime -= Sixtieth)
        {
            Player.Transform.Rotation = Quaternion.Slerp(Player.Transform.Rotation, rVecCurrent, rVecRate);
            rVecRate = MathF.Min(1, rVecRate + TurnStep);
        }
    }
}
