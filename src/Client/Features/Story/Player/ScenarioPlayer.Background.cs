using System.Collections;

namespace Velmo;

/// <content>The place behind everybody, and its light on them.</content>
public sealed partial class ScenarioPlayer
{
    private const string BuildDataName = "ScenarioBGData";

    [Part] private readonly CustomRawImage backgroundImage = null!;
    [Part] private readonly CanvasGroup backLayer = null!;
    [Part] private readonly SceneObject foregroundLayer = null!;
    [Part] private readonly ColorFader backCoverFader = null!;
    [Part] private readonly SceneObject outsideFillContent = null!;

    private ScenarioModelView.AmbientColorType currentAmbientColorType;
    private ScenarioModelView.ModelEffectType environmentModelEffectType;
    private string currentBackgroundName = "";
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
        foreach (ScenarioModelView somebody in Present.Where(it => it.CurrentEffectType != effectType).ToArray())
            somebody.AttachEffect<Model2DEffectBase>(effectType);
    }

    private void InitBackground()
    {
        currentBackgroundName = "";
        backgroundImage.Texture = null;
        DestroyBackgroundObjects();
    }

    /// <summary>For a routine. A place that cannot be loaded is plain white, and the story goes on.</summary>
    private IEnumerator ShowBackground(string bundleName, string fileName)
    {
        if (bundleName == currentBackgroundName) yield break;
        currentBackgroundName = bundleName;
        AssetBundleLoader? loader = AssetManager.Instance.LoadAssetBundleAsync(bundleName);
        if (loader is not null) yield return loader.WaitForLoadedAssetBundle();
        // Another place may have been asked for meanwhile.
        if (bundleName == currentBackgroundName) Show(loader, fileName);
        AssetManager.Instance.Dispose(bundleName, unloadLoadedAssets: false);
    }

    private void Show(AssetBundleLoader? loader, string fileName)
    {
        Texture? picture = null;
        ScenarioBackgroundBuildData? built = null;
        DestroyBackgroundObjects();
        Safely.Run(() =>
        {
            picture = loader?.LoadResource<Texture>(fileName);
            built = loader?.LoadResource<TextAsset>(BuildDataName)?.Read<ScenarioBackgroundBuildData>();
            if (built?.ForegroundPrefab is { Length: > 0 } near) specialForegroundObj = loader!.LoadResource<Template>(near)?.Create(foregroundLayer);
            if (built?.BackgroundPrefab is { Length: > 0 } far) specialBackgroundObj = loader!.LoadResource<Template>(far)?.Create(backLayer.SceneObject);
        });
        backgroundImage.SceneObject.SetActive(specialBackgroundObj is null);
        backgroundImage.Texture = picture ?? Texture.White;
        if (picture is null && specialBackgroundObj is null) currentBackgroundName = "";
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
