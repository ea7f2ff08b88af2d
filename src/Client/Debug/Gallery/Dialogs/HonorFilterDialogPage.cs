/*
 * Opens the title filter with its two bonus switches set differently, so both states are seen at
 * once.
 */
namespace Velmo;

/// <summary>Titles with a bonus alone.</summary>
public sealed class HonorFilterDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<HonorFilterDialog>()!.Setup(new(BonusON: true, BonusOFF: false));
}
