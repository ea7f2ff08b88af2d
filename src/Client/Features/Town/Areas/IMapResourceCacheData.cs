using System.Collections;

namespace Velmo;

/// <summary>Something of the town that is loaded once for all who show it: first its bundle, then what lies in it.</summary>
public interface IMapResourceCacheData
{
    void Init(int id);

    void Init(string id);

    void Destroy();

    bool LoadBundle();

    /// <param name="executor">Runs what has to be waited for.</param>
    IEnumerator LoadBundleAsync(Component executor, Action? onError);

    bool LoadResource();

    /// <inheritdoc cref="LoadBundleAsync"/>
    IEnumerator LoadResourceAsync(Component executor, Action? onError);
}
