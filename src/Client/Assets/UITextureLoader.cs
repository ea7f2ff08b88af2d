using BundleElement = Velmo.AssetManager.BundleElement;
using BundleElementLoadStatus = Velmo.AssetManager.BundleElementLoadStatus;

namespace Velmo;

/// <summary>
/// Shows a picture of a bundle on a graphic, and fetches the bundle first if need be. Asked for another one while a picture is on its
/// way, it shows the newest alone.
/// </summary>
public sealed class UITextureLoader : Component
{
    /// <summary>Jackets and thumbnails are seen at a quarter of their size, too. Larger pictures fill the screen.</summary>
    private const int LargestToShrink = 1024;

    private (string Bundle, string File)? reserved;
    private int lastRequest;

    /// <summary>None is the graphic on the same object.</summary>
    public Graphic? TargetGraphic { get; set; }

    /// <summary>Shown while a picture is on its way.</summary>
    public SceneObject? LoadingObject { get; set; }

    /// <summary>Shown when there is no such picture.</summary>
    public SceneObject? NotFoundObject { get; set; }

    public bool DoCache { get; set; } = true;

    public bool ShowIndicator { get; set; } = true;

    /// <summary>Closes the bundle for everyone when this is switched off.</summary>
    public bool OnDisableUnload { get; set; }

    public string BundleName { get; private set; } = "";

    public string FileName { get; private set; } = "";

    public BundleElementLoadStatus LoadStatus { get; private set; }

    public RawImage? RawImage => TargetGraphic as RawImage;

    public Action<BundleElement>? OnSuccess { get; set; }

    public Action<BundleElement>? OnError { get; set; }

    /// <summary>Asked before a picture is shown; false keeps the old one.</summary>
    public Func<BundleElement, bool>? OnPreUpdate { get; set; }

    public void Load(string assetBundleName, string fileName, Action<BundleElement>? onSuccess = null, Action<BundleElement>? onError = null)
    {
        (OnSuccess, OnError) = (onSuccess, onError);
        if (!FindGraphic())
        {
            LoadStatus = BundleElementLoadStatus.Error;
            onError?.Invoke(new BundleElement(assetBundleName, fileName) { LoadStatus = BundleElementLoadStatus.Error });
        }
        else if (LoadStatus == BundleElementLoadStatus.ResourceLoading)
        {
            reserved = (assetBundleName, fileName);
        }
        else
        {
            Begin(assetBundleName, fileName);
        }
    }

    /// <summary>From a bundle that is in the cache, inside the call.</summary>
    public void LoadSync(string assetBundleName, string fileName, Action? onSuccess = null, Action? onError = null)
    {
        Forget();
        (BundleName, FileName) = (assetBundleName, fileName);
        bool isShown = FindGraphic() && Show(AssetManager.Instance.LoadAssetBundle<Texture>(assetBundleName, fileName));
        (isShown ? onSuccess : onError)?.Invoke();
    }

    /// <summary>A picture that is still on its way is not shown any more.</summary>
    public void Forget()
    {
        lastRequest++;
        reserved = null;
        LoadStatus = BundleElementLoadStatus.Ready;
        Mark(isLoading: false, isMissing: false);
    }

    /// <summary>Closes the bundle for everyone, its pictures included.</summary>
    public void Unload()
    {
        if (BundleName.Length > 0) AssetManager.Instance.DisposeImmediate(BundleName, true);
        BundleName = "";
    }

    public void ClearTexture()
    {
        Show(null);
        LoadStatus = BundleElementLoadStatus.Error;
    }

    protected override void OnDisabled()
    {
        if (OnDisableUnload) Unload();
    }

    private bool FindGraphic() => (TargetGraphic = TargetGraphic.OrNone() ?? this.GetComponent<RawImage>() ?? this.GetComponent<Graphic>()) is not null;

    private void Begin(string assetBundleName, string fileName)
    {
        (BundleName, FileName) = (assetBundleName, fileName);
        LoadStatus = BundleElementLoadStatus.ResourceLoading;
        Mark(isLoading: true, isMissing: false);
        if (TargetGraphic is RawImage { Texture: null } empty) empty.Texture = Texture.Clear; // Or it would be a white block meanwhile.
        int request = ++lastRequest;
        AssetManager.Instance.LoadAssetBundleAndDownload(assetBundleName, fileName, DoCache, ShowIndicator, element =>
        {
            if (request == lastRequest && this.IsAlive()) Finish(element);
        }, AssetManager.QueuePriority.Last);
    }

    private void Finish(BundleElement element)
    {
        if (reserved is { } next)
        {
            reserved = null;
            Begin(next.Bundle, next.File);
            return;
        }

        LoadStatus = element.LoadStatus;
        bool isThere = element.LoadStatus == BundleElementLoadStatus.Success;
        if (isThere && OnPreUpdate?.Invoke(element) != false) Show(element.GetLoadedResource<Texture>());
        Mark(isLoading: false, isMissing: !isThere);
        (isThere ? OnSuccess : OnError)?.Invoke(element);
    }

    private bool Show(Texture? texture)
    {
        if (texture is not null && Math.Max(texture.Width, texture.Height) <= LargestToShrink) texture.MipmapLevels = 2;
        Sprite? sprite = texture is null ? null : new Sprite(texture);
        switch (TargetGraphic)
        {
            case RawImage raw: raw.Texture = texture; break;
            case Image image: image.Sprite = sprite; break;
            case ShapeGraphic shape: shape.Picture = sprite; break;
            default: return false;
        }

        return texture is not null;
    }

    private void Mark(bool isLoading, bool isMissing)
    {
        LoadingObject?.SetActive(isLoading);
        NotFoundObject?.SetActive(isMissing);
    }
}
