/*
 * Shows four of boost item 1 with a description written in place, whose line break spreads it over
 * two lines.
 */
namespace Velmo;

/// <summary>A thing that can be used.</summary>
public sealed class ItemDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager
        .Show1ButtonDialog<ItemDetailDialog>()!
        .Setup(new UserResource(1, "boost_item", 0, 4), "Gives back ten boosts.\nIt keeps for as long as you like.");
}
