/*
 * Plain row keyed by field names, where case counts: assetBundleName has a capital B here, unlike
 * assetbundleName in other rows.
 */
namespace Velmo;

/// <summary>An item that refills boosts.</summary>
[MessagePackObject(true)]
public sealed class MasterBoostItem
{
    public int id;
    public int seq;
    public string? name;
    public int recoveryValue;
    public string? assetBundleName;
    public string? flavorText;
}
