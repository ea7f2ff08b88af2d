using System.Collections;

namespace Velmo;

/// <content>The place behind everybody, and its light on them.</content>
public sealed partial class ScenarioPlayer
{
    private const string BuildDataName = "ScenarioBGData";

    /// <summary>Where the sun comes through the leaves, as a part of their picture. It is a little different for everybody.</summary>
    private static readonly Vector2 gapInLeaves = new(0.61f, 0.11f);

    [Part] private readonly CustomRawImage backgroundImage = null!;
    [Part] private readonly CanvasGroup backLayer = null!;
    [Part] private readonly SceneObject foregroundLayer = null!;
    [Part] private readonly ColorFader backCoverFader = null!;
    [Part] private readonly SceneObject outsideFillContent = null!;

    private ScenarioModelView.AmbientColorType currentAmbientColorType;
    private ScenarioModelView.ModelEffectType environmentModelEffectType;
    private string currentBackgroundName = "";
    private int lastBackgroundRequest;
    private SceneObject? specialBackgroundObj, specialForegroundObj;

    public Color BackCoverColorON { get; set; } = ColorUtility.BLACK_ALPHA_HALF;

    public void HideBackground()
    {
        backgroundImage.SceneObject.SetActive(false);
        specialBackgroundObj.OrNone()?.SetActive(false);
        specialForegroundObj.OrNone()?.SetActive(false);
    }

    /// <summary>What is seen beside the picture in a window of another shape.</summary>
    public void SetupOutSideFill(bool isShow) => outsideFillContent.SetActive(isShow);

    public void AttachBgCover(float duration) => AttachBgCover(duration, BackCoverColorON);

    public void AttachBgCover(float duration, Color color)
    {
        backCoverFader.SceneObject.SetActive(true);
        if (duration <= 0) backCoverFader.Set(color);
        else backCoverFader.Play(color, 0, duration, null);
    }

    public void DetachBgCover(float duration)
    {
        backCoverFader.IsAlphaZeroDeactive = true;
        backCoverFader.Play(ColorUtility.BLACK_ALPHA_0, 0, duration, null);
    }

    /// <summary>The light in which everybody stands from now on.</summary>
    public void SetAmbientColor(ScenarioModelView.AmbientColorType type)
    {
        currentAmbientColorType = type;
        foreach (ScenarioModelView somebody in Present) somebody.SetAmbientColor(type);
    }

    /// <summary>Leaves or clouds over all who are there, and over those who come.</summary>
    public void AttachModelEffect(ScenarioModelView.ModelEffectType effectType)
    {
        environmentModelEffectType = effectType;
        if (effectType == ScenarioModelView.ModelEffectType.None)
        {
            foreach (ScenarioModelView somebody in characterAllResources.Values) somebody.DetachEffect();
            return;
        }

        if (effectType == ScenarioModelView.ModelEffectType.Hologram) return;
        foreach (ScenarioModelView somebody in Present.Where(it => it.CurrentEffectType != effectType).ToArray()) Cover(somebody, effectType);
    }

    /// <summary>One person alone can be made of light. To take that away, it is taken from all.</summary>
    public void AttachModelEffect(ScenarioModelView.ModelEffectType effectType, int character2dId)
    {
        environmentModelEffectType = effectType; // Or whoever comes next would bring the leaves back over them.
        if (effectType == ScenarioModelView.ModelEffectType.None) AttachModelEffect(effectType);
        else if (effectType == ScenarioModelView.ModelEffectType.Hologram) characters.GetValueOrDefault(character2dId)?.AttachEffect<Model2DEffectBase>(effectType);
    }

    private static void Cover(ScenarioModelView somebody, ScenarioModelView.ModelEffectType effectType)
    {
        Model2DEffectBase? effect = somebody.AttachEffect<Model2DEffectBase>(effectType);
        var chance = new Vector2(RandomNumbers.General.Range(0f, 1), RandomNumbers.General.Range(0f, 1));
        if (effect is Model2DCloudController cloud) cloud.SetOffset(chance);
        else if (effect is Model2DShadeTreeController leaves) leaves.SetMaskOffset(gapInLeaves + chance - new Vector2(0.5f));
    }

    private void InitBackground()
    {
        lastBackgroundRequest++;
        currentBackgroundName = "";
        backgroundImage.Texture = null;
        DestroyBackgroundObjects();
    }

    /// <summary>For a routine. A place that cannot be loaded is plain white, and the story goes on.</summary>
    private IEnumerator ShowBackground(string bundleName, string fileName)
    {
        int request = ++lastBackgroundRequest;
        if (bundleName == currentBackgroundName) yield break;
        AssetBundleLoader? loader = AssetManager.Instance.LoadAssetBundleAsync(bundleName);
        if (loader is not null) yield return loader.WaitForLoadedAssetBundle();

        Task<ScenarioBackgroundBuildData?>? reading = loader?.LoadResource<TextAsset>(BuildDataName)?.ReadAsync<ScenarioBackgroundBuildData>();
        Texture? picture = null;
        bool isThere = loader is null;
        loader?.LoadResourceAsync<Texture>(fileName, texture => (picture, isThere) = (texture, true));
        while (!isThere || reading is { IsCompleted: false }) yield return null;
        // So large a picture goes to the graphics card in parts.
        if (picture is not null) yield return GameLoop.Current.Graphics.Upload(picture);

        // Another place may have been asked for meanwhile.
        if (request == lastBackgroundRequest) Show(loader, picture, reading, bundleName);
        AssetManager.Instance.Dispose(bundleName, unloadLoadedAssets: false);
    }

    private void Show(AssetBundleLoader? loader, Texture? picture, Task<ScenarioBackgroundBuildData?>? reading, string bundleName)
    {
        ScenarioBackgroundBuildData? built = null;
        DestroyBackgroundObjects();
        Safely.Run(() =>
        {
            built = reading?.Result;
            if (built?.ForegroundPrefab is { Length: > 0 } near) specialForegroundObj = loader!.LoadResource<Template>(near)?.Create(foregroundLayer);
            if (built?.BackgroundPrefab is { Length: > 0 } far) specialBackgroundObj = loader!.LoadResource<Template>(far)?.Create(backLayer.SceneObject);
        });
        bool isShown = picture is not null || specialBackgroundObj is not null;
        if (!isShown && loader?.AB is not null) LogUtility.LogError("[ScenarioPlayer] Background Error: {0}", bundleName);
        currentBackgroundName = isShown ? bundleName : "";
        backgroundImage.SceneObject.SetActive(specialBackgroundObj is null);
        backgroundImage.Texture = picture ?? Texture.White;
        SetAmbientColor(built?.AmbientColor ?? ScenarioModelView.AmbientColorType.Afternoon);
        AttachModelEffect(built?.ModelEffect ?? ScenarioModelView.ModelEffectType.None);
    }

    private void DestroyBackgroundObjects()
    {
        specialBackgroundObj.OrNone()?.Destroy();
        specialForegroundObj.OrNone()?.Destroy();
        (specialBackgroundObj, specialForegroundObj) = (null, null);
    }
}
