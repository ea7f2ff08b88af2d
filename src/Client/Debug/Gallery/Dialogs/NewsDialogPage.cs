namespace Velmo;

/// <summary>The news as the menu opens them.</summary>
public sealed class NewsDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<NewsDialog>()!.Setup();
}
