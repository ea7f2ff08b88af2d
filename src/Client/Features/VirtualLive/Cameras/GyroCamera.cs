namespace Velmo;

/// <summary>Through one's own eyes. The device's turns turn them, drags do so, too, and two fingers come nearer.</summary>
public sealed class GyroCamera : IVirtualLiveCamera
{
    /// <summary>Degrees that are seen from near and from far.</summary>
    public const float CameraNear = 25, CameraFar = 60;

    private const float Smoothness = 0.3f;

    /// <summary>Degrees that nobody notices.</summary>
    private const float Unnoticed = 3;

    private const int FramesToCentre = 2;

    private VirtualLiveCameraManager manager = null!;
    private Quaternion offsetRotation = Quaternion.Identity, prevComplementedRot = Quaternion.Identity;
    private Vector2 deltaAngle;
    private long centredAt = -1;

    /// <summary>Whether the look has left the middle of the stage. Where a device turns, nobody knows.</summary>
    public bool IsAstray => VelmoXRManager.HasSensor || Vector2.Distance(deltaAngle, GetCenterAngle()) > Unnoticed;

    private Transform Eye => manager.Camera.Transform;

    public void SetupCamera(VirtualLiveCameraManager manager) => this.manager = manager;

    public void OnSwitch()
    {
        VelmoXRManager.Load(LoaderType.Gyro);
        manager.Camera.FieldOfView = CameraFar;
        Recenter();
        Take(VelmoXRManager.GetLocalRotation());
    }

    /// <summary>The look goes to the middle of the stage.</summary>
    public void Recenter()
    {
        VelmoXRManager.Recenter();
        if (manager.TargetTransform.IsAlive()) Eye.Position = manager.TargetTransform.Transform.Position;
        deltaAngle = GetCenterAngle();
        centredAt = Time.Frame + FramesToCentre;
    }

    /// <summary>Degrees down and to the right.</summary>
    public Vector2 GetCenterAngle() => new(GetAngle(new(Eye.Position.Z, Eye.Position.Y), default), GetAngle(new(Eye.Position.Z, Eye.Position.X), default));

    public static float GetAngle(Vector2 source, Vector2 target) => float.RadiansToDegrees(MathF.Atan2(target.Y - source.Y, target.X - source.X));

    public void UpdateCamera()
    {
        if (!manager.TargetTransform.IsAlive()) return;
        Quaternion sensed = VelmoXRManager.GetLocalRotation();
        if (Time.Frame == centredAt) Take(sensed);
        Eye.Position = manager.TargetTransform.Transform.Position;
        prevComplementedRot = Quaternion.Lerp(prevComplementedRot, sensed, Smoothness);
        Eye.LocalRotation = offsetRotation * prevComplementedRot;
        Eye.LocalEulerAngles += new Vector3(deltaAngle, 0);
    }

    public void OnExit() => VelmoXRManager.Unload();

    /// <summary>Where no device turns, nobody looks over their own back.</summary>
    public void RotateCamera(Vector2 delta)
    {
        deltaAngle = VelmoXRManager.HasSensor ? deltaAngle + new Vector2(-delta.Y, delta.X) : VirtualLiveFirstPersonCamera.Turn(deltaAngle, delta);
    }

    /// <param name="value">By how many times five centimetres two fingers have gone apart.</param>
    public void OnPinchScale(float value) => manager.Camera.FieldOfView = Math.Clamp(manager.Camera.FieldOfView - (CameraFar - CameraNear) * value, CameraNear, CameraFar);

    public void ResetCamera() => Recenter();

    public SceneObject? GetRootTransform() => manager.Camera.SceneObject;

    public VirtualLiveCameraType GetCameraType() => VirtualLiveCameraType.FirstPersonGyro;

    /// <summary>From now on this is straight on.</summary>
    private void Take(Quaternion sensed) => (prevComplementedRot, offsetRotation) = (sensed, Quaternion.Inverse(sensed));
}
