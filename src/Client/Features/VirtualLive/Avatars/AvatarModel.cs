/*
 * Builds, dresses and lights one audience avatar. Setup finds the parts of the body, starts its
 * animation and puts a light in each hand; it must run first, since dressing, fading and the late
 * update use those fields unchecked. UpdateAvatarAsync then swaps coat, skin, accessory and lights
 * as their assets arrive. Alpha and distance stay in fields so that new parts can be given them,
 * and each late update passes the lights' colour and place to body and accessory.
 */
using Velmo.Core.VirtualLive;

namespace Velmo;

/// <summary>Somebody in the audience, as their player has dressed them, with a light in each hand.</summary>
public sealed partial class AvatarModel : Component
{
    private const string SkinColor = "_SkinColor", DitherTexture = "_DitherTex";

    private static readonly string LeftPenlightRootName = "Penlight_L", RightPenlightRootName = "Penlight_R";
    private static readonly ValueName LeftLight = "_LeftLight", RightLight = "_RightLight", LeftPlace = "_LeftPlace", RightPlace = "_RightPlace";

    private readonly Dictionary<string, SceneObject> boneTransformDict = [];
    private Renderer modelRenderer = null!;
    /// <summary>
    /// Null while no accessory is worn, so check it before use.
    /// </summary>
    private Renderer? decorationRenderer;
    private SceneObject leftPenlightRoot = null!, rightPenlightRoot = null!;
    private Texture? ditherTexture;
    private float alpha = 1, distance = 1;

    public SceneObject DecorationNode { get; private set; } = null!;

    public Penlight LeftPenlight { get; private set; } = null!;

    public Penlight RightPenlight { get; private set; } = null!;

    /// <summary>Once, right after it was made.</summary>
    public void Setup()
    {
        DecorationNode = SceneObject.FindDeep("Accessory_face")!;
        modelRenderer = this.GetComponentInChildren<Renderer>(includeInactive: true)!;
        // The arms of the own-eyes view are given this same object, so coat, skin and alpha set on
        // it reach them too; replacing it later would cut them off.
        modelRenderer.Values = new ShaderValues();
        ditherTexture = Resources.Load<Texture>("Core/VirtualLive/Avatar/BayerMatrix");
        SetupAnimation();
        leftPenlightRoot = SceneObject.FindDeep(LeftPenlightRootName)!;
        rightPenlightRoot = SceneObject.FindDeep(RightPenlightRootName)!;
        RightPenlight = new SceneObject("Penlight", rightPenlightRoot).AddComponent<Penlight>();
        LeftPenlight = new SceneObject("Penlight", leftPenlightRoot).AddComponent<Penlight>();
        // Passes alpha on to both lights, so they must exist by now.
        ShowTransparency();
        PlayIdle();
    }

    /// <summary>Dresses it anew. What is missing is fetched; it wears the old things until the new ones are there.</summary>
    public async Task UpdateAvatarAsync(AvatarModelData modelData, Action? onFinished)
    {
        string skinBundle = modelData.SkinBundleName;
        Texture? coat = await AssetBundleUtility.LoadOrDownloadAsset<Texture>(skinBundle, "costume_tex");
        Texture? skin = await AssetBundleUtility.LoadOrDownloadAsset<Texture>(skinBundle, "skin_tex");
        // The avatar may be destroyed during a wait, and then nothing more is touched and
        // onFinished does not run. Both textures are fetched before either is set, so coat and
        // skin change together.
        if (!this.IsAlive()) return;
        modelRenderer.Values!.Set(ShaderPropertyID.MAIN_TEX_ID, coat);
        modelRenderer.Values.Set("_ColorTex", skin);
        modelRenderer.Values.Set(SkinColor, modelData.SkinColor);

        string? name = modelData.DecorationName;
        Template? thing = name is { Length: > 0 } ? await AssetBundleUtility.LoadOrDownloadAsset<Template>(AssetBundleNames.GetVirtualLiveAvatarDecorationBundleName(name), name) : null;
        if (!this.IsAlive()) return;
        // Also runs when no accessory is chosen: a null or empty name takes the old one off and
        // leaves decorationRenderer null.
        DestroyChildren(DecorationNode);
        decorationRenderer = thing?.Create(DecorationNode).GetComponentInChildren<Renderer>();
        decorationRenderer?.Values = new ShaderValues();

        if (modelData.MasterPenlight is { assetbundleName: { } light } penlight)
        {
            Template? model = await AssetBundleUtility.LoadOrDownloadAsset<Template>(AssetBundleNames.GetVirtualLivePenlightBundleName(light), light);
            if (!this.IsAlive()) return;
            if (model is not null) TakeLights(model, PenlightColorData.Get(penlight.defaultPenlightColorId));
        }

        // A new accessory starts with empty shader values, so the stored distance and alpha are
        // sent again.
        ShowTransparency();
        Safely.Run(onFinished);
    }

