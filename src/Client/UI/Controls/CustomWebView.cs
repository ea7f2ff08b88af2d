using System.Collections;
using System.Text;

namespace Velmo.UI;

/// <summary>Shows a web page as interface text: headings, paragraphs, links and pictures. A link opens in the player's browser.</summary>
public sealed class CustomWebView : Component
{
    [Part] private readonly SceneObject content = null!;
    private Routine? loading;

    /// <summary>Shown in place of every page, for the gallery.</summary>
    internal static string? Example { get; set; }

    /// <param name="page">On the game's web site, such as "rule/index.html". One that cannot be had leaves a line that says so.</param>
    public void Load(string page)
    {
        StopRoutine(loading);
        foreach (SceneObject old in content.Children.ToArray()) old.Destroy();
        if (Example is null) loading = StartRoutine(LoadPage(page));
        else Show(Example, new Uri(EnvironmentConfig.VelmoWebDomain));
    }

    private IEnumerator LoadPage(string page)
    {
        Task servers = EnvironmentConfig.FindServers();
        while (!servers.IsCompleted) yield return null;

        var address = new Uri(EnvironmentConfig.VelmoWebDomain + page);
        var client = new WebRequestClient();
        client.Get(address.AbsoluteUri);
        client.SendRequest();
        yield return client.WaitForResponse();
        bool isThere = client.ResultInfo?.HttpStatus == HttpResult.Status.Success;
        string text = isThere
            ? Encoding.UTF8.GetString(client.ResponseBytes)
            : $"<p>{WordingManager.Get("MSG_API_CONNECT_ERROR")}</p>";
        client.Close();
        Show(text, address);
    }

    private void Show(string page, Uri address)
    {
        foreach ((WebPage.Kind kind, string text, string to) in WebPage.Read(page))
        {
            if (!Uri.TryCreate(address, to, out Uri? target) || target.IsFile) continue; // a page has no business among the player's files
            if (kind == WebPage.Kind.Picture)
                StartRoutine(LoadPicture(Templates.Create("WebPicture", content).GetComponent<RawImage>()!, target));
            else Add(kind, text, target);
        }
    }

    private void Add(WebPage.Kind kind, string text, Uri to)
    {
        SceneObject part = Templates.Create($"Web{kind}", content);
        part.GetComponentInChildren<Text>()!.Content = text;
        part.GetComponent<Button>()?.OnClick.Add(() => Browser.Open(to.AbsoluteUri));
    }

    /// <summary>It has its place before it has come.</summary>
    private static IEnumerator LoadPicture(RawImage image, Uri address)
    {
        var client = new WebRequestClient();
        client.Get(address.AbsoluteUri);
        client.SendRequest();
        yield return client.WaitForResponse();
        byte[] file = client.ResultInfo?.HttpStatus == HttpResult.Status.Success ? client.ResponseBytes : [];
        client.Close();
        if (file.Length == 0 || !image.IsAlive()) yield break;

        Texture picture = PictureFile.Read(file, address.AbsolutePath);
        (image.Texture, image.Enabled) = (picture, true);
        image.RectTransform.Size = new Vector2(picture.Width, picture.Height) * MathF.Min(1, image.RectTransform.Size.X / picture.Width);
    }
}
