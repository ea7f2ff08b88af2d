/*
 * Base of the thumbnails: loads a texture from an asset bundle into an image and holds the
 * optional quantity text and grey cover. Load hides the image and passes the request to the
 * UITextureLoader on the image's object; OnLoaded shows the image again, fits its proportions if
 * asked, and only then calls the caller's onSuccess. Text and cover may be missing from a
 * template, so what touches them does nothing without them.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>A small picture of an asset bundle, with a quantity.</summary>
public class UIPartsThumbnail : Component
{
    /// <summary>
    /// Factors for the local scale; SetSize picks one by Size.
    /// </summary>
    public const float SIZE_S = 0.3f;
    public const float SIZE_M = 0.66f;
    public const float SIZE_L = 1;
    public const float SIZE_LM = 1.083f;
    public const float SIZE_LL = 1.2f;
    public const float SIZE_XL = 1.5f;

    [Part] private readonly CustomRawImage thumbnailImage = null!;
    [Part] private readonly CustomText? innerText = null;
    [Part] private readonly SceneObject? disableCover = null;
    private UITextureLoader? textureLoader;

    public enum Size
    {
        S = 0,
        M = 1,
        L = 2,
        LM = 3,
        LL = 4,
        XL = 5,
    }

    public CustomRawImage ThumbnailImage => thumbnailImage;

    public CustomText? InterText => innerText;

    /// <summary>What it shows, if that is something a player can own.</summary>
    public UserResource? UserResource { get; protected set; }

    /// <summary>On: the picture keeps its proportions and leaves room free.</summary>
    public bool PreserveAspect { get; set; }

    public bool VisibleInnerText
    {
        get => innerText is { SceneObject.ActiveSelf: true };
        set => innerText?.SceneObject.SetActive(value);
    }

    /// <summary>Off: it is greyed out.</summary>
    public bool IsUsable
    {
        // Without a cover this reads true, even after it was set to false.
        get => disableCover is not { ActiveSelf: true };
        set => disableCover?.SetActive(!value);
    }

    /// <summary>
    /// Looked up at first use and then kept.
    /// </summary>
    private UITextureLoader TextureLoader => textureLoader ??= thumbnailImage.GetComponent<UITextureLoader>()!;

    /// <summary>Until the picture is there, the former one is not seen: a cell may show something else by now.</summary>
    public virtual void Load(
        string bundleName, string fileName,
        Action<AssetManager.BundleElement>? onSuccess = null, Action<AssetManager.BundleElement>? onError = null)
    {
        // OnLoaded turns the image on again. After a failed load nothing in this class does.
        thumbnailImage.Enabled = false;
        TextureLoader.Load(bundleName, fileName, element => OnLoaded(element, onSuccess), onError);
    }

    public void SetSize(Size size)
    {
        // XL scales the depth as well, while the others leave it at 1. A value outside the enum
        // keeps the present scale.
        Vector3 scale = size switch
        {
            Size.S => new Vector3(SIZE_S, SIZE_S, 1),
            Size.M => new Vector3(SIZE_M, SIZE_M, 1),
            Size.L => new Vector3(SIZE_L, SIZE_L, 1),
            Size.LM => new Vector3(SIZE_LM, SIZE_LM, 1),
            Size.LL => new Vector3(SIZE_LL, SIZE_LL, 1),
            Size.XL => new Vector3(SIZE_XL),
            _ => Transform.LocalScale,
        };
        Transform.LocalScale = scale;
    }

    /// <summary>
    /// The cast needs an object that is laid out by a RectTransform.
    /// </summary>
    public void SetSizeDelta(Vector2 size) => ((RectTransform)Transform).SizeOffset = size;

    public void SetQuantity(int quantity)
    {
        if (quantity < 0) LogUtility.LogError("A quantity of {0}", quantity);
        // 1234 is shown as ×1,234. A quantity below 0 is logged and shown as ×0.
        if (innerText is not null) innerText.Content = string.Create(CultureInfo.InvariantCulture, $"×{Math.Max(quantity, 0):N0}");
    }

    /// <summary>Shows that there is nothing to show.</summary>
    protected void ShowMissing()
    {
        TextureLoader.Forget();
        thumbnailImage.Enabled = false;
        TextureLoader.NotFoundObject?.SetActive(true);
    }

    private void OnLoaded(AssetManager.BundleElement element, Action<AssetManager.BundleElement>? onSuccess)
    {
        thumbnailImage.Enabled = true;
        // Read when the picture arrives, not when it is asked for, so setting it after Load still
        // counts while the load is under way.
        if (PreserveAspect)
        {
            if (element.GetLoadedResource<Texture>() is not { } texture)
            {
                LogUtility.LogError("textureを読み込めていない");
                // Leaves before onSuccess, which is therefore not called without a texture.
                return;
            }

            Vector2 scale = UIUtility.GetHoldedAspectScaleSize(thumbnailImage.RectTransform.Size, new Vector2(texture.Width, texture.Height));
            thumbnailImage.Transform.LocalScale = new Vector3(scale, 1);
        }

        onSuccess?.Invoke(element);
    }
}
