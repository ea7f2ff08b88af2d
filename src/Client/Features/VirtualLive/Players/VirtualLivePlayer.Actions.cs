/*
 * Each command sets the player's action status, plays a motion, or does both. SetEmote and
 * SwingPenlights also report to the room through SendAction, which picks the message by the place
 * the player is in.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>What a player can be told to do.</summary>
public sealed partial class VirtualLivePlayer
{
    private const float MotionFade = 0.25f;

    public void SetEmote(int actionId)
    {
        // An id without a motion changes no status and tells nobody.
        if (MasterDataManager.Instance.GetMasterAvatarMotion(actionId) is not { } motion) return;
        State.CurrentActionStatus = ActionStatus.Emote;
        Avatar?.ChangeMotion(motion, MotionFade, PlayableAnimatorLoopType.FollowAnimationClip);
        SendAction(motion.id, ActionType.Action);
    }

    public void SendAction(int actionId, ActionType type)
    {
        // Copies of other players run the same methods, as OnReceiveGesture does with
        // SwingPenlights; without this check they would send the gesture on again.
        if (!IsMine || !MultiplayManager.ExistsInstance) return;
        var action = new ActionParam(type, actionId);
        if (State.CurrentPlace == Place.VirtualLiveLobby) MultiplayManager.Instance.RPC.SendVirtualLiveLobbyAction(action);
        else if (State.CurrentPlace == Place.VirtualLive) MultiplayManager.Instance.RPC.SendVirtualLiveAction(action);
    }

    public void SwingPenlights()
    {
        AvatarMotionData swing = AvatarConfig.GetGestureMotion(IsMine ? GestureType.SwingMine : GestureType.Swing);
        Avatar?.GestureMotion(swing.assetbundleName, swing.syncMusicFlg, progress: 0, speed: 1);
        // Swing is sent even when SwingMine was played, as OnReceiveGesture answers to Swing
        // alone.
        SendAction((int)GestureType.Swing, ActionType.Gesture);
    }

    public void OnReceiveGesture(int gestureType)
    {
        if (gestureType == (int)GestureType.Swing) SwingPenlights();
    }

    public void SetReady() => State.CurrentActionStatus = ActionStatus.Ready;

    public void MoveTo(Vector3 target)
    {
        TargetPosition = target;
        // A walk already under way is given its new end here; coming from another status, the
        // agent is left alone.
        if (State.CurrentActionStatus == ActionStatus.Move) NavMeshAgent?.Destination = target;
        State.CurrentActionStatus = ActionStatus.Move;
    }

    public void MoveTo(Vector2 direction)
    {
        PadVector = new Vector3(direction.X, 0, direction.Y);
        State.CurrentActionStatus = ActionStatus.PadMove;
    }

    public void MoveFinish() => SetReady();
}
