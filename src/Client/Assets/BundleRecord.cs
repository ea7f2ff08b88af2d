using System.Text.Json;

namespace Velmo;

/// <summary>Records that lie in bundles, written as JSON.</summary>
public static class BundleRecord
{
    /// <summary>Reads on another thread. None, and an error line, when it is missing or damaged. The bundle must be in the cache.</summary>
    public static async Task<T?> Load<T>(string bundleName, string name) where T : class
    {
        using BundleReader? bundle = await BundleReader.OpenAsync(bundleName);
        if (bundle?.Load<TextAsset>(name) is not { } file) return null;
        try
        {
            return await file.ReadAsync<T>();
        }
        catch (JsonException error)
        {
            LogUtility.LogError("\"{0}\" in the bundle \"{1}\" is damaged: {2}", name, bundleName, error.Message);
            return null;
        }
    }
}
