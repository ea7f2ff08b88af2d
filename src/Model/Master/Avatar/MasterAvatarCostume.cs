/*
 * Plain row that MessagePack fills by field name, so the names must match the data's keys.
 */
namespace Velmo;

/// <summary>Clothes of an avatar.</summary>
[MessagePackObject(true)]
public sealed class MasterAvatarCostume
{
    public int id;
    public int seq;
    public string? name;
    public string? assetbundleName;
}
