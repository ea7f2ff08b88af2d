/*
 * Keeps objects under string keys, in memory only. Reading does not remove an entry: it stays
 * until it is overwritten, removed or cleared.
 */
namespace Velmo;

/// <summary>Things that one scene leaves for another.</summary>
public sealed partial class UserDataManager
{
    private readonly Dictionary<string, object?> temporaryCacheMap = [];

    public void AddTemporaryCache(string key, object? cache) => temporaryCacheMap[key] = cache;

    public bool ContainsTemporaryCache(string key) => temporaryCacheMap.ContainsKey(key);

    public void RemoveTemporaryCache(string key) => temporaryCacheMap.Remove(key);

    public void ClearAllTemporaryCache() => temporaryCacheMap.Clear();

    /// <summary>False when there is nothing under the key, or something else.</summary>
    public bool TryGetTemporaryCache<T>(string key, out T? cacheObject) where T : class
    {
        cacheObject = null;
        if (!temporaryCacheMap.TryGetValue(key, out object? found)) return false;
        // A stored null passes for every T, so the result can be true with a null object; callers
        // must check both.
        if (found is not (null or T))
        {
            LogUtility.LogError("指定した型情報が不正です．");
            return false;
        }

        cacheObject = (T?)found;
        return true;
    }
}
