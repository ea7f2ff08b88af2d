namespace Velmo;

/// <summary>What opens the data on another device.</summary>
public sealed class InheritIPassSettingResultDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<InheritIPassSettingResultDialog>()!.Setup("8f31bd0274c6ea95", "MwwwwwwwwwwwMMM6");
}
