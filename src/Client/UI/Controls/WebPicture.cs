/*
 * Loads one picture over the web and puts it into the Box of the same component. Load starts a
 * routine that waits for the response, and OnDestroyed closes the client and destroys the texture,
 * which this component owns.
 */
using System.Collections;

namespace Velmo.UI;

/// <summary>A picture of a web page. It has its place before it has come.</summary>
public sealed class WebPicture : Component
{
    private readonly WebRequestClient client = new();
    private Texture? texture;

    public void Load(Uri address) => StartRoutine(LoadPicture(address));

    protected override void OnDestroyed()
    {
        client.Close();
        texture.OrNone()?.Destroy();
    }

    private IEnumerator LoadPicture(Uri address)
    {
        client.Get(address.AbsoluteUri);
        client.SendRequest();
        yield return client.WaitForResponse();
        // Any other outcome counts as an empty file, which leaves the Box as it was.
        byte[] file = client.ResultInfo?.HttpStatus == HttpResult.Status.Success ? client.ResponseBytes : [];
        if (file.Length == 0) yield break;

        texture = PictureFile.Read(file, address.AbsolutePath);
        Box frame = this.GetComponent<Box>()!;
        frame.Picture = new Sprite(texture);
        frame.Fill = Color.White;
        // The width stays and the height follows the picture's proportions: a Box 600 wide with a
        // picture of 1200 x 800 becomes 400 high.
        frame.RectTransform.Size = frame.RectTransform.Size with { Y = frame.RectTransform.Size.X * texture.Height / texture.Width };
    }
}
