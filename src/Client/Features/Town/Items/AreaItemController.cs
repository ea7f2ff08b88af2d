using System.Collections;

namespace Velmo;

/// <summary>What the player has bought stands in the town.</summary>
public sealed class AreaItemController : Component
{
    public void Initialized(Component executor) { }

    public void CreatePutAreaItemDictionary(IReadOnlyDictionary<int, UserArea> userAreaMap) { }

    public void Instantiate(int areaId, IReadOnlyDictionary<int, UserArea> userAreaMap, AreaDataController areaDataController) { }

    /// <summary>For a routine.</summary>
    public IEnumerator LoadAreaItemOneAsync(int areaItemId, Action? onError)
    {
        yield break;
    }

    public void Unload() { }
}
