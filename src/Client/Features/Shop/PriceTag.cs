namespace Velmo;

/// <summary>One thing that something costs, and how much of it. Whoever lacks it sees that at once.</summary>
public sealed class PriceTag : Component
{
    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText amount = null!;

    public void Setup(UserResource cost)
    {
        if (UserResourceFactory.CreateThumbnail(cost, thumbnailRoot, UIPartsThumbnail.Size.L, default) is UIPartsItemThumbnail picture)
            picture.VisibleInnerText = picture.Interactable = false;
        amount.Content = UserResourceFactory.GetHaveQuantity(cost) >= cost.quantity
            ? $"{cost.quantity:N0}"
            : $"<color={ColorUtility.FONT_COLOR_CODE_PINK}>{cost.quantity:N0}</color>";
    }
}
