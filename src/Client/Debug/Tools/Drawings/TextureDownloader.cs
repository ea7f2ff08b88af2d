namespace Velmo.IllustViewer;

/// <summary>Shows a drawing from a server, sized for what it is meant for. The newest wish counts.</summary>
public sealed class TextureDownloader : Component
{
    [Part] private readonly RawImage image = null!;
    private DisplayMode mode;
    private int wishes;

    /// <summary>None when nothing came; the log tells why.</summary>
    public static async Task<byte[]?> Fetch(string address, string method)
    {
        using HttpRequest request = new HttpRequest(address, method).Send();
        while (!request.IsDone) await Frames.Next();
        if (request is { IsNetworkError: false, IsHttpError: false }) return request.Data;
        LogUtility.LogError("ダウンロードエラー. url.{0} error.{1}", address, request.Error);
        return null;
    }

    /// <param name="findAddress">None, or no answer, shows nothing.</param>
    public async void Show(Func<Task<MasterS3Graphic?>>? findAddress)
    {
        int wish = ++wishes;
        Clear();
        if (findAddress is null || await findAddress() is not { url.Length: > 0 } drawing || await Fetch(drawing.url, "GET") is not { } file) return;
        if (wish != wishes || !this.IsAlive()) return;
        try
        {
            image.Texture = PictureFile.Read(file, drawing.name);
        }
        catch (InvalidDataException error)
        {
            LogUtility.LogError("{0} is no picture: {1}", drawing.name, error.Message);
            return;
        }

        image.Enabled = true;
        Fit();
    }

    public void ChangeMode(DisplayMode to)
    {
        mode = to;
        Fit();
    }

    protected override void OnDestroyed() => Clear();

    private void Clear()
    {
        image.Texture.OrNone()?.Destroy();
        (image.Texture, image.Enabled) = (null, false);
    }

    private void Fit()
    {
        if (image.Texture is { } texture) image.RectTransform.Size = DrawingSizes.SizeOf(new Vector2(texture.Width, texture.Height), mode);
    }
}
