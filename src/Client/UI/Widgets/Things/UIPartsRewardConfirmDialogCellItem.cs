/*
 * Fills a cell with one or more thumbnails under thumbnailRoot and a single name. Each way of
 * filling it empties the root first, so a cell can be used again without keeping old pictures.
 * Resources and box details all go through the array overload and Add; a plain picture or a whole
 * box is created directly.
 */
namespace Velmo.UI;

/// <summary>A reward, or several that come together, in a dialog that asks about them.</summary>
public sealed class UIPartsRewardConfirmDialogCellItem : ListViewItem
{
    private const UIPartsThumbnail.Size Size = UIPartsThumbnail.Size.L;

    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText nameText = null!;

    public CustomText NameText => nameText;

    public void Setup(UserResource[] characterRankAchieveResources)
    {
        GameObjectUtility.DestroyInTransform(thumbnailRoot);
        // Each Add writes the same name text, so for two rewards A and B both pictures stand there
        // with the name of B. An empty array leaves the former name.
        foreach (UserResource resource in characterRankAchieveResources) Add(resource);
    }

    public void Setup(UserResource resource) => Setup([resource]);

    public void Setup(ResourceBoxDetail detail) => Setup(new UserResource(detail));

    public void Setup(string assetBundleName, string fileName, string name)
    {
        GameObjectUtility.DestroyInTransform(thumbnailRoot);
        UserResourceFactory.CreateThumbnail(assetBundleName, fileName, thumbnailRoot, Size);
        nameText.Content = name;
    }

    public void Setup(MasterResourceBox box)
    {
        GameObjectUtility.DestroyInTransform(thumbnailRoot);
        UserResourceFactory.CreateThumbnail(box, thumbnailRoot, Size);
        nameText.Content = box.name ?? "";
    }

    private void Add(UserResource resource)
    {
        UserResourceFactory.CreateThumbnail(resource, thumbnailRoot, Size, UserResourceFactory.ResourceSetting.RewardDialogSetting);
        nameText.Content = UserResourceFactory.GetResourceName(resource);
    }
}
