namespace Velmo;

/// <summary>What a show does with its camera beside moving it.</summary>
public sealed class CameraInfo
{
    /// <summary>Something hangs right before it.</summary>
    public bool hasCameraDecoration;

    public bool HasCameraDecoration => hasCameraDecoration;
}
