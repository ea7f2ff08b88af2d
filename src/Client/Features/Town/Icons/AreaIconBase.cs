namespace Velmo;

/// <summary>A sign in an area that can be tapped.</summary>
public abstract class AreaIconBase : Component, IAreaObject
{
    public virtual Vector2 Size => Vector2.Zero;

    public virtual AreaObjectRoleType RoleType => AreaObjectRoleType.None;

    public virtual Action<IAreaObject>? OnClick { get; set; }

    public EventSystemGestureHandler? EventGestureHandler { get; protected set; }

    public virtual void AddTapEvent() { }

    public virtual void Active() => SceneObject.SetActive(true);

    public virtual void Deactive() => SceneObject.SetActive(false);

    public virtual void FadeOut(float duration) => Deactive();

    public virtual void FadeIn(float duration) => Active();
}
