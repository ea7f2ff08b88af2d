namespace Velmo;

/// <summary>Holds a thing right before a camera, as large in the picture as in a window of 16:9.</summary>
public sealed class CameraDecoration : Component
{
    public const float Distance = 0.15f;

    private Camera? targetCamera;

    public void Setup(Camera camera)
    {
        targetCamera = camera;
        SceneObject.SetParent(camera.SceneObject);
        (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale) = (new Vector3(0, 0, Distance), Quaternion.Identity, Vector3.One);
    }

    protected override void OnLateUpdate()
    {
        targetCamera = targetCamera.OrNone() ?? this.GetComponentInParent<Camera>();
        if (targetCamera is null) return;
        float angle = float.DegreesToRadians(VelmoCameraAspect.CalculateInvertVerticalFov(targetCamera.FieldOfView));
        Transform.LocalScale = new Vector3(MathF.Tan(angle / 2) * Distance);
    }
}
