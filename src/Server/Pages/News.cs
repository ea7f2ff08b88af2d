using System.Globalization;
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Velmo.Server;

/// <summary>
/// The news, each a page in "news": its number is the name of its file, and its head tells the rest, such as
/// "&lt;meta name="news" content="normal music 2026-12-01 banner_music"&gt;": where it is listed, its mark, its day, and perhaps its banner.
/// </summary>
internal static partial class News
{
    private const string Folder = "news/";

    private static readonly UserNews[] All = Read();

    /// <summary>What is out already, the newest first.</summary>
    /// <param name="site">What opens outside of the game needs its whole address.</param>
    public static UserNews[] At(long now, string site) =>
        [.. from news in All where news.startAt <= now select news.informationType == UserNews.TYPE_CONTENT ? OnSite(news, site) : news];

    private static UserNews[] Read()
    {
        UserNews[] news =
        [
            .. Pages.Names.Where(name => name.StartsWith(Folder, StringComparison.Ordinal)).Select(Read)
                .OrderByDescending(item => item.startAt).ThenByDescending(item => item.id),
        ];
        for (int place = 0; place < news.Length; place++) news[place].seq = place + 1;
        return news;
    }

    private static UserNews OnSite(UserNews news, string site) => new()
    {
        id = news.id,
        seq = news.seq,
        informationType = news.informationType,
        informationTag = news.informationTag,
        title = news.title,
        path = site + news.path,
        startAt = news.startAt,
        bannerAssetbundleName = news.bannerAssetbundleName,
    };

    private static UserNews Read(string name)
    {
        string page = Encoding.UTF8.GetString(Pages.Read(name));
        Match head = Head().Match(page);
        return new UserNews
        {
            id = int.Parse(Path.GetFileNameWithoutExtension(name), CultureInfo.InvariantCulture),
            informationType = head.Groups["type"].Value,
            informationTag = head.Groups["tag"].Value,
            startAt = DateTimeOffset.Parse(head.Groups["day"].Value, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).ToUnixTimeMilliseconds(),
            title = WebUtility.HtmlDecode(Title().Match(page).Groups[1].Value),
            path = name,
            bannerAssetbundleName = head.Groups["banner"].Value,
        };
    }

    [GeneratedRegex("""<meta name="news" content="(?<type>\S+) (?<tag>\S+) (?<day>[\d-]+) ?(?<banner>\S*)">""")]
    private static partial Regex Head();

    [GeneratedRegex("<title>(.*?)</title>")]
    private static partial Regex Title();
}
