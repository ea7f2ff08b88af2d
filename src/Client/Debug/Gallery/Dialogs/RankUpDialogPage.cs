/*
 * Opens a RankUpDialog on four fixed numbers instead of the player's data.
 */
namespace Velmo;

/// <summary>The player's own rank.</summary>
public sealed class RankUpDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<RankUpDialog>()!.Setup(27, 28, 4, 10);
}
