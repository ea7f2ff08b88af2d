/*
 * Ties each action status to what the player then does. OnInitialize fills StateBehaviours from
 * the overridable state methods, whose entries start motions, footsteps and messages to the room.
 * ReceiveMoveAction and ReceiveEmoteAction instead show a received action on the avatar and leave
 * the status as it is. For other players OnInitialize also waits for the first news of their
 * place, which reaches OnReceiveMovePlace once; OnFinalize drops that hook, so an override of
 * either has to call the base.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>How somebody is in one place: what they can do there, and how others see it.</summary>
public abstract class VirtualLivePlayerBehaviourBase(IVirtualLivePlayer player)
{
    protected const float MotionFade = 0.25f;

    private const float RunSpeed = 2.5f, TurnSpeed = 256, Acceleration = 12, Radius = 0.15f;
    private const float SlowestSteps = 0.55f, QuickestSteps = 1.65f;

    public Dictionary<ActionStatus, StateBehaviour> StateBehaviours { get; } = [];

    protected IVirtualLivePlayer Player => player;

    /// <summary>They have come, and this game shows the place.</summary>
    public virtual void OnInitialize()
    {
        // The table is filled before SetReady changes the status below, so that the entry for
        // Ready is already there.
        StateBehaviours[ActionStatus.Ready] = ReadyState();
        StateBehaviours[ActionStatus.Move] = MoveState();
        StateBehaviours[ActionStatus.PadMove] = PadMoveState();
        StateBehaviours[ActionStatus.Emote] = EmoteState();
        if (!player.IsMine) player.OnReceiveRemoteTransform = OnUpdatePlayerTransformView;
        player.SetReady();
        if (player is { IsMine: false, HasToldPlace: true }) OnUpdatePlayerTransformView(); // They came before this game did, and stand still.
    }

    public virtual void OnFinalize()
    {
        if (!player.IsMine) player.OnReceiveRemoteTransform = null;
    }

    /// <summary>It is known where they are.</summary>
    public virtual void OnReceiveMovePlace()
    {
    }

    /// <summary>They are dressed, perhaps long after they came: what they do already is seen now.</summary>
    public virtual void OnAvatarLoaded()
    {
        // A run begun before they were dressed had no avatar to play on, so its motion is started
        // here; walking to a place and being led by the stick both count.
        bool isRunning = player.State.CurrentActionStatus is ActionStatus.Move or ActionStatus.PadMove;
        if (isRunning) Change(AvatarConfig.RunMotion);
    }

    public virtual void UpdateInEveryState()
    {
    }

    public virtual void UseStamp(int stampId)
    {
    }

    /// <returns>Whether it was thrown.</returns>
    public virtual bool UseItem(MasterVirtualItem item, string message) => false;

    public virtual void SetRightPenlightColor(PenlightColorData color)
    {
    }

    public virtual void SetLeftPenlightColor(PenlightColorData color)
    {
    }

    /// <param name="late">Seconds since it should have begun.</param>
    public virtual void StartJumpMode(float maxHeight, float powerMin, float powerMax, float gravity, bool isInfinite, float late = 0)
    {
    }

    public virtual void FinishJumpMode()
    {
    }

    public virtual void Jump(float power)
    {
    }

    /// <summary>
    /// The run's id plays at 1.65 times the speed and turns footsteps on; the idle id goes back to
    /// 1 and turns them off.
    /// </summary>
    public virtual void ReceiveMoveAction(ActionParam param)
    {
        if (player.Avatar is not { } avatar) return;
        bool isRun = param.actionId == AvatarConfig.RunMotion.id;
        Change(isRun ? AvatarConfig.RunMotion : AvatarConfig.IdleMotion);
        if (!isRun && param.actionId != AvatarConfig.IdleMotion.id) return;
        avatar.AnimationSpeed = isRun ? QuickestSteps : 1;
        player.UpdateFootStamp(isRun);
    }

    public virtual void ReceiveEmoteAction(ActionParam param)
    {
        if (MasterDataManager.Instance.GetMasterAvatarMotion(param.actionId) is { } motion) Change(motion);
    }

    public virtual void ReceiveStampAction(ActionParam param)
    {
    }

    public virtual void SetupLobbyStatus(LobbyStatus status)
    {
    }

    public virtual void OnPointerClick() => player.OnClick?.Invoke(player);

    /// <summary>Places them without a way.</summary>
    public void ResetPlayerTransform(Vector3 position, Quaternion rotation) => ResetPlayerTransformAsync(position, rotation).Forget();

    public async Task ResetPlayerTransformAsync(Vector3 position, Quaternion rotation)
    {
        // Disabling the agent makes it stand, so what is left of an old way cannot carry them off
        // from the new place.
        player.NavMeshAgent?.Enabled = false;
        await Frames.Next();
        // They may have been destroyed during the frame that was waited for.
        if (!player.Transform.SceneObject.IsAlive()) return;
        (player.Transform.Position, player.Transform.Rotation) = (position, rotation);
        player.TargetPosition = position;
        player.NavMeshAgent?.Enabled = true;
    }

    protected virtual StateBehaviour ReadyState() => new()
    {
        Initialize = () =>
        {
            Change(AvatarConfig.IdleMotion);
            player.SendAction(AvatarConfig.IdleMotion.id, ActionType.Move);
            Calm();
            // Drops the callback an emote has set, so that it cannot call SetReady again later.
            player.Avatar?.MotionCallback = null;
        },
    };

    /// <summary>
    /// Empty here: a place where players walk to a target has to override it.
    /// </summary>
    protected virtual StateBehaviour MoveState() => new();

    protected virtual StateBehaviour PadMoveState() => new()
    {
        Initialize = () =>
        {
            SetNavMeshAgentActive(false);
            player.TargetPosition = player.Transform.Position;
            BeginToRun();
        },
        Update = UpdatePadMove,
    };

    protected virtual StateBehaviour EmoteState() => new()
    {
        Initialize = () =>
        {
            Calm();
            // The emote ends itself: the avatar's callback leads back to Ready, which clears it.
            player.Avatar?.MotionCallback = player.SetReady;
        },
    };

    /// <summary>Those in their hands.</summary>
    protected void ShowLights(bool areShown)
    {
        player.Avatar?.LeftPenlight.SceneObject.SetActive(areShown);
        player.Avatar?.RightPenlight.SceneObject.SetActive(areShown);
    }

    /// <summary>
    /// Inactive does not mean disabled. With a speed of 0 the agent's own Walk makes no headway,
    /// but Move ignores Speed, so the stick still leads them along obstacles.
    /// </summary>
    protected void SetNavMeshAgentActive(bool isActive)
    {
        if (player.NavMeshAgent is not { } agent) return;
        agent.Enabled = true;
        (agent.Speed, agent.AngularSpeed, agent.Acceleration) = isActive ? (RunSpeed, TurnSpeed, Acceleration) : (0, 0, 0);
        agent.Radius = Radius;
    }

    protected void BeginToRun()
    {
        Change(AvatarConfig.RunMotion);
        player.SendAction(AvatarConfig.RunMotion.id, ActionType.Move);
        player.Avatar?.AnimationSpeed = QuickestSteps;
        player.UpdateFootStamp(true);
    }

    /// <summary>Where the stick points to, they go and look.</summary>
    protected void UpdatePadMove()
    {
        Vector3 push = player.PadVector;
        // The angle is measured from straight ahead: a push of (0, 0, 1) gives 0, and one of (1,
        // 0, 0) gives a quarter turn to the right.
        player.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(push.X, push.Z), 0, 0);
        Walk(push);
    }

    protected void Walk(Vector3 way)
    {
        Vector3 step = way * VirtualLiveConfig.MovementSpeed * Time.DeltaTime;
        // Only the agent minds people and obstacles; without one the step is taken in full.
        if (player.NavMeshAgent is { } agent) agent.Move(step);
        else player.Transform.Position += step;
        // Keeps the target where they are, as it must be while they walk to no place.
        player.TargetPosition = player.Transform.Position;
        // Steps follow how far the stick is pushed, within limits: 0.1 gives 0.2 and is raised to
        // 0.55, 0.5 gives 1, and 1 gives 2 and is cut to 1.65.
        player.Avatar?.AnimationSpeed = Math.Clamp(2 * player.PadVector.Length(), SlowestSteps, QuickestSteps);
    }

    private void Change(MasterAvatarMotion motion) => player.Avatar?.ChangeMotion(motion, MotionFade, PlayableAnimatorLoopType.FollowAnimationClip);

    private void Calm()
    {
        player.Avatar?.AnimationSpeed = 1;
        player.UpdateFootStamp(false);
    }

    private void OnUpdatePlayerTransformView()
    {
        // Cleared before the call, so later news of their place does not come here again.
        player.OnReceiveRemoteTransform = null;
        OnReceiveMovePlace();
    }
}
