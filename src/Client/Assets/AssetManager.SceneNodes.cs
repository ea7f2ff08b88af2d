namespace Velmo;

public sealed partial class AssetManager
{
    private readonly Dictionary<string, SceneObject> cachedSceneNodeMap = [];

    /// <summary>Keeps an object, switched off, over changes of scene. One that was kept by this name is destroyed.</summary>
    public void AddCacheSceneNode(string key, SceneObject modelObject)
    {
        if (GetCacheSceneNode(key) != modelObject) DeleteCacheSceneNode(key);
        modelObject.SetActive(false);
        modelObject.SetParent(SceneObject);
        cachedSceneNodeMap[key] = modelObject;
    }

    public SceneObject? GetCacheSceneNode(string key) => cachedSceneNodeMap.GetValueOrDefault(key).OrNone();

    public void DeleteCacheSceneNode(string key)
    {
        if (cachedSceneNodeMap.Remove(key, out SceneObject? kept)) kept.Destroy();
    }

    public void DeleteCacheSceneNodeAll()
    {
        foreach (string key in cachedSceneNodeMap.Keys.ToArray()) DeleteCacheSceneNode(key);
    }
}
