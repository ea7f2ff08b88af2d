namespace Velmo;

/// <summary>Offers to put on at once what the tailor has just sewn.</summary>
public sealed class CostumeShopWearDialog : Common2ButtonDialog
{
    [Part] private readonly OfferedOutfit offer = null!;
    private CostumeShopColorCell.ViewData data = null!;
    private string unit = "";

    /// <param name="unitType">In which unit it is worn.</param>
    public void Setup(CostumeShopColorCell.ViewData viewData, UnitType unitType)
    {
        (data, unit) = (viewData, unitType.ToString());
        offer.Setup(viewData);
    }

    /// <summary>A part that was not bought stays as it is worn.</summary>
    public override void OnClickOK()
    {
        (int head, int body) = CostumeUtility.GetWornParts(data.Character.id, unit);
        var request = new UserCharacterCostume3DRequest
        {
            headCostume3dId = data.CostumeShopItem.headCostume3dId is not 0 and var newHead ? newHead : head,
            bodyCostume3dId = data.CostumeShopItem.bodyCostume3dId is not 0 and var newBody ? newBody : body,
        };
        APIExecutor.Instance.Execute(new PutUserCharacterCostume3DAPI(data.Character.id, unit, request), OnAnswer);
    }

    private void OnAnswer(APICore<UserCharacterCostume3DRequest, SuiteUserCommonResponse> call)
    {
        if (call.CurrentState == APIState.SuccessComplete) base.OnClickOK();
    }
}
