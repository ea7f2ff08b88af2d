/*
 * Places the camera at the target each frame and turns it by deltaAngle, which drags change.
 * Without a living target the camera stays where it is.
 */
namespace Velmo;

/// <summary>Through one's own eyes. Drags turn them.</summary>
public sealed class VirtualLiveFirstPersonCamera : IVirtualLiveCamera
{
    /// <summary>
    /// Stops short of 90 degrees, so the look cannot tip over; GyroCamera shares this limit through
    /// Turn.
    /// </summary>
    internal const float MostPitch = 80;

    private VirtualLiveCameraManager manager = null!;
    private Vector2 deltaAngle;

    public void SetupCamera(VirtualLiveCameraManager manager) => this.manager = manager;

    public void OnSwitch()
    {
        // Starts level, facing where the target faces. Without a target the old angle stays.
        if (manager.TargetTransform.IsAlive()) deltaAngle = new Vector2(0, manager.TargetTransform.Transform.EulerAngles.Y);
    }

    public void UpdateCamera()
    {
        if (!manager.TargetTransform.IsAlive()) return;
        manager.Camera.Transform.Position = manager.TargetTransform.Transform.Position;
        manager.Camera.Transform.EulerAngles = new Vector3(deltaAngle, 0);
    }

    public void OnExit()
    {
    }

    public void RotateCamera(Vector2 delta) => deltaAngle = Turn(deltaAngle, delta);

    /// <summary>
    /// Zero is a fixed direction in the world, not the target's own facing.
    /// </summary>
    public void ResetCamera() => deltaAngle = default;

    public SceneObject? GetRootTransform() => manager.Camera.SceneObject;

    public VirtualLiveCameraType GetCameraType() => VirtualLiveCameraType.FirstPerson;

    /// <param name="angle">How far the look goes down, and to the right.</param>
    internal static Vector2 Turn(Vector2 angle, Vector2 delta) => new(Math.Clamp(angle.X - delta.Y, -MostPitch, MostPitch), angle.Y + delta.X);
}
