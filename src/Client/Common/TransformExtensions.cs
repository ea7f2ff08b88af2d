namespace Velmo.Extensions;

public static class TransformExtensions
{
    /// <summary>The first of this name, depth first, beginning with the object itself. Hidden ones are found in any case.</summary>
    public static Transform? FindDeep(this Transform transform, string name, bool includeInactive = false)
    {
        return transform.SceneObject.FindDeep(name)?.Transform;
    }
}
