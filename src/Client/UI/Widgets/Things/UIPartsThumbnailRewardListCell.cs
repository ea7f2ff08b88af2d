/*
 * Shows one reward, or a box of them, as a picture with name and quantity. Both Setup overloads
 * empty the first thumbnail root before they create a picture in it, so the cell can be filled
 * again; the template must give at least one root.
 */
namespace Velmo.UI;

/// <summary>A reward in a list.</summary>
public sealed class UIPartsThumbnailRewardListCell : ListViewItem
{
    [Part] private readonly RectTransform[] thumbnailRoots = null!;
    [Part] private readonly CustomText nameText = null!;
    [Part] private readonly CustomText quantityText = null!;

    public Action<UIPartsThumbnailRewardListCell>? OnClick { get; set; }

    public void Setup(UserResource resource)
    {
        GameObjectUtility.DestroyInTransform(thumbnailRoots[0]);
        UIPartsThumbnail? thumbnail = UserResourceFactory.CreateThumbnail(
            resource, thumbnailRoots[0], UIPartsThumbnail.Size.L, UserResourceFactory.ResourceSetting.RewardDialogSetting);
        // The quantity has its own text in this cell and would otherwise appear twice.
        thumbnail?.VisibleInnerText = false;
        nameText.Content = UserResourceFactory.GetResourceName(resource);
        quantityText.Content = resource.quantity > 0 ? $"<size=28>× </size>{resource.quantity:N0}" : "";
    }

    public void Setup(MasterResourceBox box)
    {
        GameObjectUtility.DestroyInTransform(thumbnailRoots[0]);
        UserResourceFactory.CreateThumbnail(box, thumbnailRoots[0], UIPartsThumbnail.Size.L);
        nameText.Content = box.name ?? "";
        // Clears what a reward shown here earlier may have left.
        quantityText.Content = "";
    }
}
