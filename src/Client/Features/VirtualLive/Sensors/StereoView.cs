namespace Velmo;

/// <summary>The hall as each eye sees it. One sign ends it, one looks straight on again, and the line between the pictures shows how to put the device into its viewer.</summary>
public sealed class StereoView : Component
{
    private const float BetweenEyes = 0.064f;

    [Part] private readonly FilmedImage leftEye = null!, rightEye = null!;

    private static VirtualLiveCameraManager? Eyes => VirtualLivePlayerManager.Instance.OrNone()?.LiveController?.VirtualLiveCameraManager;

    public void OnClickClose() => VelmoXRManager.Unload();

    public void OnClickStraightOn() => Eyes?.VirtualLiveCamera?.ResetCamera();

    protected override void OnFirstFrame()
    {
        Open(leftEye, -BetweenEyes / 2);
        Open(rightEye, BetweenEyes / 2);
    }

    private void Open(FilmedImage image, float aside)
    {
        Camera eye = new SceneObject("eye", SceneObject).AddComponent<Camera>();
        (eye.IsOrthographic, eye.Layers) = (false, 0);
        eye.Drawing += _ => Follow(eye, aside);
        image.Film(eye);
    }

    /// <summary>Just before it draws: by then the player has turned.</summary>
    private static void Follow(Camera eye, float aside)
    {
        if (Eyes?.Camera is not { } head) return;
        (eye.Layers, eye.FieldOfView, eye.Near, eye.Far, eye.BackgroundColor) = (head.Layers, head.FieldOfView, head.Near, head.Far, head.BackgroundColor);
        eye.Transform.Position = head.Transform.Position + head.Transform.Right * aside;
        eye.Transform.Rotation = head.Transform.Rotation;
    }
}
