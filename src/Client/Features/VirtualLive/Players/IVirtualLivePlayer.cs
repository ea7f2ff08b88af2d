using Velmo.Multiplay;

namespace Velmo;

/// <summary>A member of a concert's room, as the square and the hall show them.</summary>
public interface IVirtualLivePlayer
{
    Transform Transform { get; }

    /// <summary>Where their eyes are.</summary>
    AvatarCameraRoot CameraRoot { get; }

    /// <summary>None until it is dressed.</summary>
    AvatarModel? Avatar { get; set; }

    /// <summary>Jumps lift it.</summary>
    SceneObject AvatarRoot { get; }

    VirtualLivePlayerStateManager State { get; }

    string UserId { get; }

    RoomPlayer? RoomPlayer { get; }

    bool IsMine { get; }

    Collider GestureCollider { get; }

    Action<IVirtualLivePlayer>? OnClick { get; set; }

    /// <summary>Whether there has been news of where they are. Whoever stands still tells it once.</summary>
    bool HasToldPlace { get; }

    /// <summary>After each news of where they are.</summary>
    Action? OnReceiveRemoteTransform { get; set; }

    /// <summary>Where they walk to; where they are while they don't.</summary>
    Vector3 TargetPosition { get; set; }

    /// <summary>How the stick is pushed: to the right, 0, ahead.</summary>
    Vector3 PadVector { get; }

    Text UserNameMesh { get; }

    EventSystemGestureHandler GestureHandler { get; }

    /// <summary>Only one's own player has one.</summary>
    NavMeshAgent? NavMeshAgent { get; }

    void UpdatePlayer();

    void UpdateFootStamp(bool isEmit);

    void SetEmote(int actionId);

    void SwingPenlights();

    void OnReceiveGesture(int gestureType);

    /// <summary>Tells the others of what one's own player does.</summary>
    void SendAction(int actionId, ActionType type);

    void SetReady();

    void MoveTo(Vector3 target);

    void MoveTo(Vector2 direction);

    void MoveFinish();
}
