using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>Paints what lies behind the notes, once: the night over the town, with the song's jacket.</summary>
public sealed class Background2DView : LiveViewBase
{
    [Part] private readonly Camera jacketCamera = null!;
    [Part] private readonly SpriteRenderer backgroundRenderer = null!;
    [Part] private readonly SpriteRenderer[] jackets = null!;
    private BaseLiveController baseController = null!;

    public override void Setup(BaseLiveController baseController)
    {
        this.baseController = baseController;
        jacketCamera.Target = baseController.BackgroundTexture;
        foreach (SpriteRenderer jacket in jackets) jacket.Enabled = false;
    }

    public override void OnLoad()
    {
        if (AssetBundleUtility.LoadAsset<Sprite>(AssetBundleNames.GetLive2dModeBackGroundAssetBundleName("default"), "default") is { } picture)
            (backgroundRenderer.Sprite, backgroundRenderer.Size) = (picture, Cover(picture.Size));
        if (baseController.BootData.MusicData?.Music?.assetbundleName is { } song
            && AssetBundleUtility.LoadAsset<Texture>(AssetBundleNames.GetMusicJacketName(song), song) is { } texture)
        {
            foreach (SpriteRenderer jacket in jackets)
            {
                (jacket.Sprite, jacket.Size) = (new Sprite(texture), Vector2.One);
                jacket.Enabled = true;
            }
        }

        jacketCamera.Draw();
        SceneObject.SetActive(false);
    }

    /// <summary>As large as the picture must be to leave no edge free, whatever the window's shape.</summary>
    private Vector2 Cover(Vector2 size)
    {
        Vector2 view = new Vector2(jacketCamera.Aspect, 1) * (2 * jacketCamera.HalfHeight);
        return size * Math.Max(view.X / size.X, view.Y / size.Y);
    }
}
