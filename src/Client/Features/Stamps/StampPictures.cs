/*
 * Looks up a stamp's asset bundle name, which serves as both bundle key and picture name.
 */
namespace Velmo;

internal static class StampPictures
{
    public static void Load(this UIPartsThumbnail thumbnail, int stampId)
    {
        string name = MasterDataManager.Instance.GetMasterStamp(stampId)!.assetbundleName!;
        thumbnail.Load(AssetBundleNames.GetStampBundleName(name), name);
    }
}
