namespace Velmo;

/// <summary>One of the news, read.</summary>
public sealed class NewsItemPage : DialogPage
{
    private NewsDialog? dialog;

    /// <summary>Its text and picture come from the web site.</summary>
    public override bool IsReady => dialog?.GetComponentInChildren<WebPicture>() is not null;

    protected override void Open(ScreenManager manager)
    {
        dialog = manager.Show1ButtonDialog<NewsDialog>()!;
        dialog.Setup(1, NewsDialog.WindowType.Normal);
    }
}
