namespace Velmo;

/// <summary>The place in an area where something bought stands, once it was bought.</summary>
public sealed class AreaObjectAreaItem : AreaObjectBase
{
    public override AreaObjectRoleType RoleType => AreaObjectRoleType.AreaItem;

    public override Vector2 Size => Vector2.Zero;

    /// <summary>None until something stands there.</summary>
    public MasterAreaItem? Master { get; private set; }

    public bool IsPut => Master is not null;

    public void PauseAnimation() { }

    public void ResumeAnimation(float timeScale) { }
}
