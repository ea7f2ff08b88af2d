/*
 * Fills one list entry with an exchange offer: Setup keeps the data, shows the card with its name,
 * then the price. A tap passes the cell itself to OnClick, whose handler reads the offer back from
 * Data.
 */
namespace Velmo;

/// <summary>A card on the wall, with its price.</summary>
public sealed class GachaItemExchangeCell : ListViewItem
{
    [Part] private readonly SceneObject thumbnailRoot = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly UITextureLoader costImage = null!;
    [Part] private readonly CustomText costNumText = null!;
    private UIPartsCardThumbnailXL? thumbnail;

    public ViewData? Data { get; private set; }

    public Action<GachaItemExchangeCell>? OnClick { get; set; }

    public void Setup(ViewData data)
    {
        Data = data;
        if (GachaUtility.GetCeilCard(data.MasterGachaCeilExchange) is { } card) ShowCard(card);
        int gachaId = data.MasterGachaCeilExchangeSummary.gachaId;
        costImage.Load(AssetBundleNames.GetGachaItemThumbnailName(), MasterDataManager.Instance.GetMasterGachaCeilItemByGachaId(gachaId)?.assetbundleName ?? "");
        // N0 groups the digits, and an offer without a cost gives an empty text, since null
        // formats to nothing.
        costNumText.Content = $"{data.MasterGachaCeilExchange.gachaCeilExchangeCost?.quantity:N0}";
    }

    public void OnClickCell() => OnClick?.Invoke(this);

    private void ShowCard(UserResource card)
    {
        // Made on first need and then kept, so a cell that is set up again refills its thumbnail
        // instead of stacking a second one.
        thumbnail ??= Templates.Create<UIPartsCardThumbnailXL>(thumbnailRoot);
        thumbnail.Setup(card);
        thumbnail.ShowStarsAlone();
        thumbnail.Interactable = false;
        MasterCard? master = MasterDataManager.Instance.GetMasterCard(card.resourceId);
        // Prefix above, singer below. Without a singer the text is emptied, so no earlier name
        // stays in a cell that is filled again.
        itemNameText.Content = MasterDataManager.Instance.GetMasterGameCharacter(master?.characterId ?? 0) is { } singer ? $"{master!.prefix}\n{singer.FullName}" : "";
    }

    public sealed record ViewData(MasterGachaCeilExchangeSummary MasterGachaCeilExchangeSummary, MasterGachaCeilExchange MasterGachaCeilExchange);
}
