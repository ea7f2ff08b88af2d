namespace Velmo;

/// <summary>
/// The pictures of a card, of which it shows one. It covers the room beside a panel, and goes on behind that as its mirror image; zoomed, it has the
/// screen to itself. Small pictures come first and stand in for the large ones.
/// </summary>
public sealed class CardPicture : Component
{
    private const float ZoomTime = 0.25f;

    /// <summary>Most people stand a little left of the middle.</summary>
    private const float FaceAt = 0.45f;

    private static readonly Vector2 Drawn = new(2338, 1440);
    private static readonly Color Dark = Color.Parse("#4E4490");

    [Part] private readonly RawImage picture = null!;
    [Part] private readonly RawImage reflection = null!;
    private readonly Dictionary<(string Bundle, string Name), Texture> textures = [];
    private readonly List<AssetBundleLoader> opened = [];
    private string[] bundles = [];
    private string shownName = "";
    private float coveredWidth;

    /// <summary>How much of the right side lies behind the panel.</summary>
    public float PanelWidth { get; set; }

    /// <summary>Shows the first of the names, "normal" or "after_training", and fetches the others as well.</summary>
    public void Show(MasterCard card, params string[] names)
    {
        // The large one counts more.
        string[] wanted = [AssetBundleNames.GetMemberStillName(card.assetbundleName), AssetBundleNames.GetMemberSmallName(card.assetbundleName)];
        if (!wanted.SequenceEqual(bundles)) Unload();
        bundles = wanted;
        Change(names[0]);
        foreach (string name in names)
        {
            foreach (string bundle in bundles.Reverse())
                if (Find(bundle, name) is null) Load(bundle, name);
        }
    }

    public void Change(string name)
    {
        shownName = name;
        Texture? texture = bundles.Select(bundle => Find(bundle, name)).FirstOrDefault(static it => it is not null);
        picture.Texture = reflection.Texture = texture;
        picture.Color = reflection.Color = texture is null ? Dark : Color.White;
    }

    /// <summary>Stands beside the panel at once.</summary>
    public void ResetZoom()
    {
        Motion.KillAll(this);
        Cover(PanelWidth);
    }

    public void Zoom(bool isIn, Action onFinish) =>
        Motion.To(() => coveredWidth, Cover, isIn ? 0 : PanelWidth, ZoomTime).With(isIn ? Ease.OutBack : Ease.InBack).On(this).OnFinish(onFinish);

    /// <summary>Lets go of the pictures. A show of the same card may still need them.</summary>
    public void Unload()
    {
        foreach (AssetBundleLoader bundle in opened) AssetManager.Leave(bundle);
        opened.Clear();
        bundles = [];
        textures.Clear();
        Change(shownName);
    }

    protected override void OnEnabled() => ScreenManager.Instance.OnChangeScreenSize += FollowScreenSize;

    protected override void OnDisabled() => ScreenManager.Instance.OnChangeScreenSize -= FollowScreenSize;

    private void FollowScreenSize(ScreenSize size) => Cover(coveredWidth);

    private Texture? Find(string bundle, string name) => textures.GetValueOrDefault((bundle, name)).OrNone();

    private void Load(string bundle, string name) => AssetManager.Instance.LoadAssetBundleAndDownload(
        bundle, $"card_{name}", doCache: false, showDLIndicator: false, element => Take(element, name), AssetManager.QueuePriority.Last);

    private void Take(AssetManager.BundleElement element, string name)
    {
        if (!this.IsAlive() || !bundles.Contains(element.BundleName))
        {
            element.UnloadBundle(true); // By now another card is shown, or none.
        }
        else if (element.GetLoadedResource<Texture>() is { } texture)
        {
            Keep(element.BundleName);
            textures[(element.BundleName, name)] = texture;
            Change(shownName);
        }
    }

    /// <summary>Special training shows the same pictures and closes their bundle when it ends, unless somebody else still reads it.</summary>
    private void Keep(string bundle)
    {
        if (AssetManager.Instance[bundle] is not AssetBundleLoader loader || opened.Contains(loader)) return;
        AssetManager.Enter(loader);
        opened.Add(loader);
    }

    private void Cover(float width)
    {
        coveredWidth = width;
        Vector2 whole = ((RectTransform)Transform).Size, room = whole - new Vector2(width, 0);
        Vector2 size = Drawn * MathF.Max(room.X / Drawn.X, room.Y / Drawn.Y);
        float left = Math.Clamp(room.X / 2 - size.X * FaceAt, Math.Min(0, room.X - size.X), 0);
        picture.RectTransform.Size = reflection.RectTransform.Size = size;
        picture.RectTransform.AnchoredPosition = new Vector2(left + (size.X - whole.X) / 2, 0);
        reflection.RectTransform.AnchoredPosition = picture.RectTransform.AnchoredPosition + new Vector2(size.X, 0);
    }
}
