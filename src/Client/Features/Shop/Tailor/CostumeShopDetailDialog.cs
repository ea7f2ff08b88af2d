namespace Velmo;

/// <summary>Asks before the tailor sews something. It answers yes when that is the player's, and stays open when it failed.</summary>
public sealed class CostumeShopDetailDialog : Common2ButtonDialog
{
    [Part] private readonly OfferedOutfit offer = null!;
    [Part] private readonly UserResourcePriceRow price = null!;
    private CostumeShopColorCell.ViewData data = null!;

    public void Setup(CostumeShopColorCell.ViewData viewData)
    {
        data = viewData;
        offer.Setup(viewData);
        positiveButton.Enabled = price.Setup(viewData.Price);
    }

    public override void OnClickOK() => APIExecutor.Instance.Execute(new PostUserCostume3DShopAPI(data.CostumeShopItem.id), OnAnswer);

    private void OnAnswer(APICore<EmptyRequest, UserCostume3DShopResponse> call)
    {
        if (call.CurrentState == APIState.SuccessComplete) base.OnClickOK();
    }
}
