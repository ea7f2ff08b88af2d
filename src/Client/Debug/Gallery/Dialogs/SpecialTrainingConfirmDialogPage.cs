namespace Velmo;

/// <summary>A card that has reached its highest level.</summary>
public sealed class SpecialTrainingConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<SpecialTrainingConfirmDialog>()!.Setup(FindCard(12).cardId);
}
