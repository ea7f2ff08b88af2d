namespace Velmo;

/// <summary>The two ways to another device.</summary>
public sealed class InheritTopDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<InheritTopDialog>()!.Setup(InheritMode.Setting);
}
