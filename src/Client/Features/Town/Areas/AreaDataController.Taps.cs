/*
 * Connects what stands in an area with whoever listens for taps. AttachEvents walks the direct
 * children of a parent, gives them OnClick and gathers their gesture handlers; OnClick then passes
 * a tap to one of four callbacks according to what was tapped. Setup empties the handler list
 * before it attaches anything, and people who come later need AttachDynamicObjectEvent again. The
 * rest shows, hides and sets up the icons below the area's icon parent.
 */
namespace Velmo;

/// <content>What can be tapped, and its signs.</content>
public sealed partial class AreaDataController
{
    private const float IconFadeTime = 0.2f;

    /// <summary>
    /// Holds each handler once, though the same parent may be attached again and again.
    /// </summary>
    private readonly List<EventSystemGestureHandler> cameraGestureHandlers = [];

    /// <summary>All that fingers may begin to push the camera on.</summary>
    public IReadOnlyList<EventSystemGestureHandler> CameraGestureHandlers => cameraGestureHandlers;

    public Action<IAreaObjectAreaChange>? OnChangeArea { get; set; }

    public Action<IAreaObjectShop>? OnEnterShop { get; set; }

    public Action<AreaObjectCharacter>? OnClickCharacter { get; set; }

    public Action<IAreaObject>? OnClickAreaObject { get; set; }

    /// <summary>
    /// Looked up anew at each use, among direct children only; an area without an icon parent gives
    /// none.
    /// </summary>
    private IEnumerable<AreaIconBase> Icons => InEach<AreaIconBase>(IconAreaObjectsParent);

    /// <summary>Again whenever people have come.</summary>
    public void AttachDynamicObjectEvent() => AttachEvents(DynamicObjectParent);

    /// <summary>Lets everything right below an object take taps, according to what it is.</summary>
    public void AttachEvents(SceneObject? parent)
    {
        foreach (IAreaObject thing in InEach<IAreaObject>(parent))
        {
            // Fixtures set themselves up with this controller. Others get the callback only if
            // they have a role, yet the handlers of those without one are still gathered below.
            if (thing is AreaObjectStatic fixture) fixture.Setup(this);
            else if (thing.RoleType != AreaObjectRoleType.None) thing.OnClick = OnClick;
            Component seen = thing is AreaObjectCharacter somebody ? somebody.ViewComponent : (Component)thing; // With the signs over their head.
            foreach (EventSystemGestureHandler handler in seen.GetComponentsInChildren<EventSystemGestureHandler>(includeInactive: true))
                if (!cameraGestureHandlers.Contains(handler)) cameraGestureHandlers.Add(handler);
        }
    }

    public void HideIconObjects()
    {
        foreach (AreaIconBase icon in Icons) icon.FadeOut(IconFadeTime);
    }

    public void ShowIconObjects()
    {
        foreach (AreaIconBase icon in Icons) icon.FadeIn(IconFadeTime);
    }

    public void ActiveIconObjects<T>() where T : AreaIconBase
    {
        foreach (T icon in Icons.OfType<T>()) icon.Active();
    }

    public void DeactiveIconObjects<T>() where T : AreaIconBase
    {
        foreach (T icon in Icons.OfType<T>()) icon.Deactive();
    }

    /// <summary>After the player has looked into a shop.</summary>
    public void UpdateIconShops()
    {
        // Searches the whole area, hidden icons too, not just the direct children that Icons
        // gives.
        foreach (AreaIconShop shop in this.GetComponentsInChildren<AreaIconShop>(includeInactive: true)) shop.UpdateReadHistory();
    }

    private void OnClick(IAreaObject thing)
    {
        // The first match wins: something that is both a door and a shop acts as a door. A
        // character without either role goes to OnClickCharacter, and whatever is left to
        // OnClickAreaObject.
        if (thing is IAreaObjectAreaChange door) SystemUtility.SafeCallback(OnChangeArea, door);
        else if (thing is IAreaObjectShop shop) SystemUtility.SafeCallback(OnEnterShop, shop);
        else if (thing is AreaObjectCharacter somebody) SystemUtility.SafeCallback(OnClickCharacter, somebody);
        else SystemUtility.SafeCallback(OnClickAreaObject, thing);
    }

    private void SetupIconObjects(AreaController areaController)
    {
        foreach (AreaIconBase icon in Icons)
        {
            if (icon is AreaIconAreaChange door) SetupDoor(door, areaController);
            else if (icon is AreaIconShop shop) shop.Setup();
        }
    }

    /// <summary>A door into an area that is still closed is no door yet.</summary>
    private static void SetupDoor(AreaIconAreaChange door, AreaController areaController)
    {
        // Only a known status of unreleased closes a door. If the player has no record of the
        // area, or it has no status, the comparison with null is false and the door is shown.
        bool isClosed = areaController.GetUserArea(door.NextAreaId)?.userAreaStatus?.Type == UserAreaStatusType.unreleased;
        door.SceneObject.SetActive(!isClosed);
        // A closed door is only hidden and gets no camera or sign parent.
        if (!isClosed) door.Setup(areaController.AreaCamera, areaController.UIScreenCamera, areaController.AreaIconHUDParent);
    }
}
