namespace Velmo;

/// <summary>
/// Shows a cut-out of a card on the graphic of its object, which stands in the dark until the picture has come. Asked for another card meanwhile,
/// it shows the newest alone.
/// </summary>
public sealed class CardCutOut : Component
{
    private const float LightTime = 0.2f;

    /// <summary>A picture that comes sooner was there already, and needs no light to go on.</summary>
    private const float AtOnce = 0.1f;

    private static readonly Color Dark = Color.Parse("#4E4490");

    private (string Bundle, string File, string Sprite) wanted;
    private double wantedSince;

    private ShapeGraphic Picture => field ??= this.GetComponent<ShapeGraphic>()!;

    /// <summary>Fetches the cut-outs of a card that will be shown soon.</summary>
    public static void Prepare(CardViewDataBase card)
    {
        (string bundle, string file) = PlaceOf(card);
        AssetManager.Instance.LoadAssetBundleAndDownload(bundle, file, doCache: true, showDLIndicator: false, null, AssetManager.QueuePriority.Last);
    }

    /// <param name="spriteName">"deck" or "thumbnail_xl".</param>
    public void Show(CardViewDataBase card, string spriteName)
    {
        (string bundle, string file) = PlaceOf(card);
        (string Bundle, string File, string Sprite) request = (bundle, file, spriteName);
        // A bundle that was closed takes the texture along, while its sprites live on.
        if (wanted == request && (Picture.Picture is null || Picture.Picture.Texture.IsAlive())) return;
        (wanted, wantedSince) = (request, Time.Now);
        Picture.Picture = null;
        Motion.KillAll(this);
        Picture.Fill = Dark;
        AssetManager.Instance.LoadAssetBundleAndDownload(
            request.Bundle, request.File, doCache: false, showDLIndicator: false, element => Take(element, request), AssetManager.QueuePriority.Last);
    }

    /// <summary>Closes the bundle for everyone. Others who show the card fetch its picture again when they are next asked to.</summary>
    public void Unload()
    {
        if (wanted.Bundle is { } bundle) AssetManager.Instance.DisposeImmediate(bundle, true);
        wanted = default;
        Picture.Picture = null;
    }

    private static (string Bundle, string File) PlaceOf(CardViewDataBase card) =>
        (AssetBundleNames.GetMemberCutOutName(card.MasterCard?.assetbundleName), card.PictureName + SpriteAtlasFile.Extension);

    private void Take(AssetManager.BundleElement element, (string Bundle, string File, string Sprite) request)
    {
        if (!this.IsAlive() || wanted != request) return;
        Picture.Picture = element.GetLoadedResource<SpriteAtlas>()?.Find(request.Sprite);
        // A picture that did not come is asked for again the next time.
        if (Picture.Picture is null) wanted = default;
        else if (Time.Now - wantedSince < AtOnce) Picture.Fill = Color.White;
        else Motion.To(static () => Dark, light => Picture.Fill = light, Color.White, LightTime).On(this);
    }
}
