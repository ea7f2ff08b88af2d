namespace Velmo.UI;

/// <summary>Something that is paid with: how many it takes, and how many the player has.</summary>
public sealed class UserResourcePriceCell : Component
{
    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText amount = null!;

    /// <summary>The player has enough.</summary>
    public bool IsValid { get; set; }

    public void Setup(UserResource userResource)
    {
        GameObjectUtility.DestroyInTransform(thumbnailRoot);
        if (UserResourceFactory.CreateThumbnail(userResource, thumbnailRoot, UIPartsThumbnail.Size.L, default) is UIPartsItemThumbnail thumbnail)
            thumbnail.VisibleInnerText = thumbnail.Interactable = true;

        int held = UserResourceFactory.GetHaveQuantity(userResource);
        IsValid = held >= userResource.quantity;
        amount.Content = $"<color={(IsValid ? ColorUtility.FONT_COLOR_CODE_BLACK : ColorUtility.FONT_COLOR_CODE_PINK)}>{held:N0}</color>";
    }
}
