namespace Velmo;

/// <summary>The places of the map, by the areas to which they lead.</summary>
public sealed class WorldMapAreaDataContoller : Component
{
    private readonly Dictionary<int, WorldMapAreaContainer> containerMap = [];
    private readonly List<WorldMapAreaContainer> containers = [];

    public IReadOnlyList<WorldMapAreaContainer> Containers => containers;

    /// <summary>None when the area is not on the map.</summary>
    public WorldMapAreaContainer? GetAreaContainer(int areaId) => containerMap.GetValueOrDefault(areaId);

    /// <summary>Of two for one area the first counts.</summary>
    protected override void OnCreated()
    {
        SceneObject.GetComponentsInChildren(containers, includeInactive: true);
        foreach (WorldMapAreaContainer container in containers) containerMap.TryAdd(container.AreaId, container);
    }
}
