/*
 * Guides a new player's touch: a cover lies over the screen, chosen objects are lifted into a
 * display layer, and a cursor points. Lifting changes an object's parent, so highlightObjects
 * remembers the old one under a name until LowlightObject returns it. Cover and cursor exist at
 * most once each, and the header can be barred separately.
 */
namespace Velmo;

/// <summary>Covers the screen but for what a new player shall touch, and points there.</summary>
public sealed partial class TutorialManager
{
    private readonly Dictionary<string, HighlightContent> highlightObjects = [];
    private SceneObject? uiCover;
    private UIPartsTutorialCursor? cursor;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static ScreenLayerHeader? Header => Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);

    public void ShowUICover(DisplayLayerType displayLayer)
    {
        // A living cover stays where it is, even if another layer is asked for; one that was
        // destroyed along with its layer is replaced.
        if (!uiCover.IsAlive()) uiCover = Templates.Create<UIPartsFillCover>(Manager.GetLayerObject(displayLayer)).SceneObject;
    }

    public void HideUICover()
    {
        uiCover.OrNone()?.Destroy();
        uiCover = null;
    }

    /// <summary>Lifts something above the cover. One name holds one object.</summary>
    public void HighlightObject(string objectName, SceneObject gameObject, DisplayLayerType displayLayer)
    {
        // The parent is noted before the move. A name already taken changes nothing, or the layer
        // itself would be remembered as the object's home.
        if (!highlightObjects.TryAdd(objectName, new HighlightContent(gameObject.Parent, gameObject))) return;
        gameObject.SetParent(Manager.GetLayerObject(displayLayer));
        gameObject.SetAsLastSibling();
    }

    /// <summary>Puts it back, as the last one there.</summary>
    public void LowlightObject(string objectName)
    {
        // The entry goes even when its object is dead, which frees the name.
        if (!highlightObjects.Remove(objectName, out HighlightContent? lifted) || !lifted.TargetObject.IsAlive()) return;
        // Null means that it had no parent, and it returns to that; only a parent that has since
        // died leaves it no place.
        if (lifted.OrigTrans is null || lifted.OrigTrans.IsAlive()) lifted.TargetObject.SetParent(lifted.OrigTrans);
        else lifted.TargetObject.Destroy(); // Its screen has gone without it.
    }

    public void LowlightObjectAll()
    {
        // Works on a copy of the names, as LowlightObject removes entries meanwhile.
        foreach (string name in highlightObjects.Keys.ToArray()) LowlightObject(name);
    }

    public static void DisableHeader() => EnableHeader(false);

    public static void EnableHeader() => EnableHeader(true);

    /// <summary>There is one at a time.</summary>
    public UIPartsTutorialCursor CreateTutorialCursor(DisplayLayerType displayLayer, Vector3 worldPosition)
    {
        DestroyTutorialCursor();
        return cursor = TutorialUtility.CreateTutorialCursor(displayLayer, worldPosition);
    }

    public void DestroyTutorialCursor()
    {
        cursor.OrNone()?.SceneObject.Destroy();
        cursor = null;
    }

    private static void EnableHeader(bool isEnabled)
    {
        if (Header is not { } header) return;
        header.EnableMenu = header.EnableBackUIScreen = isEnabled;
        header.VisiblePlayerInfoCover(!isEnabled);
    }

    /// <param name="OrigTrans">Where it lay.</param>
    private sealed record HighlightContent(SceneObject? OrigTrans, SceneObject TargetObject);
}
