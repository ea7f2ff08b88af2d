/*
 * Feeds a web view with a page from the static Example and looks at the texts, pictures and link
 * buttons it builds. Example has to be set before Load, and two steps pass before the children are
 * read.
 */
namespace Velmo.Client.Tests;

public class CustomWebViewTests : WidgetTest
{
    public override void Dispose()
    {
        // Example is static and would otherwise reach into the tests that follow.
        CustomWebView.Example = null;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void A_page_shows_no_files_of_the_player()
    {
        // An absolute file address, as a page might use it to reach the disk. It must give no
        // picture, while the paragraph beside it still appears.
        string picture = new Uri(Path.Combine(AppContext.BaseDirectory, "holiday.png")).AbsoluteUri;
        CustomWebView.Example = $"""<img src="{picture}"/><p>Hello</p>""";
        CustomWebView view = Make<CustomWebView>();
        view.Load("rule/index.html");
        Step(2);
        Assert.Equal("Hello", Assert.Single(view.GetComponentsInChildren<Text>()).Content);
        Assert.Empty(view.GetComponentsInChildren<RawImage>());
    }

    [Fact]
    public void A_page_becomes_texts_and_its_links_open_in_the_browser()
    {
        CustomWebView.Example = """
            <title>Not shown</title><h1>Elsewhere</h1><ul><li>Ropes</li></ul><p>Read <a href="/rule/index.html">the rules</a></p>
            <p><a href="javascript:alert(1)">Never</a></p><p><a href="/news/1.html">Alone</a></p>
            """;
        CustomWebView view = Make<CustomWebView>();
        view.ShowsTitle = false;
        view.Load("news/1.html");
        Step(2);
        // A paragraph with a link in it gives its full text and then the link by itself; one that
        // is nothing but a link gives a single text. The javascript link vanishes, and so does the
        // heading, as ShowsTitle is off.
        Assert.Equal(["Ropes", "Read the rules", "the rules", "Alone"], view.GetComponentsInChildren<Text>().Select(static it => it.Content));

        List<string> opened = [];
        Func<string, bool> before = Browser.Opener;
        // The opener is static too: it is swapped so that no browser starts, and put back after
        // the clicks.
        Browser.Opener = address =>
        {
            opened.Add(address);
            return true;
        };
        foreach (CustomButton link in view.GetComponentsInChildren<CustomButton>()) link.OnClick.Invoke();
        Browser.Opener = before;
        // The addresses begin with the domain of the game, which is cut off here; the links of the
        // page were relative to it.
        Assert.Equal(["rule/index.html", "news/1.html"], opened.Select(static it => it[EnvironmentConfig.VelmoWebDomain.Length..]));
    }
}
