namespace Velmo;

/// <summary>A picture out of a bundle. The bundle is open only as long as the picture is wanted, and the newest wish counts.</summary>
public sealed class AssetPicture : Component
{
    private static readonly string[] Extensions = [".png", ".jpeg", ".jpg", ".webp"];

    [Part] private readonly RawImage picture = null!;
    [Part] private readonly SceneObject problem = null!;
    private BundleReader? reader;
    private int wishes;

    /// <summary>In its own pixels, and at least as large as what it lies in. Otherwise it fills its frame.</summary>
    public bool IsFullSize { get; set; }

    private RectTransform Frame => (RectTransform)Transform;

    /// <summary>Names of all pictures in a bundle, as they lie in it.</summary>
    public static string[] NamesIn(AssetSet? bundle) =>
        [.. (bundle?.Files ?? []).Where(static file => Extensions.Contains(Path.GetExtension(file).ToLowerInvariant()))];

    /// <param name="file">Empty: the bundle's first picture.</param>
    public async void Show(string bundleName, string file)
    {
        Clear();
        int wish = wishes;
        BundleReader? opened = await BundleReader.OpenAsync(bundleName);
        string? name = file.Length > 0 ? file : NamesIn(opened?.Assets).FirstOrDefault();
        Texture? texture = name is null ? null : await OtherThreads.Do(() => opened!.Load<Texture>(name));
        if (wish != wishes || !this.IsAlive())
        {
            opened?.Dispose();
            return;
        }

        reader = opened;
        picture.Texture = texture;
        picture.Enabled = texture is not null;
        problem.SetActive(texture is null && (name is not null || opened?.Assets is null));
        if (texture is not null) Fit(new Vector2(texture.Width, texture.Height));
    }

    public void Clear()
    {
        wishes++;
        problem.SetActive(false);
        picture.Enabled = false;
        picture.Texture = null;
        reader?.Dispose();
        reader = null;
    }

    protected override void OnDestroyed() => Clear();

    private void Fit(Vector2 size)
    {
        Vector2 room = Frame.Rect.Size / size;
        picture.RectTransform.Size = IsFullSize ? size : size * MathF.Min(room.X, room.Y);
        if (IsFullSize) Frame.Size = Vector2.Max(size, ((RectTransform)Frame.Parent!).Rect.Size);
    }
}
