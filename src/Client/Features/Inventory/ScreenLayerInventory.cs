/*
 * Shows the player's belongings on two tabs, each with its own list view. OnCreated ties the taps
 * on cells to their dialogs, OnInitComponent sets up the tabs, and Show refills the visible list
 * at the start and after each change of tab. A tapped cell is found again by its index, so the
 * lists behind the views must keep the order in which they were filled.
 */
namespace Velmo;

/// <summary>The player's belongings: things on shelves, and what stands in the town.</summary>
public sealed class ScreenLayerInventory : ScreenLayer
{
    /// <summary>Of a thing on the shelf, and of one in the town.</summary>
    private const float ItemWidth = 268, AreaItemWidth = 664;

    /// <summary>At least so much is free beside the shelves.</summary>
    private const float Edge = 48;

    [Part] private readonly UIPartsTabList tabList = null!;
    [Part] private readonly ListView itemView = null!;
    [Part] private readonly ListView areaItemView = null!;
    [Part] private readonly SceneObject effectButton = null!;
    [Part] private readonly SceneObject nothing = null!;
    /// <summary>
    /// What itemView was last filled from; taps look up their index here.
    /// </summary>
    private List<InventoryItemData.Setting> items = [];
    private PageType currentPage;

    private enum PageType
    {
        Item = 0,
        AreaItem = 1,
    }

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>
    /// Read afresh from the user data at each use, not kept like the items.
    /// </summary>
    private static List<MasterAreaItemLevel> AreaItems => UserDataManager.Instance.AreaItemEffectList ?? [];

    public void OnClickAreaItemDetailButton() => Manager.Show1ButtonDialog<InventoryAreaItemEffectDialog>()?.Setup();

    protected override void OnCreated()
    {
        base.OnCreated();
        // The index is read at the tap, not when the cell is made, so a cell that has moved to
        // another entry still opens the right one.
        itemView.OnInstantiate = cell => cell.GetComponent<CustomButton>()!.OnClick.Add(() => Tell(items[cell.CurrentIndex]));
        areaItemView.OnInstantiate = cell => cell.GetComponent<CustomButton>()!.OnClick.Add(
            () => Manager.Show1ButtonDialog<InventoryItemDetailDialog>()?.AreaItemSetup(AreaItems[cell.CurrentIndex]));
    }

    protected override void OnInitComponent()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        Manager.OnBackUIScreenOverride = Manager.GoHome;
        UIPartsTabListTextCell.TextViewData[] tabs =
        [
            new((int)PageType.Item, WordingManager.Get("WORD_ITEM")), new((int)PageType.AreaItem, WordingManager.Get("WORD_AREA_ITEM_NL")),
        ];
        // The page's number is used as an index, so the tabs must stand in the order of the
        // PageType values.
        tabList.Initialize(tabs, tabs[(int)currentPage]);
        tabList.OnSelectCell = tab =>
        {
            currentPage = (PageType)tab.Id;
            Show();
        };
        Show();
    }

    protected override void OnWillExit()
    {
        // The override belongs to the shared manager and would otherwise still lead home from the
        // next screen.
        Manager.OnBackUIScreenOverride = null;
        base.OnWillExit();
    }

    private static void Tell(InventoryItemData.Setting item) => Manager.Show1ButtonDialog<ItemDetailDialog>()?.Setup(item.Resource, item.Description);

    /// <summary>As many in a row as there is room for, and the rows in the middle.</summary>
    private static void Spread(ListView list, float cellWidth)
    {
        float room = ((RectTransform)list.Transform).Size.X, pitch = cellWidth + list.HorizontalSpacing;
        // A row of n cells has only n - 1 gaps, so one spacing is added to the room. With room
        // 1800 and spacing 12 the pitch is 280: 1716 / 280 gives 6 columns, and the left padding
        // is (1800 - 1680 + 12) / 2 = 66. Where not even one cell fits, one column is still kept,
        // and the padding may fall below Edge.
        list.ColumnCount = Math.Max(1, (int)((room - 2 * Edge + list.HorizontalSpacing) / pitch));
        list.Padding = list.Padding with { Left = (room - list.ColumnCount * pitch + list.HorizontalSpacing) / 2 };
    }

    private void Show()
    {
        Spread(itemView, ItemWidth);
        Spread(areaItemView, AreaItemWidth);
        bool isItems = currentPage == PageType.Item;
        itemView.SceneObject.SetActive(isItems);
        areaItemView.SceneObject.SetActive(!isItems);
        effectButton.SetActive(!isItems);
        items = InventoryItemData.Create();
        if (isItems) itemView.Fill(items, static (InventoryCell cell, InventoryItemData.Setting item) => cell.Setup(item));
        else areaItemView.Fill(AreaItems, static (InventoryAreaItemCell cell, MasterAreaItemLevel effect) => cell.Setup(effect));
        // The shelf always holds the two coins, so this can only appear on the town tab.
        nothing.SetActive((isItems ? items.Count : AreaItems.Count) == 0);
    }
}
