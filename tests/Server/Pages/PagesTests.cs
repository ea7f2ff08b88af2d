/*
 * Reads the server's web pages over plain HTTP, without a signed-in player, and compares them with
 * what was asked for or with what the player data says of them. One test sends markup in an
 * address, the other follows the news and home banners of a fresh player to their pages.
 */
namespace Velmo.Server.Tests;

public sealed class PagesTests : ServerTest
{
    [Fact]
    public async Task What_an_address_says_stands_on_the_page_as_text()
    {
        // The player id is "</textarea><script>" in percent encoding. The one real closing tag has
        // to come after it, or the address could end the text field early.
        string page = await Get("contact/index.html?contact_type=request&player_id=%3C%2Ftextarea%3E%3Cscript%3E");
        Assert.Contains("contact type: request\nplayer id: &lt;/textarea&gt;&lt;script&gt;</textarea>", page);
    }

    [Fact]
    public async Task News_come_from_their_pages_and_what_opens_outside_has_a_whole_address()
    {
        Clock.Now = new DateTimeOffset(2027, 1, 1, 0, 0, 0, TimeSpan.Zero);
        UserDataAll data = await (await Join()).Data();
        UserNews[] news = data.userNews!;
        Assert.Equal(Enumerable.Range(1, news.Length), news.Select(static it => it.seq));
        Assert.Equal(news.Select(static it => it.startAt).OrderDescending(), news.Select(static it => it.startAt));
        foreach (UserNews item in news)
        {
            // News of this type carry the whole address, others a path below it. Get puts the
            // address in front itself, so it is cut off here first.
            bool isOutside = item.informationType == UserNews.TYPE_CONTENT;
            Assert.Equal(isOutside, item.path!.StartsWith(Server.Address, StringComparison.Ordinal));
            Assert.Contains($"<h1>{item.title}</h1>", await Get(isOutside ? item.path[Server.Address.Length..] : item.path));
        }

        // What home invites to can be read, and nothing there is still to be built.
        Assert.DoesNotContain(data.userHomeBanners!, static banner => banner.TransitionDestinationType == TransitionDestinationType.@event);
        Assert.All(data.userHomeBanners!.Where(static banner => banner.TransitionDestinationType == TransitionDestinationType.information),
            banner => Assert.Contains(news, item => item.id == banner.transitionDestinationId));
    }

    private async Task<string> Get(string page)
    {
        using var http = new HttpClient();
        return await http.GetStringAsync($"{Server.Address}{page}", TestContext.Current.CancellationToken);
    }
}
