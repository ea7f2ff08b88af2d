namespace Velmo.Multiplay;

/// <summary>
/// Lets an object stand and walk in every game of the room as it does in its owner's. The others see it a moment later, so that a line that is now
/// slow, now fast changes nothing in its step.
/// </summary>
public sealed class VirtualLiveTransformView : Component, INetworkSynchronized
{
    private readonly PlaceTrack track = new();
    private NetworkView? view;
    private bool isFirst;

    // Words of a template. Both ends must agree about the first three.
    public bool SynchronizesPosition = true;
    public bool SynchronizesRotation = true;
    public bool SynchronizesScale = true;

    /// <summary>Nobody walks that far between two steps: a place further away is jumped to.</summary>
    public float TeleportDistance = 5;

    /// <summary>Whether the owner has told where it is. As long as it stands still, nothing more comes.</summary>
    public bool HasPlace => track.HasAny;

    /// <summary>Runs after each update from the owner.</summary>
    public Action? OnReadTransform { get; set; }

    /// <summary>Runs after each update for the others.</summary>
    public Action? OnWriteTransform { get; set; }

    void INetworkSynchronized.Serialize(NetworkStream stream, CallInfo info)
    {
        if (stream.IsWriting)
        {
            if (SynchronizesPosition) stream.Write(Transform.LocalPosition);
            if (SynchronizesRotation) stream.Write(Transform.LocalRotation);
            if (SynchronizesScale) stream.Write(Transform.LocalScale);
            OnWriteTransform?.Invoke();
            return;
        }

        Vector3 position = SynchronizesPosition ? stream.ReadVector3() : Transform.LocalPosition;
        Quaternion rotation = SynchronizesRotation ? stream.ReadQuaternion() : Transform.LocalRotation;
        Vector3 scale = SynchronizesScale ? stream.ReadVector3() : Transform.LocalScale;
        float turn = rotation.LengthSquared();
        if (stream.IsBroken || turn is < 0.5f or > 2)
        {
            MultiplayManager.Instance.Complain(info.Sender, "a place");
            return;
        }

        track.Add(info.SentServerTimestamp, new Pose(position, Quaternion.Normalize(rotation), scale), isFirst ? 0 : TeleportDistance);
        if (isFirst) Show(track.Last);
        isFirst = false;
        OnReadTransform?.Invoke();
    }

    protected override void OnCreated() => view = SceneObject.GetComponent<NetworkView>();

    protected override void OnEnabled()
    {
        isFirst = true;
        track.Clear();
    }

    protected override void OnUpdate()
    {
        if (view is null or { IsMine: true } || !track.HasAny || !MultiplayManager.Instance.InRoom) return;
        Show(track.At(MultiplayManager.Instance.ServerTimestamp));
    }

    private void Show(in Pose pose)
    {
        if (SynchronizesPosition) Transform.LocalPosition = pose.Position;
        if (SynchronizesRotation) Transform.LocalRotation = pose.Rotation;
        if (SynchronizesScale) Transform.LocalScale = pose.Scale;
    }
}
