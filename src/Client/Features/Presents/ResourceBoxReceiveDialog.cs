/*
 * Lists resource boxes in a dialog with one button, one cell for each box in the order given.
 */
namespace Velmo;

/// <summary>Whole boxes that the player got.</summary>
public sealed class ResourceBoxReceiveDialog : Common1ButtonDialog
{
    [Part] private readonly ListView listView = null!;

    public void Setup(IReadOnlyList<MasterResourceBox> itemList) =>
        listView.Fill(itemList, static (ResourceBoxReceiveCell cell, MasterResourceBox box) => cell.Setup(box));
}
