namespace Velmo;

/// <summary>The door to another area.</summary>
public sealed class AreaIconAreaChange : AreaIconBase, IAreaObjectAreaChange
{
    public override AreaObjectRoleType RoleType => AreaObjectRoleType.AreaChange;

    public int NextAreaId { get; set; }

    public Vector2? NextAreaCameraPosition { get; set; }

    public Vector3 WorldPosition => Transform.Position;

    /// <param name="uiTransform">What it shows on the screen hangs here.</param>
    public void Setup(AreaCamera areaCamera, Camera uiCamera, SceneObject uiTransform) { }
}
