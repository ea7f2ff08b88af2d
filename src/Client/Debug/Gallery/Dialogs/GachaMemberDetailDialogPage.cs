/*
 * Opens the member detail for the first gacha in master data without waiting for its setup to
 * finish.
 */
namespace Velmo;

/// <summary>The featured cards.</summary>
public sealed class GachaMemberDetailDialogPage : GachaDialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<GachaMemberDetailDialog>()!.Setup(Gacha).Forget();
}
