namespace Velmo;

/// <summary>The movie of the first draw.</summary>
public sealed class GachaMovieDialogPage : GachaDialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<GachaMovieDialog>()!.Setup(Gacha);
}
