/*
 * Gives signs in an area a common body, tap handling and fading. A subclass first calls
 * InstantiateIconResource to create the visible template, then AddTapEvent to make it tappable,
 * since size, collider and handler depend on that template. A tap ends in OnClickObject, which
 * plays a short bounce and passes the sign itself to OnClick.
 */
namespace Velmo;

/// <summary>A sign in an area that can be tapped. What is seen of it comes from a template.</summary>
public abstract class AreaIconBase : Component, IAreaObject
{
    private const float TapScale = 1.2f, TapTime = 0.25f;

    private BoxCollider? tapCollider;

    /// <summary>
    /// Zero until a template has been created, so read it only afterwards.
    /// </summary>
    public virtual Vector2 Size => IconResource?.BodySprite.PixcelSize ?? Vector2.Zero;

    public virtual AreaObjectRoleType RoleType => AreaObjectRoleType.None;

    public virtual Action<IAreaObject>? OnClick { get; set; }

    public EventSystemGestureHandler? EventGestureHandler { get; private set; }

    public ColorFader? ColorFader => IconResource?.GetComponent<ColorFader>();

    protected AreaIconResource? IconResource { get; private set; }

    public virtual void AddTapEvent() => AddTapEvent(Size, Vector2.Zero);

    /// <summary>
    /// Does nothing without a template. Calling it again only resizes and moves the collider; the
    /// handler is added once, so one tap does not call OnClickObject twice.
    /// </summary>
    public void AddTapEvent(Vector2 size, Vector2 offset)
    {
        if (IconResource?.SceneObject is not { } surface) return;
        tapCollider ??= surface.GetComponent<BoxCollider>() ?? surface.AddComponent<BoxCollider>();
        (tapCollider.Size, tapCollider.Center) = (new Vector3(size, 0), new Vector3(offset, 0));
        if (EventGestureHandler is not null) return;
        EventGestureHandler = surface.AddComponent<EventSystemGestureHandler>();
        EventGestureHandler.OnClickEvent.Add(OnClickObject);
        IconResource.BodySprite.TakeTaps(); // Around the sign people come first.
    }

    public virtual void Active() => SceneObject.SetActive(true);

    public virtual void Deactive() => SceneObject.SetActive(false);

    public virtual void FadeOut(float duration)
    {
        // Without a fader the sign is switched off at once and the duration is ignored.
        if (ColorFader is { } fader) fader.Play(ColorUtility.WHITE_ALPHA_0, 0, duration, null);
        else Deactive();
    }

    public virtual void FadeIn(float duration)
    {
        if (ColorFader is { } fader) fader.Play(ColorUtility.WHITE_ALPHA_1, 0, duration, null);
        else Active();
    }

    protected virtual void OnClickObject()
    {
        // Jumps to 1.2 times the size and shrinks back within a quarter of a second. It ends at
        // scale one, so a sign given another scale would lose it here.
        Transform.LocalScale = new Vector3(TapScale, TapScale, 1);
        Transform.ScaleTo(Vector3.One, TapTime);
        SystemUtility.SafeCallback(OnClick, this);
    }

    /// <param name="template">Whose root is an <see cref="AreaIconResource"/>.</param>
    protected void InstantiateIconResource(string template)
    {
        // Collider and handler sit on the old template. Forgetting them lets the next AddTapEvent
        // equip the new one; until that call the new sign takes no taps.
        IconResource.OrNone()?.SceneObject.Destroy();
        (tapCollider, EventGestureHandler) = (null, null);
        IconResource = Templates.Create(template, SceneObject).GetComponent<AreaIconResource>();
        IconResource?.SceneObject.SetLayer(SceneObject.Layer);
    }
}
