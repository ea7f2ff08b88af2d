namespace Velmo;

/// <summary>An item of the news as it is listed.</summary>
/// <param name="AssetBundleName">Of the banner; may be empty.</param>
public sealed record CellViewData(
    int Id, string Url, NewsDialog.Page Page, string AssetBundleName, string NoticeText, long Date, TagType TagType, string NoticeType)
{
    public string DateText => Dates.DayAndTime(Date);

    /// <summary>An item that leads nowhere, or belongs nowhere, is left out.</summary>
    public static CellViewData? TryCreate(UserNews news)
    {
        NewsDialog.Page? page = news.informationType switch
        {
            UserNews.TYPE_NEWS => NewsDialog.Page.Notice,
            UserNews.TYPE_BUG => NewsDialog.Page.Bug,
            UserNews.TYPE_CONTENT => NewsDialog.Page.Contents,
            _ => null,
        };
        if (page is null || string.IsNullOrEmpty(news.path))
        {
            LogUtility.LogError("The news {0} of the type \"{1}\" cannot be shown: \"{2}\"", news.id, news.informationType ?? "", news.path ?? "");
            return null;
        }

        string url = page == NewsDialog.Page.Contents ? news.path : EnvironmentConfig.VelmoWebDomain + news.path;
        return new CellViewData(
            news.id, url, page.Value, news.bannerAssetbundleName ?? "", news.title ?? "", news.startAt, NewsTag.TypeOf(news.informationTag),
            news.informationType!);
    }
}
