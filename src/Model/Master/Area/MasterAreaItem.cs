namespace Velmo;

/// <summary>Something to place in an area.</summary>
[MessagePackObject(true)]
public sealed class MasterAreaItem
{
    public int id;
    public int areaId;
    public string? name;
    public string? flavorText;

    /// <summary>Name of the spot in the area's scene.</summary>
    public string? spawnPoint;

    public string? assetbundleName;
}
