namespace Velmo.IllustViewer;

/// <summary>Shows a drawing from a server, sized for what it is meant for. The newest wish counts.</summary>
public sealed class TextureDownloader : Component
{
    /// <summary>Seconds without a sign of life.</summary>
    private const double Patience = 15;

    [Part] private readonly RawImage image = null!;
    private DisplayMode mode;
    private int wishes;

    /// <summary>None when nothing came; the log tells why.</summary>
    public static async Task<byte[]?> Fetch(string address, string method)
    {
        using HttpRequest request = new HttpRequest(address, method).Send();
        (float progress, double since) = (0, Time.RealtimeSinceStartup);
        while (!request.IsDone && Time.RealtimeSinceStartup < since + Patience)
        {
            if (request.Progress != progress) (progress, since) = (request.Progress, Time.RealtimeSinceStartup);
            await Frames.Next();
        }

        if (request is { IsDone: true, IsNetworkError: false, IsHttpError: false }) return request.Data;
        LogUtility.LogError("ダウンロードエラー. url.{0} error.{1}", address, request.IsDone ? request.Error : "The server does not answer");
        return null;
    }

    /// <summary>Until the drawing is here, and when it cannot be had, the one before it stays.</summary>
    /// <param name="findAddress">None shows nothing.</param>
    public async void Show(Func<Task<MasterS3Graphic?>>? findAddress)
    {
        int wish = ++wishes;
        if (findAddress is null)
        {
            Clear();
            return;
        }

        if (await findAddress() is not { url.Length: > 0 } drawing || wish != wishes) return;
        if (await Fetch(drawing.url, "GET") is not { } file || wish != wishes) return;
        Texture texture = await OtherThreads.Do(() => PictureFile.Read(file, drawing.name));
        if (wish != wishes)
        {
            texture.Destroy();
            return;
        }

        Clear();
        (image.Texture, image.Enabled) = (texture, true);
        Fit();
    }

    public void ChangeMode(DisplayMode to)
    {
        mode = to;
        Fit();
    }

    protected override void OnDestroyed()
    {
        wishes++;
        Clear();
    }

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