    /// <summary>Lets it vanish grain by grain.</summary>
    public void SetAvatarAlpha(float alpha)
    {
        // ShowTransparency calls ShowAlpha directly, because this check would hold back an
        // unchanged alpha from new parts.
        if (this.alpha == alpha) return;
        this.alpha = alpha;
        ShowAlpha();
    }

    /// <summary>The same for whoever stands before a camera.</summary>
    public void SetDistance(float distance)
    {
        this.distance = distance;
        Show(ShaderPropertyID.DISTANCE_ID, distance);
    }

    public SceneObject? GetBoneTransform(string name)
    {
        if (boneTransformDict.TryGetValue(name, out SceneObject? known)) return known;
        // Only bones that were found are remembered; an unknown name is searched for and logged at
        // each call.
        if (SceneObject.FindDeep(name) is { } found) return boneTransformDict[name] = found;
        LogUtility.LogError("無効なBoneを取得しようとしています．");
        return null;
    }

    /// <summary>What it holds lies on its head and coat.</summary>
    protected override void OnLateUpdate()
    {
        var middle = new Vector3(0, 0.22f, 0);
        // The point lies 0.22 along the light's own y axis, in world space: an upright, unscaled
        // light at (1, 1, 0) gives (1, 1.22, 0, 1).
        Vector4 left = new(LeftPenlight.Transform.TransformPoint(middle), 1), right = new(RightPenlight.Transform.TransformPoint(middle), 1);
        ShineOn(modelRenderer.Values!, left, right);
        if (decorationRenderer.IsAlive()) ShineOn(decorationRenderer.Values!, left, right);
    }

    private static void DestroyChildren(SceneObject parent)
    {
        // From the end, so that a child leaving the list does not shift those still to come.
        for (int i = parent.Children.Count - 1; i >= 0; i--) parent.Children[i].Destroy();
    }

    private void ShineOn(ShaderValues values, Vector4 left, Vector4 right)
    {
        values.Set(LeftLight, LeftPenlight.Shine);
        values.Set(RightLight, RightPenlight.Shine);
        values.Set(LeftPlace, left);
        values.Set(RightPlace, right);
    }

    private void TakeLights(Template model, PenlightColorData color)
    {
        foreach (Penlight penlight in (ReadOnlySpan<Penlight>)[LeftPenlight, RightPenlight])
        {
            DestroyChildren(penlight.SceneObject);
            penlight.Setup(model);
            penlight.ChangeColor(color);
            penlight.SetDitherTexture(ditherTexture);
        }
    }

    private void ShowTransparency()
    {
        SetDistance(distance);
        ShowAlpha();
        // Unlike alpha and distance, which go to the renderer's own values, the texture is set on
        // the material and reaches whatever shares it.
        modelRenderer.SharedMaterial?.Values.Set(DitherTexture, ditherTexture);
        decorationRenderer.OrNone()?.SharedMaterial?.Values.Set(DitherTexture, ditherTexture);
    }

    private void ShowAlpha()
    {
        Show(ShaderPropertyID.ALPHA_ID, alpha);
        LeftPenlight.ChangeAlpha(alpha);
        RightPenlight.ChangeAlpha(alpha);
    }

    private void Show(ValueName name, float value)
    {
        modelRenderer.Values!.Set(name, value);
        decorationRenderer.OrNone()?.Values?.Set(name, value);
    }
}
