namespace Velmo;

/// <summary>The name that would go on the poster.</summary>
public sealed class TutorialUnitConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<TutorialUnitConfirmDialog>()!.Setup(UnitType.mastnine);
}
