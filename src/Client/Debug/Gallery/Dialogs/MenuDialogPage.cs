namespace Velmo;

/// <summary>The menu as the header opens it.</summary>
public sealed class MenuDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<MenuDialog>()!.Setup();
}
