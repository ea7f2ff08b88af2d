namespace Velmo;

/// <summary>A picture out of a bundle, as large as its frame allows. The bundle is open only as long as the picture is wanted, and the newest wish counts.</summary>
public sealed class AssetPicture : Component
{
    private static readonly string[] Extensions = [".png", ".jpeg", ".jpg", ".webp"];

    [Part] private readonly RawImage picture = null!;
    private BundleReader? reader;
    private int wishes;

    /// <summary>None while there is no picture.</summary>
    public Texture? Texture => picture.Texture;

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
        if (texture is null) return;
        Vector2 size = new(texture.Width, texture.Height), room = ((RectTransform)Transform).Rect.Size / size;
        picture.RectTransform.Size = size * MathF.Min(room.X, room.Y);
    }

    public void Clear()
    {
        wishes++;
        picture.Enabled = false;
        picture.Texture = null;
        reader?.Dispose();
        reader = null;
    }

    protected override void OnDestroyed() => Clear();
}
