/*
 * Shows the copy notice with the same fixed pair of strings that
 * InheritIPassSettingResultDialogPage passes.
 */
namespace Velmo;

/// <summary>The same, copied.</summary>
public sealed class InheritIPassClipBoardDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<InheritIPassClipBoardDialog>()!.Setup("8f31bd0274c6ea95", "MwwwwwwwwwwwMMM6");
}
