namespace Velmo;

/// <summary>One of the news, read.</summary>
public sealed class NewsItemPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<NewsDialog>()!.Setup(1, NewsDialog.WindowType.Normal);
}
