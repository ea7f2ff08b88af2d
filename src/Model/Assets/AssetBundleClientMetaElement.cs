/*
 * Holds one bundle's last access, as a value of AssetBundleClientMetaInfo.metaMap.
 */
namespace Velmo;

[MessagePackObject(true)]
public sealed class AssetBundleClientMetaElement
{
    public ulong lastAccess;
}
