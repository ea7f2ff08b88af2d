/*
 * Draws a player's title: a picture, a frame and a row of level marks. Setup hides the object,
 * sizes it and asks for the picture. The load's callback fills the parts, adds the effect if one
 * is wanted, and only then shows the object. With no bundle or no picture it therefore stays
 * hidden. IsOwned only tints the parts and can be set apart from Setup.
 */
namespace Velmo;

/// <summary>A title as players wear it, or the place where none is worn. It is seen as soon as its picture has come.</summary>
public sealed class UIPartsHonorImage : Component
{
    /// <summary>
    /// Names of assets inside the title's own bundle. The main slot takes the first of each pair,
    /// other slots the second.
    /// </summary>
    private const string CORE_IMAGE_MAIN = "degree_main";
    private const string CORE_IMAGE_SUB = "degree_sub";
    private const string EFFECT_MAIN = "effect_main";
    private const string EFFECT_SUB = "effect_sub";

    private static readonly Vector2 CORE_SIZE_MAIN = new(380, 80), CORE_SIZE_SUB = new(180, 80);
    private static readonly Color COLOR_DISABLE = new(1, 1, 1, 0.45f);

    [Part] private readonly RawImage? coreImage = null;
    [Part] private readonly CustomImage? frameSprite = null;
    [Part] private readonly SceneObject? levelObj = null;
    [Part] private readonly Graphic[]? levelIcons = null;

    public enum Size
    {
        S = 0,
        M = 1,
        L = 2,
        LL = 3,
    }

    public MasterHonor? MasterHonor { get; private set; }

    /// <summary>Off: it is drawn as one that the player does not have.</summary>
    public bool IsOwned
    {
        get;
        // Runs on assignment only: the initial true goes straight to the field and tints nothing.
        // Parts that are not there are skipped.
        set
        {
            field = value;
            foreach (Graphic? graphic in (ReadOnlySpan<Graphic?>)[coreImage, frameSprite, .. levelIcons ?? []])
                graphic?.Color = value ? Color.White : COLOR_DISABLE;
        }
    } = true;

    public static Vector3 GetScale(Size size) => new(GetScaleK(size));

    /// <summary>
    /// L, like a value outside the enum, keeps full size. A main title of 380 x 80 at S is seen as
    /// 266 x 56.
    /// </summary>
    public static float GetScaleK(Size size) => size switch
    {
        Size.S => 0.7f,
        Size.M => 0.8f,
        Size.LL => 1.2f,
        _ => 1,
    };

    public void Setup(MasterHonor master, int level, HonorSlot slotType, Size size, bool emitEffect)
    {
        SceneObject.SetActive(false);
        MasterHonor = master;
        SetupSlot(slotType);
        SetSize(size);
        bool isMain = slotType == HonorSlot.main;
        string bundleName = AssetBundleNames.GetHonorBundleName(master.assetbundleName);
        if (!AssetBundleManager.Instance.ExistsBundleFile(bundleName))
        {
            LogUtility.LogError("The title {0} has no picture", master.id);
            return;
        }

        AssetManager.Instance.LoadAssetBundleAndDownload(
            bundleName, isMain ? CORE_IMAGE_MAIN : CORE_IMAGE_SUB,
            doCache: false, showDLIndicator: false, element =>
            {
                // The load may end after this component is gone, so that is checked before any
                // part is touched.
                if (!this.IsAlive() || element.GetLoadedResource<Texture>() is not { } picture) return;
                Show(picture, isMain, level);
                if (emitEffect) ShowEffect(element.BundleName, isMain ? EFFECT_MAIN : EFFECT_SUB);
                SceneObject.SetActive(true);
            }, AssetManager.QueuePriority.Last);
    }

    /// <summary>The main place is wide, the other two are narrow.</summary>
    public void SetupSlot(HonorSlot slot)
    {
        // With none the old size stays, though Setup still picks the narrow picture for it.
        if (slot != HonorSlot.none) ((RectTransform)Transform).Size = slot == HonorSlot.main ? CORE_SIZE_MAIN : CORE_SIZE_SUB;
    }

    public void SetSize(Size size) => Transform.LocalScale = GetScale(size);

    private void Show(Texture picture, bool isMain, int level)
    {
        coreImage!.Texture = picture;
        // Sprite numbers start one above the enum: a rarity of value 0 in the main slot gives
        // "frame_degree_m_1".
        frameSprite!.SpriteName = $"frame_degree_{(isMain ? "m" : "s")}_{(int)MasterHonor!.Rarity + 1}";
        levelObj!.SetActive(MasterHonor.ExistsLevels);
        // Level 3 lights the icons 0, 1 and 2. A level above the number of icons lights them all.
        for (int i = 0; i < levelIcons!.Length; i++) levelIcons[i].SceneObject.SetActive(i < level);
    }

    private void ShowEffect(string bundleName, string name)
    {
        // A title without this asset in its bundle simply has no effect.
        if (AssetManager.Instance.LoadAssetBundle(bundleName) is { } bundle && bundle.ExistsAsset(name)) bundle.LoadResource<Template>(name)?.Create(SceneObject);
    }
}
