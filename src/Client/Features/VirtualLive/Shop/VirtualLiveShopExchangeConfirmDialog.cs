/*
 * Shows an offer with its price and sends the purchase when the player agrees. SetUp takes one of
 * two paths: a price in paid crystals is fixed, and otherwise the player chooses between coins and
 * crystals. The choice is kept in costResourceType, which OnClickOK sends with the ids of the shop
 * and the offer. Only when the server has agreed does OnFinishAPI pass the yes on to the base.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Asks before something for avatars is bought, and with what it is paid. It answers yes when it is the player's.</summary>
public sealed class VirtualLiveShopExchangeConfirmDialog : Common2ButtonDialog
{
    private const float WindowWidth = 1120, HeightForJewels = 715, HeightForChoice = 964;

    [Part] private readonly UIPartsItemThumbnail thumbnail = null!;
    [Part] private readonly CustomText itemText = null!;
    [Part] private readonly SceneObject costPaidJewelRoot = null!;
    [Part] private readonly CustomText costPaidJewelText = null!;
    [Part] private readonly CustomText havePaidJewelText = null!;
    [Part] private readonly SceneObject costCoinOrJewelRoot = null!;
    [Part] private readonly CustomIndexToggleGroup cellGroup = null!;
    [Part] private readonly VirtualLiveShopExchangeConfirmCell coinCell = null!;
    [Part] private readonly VirtualLiveShopExchangeConfirmCell jewelCell = null!;
    private VirtualLiveShopCell.ViewData viewData = null!;
    /// <summary>
    /// The default is what the fixed price is paid with: on that path SetUp returns before
    /// OnChangedCell is hooked up.
    /// </summary>
    private string costResourceType = UserResource.RESOURCE_TYPE_PAID_JEWEL;

    /// <summary>What the player has, in red when it is not enough.</summary>
    public static string Held(int held, int cost) => string.Create(
        CultureInfo.InvariantCulture, $"<color={(held < cost ? ColorUtility.FONT_COLOR_CODE_PINK : ColorUtility.FONT_COLOR_CODE_BLACK)}>{held:N0}</color>");

    public void SetUp(VirtualLiveShopCell.ViewData data)
    {
        viewData = data;
        thumbnail.SetUp(data.Resource);
        itemText.Content = data.Name;
        costPaidJewelRoot.SetActive(data.IsCostPaidJewel);
        costCoinOrJewelRoot.SetActive(!data.IsCostPaidJewel);
        ChangeWindowSize(WindowWidth, data.IsCostPaidJewel ? HeightForJewels : HeightForChoice, 0, 0);
        MasterVirtualShopItem item = data.MasterVirtualShopItem;
        if (item.costPaidJewel is { } cost)
        {
            int held = UserDataManager.Instance.information?.userGamedata?.chargedCurrency?.paid ?? 0;
            costPaidJewelText.Content = cost.ToString("N0", CultureInfo.InvariantCulture);
            havePaidJewelText.Content = Held(held, cost);
            // Exactly the price is enough: 500 held for 500 enables the button, and Held leaves
            // the number black.
            positiveButton.Enabled = held >= cost;
            return;
        }

        coinCell.SetUp(VirtualLiveShopExchangeConfirmCell.CostType.VirtualCoin, item.costVirtualCoin ?? 0);
        jewelCell.SetUp(VirtualLiveShopExchangeConfirmCell.CostType.Jewel, item.costJewel ?? 0);
        // Comes after both cells are set up, since OnChangedCell reads their IsEnough, and before
        // the first index is set, so that a change raised by that is not missed.
        cellGroup.OnSelectedIndexChanged += OnChangedCell;
        // Coins go first unless only crystals suffice: 100 coins and 900 crystals against prices
        // of 300 each start at 1. If neither suffices, it starts at 0.
        cellGroup.InitializeSelectIndex(jewelCell.IsEnough && !coinCell.IsEnough ? 1 : 0);
    }

    /// <summary>
    /// The base is not called here, since its yes would come before the server's answer.
    /// </summary>
    public override void OnClickOK() => APIExecutor.Instance.Execute(
        new PostUserVirtualShopAPI(viewData.UserVirtualShopItem.virtualShopId, viewData.MasterVirtualShopItem.id, costResourceType), OnFinishAPI);

    private void OnChangedCell(int index)
    {
        // Index 0 is coins and anything else crystals, the same order as in SetUp.
        positiveButton.Enabled = (index == 0 ? coinCell : jewelCell).IsEnough;
        costResourceType = index == 0 ? UserResource.RESOURCE_TYPE_VIRTUAL_COIN : UserResource.RESOURCE_TYPE_JEWEL;
    }

    private void OnFinishAPI(APICore<EmptyRequest, UserVirtualShopResponse> call)
    {
        // Anything but success leaves the dialog without an answer.
        if (call.CurrentState != APIState.SuccessComplete) return;
        UIUtility.ShowRewardDialog(call.Response?.userResources, "WORD_COMPLETE_PURCHASE", WordingManager.Get("MSG_WHERE_TO_WEAR"), null, null);
        base.OnClickOK();
    }
}
