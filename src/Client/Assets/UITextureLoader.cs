using Velmo.Engine;

namespace Velmo;

/// <summary>
/// Shows a picture of an asset bundle on its own object, be that a texture, a sprite or a shape. Asked for another picture meanwhile, it
/// forgets the former one.
/// </summary>
public sealed class UITextureLoader : Component
{
    private int lastRequest;

    /// <summary>Shown while a picture is on its way.</summary>
    public SceneObject? LoadingObject { get; set; }

    /// <summary>Shown when there is no such picture.</summary>
    public SceneObject? NotFoundObject { get; set; }

    public void Load(
        string assetBundleName, string fileName,
        Action<AssetManager.BundleElement>? onSuccess = null, Action<AssetManager.BundleElement>? onError = null)
    {
        int request = ++lastRequest;
        Mark(isLoading: true, isMissing: false);
        AssetManager.Instance.LoadAssetBundleAndDownload(assetBundleName, fileName, true, false, Finish, AssetManager.QueuePriority.Last);

        void Finish(AssetManager.BundleElement element)
        {
            if (request != lastRequest || !this.IsAlive()) return;
            bool isShown = Show(element.GetLoadedResource<Texture>());
            Mark(isLoading: false, isMissing: !isShown);
            (isShown ? onSuccess : onError)?.Invoke(element);
        }
    }

    /// <summary>Shows a picture of a bundle that is there already, inside the call.</summary>
    public void LoadSync(string assetBundleName, string fileName, Action? onSuccess = null, Action? onError = null)
    {
        lastRequest++;
        bool isShown = Show(AssetManager.Instance.LoadSync<Texture>(assetBundleName, fileName));
        Mark(isLoading: false, isMissing: !isShown);
        (isShown ? onSuccess : onError)?.Invoke();
    }

    /// <summary>A picture that is still on its way is not shown any more.</summary>
    public void Forget()
    {
        lastRequest++;
        Mark(isLoading: false, isMissing: false);
    }

    private bool Show(Texture? texture)
    {
        if (texture is null) return false;
        switch (this.GetComponent<Graphic>())
        {
            case RawImage raw: raw.Texture = texture; return true;
            case Image image: image.Sprite = new Sprite(texture); return true;
            case ShapeGraphic shape: shape.Picture = new Sprite(texture); return true;
            default: return false;
        }
    }

    private void Mark(bool isLoading, bool isMissing)
    {
        LoadingObject?.SetActive(isLoading);
        NotFoundObject?.SetActive(isMissing);
    }
}
