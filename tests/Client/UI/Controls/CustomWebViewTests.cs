namespace Velmo.Client.Tests;

public class CustomWebViewTests : WidgetTest
{
    public override void Dispose()
    {
        CustomWebView.Example = null;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void A_page_shows_no_files_of_the_player()
    {
        string picture = new Uri(Path.Combine(AppContext.BaseDirectory, "holiday.png")).AbsoluteUri;
        CustomWebView.Example = $"""<img src="{picture}"/><p>Hello</p>""";
        CustomWebView view = Make<CustomWebView>();
        view.Load("rule/index.html");
        Step(2);
        Assert.Equal("Hello", Assert.Single(view.GetComponentsInChildren<Text>()).Content);
        Assert.Empty(view.GetComponentsInChildren<RawImage>());
    }
}
