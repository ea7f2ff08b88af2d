/*
 * Fills a one-button dialog with the large thumbnail and the name of one UserResource.
 */
namespace Velmo;

/// <summary>Shows one thing with its name.</summary>
public sealed class CommonDetailDialog : Common1ButtonDialog
{
    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText itemText = null!;

    public void Setup(UserResource resource)
    {
        UserResourceFactory.CreateThumbnail(
            resource, thumbnailRoot, UIPartsThumbnail.Size.L, UserResourceFactory.ResourceSetting.RewardDialogSetting);
        // Escaped so that characters in the name are shown and not read as markup.
        itemText.Content = TextMarkup.Escape(UserResourceFactory.GetResourceName(resource));
    }
}
