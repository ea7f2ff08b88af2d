using Kt;
using Velmo.Engine;
using Velmo.UI;

namespace Velmo;

public static partial class UserResourceFactory
{
    private const string ItemTemplate = "UI/UIParts/UIPartsItemThumbnail";
    private const string CardTemplate = "UI/UIParts/UIPartsCardThumbnail";

    /// <summary>A picture of the resource; none for a kind that has no pictures.</summary>
    public static UIPartsThumbnail? CreateThumbnail(
        UserResource resource, Transform transform, UIPartsThumbnail.Size thumbnailSize, ResourceSetting.Setting resourceSetting)
    {
        if (resource.resourceType == UserResource.RESOURCE_TYPE_CARD && !Templates.Library.Contains(Path.GetFileName(CardTemplate))) return null;
        UIPartsItemThumbnail thumbnail = CreateItem(transform);
        thumbnail.SetUp(resource);
        thumbnail.Interactable = resourceSetting.Interactable;
        thumbnail.SetSize(thumbnailSize);
        return thumbnail;
    }

    public static UIPartsThumbnail? CreateThumbnail(ResourceBoxDetail detail, Transform transform, UIPartsThumbnail.Size thumbnailSize) =>
        CreateThumbnail(new UserResource(detail), transform, thumbnailSize, default);

    public static UIPartsThumbnail CreateThumbnail(string assetBundleName, string fileName, Transform transform, UIPartsThumbnail.Size thumbnailSize)
    {
        UIPartsItemThumbnail thumbnail = CreateItem(transform);
        thumbnail.SetUp(assetBundleName, fileName);
        thumbnail.Interactable = false;
        return thumbnail;
    }

    public static UIPartsThumbnail CreateThumbnail(MasterResourceBox box, Transform transform, UIPartsThumbnail.Size thumbnailSize)
    {
        UIPartsItemThumbnail thumbnail = CreateItem(transform);
        thumbnail.SetUp(box.assetbundleName ?? "");
        return thumbnail;
    }

    /// <summary>Who lets the player touch a thumbnail.</summary>
    public static class ResourceSetting
    {
        public static readonly Setting RewardDialogSetting = default;

        public readonly record struct Setting(bool Interactable);
    }

    private static UIPartsItemThumbnail CreateItem(Transform parent) =>
        GameObjectUtility.Instantiate<UIPartsItemThumbnail>(Templates.Library.Get(ItemTemplate), parent)!;
}
