namespace Velmo;

/// <summary>
/// Paints what lies behind the notes: the town in the light of the song's jacket. Once, and again when the window has another size.
/// </summary>
public sealed class Background2DView : LiveViewBase
{
    [Part] private readonly SceneObject jacketModeRoot = null!;
    [Part] private readonly Camera jacketCamera = null!;
    [Part] private readonly SpriteRenderer backgroundRenderer = null!;
    [Part] private readonly SpriteRenderer[] jackets = null!;
    private readonly RenderTexture soft = new(512, 512, TextureFormat.RgbaHalf);
    private BaseLiveController baseController = null!;
    private ScreenSize painted;

    public override void Setup(BaseLiveController baseController)
    {
        this.baseController = baseController;
        jacketCamera.Target = baseController.BackgroundTexture;
        foreach (SpriteRenderer jacket in jackets) jacket.SceneObject.SetActive(false);
    }

    public override void OnLoad()
    {
        string bundle = AssetBundleNames.GetLive2dModeBackGroundAssetBundleName("default");
        backgroundRenderer.Sprite = AssetBundleUtility.LoadAsset<Sprite>(bundle, "default");
        if (baseController.BootData.MusicData?.Music?.assetbundleName is { } song
            && AssetBundleUtility.LoadAsset<Texture>(AssetBundleNames.GetMusicJacketName(song), song) is { } texture)
        {
            GameLoop.Current.Graphics.Blur(texture, soft, 56);
            var town = new Material(Shader.Find("Velmo/TownLight"));
            town.Values.Set("_Light", soft);
            backgroundRenderer.SharedMaterial = town;
            foreach (SpriteRenderer jacket in jackets)
            {
                (jacket.Sprite, jacket.Size) = (new Sprite(texture), Vector2.One);
                jacket.SceneObject.SetActive(true);
            }
        }

        Paint();
    }

    protected override void OnUpdate()
    {
        if (painted != default && painted != ScreenConfig.DefaultSize) Paint();
    }

    private void Paint()
    {
        painted = ScreenConfig.DefaultSize;
        (int width, int height) = LiveConfig.GetRenderTextureSize(baseController.BootData.MVQualityType);
        baseController.BackgroundTexture.Resize(width, height);
        jacketCamera.HalfHeight = LiveCorner.HalfHeight;
        if (backgroundRenderer.Sprite is { } picture) backgroundRenderer.Size = Cover(picture.Size);
        jacketModeRoot.SetActive(true);
        jacketCamera.Draw();
        jacketModeRoot.SetActive(false);
    }

    /// <summary>As large as the picture must be to leave no edge free, whatever the window's shape.</summary>
    private Vector2 Cover(Vector2 size)
    {
        Vector2 view = new Vector2(jacketCamera.Aspect, 1) * (2 * jacketCamera.HalfHeight);
        return size * Math.Max(view.X / size.X, view.Y / size.Y);
    }
}
