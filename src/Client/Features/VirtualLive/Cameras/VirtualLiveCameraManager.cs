namespace Velmo;

/// <summary>The eyes of the player in the hall.</summary>
public sealed class VirtualLiveCameraManager : Component
{
    [Part] private readonly Camera showCamera = null!;

    private readonly Dictionary<VirtualLiveCameraType, IVirtualLiveCamera> cameraInstances = [];

    public VirtualLiveCameraType DefaultCameraType { get; set; } = VirtualLiveCameraType.FirstPersonGyro;

    public Camera Camera => showCamera;

    public VirtualLiveCameraType CameraType { get; private set; }

    /// <summary>What the camera follows; none before the player has eyes.</summary>
    public SceneObject? TargetTransform { get; private set; }

    public IVirtualLiveCamera? VirtualLiveCamera { get; private set; }

    public void Setup()
    {
        showCamera.SceneObject.AddComponent<VirtualLivePostEffect>().Setup(showCamera);
        foreach (IVirtualLiveCamera way in (IVirtualLiveCamera[])[new VirtualLiveThirdPersonCamera(), new GyroCamera(), new VirtualLiveFirstPersonCamera()])
        {
            way.SetupCamera(this);
            cameraInstances[way.GetCameraType()] = way;
        }

        SwitchCameraType(DefaultCameraType);
    }

    public void SwitchCameraType(VirtualLiveCameraType type)
    {
        if (!cameraInstances.TryGetValue(type, out IVirtualLiveCamera? next)) return;
        VirtualLiveCamera?.OnExit();
        (CameraType, VirtualLiveCamera) = (type, next);
        // One's own body is seen from behind alone.
        showCamera.Layers = type == VirtualLiveCameraType.ThirdPerson ? RenderLayers.Mask("LiveMV", "Default", "Lobby") : RenderLayers.Mask("LiveMV", "Default");
        next.OnSwitch();
    }

    public void SetTarget(SceneObject? target)
    {
        TargetTransform = target;
        VirtualLiveCamera?.OnSwitch();
    }

    /// <summary>Whether somebody may be in the picture who stands there, with lights held high.</summary>
    public bool MaySee(Vector3 feet)
    {
        const float around = 0.95f; // A light held far out, and how it shines.
        Transform eye = showCamera.Transform;
        Vector3 way = feet + Vector3.UnitY - eye.Position;
        float depth = Vector3.Dot(way, eye.Forward), wide = MathF.Tan(float.DegreesToRadians(showCamera.FieldOfView) / 2) * showCamera.Aspect;
        return depth > -around && MathF.Abs(Vector3.Dot(way, eye.Right)) < MathF.Max(depth, 0) * wide + around * MathF.Sqrt(1 + wide * wide);
    }

    protected override void OnLateUpdate() => VirtualLiveCamera?.UpdateCamera();

    protected override void OnDestroyed() => VirtualLiveCamera?.OnExit();
}
