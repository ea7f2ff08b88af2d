namespace Velmo.UI;

/// <summary>A song's jacket, blurred: light behind a screen. It goes over softly into that of the next song.</summary>
public sealed class UIPartsBlurMusicJacket : Component
{
    [Part] private readonly CrossFader fader = null!;

    /// <summary>The one that is seen, and the one before it, which takes the next jacket.</summary>
    private RenderTexture? renderTexture, spare;

    private MasterMusic? master;
    private Action? onChanged;

    /// <summary>In pixels of the jacket.</summary>
    public float Radius { get; set; } = 8;

    /// <param name="onChanged">The jacket is there, or there is none. At once for the song that is shown already.</param>
    public void Change(MasterMusic music, Action? onChanged = null)
    {
        this.onChanged = onChanged;
        if (master?.id == music.id)
        {
            onChanged?.Invoke();
            return;
        }

        master = music;
        AssetManager.Instance.LoadAssetBundleAndDownload(
            AssetBundleNames.GetMusicJacketThumbnailName(), music.assetbundleName ?? "", doCache: true, showDLIndicator: false,
            element => OnLoaded(music, element.GetLoadedResource<Texture>()), AssetManager.QueuePriority.Last);
    }

    /// <summary>Lets go of the pictures. The next change loads one again.</summary>
    public void Release()
    {
        fader.SetTexture(null);
        renderTexture?.Destroy();
        spare?.Destroy();
        (renderTexture, spare, master) = (null, null, null);
    }

    protected override void OnCreated() => fader.Initialize();

    protected override void OnDestroyed() => Release();

    private void OnLoaded(MasterMusic music, Texture? jacket)
    {
        if (music != master || !this.IsAlive()) return;
        if (jacket is not null)
        {
            // Eight bits would show as stripes.
            (renderTexture, spare) = (spare ?? new RenderTexture(jacket.Width, jacket.Height, TextureFormat.RgbaHalf) { HasDepth = false }, renderTexture);
            GameLoop.Current.Graphics.Blur(jacket, renderTexture, Radius);
            fader.Show(renderTexture);
        }

        onChanged?.Invoke();
    }
}
