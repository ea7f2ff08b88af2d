namespace Velmo;

/// <summary>Help as the menu opens it.</summary>
public sealed class SupportDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<SupportDialog>()!.Setup();
}
