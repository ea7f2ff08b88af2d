/*
 * Shows one received present in the reward dialog, with its picture and the same line of name and
 * quantity that the letters use.
 */
namespace Velmo;

/// <summary>A present that was just opened.</summary>
public sealed class PresentRewardCell : ListViewItem
{
    [Part] private readonly RectTransform icon = null!;
    [Part] private readonly CustomText name = null!;

    public void Setup(UserPresentData present)
    {
        // Without this a second Setup would add its thumbnail to the earlier one.
        GameObjectUtility.DestroyInTransform(icon);
        UserResourceFactory.CreateThumbnail(present.UserResource!, icon, UIPartsThumbnail.Size.L, default)?.VisibleInnerText = false;
        name.Content = LetterCell.GetLine(present.UserResource!);
    }
}
