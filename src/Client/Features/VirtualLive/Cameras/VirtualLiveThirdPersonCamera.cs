/*
 * Keeps the camera a fixed distance behind a target and lets the player swing it around. The
 * camera hangs under a parent, Root: UpdateCamera moves Root to the target and turns it, and the
 * camera, set back along Root's z axis by OnSwitch, swings round with it. SetupCamera has to come
 * first, as Root is reached through the manager.
 */
namespace Velmo;

/// <summary>Over one's own shoulder.</summary>
public sealed class VirtualLiveThirdPersonCamera : IVirtualLiveCamera
{
    private static readonly Vector3 Behind = new(0, 0, -VirtualLiveConfig.ThirdPersonBaseDistance);

    private VirtualLiveCameraManager manager = null!;
    /// <summary>
    /// Turn about x and y. OnSwitch and OnExit leave it alone, so the view comes back at the same
    /// angle.
    /// </summary>
    private Vector2 deltaAngle;

    private Transform Root => manager.Camera.Transform.Parent!;

    public void SetupCamera(VirtualLiveCameraManager manager) => this.manager = manager;

    public void OnSwitch()
    {
        Root.Rotation = Quaternion.Identity;
        (manager.Camera.Transform.LocalPosition, manager.Camera.Transform.LocalRotation) = (Behind, Quaternion.Identity);
    }

    public void UpdateCamera()
    {
        if (!manager.TargetTransform.IsAlive()) return;
        Root.Position = manager.TargetTransform.Transform.Position;
        Root.EulerAngles = new Vector3(deltaAngle, 0);
    }

    public void OnExit()
    {
        foreach (Transform it in (ReadOnlySpan<Transform>)[Root, manager.Camera.Transform]) (it.LocalPosition, it.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    public void RotateCamera(Vector2 delta) => deltaAngle = VirtualLiveFirstPersonCamera.Turn(deltaAngle, delta);

    public void ResetCamera() => deltaAngle = default;

    public SceneObject? GetRootTransform() => Root.SceneObject;

    public VirtualLiveCameraType GetCameraType() => VirtualLiveCameraType.ThirdPerson;
}
