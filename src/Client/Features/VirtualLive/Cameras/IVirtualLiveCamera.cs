namespace Velmo;

/// <summary>A way to look at a concert. At any time one of them moves the camera.</summary>
public interface IVirtualLiveCamera
{
    void SetupCamera(VirtualLiveCameraManager manager);

    /// <summary>It has the camera from now on, or the camera follows somebody else.</summary>
    void OnSwitch();

    /// <summary>Once a frame.</summary>
    void UpdateCamera();

    void OnExit();

    /// <param name="delta">Degrees to the right and upwards.</param>
    void RotateCamera(Vector2 delta);

    void ResetCamera();

    /// <summary>What turns with the look; none as long as there is no camera.</summary>
    SceneObject? GetRootTransform();

    VirtualLiveCameraType GetCameraType();
}
