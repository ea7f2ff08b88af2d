namespace Velmo;

/// <summary>Somebody with a long name is about to arrive.</summary>
public sealed class InheritConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<InheritConfirmDialog>()!.InheritIDPassSetup("", "", new UserGamedata { name = "Lampwright", rank = 128 });
}
