/*
 * Answers the buttons and selectors of the viewer: light, turning, effects, background, voice, and
 * the change of the model. Chosen captions are looked up in Effects and Looks, and the type found
 * goes to the person or to the studio's camera. What needs a person or a model does nothing while
 * there is none. A change of model removes the old one and starts Load, whose routine is kept in
 * loading.
 */
using ModelEffectType = Velmo.ScenarioModelView.ModelEffectType;

namespace Velmo;

/// <summary>What its buttons do.</summary>
public sealed partial class Model2DViewer
{
    /// <summary>
    /// AttachModelEffect takes the first entry with the chosen caption and throws if there is none,
    /// so the selector's captions must be the same as these, and no two alike.
    /// </summary>
    private static readonly (string Caption, ModelEffectType Type)[] Effects =
    [
        (Nothing, ModelEffectType.None), ("木漏れ日(森)", ModelEffectType.ShadeTree), ("木漏れ日(街)", ModelEffectType.ShadeTreeWide),
        ("雲系", ModelEffectType.Cloud), ("異常", ModelEffectType.LossLikely), ("ホログラム", ModelEffectType.Hologram),
    ];

    /// <summary>
    /// The entry without a type makes OnClickPostEffect take the effect off. The captions must be
    /// those of the selector here too.
    /// </summary>
    private static readonly (string Caption, ScenarioStudioCamera.EffectType? Type)[] Looks =
    [
        (Nothing, null), ("セピア", ScenarioStudioCamera.EffectType.Sepia), ("回想", ScenarioStudioCamera.EffectType.Flashback),
        ("グレースケール", ScenarioStudioCamera.EffectType.Grayscale),
    ];

    [Part] private readonly ViewerSelector effectDropDown = null!;
    [Part] private readonly ViewerSelector postEffectDropDown = null!;
    [Part] private readonly ViewerSelector bgDropDown = null!;
    [Part] private readonly ViewerSelector voiceSelector = null!;
    [Part] private readonly ViewerSelector filterSelector = null!;
    [Part] private readonly ViewerSelector modelSelector = null!;
    [Part] private readonly ViewerSelector motionSelector = null!;
    [Part] private readonly ViewerSelector voiceABSelector = null!;
    [Part] private readonly CustomToggle toggleMotionPlayMode = null!;
    [Part] private readonly RawImage backTexture = null!;
    [Part] private readonly SceneObject motionPanel = null!;
    [Part] private readonly SceneObject facePanel = null!;
    [Part] private readonly SceneObject debugContentRoot = null!;
    [Part] private readonly SceneObject changeModelDialog = null!;

    public void OnClickAfternoon() => chara.OrNone()?.SetAmbientColor(ScenarioModelView.AmbientColorType.Afternoon);

    public void OnClickEvening() => chara.OrNone()?.SetAmbientColor(ScenarioModelView.AmbientColorType.Evening);

    public void OnClickNight() => chara.OrNone()?.SetAmbientColor(ScenarioModelView.AmbientColorType.Night);

    /// <summary>
    /// The new orientation is worked out from the person's own, so there is no separate state that
    /// could differ from it.
    /// </summary>
    public void OnClickRotate() =>
        chara.OrNone()?.ChangeRenderOrientation(chara!.RenderOrientation == RenderOrientation.Landscape ? RenderOrientation.Portrait : RenderOrientation.Landscape);

    public void OnClickFaceListOnnOff() => facePanel.SetActive(!facePanel.ActiveSelf);

    public void OnClickMotionListOnnOff() => motionPanel.SetActive(!motionPanel.ActiveSelf);

    public void OnClickDebugListOnnOff() => debugContentRoot.SetActive(!debugContentRoot.ActiveSelf);

    /// <param name="hasLinks">Off: each movement begins at once.</param>
    public void OnChangePlayType(bool hasLinks)
    {
        // Set on the model itself, so a choice made while there is none is not kept here.
        if (Model is not null)
            Model.BodyMotionTransitionType = hasLinks ? ScenarioModel.MotionTransitionType.Category : ScenarioModel.MotionTransitionType.Normal;
    }

