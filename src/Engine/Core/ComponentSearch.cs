/*
 * Searches scene objects for components by type test, so T may be an interface as well as a class.
 * Searches downwards go depth first, an object before its children. Unless includeInactive is set,
 * searches along the tree pass over objects that are inactive in the hierarchy, while GetComponent
 * on a single object ignores activity. The overloads on a component forward to its scene object,
 * so they can return that component itself.
 */
namespace Velmo.Engine;

/// <summary>Finds components by class or interface, in tree order.</summary>
public static class ComponentSearch
{
    public static T? GetComponent<T>(this SceneObject at) where T : class
    {
        foreach (Component component in at.ComponentList)
            if (component is T match && !component.IsDestroyed) return match;
        return null;
    }

    /// <summary>On the object itself, else on the nearest object above that has one.</summary>
    public static T? GetComponentInParent<T>(this SceneObject at, bool includeInactive = false) where T : class
    {
        // An inactive object is skipped but the walk goes on, so a component on an active parent
        // is still found.
        for (SceneObject? it = at; it is not null; it = it.Parent)
            if ((includeInactive || it.ActiveInHierarchy) && it.GetComponent<T>() is { } match) return match;
        return null;
    }

    public static T? GetComponentInChildren<T>(this SceneObject at, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !at.ActiveInHierarchy) return null;
        if (at.GetComponent<T>() is { } own) return own;
        // One child's whole branch comes before the next child: with children A and B, a match
        // below A wins over one on B.
        foreach (SceneObject child in at.ChildList)
            if (child.GetComponentInChildren<T>(includeInactive) is { } match) return match;
        return null;
    }

    public static List<T> GetComponentsInChildren<T>(this SceneObject at, bool includeInactive = false) where T : class
    {
        List<T> found = [];
        at.GetComponentsInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Adds to a list of the caller's, for use in every frame.</summary>
    public static void GetComponentsInChildren<T>(this SceneObject at, List<T> found, bool includeInactive = false) where T : class
    {
        // Found is added to, not cleared, so a caller that reuses its list must empty it first.
        if (!includeInactive && !at.ActiveInHierarchy) return;
        foreach (Component component in at.ComponentList)
            if (component is T match) found.Add(match);
        foreach (SceneObject child in at.ChildList) child.GetComponentsInChildren(found, includeInactive);
    }

    public static T? GetComponent<T>(this Component at) where T : class => at.SceneObject.GetComponent<T>();

    public static T? GetComponentInParent<T>(this Component at, bool includeInactive = false) where T : class =>
        at.SceneObject.GetComponentInParent<T>(includeInactive);

    public static T? GetComponentInChildren<T>(this Component at, bool includeInactive = false) where T : class =>
        at.SceneObject.GetComponentInChildren<T>(includeInactive);

    public static List<T> GetComponentsInChildren<T>(this Component at, bool includeInactive = false) where T : class =>
        at.SceneObject.GetComponentsInChildren<T>(includeInactive);
}
