/*
 * Switches a map place between its open and closed sign, and offers the roots to which
 * WorldMapArea fits its interface. The lock is kept only in the state of the signs, while
 * Highlight and Lowlight change the drawing layer and the touch area together.
 */
namespace Velmo;

/// <summary>A place on the map: its sign, open or closed, and where what the interface says about it hangs.</summary>
public sealed class WorldMapAreaContainer : Component
{
    private const string NormalLayer = "AreaOverlay", RaisedLayer = "WorldmapHighlight";

    [Part] private readonly SceneObject enableObject = null!;
    [Part] private readonly SceneObject disableObject = null!;
    [Part] private readonly BoxCollider collider = null!;
    [Part] private readonly SceneObject hudIconRoot = null!;
    [Part] private readonly SceneObject hudNameRoot = null!;
    [Part] private readonly SceneObject hudBalloonRoot = null!;
    [Part] private readonly SceneObject currentIconRoot = null!;

    public int AreaId { get; set; }

    public Transform HUDIconRoot => hudIconRoot.Transform;

    public Transform HUDNameRoot => hudNameRoot.Transform;

    public Transform HUDBalloonRoot => hudBalloonRoot.Transform;

    public SceneObject CurrentIconRoot => currentIconRoot;

    /// <summary>
    /// Looked up at each access; the handler must sit on the same object as the collider.
    /// </summary>
    public EventSystemGestureHandler GestureHandler => collider.GetComponent<EventSystemGestureHandler>()!;

    public Vector2 ColliderSize => collider.Size.AsVector2();

    public bool IsLock
    {
        // Read back from the open sign, so switching enableObject anywhere else would change the
        // lock too.
        get => !enableObject.ActiveSelf;
        set
        {
            enableObject.SetActive(!value);
            disableObject.SetActive(value);
        }
    }

    public void Highlight() => Raise(true);

    public void Lowlight() => Raise(false);

    private void Raise(bool isRaised)
    {
        // Inactive pictures are included, so the open sign of a locked place is already on the
        // right layer when it is unlocked.
        foreach (AreaSpriteRenderer picture in enableObject.GetComponentsInChildren<AreaSpriteRenderer>(includeInactive: true))
            picture.SortingLayerName = isRaised ? RaisedLayer : NormalLayer;
        // A lowered place has no collider to touch until Highlight raises it again.
        collider.Enabled = isRaised;
    }
}
