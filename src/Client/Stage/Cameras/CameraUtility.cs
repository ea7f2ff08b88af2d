namespace Velmo;

/// <summary>Makes the cameras of a stage from the templates that come with the program.</summary>
public static class CameraUtility
{
    public static readonly string MainCameraPath = "Camera/MainCamera";
    public static readonly string SubCameraPath = "Camera/SubCamera";

    /// <summary>The one that films the stage.</summary>
    public static SceneObject CreateMainCamera(SceneObject? parent) => GraphicsUtility.LoadObject(MainCameraPath, parent);

    /// <summary>The one whose picture the screens on the stage show.</summary>
    public static SceneObject CreateSubCamera(SceneObject? parent) => GraphicsUtility.LoadObject(SubCameraPath, parent);
}
