/*
 * Shows the colours of a design by colorId and keeps the chosen one as an index into that sorted
 * array. A click moves the mark and reports the colour; cells pass on clicks on locked colours
 * too, so the listener may receive one that cannot be worn.
 */
namespace Velmo;

/// <summary>Chooses one of the colours of a design.</summary>
public sealed class ChangeLiveCostumeColorDialog : Common2ButtonDialog
{
    [Part] private readonly ListView listView = null!;
    private MasterCostume3D[] colors = [];
    private int selectIndex;

    public Action<MasterCostume3D>? OnSelectColorChanged { get; set; }

    /// <summary>
    /// Null only when Setup was given no colours or has not run.
    /// </summary>
    public MasterCostume3D? SelectedColorCostume => colors.ElementAtOrDefault(selectIndex);

    public void Setup(List<MasterCostume3D> masters, int selectedCostume3DId)
    {
        colors = [.. masters.OrderBy(static it => it.colorId)];
        // An unknown id gives -1, which becomes 0, the first colour.
        selectIndex = Math.Max(0, Array.FindIndex(colors, it => it.id == selectedCostume3DId));
        listView.OnInstantiate = cell => ((ChangeLiveCostumeColorCell)cell).OnClick = OnClickCell;
        listView.Fill(colors, (ChangeLiveCostumeColorCell cell, MasterCostume3D costume) =>
        {
            cell.Setup(new ChangeLiveCostumeColorCell.ViewData(costume));
            cell.IsOn = costume == SelectedColorCostume;
        });
    }

    private void OnClickCell(ChangeLiveCostumeColorCell chosen)
    {
        selectIndex = chosen.CurrentIndex;
        listView.OnExcuteAllCell((cell, _) => ((ChangeLiveCostumeColorCell)cell).IsOn = cell == chosen);
        OnSelectColorChanged?.Invoke(SelectedColorCostume!);
    }
}
