namespace Velmo;

/// <summary>Which songs are shown, and in which order.</summary>
public sealed class MusicSelectFilterDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<MusicSelectFilterDialog>()!.Setup(
        default, default, MusicSelectFilterDialog.PageIndex.Filter, static (_, _) => { });
}
