/*
 * Lists the boost items with an amount to choose for each, and adds up the boosts they would give
 * back. Setup builds the rows, and a change in a row leads to UpdateRecoverValue, which renews the
 * total, the button and the preview. OK only opens a confirmation; when that is accepted, Recover
 * tells OnRecover the total and finishes this dialog.
 */
namespace Velmo;

/// <summary>Chooses what to drink to get boosts back. Whoever opens it lets them come.</summary>
public sealed class LiveBoostRecoverDialog : Common2ButtonDialog
{
    [Part] private readonly ListView listView = null!;
    [Part] private readonly UIPartsNumberChanger liveBoostNumberChanger = null!;
    private UIPartsSelectNumberItemCell.ViewData[] cellDataList = [];
    private int recoverVaule;

    /// <summary>Told how many boosts are to come.</summary>
    public Action<int>? OnRecover { get; set; }

    private static int CurrentBoost => UserDataManager.Instance.CurrentBoost;

    private CustomButton recoverButton => positiveButton;

    public void Setup()
    {
        MasterBoostItem[] items = MasterDataManager.Instance.GetMasterBoostItems() ?? [];
        // The line divides rows, so the last one has none.
        cellDataList = [.. items.Select((item, i) => ViewOf(item, showUnderLine: i < items.Length - 1))];
        // Set before Fill, so that the cells it creates get their callbacks.
        listView.OnInstantiate = cell =>
        {
            var row = (UIPartsSelectNumberItemCell)cell;
            (row.OnGetItemSelectNumMax, row.OnChangeSelectedItem) = (OnGetItemSelectNumMax, UpdateRecoverValue);
        };
        listView.Fill(cellDataList, static (UIPartsSelectNumberItemCell cell, UIPartsSelectNumberItemCell.ViewData data) => cell.Setup(data));
        UpdateRecoverValue();
    }

    /// <summary>
    /// The base is not called here, so this dialog waits beneath the confirmation until Recover
    /// calls it.
    /// </summary>
    public override void OnClickOK() => ScreenManager.Instance
        .Show2ButtonDialog<LiveBoostRecoverConfirmDialog>("WORD_LIVE_BOOST_RECOVER", "", "WORD_RECOVER", "WORD_CANCEL", Recover, null)
        ?.Setup(recoverVaule);

    private static UIPartsSelectNumberItemCell.ViewData ViewOf(MasterBoostItem item, bool showUnderLine)
    {
        // An item the player has no entry for is listed with a quantity of 0.
        int owned = UserDataManager.Instance.BoostItemList?.FirstOrDefault(it => it.boostItemId == item.id)?.quantity ?? 0;
        return new(item.id, owned, item.name ?? "", item.recoveryValue, 0, showUnderLine)
        {
            UserResource = new UserResource { resourceType = UserResource.RESOURCE_TYPE_BOOST_ITEM, resourceId = item.id, quantity = owned },
        };
    }

    private static int ValueOf(UIPartsSelectNumberItemCell.ViewData item) => item.ItemSelectNum * item.ItemValue;

    /// <summary>Never more than the player can hold.</summary>
    private int OnGetItemSelectNumMax(UIPartsSelectNumberItemCell.ViewData item)
    {
        // Keeps the division below from meeting a zero.
        if (item.ItemValue == 0) return 0;
        // The row's own share is taken out of the total, because the result limits its whole
        // amount, not what can be added. With a limit of 10, 3 boosts held, a total of 4 and 2 of
        // them from this row, the room is 5; at 2 boosts an item that allows 2.
        int room = MasterDataManager.Instance.GetMasterConfigToInt(MasterConfig.BOOST_MAX_COUNT) - CurrentBoost - (recoverVaule - ValueOf(item));
        // A negative room, when the player already holds more than the limit, gives 0.
        return Math.Clamp(room / item.ItemValue, 0, item.ItemNum);
    }

    private void UpdateRecoverValue()
    {
        recoverVaule = cellDataList.Sum(ValueOf);
        recoverButton.Enabled = recoverVaule > 0;
        liveBoostNumberChanger.SetUp(CurrentBoost, CurrentBoost + recoverVaule);
    }

    private void Recover()
    {
        OnRecover?.Invoke(recoverVaule);
        base.OnClickOK();
    }
}
