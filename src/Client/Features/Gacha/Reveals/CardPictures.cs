using System.Globalization;

namespace Velmo;

/// <summary>
/// The pictures of one card for its show. They are fetched, decoded and sent to the graphics card ahead, so that no frame waits for them. What is
/// missing is named in the log, and the show goes on without it.
/// </summary>
public sealed class CardPictures
{
    /// <summary>They are drawn far smaller than they are.</summary>
    private const int Levels = 4;

    private readonly Dictionary<string, Texture> all = [];
    private readonly List<AssetBundleLoader> bundles = [];
    private bool isOver;

    private CardPictures()
    {
    }

    public bool IsReady { get; private set; }

    public Texture? this[string name] => all.GetValueOrDefault(name) is { IsDestroyed: false } picture ? picture : null;

    /// <param name="wanted">Names of files, and in which bundle each lies.</param>
    public static CardPictures Load(params (string Bundle, string File)[] wanted)
    {
        var pictures = new CardPictures();
        pictures.LoadAll(wanted).Forget();
        return pictures;
    }

    /// <summary>The closed eyes of the person, and which part of the whole picture they cover. Who never opens them has none.</summary>
    public (Texture Eyes, Rect Place)? FindBlink(string name)
    {
        AssetBundleLoader? bundle = bundles.Find(it => it.ExistsAsset(name));
        if (bundle?.LoadResource<Texture>(name) is not { } eyes || bundle.LoadResource<TextAsset>(name) is not { } place) return null;
        float[] parts = [.. place.Text.Split(' ').Select(static part => float.Parse(part, CultureInfo.InvariantCulture))];
        return (eyes, new Rect(parts[0], parts[1], parts[2], parts[3]));
    }

    /// <summary>Lets go of them. Another card of the same kind may still need its own.</summary>
    public void Release()
    {
        isOver = true;
        foreach (AssetBundleLoader bundle in bundles) AssetManager.Leave(bundle);
        bundles.Clear();
        all.Clear();
    }

    private async Task LoadAll((string Bundle, string File)[] wanted)
    {
        try
        {
            await Task.WhenAll(wanted.GroupBy(static it => it.Bundle).Select(async bundle =>
            {
                if (await Open(bundle.Key) is { } loader) await Task.WhenAll(bundle.Select(it => Take(loader, it.File)));
            }));
        }
        finally
        {
            IsReady = true;
        }
    }

    private async Task<AssetBundleLoader?> Open(string bundle)
    {
        bool exists = AssetBundleManager.Instance.ExistsBundleFile(bundle);
        if (exists) await AssetManager.Instance.DownloadAssetBundle(bundle, showDLIndicator: false);
        if (isOver) return null;
        if (!exists || AssetManager.Instance.LoadAssetBundle(bundle) is not { AssetBundleLoadState: LoadState.Done } loader)
        {
            LogUtility.LogWarning("A card comes without the pictures of {0}", bundle);
            return null;
        }

        AssetManager.Enter(loader);
        bundles.Add(loader);
        return loader;
    }

    private async Task Take(AssetBundleLoader loader, string file)
    {
        bool isThere = false;
        loader.LoadResourceAsync<Texture>(file, picture =>
        {
            isThere = true;
            if (picture is null) LogUtility.LogWarning("A card comes without its picture {0} of {1}", file, loader.BundleName);
            else if (!isOver) all[file] = picture;
        });
        while (!isThere) await Frames.Next();
        if (this[file] is not { } picture) return;
        picture.MipmapLevels = Levels;
        IRequest upload = GameLoop.Current.Graphics.Upload(picture);
        while (!upload.IsDone && !isOver) await Frames.Next();
    }
}
