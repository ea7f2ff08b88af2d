/*
 * Plain row that MessagePack maps by member name and CachedMaserDataAll indexes by id.
 */
namespace Velmo;

/// <summary>A penlight for concerts.</summary>
[MessagePackObject(true)]
public sealed class MasterPenlight
{
    public int id;
    public int seq;
    public int defaultPenlightColorId;
    public string? name;
    public string? description;
    public string? assetbundleName;
}
