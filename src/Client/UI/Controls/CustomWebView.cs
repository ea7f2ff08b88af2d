using System.Collections;
using System.Text;

namespace Velmo.UI;

/// <summary>Shows a web page as interface text: headings, paragraphs, lists, links and pictures. A link opens in the player's browser.</summary>
public sealed class CustomWebView : Component
{
    private const float FadeTime = 0.4f;

    [Part] private readonly SceneObject content = null!;
    private readonly WebRequestClient client = new();
    private Routine? loading;

    /// <summary>Shown in place of every page, for the gallery.</summary>
    internal static string? Example { get; set; }

    /// <summary>Off where the page's own title stands elsewhere.</summary>
    public bool ShowsTitle { get; set; } = true;

    /// <param name="page">A whole address, or a place on the game's web site, such as "rule/index.html". One that cannot be had leaves a line that says so.</param>
    public void Load(string page)
    {
        StopRoutine(loading);
        client.Close();
        GameObjectUtility.DestroyInTransform(content.Transform);
        this.GetComponent<CustomScrollRect>()!.Position = default;
        if (Example is null) loading = StartRoutine(LoadPage(page));
        else Fill(Example, new Uri(EnvironmentConfig.VelmoWebDomain));
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        CanvasGroup group = this.GetComponent<CanvasGroup>()!;
        group.Alpha = 0;
        group.FadeTo(1, FadeTime).On(this);
    }

    public void Hide() => SceneObject.SetActive(false);

    protected override void OnDestroyed() => client.Close();

    private IEnumerator LoadPage(string page)
    {
        Task servers = EnvironmentConfig.FindServers();
        while (!servers.IsCompleted) yield return null;

        var address = new Uri(new Uri(EnvironmentConfig.VelmoWebDomain), page);
        client.Get(address.AbsoluteUri);
        client.SendRequest();
        yield return client.WaitForResponse();
        bool isThere = client.ResultInfo?.HttpStatus == HttpResult.Status.Success;
        string text = isThere
            ? Encoding.UTF8.GetString(client.ResponseBytes)
            : $"<p>{WordingManager.Get("MSG_API_CONNECT_ERROR")}</p>";
        Fill(text, address);
    }

    private void Fill(string page, Uri address)
    {
        foreach ((WebPage.Kind kind, string text, string to) in WebPage.Read(page))
        {
            // A page has no business among the player's files.
            if (!Uri.TryCreate(address, to, out Uri? target) || !IsWeb(target) || (kind == WebPage.Kind.Title && !ShowsTitle)) continue;
            if (kind == WebPage.Kind.Picture) Templates.Create<WebPicture>(content).Load(target);
            else Add(kind, text, target);
        }

        if (content.Children.Count == 0) LogUtility.LogWarning("There is nothing to show on the page {0}", address.AbsolutePath);
    }

    private static bool IsWeb(Uri address) => address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps;

    private void Add(WebPage.Kind kind, string text, Uri to)
    {
        SceneObject part = Templates.Create($"Web{kind}", content);
        part.GetComponentInChildren<Text>()!.Content = text;
        part.GetComponent<Button>()?.OnClick.Add(() => ScreenManager.OpenPage(to.AbsoluteUri));
    }
}
