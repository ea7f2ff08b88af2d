/*
 * Fills a list view with tabs and keeps the one chosen entry. Initialize stores the entries and
 * the choice, then has the list create its cells, each of which passes through SetupCell. A cell's
 * click comes back to OnSelect, which redraws the cells and then tells OnSelectCell.
 */
namespace Velmo.UI;

/// <summary>Tabs in a column, of which one is chosen.</summary>
public sealed class UIPartsTabList : Component
{
    public const int BASIC_TAB_CELL_HEIGHT = 112;

    [Part] private readonly ListView listView = null!;
    [Part] private readonly SceneObject? backPanel = null;
    private UIPartsTabListCellBase.ViewData[] cellDataList = [];
    private UIPartsTabListCellBase.ViewData? selectCellData;

    public Action<UIPartsTabListCellBase.ViewData>? OnSelectCell { get; set; }

    /// <summary>A tab shows an entry: the place to add a badge or a lock.</summary>
    public Action<UIPartsTabListCellBase, int>? OnSetupCell { get; set; }

    public ListView ListView => listView;

    public bool VisibleBackPanel { get => backPanel is { ActiveSelf: true }; set => backPanel?.SetActive(value); }

    /// <summary>
    /// The choice is compared by reference, so selectData must be one of the objects in datas; an
    /// equal Id is not enough. Null marks no entry as chosen. OnSelectCell is not called for this
    /// first choice.
    /// </summary>
    public void Initialize(UIPartsTabListCellBase.ViewData[] datas, UIPartsTabListCellBase.ViewData? selectData)
    {
        (cellDataList, selectCellData) = (datas, selectData);
        listView.OnInstantiate = null;
        listView.OnCreateCell = SetupCell;
        listView.CreateViewItem(datas.Length);
    }

    /// <summary>Puts so many tabs in the middle of the screen's height.</summary>
    public void SetupMiddleAlign(int cellCount)
    {
        // With a height of 1080 and 5 tabs, 1080 - 560 leaves 520, and 260 goes above them.
        float room = ScreenManager.Instance.ContentSize.Y - cellCount * BASIC_TAB_CELL_HEIGHT;
        listView.Padding = listView.Padding with { Top = MathF.Truncate(room * 0.5f) };
    }

    public void OnSelect(UIPartsTabListCellBase.ViewData data)
    {
        // Choosing the present entry again does nothing, not even the callback.
        if (data == selectCellData) return;
        selectCellData = data;
        listView.OnExcuteAllCell((cell, _) => ShowSelection((UIPartsTabListCellBase)cell));
        OnSelectCell?.Invoke(data);
    }

    public void OnExcuteAllCell(Action<UIPartsTabListCellBase, int> callback) =>
        listView.OnExcuteAllCell((cell, slot) => callback((UIPartsTabListCellBase)cell, slot));

    private void SetupCell(ListViewItem item, int index)
    {
        var cell = (UIPartsTabListCellBase)item;
        // Comes first: it sets the Data that ShowSelection compares, and clears the badge, which
        // OnSetupCell may then switch on.
        cell.Setup(cellDataList[index], OnSelect);
        ShowSelection(cell);
        OnSetupCell?.Invoke(cell, index);
    }

    private void ShowSelection(UIPartsTabListCellBase cell)
    {
        if (cell.Data == selectCellData) cell.ChangeSelectDisplay();
        else cell.ChangeNotSelectedDisplay();
    }
}
