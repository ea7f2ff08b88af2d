/*
 * Shows the name of the next area beside a door while the door is near the middle of the view.
 * Setup creates the name display under a separate UI object; from then on each late update opens
 * or closes it by distance and keeps it over the door.
 */
namespace Velmo;

/// <summary>The sign of a door that tells where it leads, whenever the camera comes near.</summary>
public sealed class AreaIconResourceAreaChangeCircle : AreaIconResource
{
    /// <summary>Of half of what the camera sees.</summary>
    private const float NearRatio = 0.55f;

    private AreaIconAreaChange iconAreaChange = null!;
    private AreaCamera areaCamera = null!;
    private Camera uiCamera = null!;
    private AreaChangeIconHUD? hudComponent;

    /// <summary>Nobody reads the name of a door that the header hides.</summary>
    private bool IsNear
    {
        get
        {
            // Dividing by the zoom makes the distance comparable with the screen size. With a
            // content width of 1000, the door must be within 275 of the centre sideways; upwards
            // the header sets the limit.
            Vector3 way = (iconAreaChange.Transform.LocalPosition - areaCamera.Transform.LocalPosition) / areaCamera.OrthoSize;
            Vector2 half = ScreenManager.Instance.ContentSize / 2;
            return MathF.Abs(way.X) <= half.X * NearRatio && way.Y <= half.Y - FreeSight.HeaderOver(way.X);
        }
    }

    public void Setup(AreaIconAreaChange iconAreaChange, AreaCamera areaCamera, Camera uiCamera, SceneObject uiTransform, Action onClickHUD)
    {
        (this.iconAreaChange, this.areaCamera, this.uiCamera) = (iconAreaChange, areaCamera, uiCamera);
        hudComponent = Templates.Create<AreaChangeIconHUD>(uiTransform);
        hudComponent.Setup(iconAreaChange.NextAreaId);
        hudComponent.OnClickItem = onClickHUD;
    }

    public void FadeOut(float duration) => hudComponent.OrNone()?.FadeOut(duration);

    public void FadeIn(float duration) => hudComponent.OrNone()?.FadeIn(duration);

    protected override void OnLateUpdate()
    {
        if (!hudComponent.IsAlive()) return;
        // Asking in every frame is harmless: the display ignores Open unless closed, and Close
        // unless open. A turn that has begun therefore finishes first.
        if (IsNear) hudComponent.Open();
        else hudComponent.Close();
        // Still followed while closing, so the name does not stay behind when the camera moves.
        // The position goes from the area camera through screen coordinates to the UI camera.
        if (hudComponent.IsShown)
            hudComponent.Follow(uiCamera.ScreenToWorld(areaCamera.ViewCamera.WorldToScreen(iconAreaChange.WorldPosition)));
    }
}
