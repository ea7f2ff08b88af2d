namespace Velmo.Engine;

/// <summary>
/// Something to press. The engine's controls act and tell; how they answer a finger is up to those who derive from them. Switched off, a
/// control hears nothing, and a press goes to what lies around it.
/// </summary>
public class Control : Component, IPointerHandler
{
    /// <summary>Off: it refuses the hand, but stands in its way.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether it takes a press now: it and all groups around it allow it.</summary>
    public bool IsUsable => Interactable && IsActiveAndEnabled && CanvasGroup.AllowsUse(SceneObject);

    public RectTransform RectTransform => (RectTransform)Transform;

    public virtual void OnPointerEnter(PointerEvent pointer)
    {
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
    }
}
