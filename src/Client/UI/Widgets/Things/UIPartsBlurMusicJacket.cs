namespace Velmo.UI;

/// <summary>A song's jacket, blurred: light behind a screen.</summary>
public sealed class UIPartsBlurMusicJacket : Component
{
    [Part] private readonly UIPartsThumbnail thumbnail = null!;
    private RenderTexture? renderTexture;
    private MasterMusic? master;
    private Action? onChanged;

    /// <summary>In pixels of the jacket.</summary>
    public float Radius { get; set; } = 24;

    /// <summary>Lets the square jacket cover its place.</summary>
    public void Initialize()
    {
        Vector2 scale = UIUtility.GetHoldedAspectScaleSize(((RectTransform)thumbnail.Transform).Size, Vector2.One, toSmaller: false);
        thumbnail.Transform.LocalScale = new Vector3(scale, 1);
    }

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
        thumbnail.Load("thumbnail/music_jacket", music.assetbundleName ?? "", OnLoaded, _ => this.onChanged?.Invoke());
    }

    /// <summary>Lets go of the picture. The next change loads it again.</summary>
    public void Release()
    {
        renderTexture?.Destroy();
        (renderTexture, master) = (null, null);
    }

    protected override void OnDestroyed() => Release();

    private void OnLoaded(AssetManager.BundleElement element)
    {
        if (element.GetLoadedResource<Texture>() is not { } jacket)
        {
            LogUtility.LogError("textureを読み込めていない");
            return;
        }

        renderTexture ??= new RenderTexture(jacket.Width, jacket.Height) { HasDepth = false };
        renderTexture.Name = jacket.Name;
        GameLoop.Current.Graphics.Blur(jacket, renderTexture, Radius);
        thumbnail.ThumbnailImage.Texture = renderTexture;
        onChanged?.Invoke();
    }
}
