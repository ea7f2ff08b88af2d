/*
 * Lets the player choose how many of each boost item to use. Setup builds a row for each owned
 * item that the master data knows. A change in a row goes to OnChangeSelectedItem, which previews
 * the new boost count and sets the positive button, while OnGetItemSelectNumMax limits a row by
 * what the others already bring.
 */
namespace Velmo;

/// <summary>Chooses what to drink, and how much of it.</summary>
public sealed class BoostRecoveryMethodItemConfirmDialog : Common2ButtonDialog
{
    [Part] private readonly ListView listView = null!;
    [Part] private readonly BoostChange boostChange = null!;
    [Part] private readonly SceneObject nothing = null!;
    private UIPartsSelectNumberItemCell.ViewData[] cellDataList = [];

    public void Setup()
    {
        UserBoostItem[] owned = UserDataManager.Instance.BoostItemList ?? [];
        cellDataList = [.. owned.Select(static own => (own, master: MasterDataManager.Instance.GetMasterBoostItem(own.boostItemId)))
            .Where(static item => item.master is not null).Select(static item => ViewOf(item.master!, item.own.quantity))];
        nothing.SetActive(owned.Length == 0);
        // Set before Fill, so that the rows it creates get their callbacks.
        listView.OnInstantiate = cell =>
        {
            var row = (UIPartsSelectNumberItemCell)cell;
            (row.OnGetItemSelectNumMax, row.OnChangeSelectedItem) = (OnGetItemSelectNumMax, OnChangeSelectedItem);
        };
        listView.Fill(cellDataList, static (UIPartsSelectNumberItemCell cell, UIPartsSelectNumberItemCell.ViewData data) => cell.Setup(data));
        // Nothing is chosen yet, so the gain is 0 and the button starts disabled.
        OnChangeSelectedItem();
    }

    public int GetSelectedItemValue() => cellDataList.Sum(ValueOf);

    public UserBoostItemRequest CreateRequest() => new()
    {
        costs = [.. cellDataList.Select(static item => new UserBoostItemRequest.Cost
        {
            resourceId = item.ItemId, resourceType = UserResource.RESOURCE_TYPE_BOOST_ITEM, quantity = item.ItemSelectNum,
        })],
    };

    private static UIPartsSelectNumberItemCell.ViewData ViewOf(MasterBoostItem item, int owned) =>
        new(item.id, owned, item.name ?? "", item.recoveryValue, 0, showUnderLine: true)
        {
            UserResource = new UserResource(item.id, UserResource.RESOURCE_TYPE_BOOST_ITEM, 0, owned),
        };

    private static int ValueOf(UIPartsSelectNumberItemCell.ViewData item) => item.ItemSelectNum * item.ItemValue;

    /// <summary>The last one may bring more than there is room for. What is chosen already stays possible.</summary>
    private int OnGetItemSelectNumMax(UIPartsSelectNumberItemCell.ViewData item)
    {
        // The row's own share is taken out of the sum, so only the other rows use up room. With a
        // limit of 10, 7 boosts held and nothing else chosen, the room is 3, and an item worth 2
        // may be taken twice, since 1.5 is rounded up. The float keeps that fraction.
        float room = BoostChange.Most - BoostChange.Current - (GetSelectedItemValue() - ValueOf(item));
        int most = item.ItemValue > 0 ? (int)MathF.Ceiling(room / item.ItemValue) : 0;
        // Room can be negative when the other rows overshoot; the clamp then gives 0, and the
        // outer Max keeps the number already chosen.
        return Math.Max(Math.Clamp(most, 0, item.ItemNum), item.ItemSelectNum);
    }

    private void OnChangeSelectedItem() => positiveButton.Enabled = boostChange.Show(GetSelectedItemValue());
}
