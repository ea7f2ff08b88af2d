namespace Kt;

/// <summary>Makes, clears and walks scene objects.</summary>
public static class GameObjectUtility
{
    public static SceneObject Instantiate(Template template) => template.Create();

    public static SceneObject Instantiate(Template template, Transform? parent) => template.Create(parent?.SceneObject);

    public static SceneObject Instantiate(Template template, Transform? parent, string name)
    {
        SceneObject made = template.Create(parent?.SceneObject);
        made.Name = name;
        return made;
    }

    public static T? Instantiate<T>(Template template, Transform? parent) where T : class => Instantiate(template, parent).GetComponent<T>();

    public static T? Instantiate<T>(Template template, Transform? parent, string name) where T : class =>
        Instantiate(template, parent, name).GetComponent<T>();

    /// <param name="isWorldSpace">The copy stands where the template would stand without a parent.</param>
    public static SceneObject Instantiate(Template template, Transform? parent, bool isWorldSpace)
    {
        if (!isWorldSpace) return Instantiate(template, parent);
        SceneObject made = template.Create();
        made.SetParent(parent?.SceneObject);
        return made;
    }

    public static SceneObject Instantiate(Template template, Vector3 position, Quaternion rotation)
    {
        SceneObject made = template.Create();
        (made.Transform.Position, made.Transform.Rotation) = (position, rotation);
        return made;
    }

    /// <summary>The children go at the end of the frame; the object itself stays.</summary>
    public static void DestroyInTransform(Transform target)
    {
        foreach (SceneObject child in target.SceneObject.Children) child.Destroy();
    }

    public static void ChangeLayer(SceneObject targetObject, int layerIndex, bool includeChildren) =>
        targetObject.SetLayer(layerIndex, includeChildren);

    /// <summary>Calls for the object and all below it that have such a component, parents before their children.</summary>
    public static void ExecuteProcessRecursion<T>(Transform targetTrans, Action<T>? process) where T : class
    {
        if (targetTrans.SceneObject.GetComponent<T>() is { } found) process?.Invoke(found);
        foreach (SceneObject child in targetTrans.SceneObject.Children) ExecuteProcessRecursion(child.Transform, process);
    }

    /// <summary>The names from the root down, such as "CanvasRoot/Layer_UI/okButton".</summary>
    public static string GetHierarchyPath(Transform target) =>
        target.SceneObject.Parent is { } parent ? $"{GetHierarchyPath(parent.Transform)}/{target.SceneObject.Name}" : target.SceneObject.Name;

    /// <summary>Everything below the object, parents before their children.</summary>
    public static List<SceneObject> GetAllChildren(SceneObject obj)
    {
        List<SceneObject> all = [];
        GetAllChildren(obj, ref all);
        return all;
    }

    /// <inheritdoc cref="GetAllChildren(SceneObject)"/>
    public static void GetAllChildren(SceneObject obj, ref List<SceneObject> allChildren)
    {
        foreach (SceneObject child in obj.Children)
        {
            allChildren.Add(child);
            GetAllChildren(child, ref allChildren);
        }
    }
}
