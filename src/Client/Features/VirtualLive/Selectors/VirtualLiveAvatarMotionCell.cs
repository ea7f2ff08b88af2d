/*
 * Shows one motion by name and thumbnail; the bundle name does not depend on the motion, so its
 * assetbundleName alone picks the picture.
 */
namespace Velmo;

/// <summary>A move by its picture and its name.</summary>
public sealed class VirtualLiveAvatarMotionCell : ListViewItem
{
    [Part] private readonly UITextureLoader loader = null!;
    [Part] private readonly CustomText nameText = null!;

    public void Setup(MasterAvatarMotion motion)
    {
        nameText.Content = motion.name ?? "";
        loader.Load(AssetBundleNames.GetAvatarMotionThumbnailName(), motion.assetbundleName ?? "");
    }
}
