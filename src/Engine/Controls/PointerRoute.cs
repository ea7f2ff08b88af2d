namespace Velmo.Engine;

/// <summary>Finds who hears of a pointer, and tells them. Only what is active and switched on hears.</summary>
internal static class PointerRoute
{
    /// <summary>The nearest object, from one outwards, that has a handler.</summary>
    public static SceneObject? Find<T>(SceneObject? at) where T : class
    {
        for (; at is not null; at = at.Parent)
            if (Has<T>(at)) return at;
        return null;
    }

    public static bool Has<T>(SceneObject at) where T : class
    {
        foreach (Component component in at.ComponentList)
            if (component is T && component.IsActiveAndEnabled) return true;
        return false;
    }

    /// <summary>Tells every handler of an object.</summary>
    public static void Send<T>(SceneObject? to, Action<T, PointerEvent> call, PointerEvent pointer) where T : class
    {
        if (to is null) return;
        using PooledList<Component> listening = PooledList.Of(to.ComponentList);
        foreach (Component component in listening.Items)
        {
            if (component is not T handler || !component.IsActiveAndEnabled) continue;
            try
            {
                call(handler, pointer);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"{component.GetType().Name} on {to.Name}, {typeof(T).Name}");
            }
        }
    }

    /// <summary>Whether every handler of an object agrees.</summary>
    public static bool Ask<T>(SceneObject of, Func<T, PointerEvent, bool> question, PointerEvent pointer) where T : class
    {
        foreach (Component component in of.ComponentList)
            if (component is T handler && component.IsActiveAndEnabled && !question(handler, pointer)) return false;
        return true;
    }
}
