namespace Velmo;

/// <summary>Turns with its owner's head, where a device tells how that is held.</summary>
public sealed class CameraTracking : Component
{
    protected override void OnUpdate() => Transform.LocalRotation = VelmoXRManager.GetLocalRotation();
}
