namespace Velmo;

/// <summary>The page of one item.</summary>
public sealed partial class NewsDialog
{
    [Part] private readonly SceneObject webPageRoot = null!;
    [Part] private readonly CustomWebView webView = null!;
    [Part] private readonly CustomText webPageTitle = null!;
    [Part] private readonly CustomText webPageDate = null!;
    [Part] private readonly NewsTag webPageTag = null!;

    /// <summary>All marks of new items turn with this one.</summary>
    [Part] private readonly TweenRotation masterTween = null!;

    /// <summary>Leads back to the list.</summary>
    public void OnClickFinishedWebPage()
    {
        forceOpenedNewsId = 0;
        webView.Hide();
        ShowList(List.GetContentPosition());
    }

    /// <summary>What belongs to the contents lies outside of the game.</summary>
    private void Open(CellViewData item)
    {
        if (item.Page == Page.Contents)
        {
            ScreenManager.OpenPage(item.Url);
            return;
        }

        readHistory.NewsIds!.Add(item.Id);
        listRoot.SetActive(false);
        webPageRoot.SetActive(true);
        webView.Show();
        webView.Load(item.Url);
        webPageTitle.Content = item.NoticeText;
        webPageDate.Content = item.DateText;
        webPageTag.TagType = item.TagType;
    }
}
