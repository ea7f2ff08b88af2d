namespace Velmo.UI;

/// <summary>A reward in a list.</summary>
public sealed class UIPartsThumbnailRewardListCell : ListViewItem
{
    [Part] private readonly RectTransform[] thumbnailRoots = null!;
    [Part] private readonly CustomText nameText = null!;

    public Action<UIPartsThumbnailRewardListCell>? OnClick { get; set; }

    public void Setup(UserResource resource)
    {
        GameObjectUtility.DestroyInTransform(thumbnailRoots[0]);
        UserResourceFactory.CreateThumbnail(resource, thumbnailRoots[0], UIPartsThumbnail.Size.L, UserResourceFactory.ResourceSetting.RewardDialogSetting);
        nameText.Content = UserResourceFactory.GetResourceName(resource);
    }

    public void Setup(MasterResourceBox box)
    {
        GameObjectUtility.DestroyInTransform(thumbnailRoots[0]);
        UserResourceFactory.CreateThumbnail(box, thumbnailRoots[0], UIPartsThumbnail.Size.L);
        nameText.Content = box.name ?? "";
    }
}