    public void OnClickShowModelChangeDialog() => changeModelDialog.SetActive(true);

    public void OnClickCancelModelChangeDialog() => changeModelDialog.SetActive(false);

    public void OnClickOKModelChangeDialog()
    {
        changeModelDialog.SetActive(false);
        DestroyModel();
        // Emptied before Load starts, so that the former model's motion is not carried over to the
        // new one.
        Motion = "";
        loading = StartRoutine(Load());
    }

    /// <summary>Offers those alone whose names hold this.</summary>
    public void OnChangeFilter(string filter)
    {
        // Both lists are made anew from all names and not from those shown, so a wider filter
        // brings names back. Capitals count: "Abc" is not found by "abc".
        modelSelector.Fill(NamesIn(ModelFolder).Where(IsOffered));
        motionSelector.Fill(NamesIn(MotionFolder).Where(IsOffered));

        bool IsOffered(string name) => filter == AllNames || name.Contains(filter, StringComparison.Ordinal);
    }

    public void OnClickVoice(string cue)
    {
        // Stops what is being said even if nothing new follows.
        SoundManager.Instance.StopVoiceAll();
        if (Model?.Voice is not { } voice) return;
        // The lips follow the sound only while a cue is played. For Nothing they are set free
        // first and then put back at once, without a blend.
        voice.LipControlMode = cue == Nothing ? Model2DVoice.LipMode.Manual : Model2DVoice.LipMode.SyncVoice;
        if (cue == Nothing) voice.Reset(isBlend: false);
        else voice.Play(cue);
    }

    public void OnChangeBG(string place)
    {
        // Hides the image but leaves its texture in place, so the next picture has to switch it on
        // again, as Show does.
        if (place == Nothing) backTexture.Enabled = false;
        else AssetManager.Instance.LoadAssetBundleAndDownload(AssetBundleNames.GetScenarioBackgroundName(place), place, true, true, Show, AssetManager.QueuePriority.Last);

        // Another one may have been chosen meanwhile.
        void Show(AssetManager.BundleElement element)
        {
            // Chosen A, then B: if A arrives last, the caption is B and A is dropped. Without a
            // loaded picture the former background stays.
            if (element.GetLoadedResource<Texture>() is { } picture && bgDropDown.Caption == place) (backTexture.Texture, backTexture.Enabled) = (picture, true);
        }
    }

    public void OnClickPostEffect(string caption)
    {
        // Looks for the caption first and then for a type, so an unknown caption throws and does
        // not merely take the effect off.
        if (Looks.First(it => it.Caption == caption).Type is { } look) studio.StudioCamera.AttachEffect(look);
        else studio.StudioCamera.DetachEffect();
    }

    public void AttachModelEffect(string caption)
    {
        if (chara.OrNone() is not { } person) return;
        ModelEffectType type = Effects.First(it => it.Caption == caption).Type;
        // May be null or of a kind without an offset, such as the hologram; then none of the
        // branches below applies.
        Model2DEffectBase? effect = person.AttachEffect<Model2DEffectBase>(type);
        // The mask lands a little differently each time: 0.37 to 0.47 across and 0.83 to 0.93 for
        // Y. Clouds may begin anywhere from 0 to 1 on both axes, while the wide tree always begins
        // at zero.
        if (effect is Model2DShadeTreeController tree) tree.SetMaskOffset(new Vector2(0.42f + Random(0.05f), 0.88f + Random(0.05f)));
        else if (effect is Model2DShadeTreeWideController wide) wide.SetMaskOffset(Vector2.Zero);
        else if (effect is Model2DCloudController cloud) cloud.SetOffset(new Vector2(0.5f + Random(0.5f), 0.5f + Random(0.5f)));

        // Gives a number around zero, so the value it is added to stays the middle of the range.
        static float Random(float reach) => RandomNumbers.General.Range(-reach, reach);
    }
}
