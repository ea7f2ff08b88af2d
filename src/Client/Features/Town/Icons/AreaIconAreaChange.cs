namespace Velmo;

/// <summary>The door to another area.</summary>
public sealed class AreaIconAreaChange : AreaIconBase, IAreaObjectAreaChange
{
    /// <summary>Doors are easy to hit.</summary>
    private const float TapReach = 1.75f;

    private AreaIconResourceAreaChangeCircle? iconCircle;

    /// <summary>Where the arrow points; a circle tells in words where the door leads.</summary>
    public enum PlaceIconType
    {
        TopLeft = 0,
        TopRight = 1,
        BottomLeft = 2,
        BottomRight = 3,
        Circle = 4,
    }

    public override AreaObjectRoleType RoleType => AreaObjectRoleType.AreaChange;

    public PlaceIconType IconType { get; set; } = PlaceIconType.Circle;

    public int NextAreaId { get; set; }

    public Vector2? NextAreaCameraPosition { get; set; }

    public Vector3 WorldPosition => Transform.Position;

    /// <param name="uiTransform">What it shows on the screen hangs here.</param>
    public void Setup(AreaCamera areaCamera, Camera uiCamera, SceneObject uiTransform)
    {
        InstantiateIconResource($"AreaChangeIcon_{IconType}");
        AddTapEvent(Size * TapReach, Vector2.Zero);
        iconCircle = IconResource as AreaIconResourceAreaChangeCircle;
        iconCircle?.Setup(this, areaCamera, uiCamera, uiTransform, OnClickObject);
    }

    /// <summary>The sign itself belongs to the picture and stays: only its words come and go.</summary>
    public override void Active() => iconCircle?.FadeIn(0);

    public override void Deactive() => iconCircle?.FadeOut(0);

    public override void FadeOut(float duration)
    {
        base.FadeOut(duration);
        iconCircle?.FadeOut(duration);
    }

    public override void FadeIn(float duration)
    {
        base.FadeIn(duration);
        iconCircle?.FadeIn(duration);
    }
}
