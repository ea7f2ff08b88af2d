/*
 * Runs a debug scene that builds one Live2D character from the names chosen in its selectors and
 * plays its motions, faces, voices and effects on a scenario stage. After signing in, it sets the
 * selectors from the scene's properties; Load then downloads the bundles, builds the model, shows
 * it and fills the two lists from the motion bundle. Clicks in those lists act on whatever model
 * is present at that moment. Load leaves the view, both loaders and the voice pack name in fields,
 * and DestroyModel releases them, so it has to run before another Load takes their place.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>Somebody with all that they can do and say, in any light, under any effect, before any place.</summary>
[Scene("A person who moves: person=4, motion=w-happy-wave01, face=face_joy, light=Evening, effect=Cloud, place=harbour_dusk, look=Flashback")]
public sealed partial class Model2DViewer : SceneEntryPoint
{
    private const string ModelKey = "sample", MotionKey = "motion";
    private const string ModelFolder = "live2d/model/", MotionFolder = "live2d/motion/", VoiceFolder = "sound/system_live2d/voice/", PlaceFolder = "scenario/background/";
    private const string Nothing = "なし", AllNames = "-", FaceOff = "OFF";
    private const float FadeTime = 0.5f, BreathCycle = 3, BreathInfluence = 0.5f;
    private static readonly Color LinkColor = new(173 / 255f, 239 / 255f, 1);

    [Part] private readonly SceneObject stage = null!;
    [Part] private readonly SceneObject spawnTrans = null!;
    [Part] private readonly ListView motionScrollView = null!;
    [Part] private readonly ListView motionScrollViewFacial = null!;
    private ScenarioStudio studio = null!;
    /// <summary>
    /// Holds the routine of Load, not that of Open, so that DestroyModel can stop a load halfway.
    /// </summary>
    private Routine? loading;
    private ScenarioModelView? chara;
    private Model2DModelLoader? modelLoader;
    private Model2DMotionLoader? motionLoader;
    /// <summary>
    /// Remembered apart from the selector, whose caption may have moved on by the time the pack has
    /// to be unloaded.
    /// </summary>
    private string voicePackName = "";

    /// <summary>The number of a character.</summary>
    public int Person { get; set; } = 1;

    /// <summary>Empty: the first one.</summary>
    public string Motion { get; set; } = "";

    public string Face { get; set; } = FaceOff;

    public ScenarioModelView.AmbientColorType Light { get; set; }

    public ScenarioModelView.ModelEffectType Effect { get; set; }

    public string Place { get; set; } = Nothing;

    /// <summary>Of the whole picture.</summary>
    public ScenarioStudioCamera.EffectType? Look { get; set; }

    /// <summary>
    /// Null until Show has run and again after DestroyModel, hence the null-conditional calls in
    /// the click handlers.
    /// </summary>
    private ScenarioModel? Model => chara.OrNone()?.Model;

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.AddComponent<Model2DManager>().Initialize();
    }

    protected override void OnFirstFrame()
    {
        studio = Templates.Create<ScenarioStudio>();
        studio.AttachObject(stage);
        StartRoutine(Open());
    }

    protected override void ExitScene()
    {
        base.ExitScene();
        DestroyModel();
    }

    /// <summary>
    /// The selectors must be filled before Load, which takes its bundle names from their captions.
    /// IsPreparing stays true until the first load has ended.
    /// </summary>
    private IEnumerator Open()
    {
        GameLoop.Current.IsPreparing = true;
        yield return DemoContent.SignIn();
        CreateScreen();
        yield return loading = StartRoutine(Load());
        GameLoop.Current.IsPreparing = false;
    }

    private void CreateScreen()
    {
        // Gives 28 entries: "-", then "01" to "26", then "sub".
        filterSelector.Fill([AllNames, .. Enumerable.Range(1, 26).Select(static id => id.ToString("00", CultureInfo.InvariantCulture)), "sub"]);
        OnChangeFilter(AllNames);
        voiceABSelector.Fill(NamesIn(VoiceFolder));
        bgDropDown.Fill([Nothing, .. NamesIn(PlaceFolder)]);
        effectDropDown.Fill(Effects.Select(static it => it.Caption));
        postEffectDropDown.Fill(Looks.Select(static it => it.Caption));

        // Person 4 gives chr_004 for model and voice, and chr_004_motion_base for the motions.
        string person = string.Create(CultureInfo.InvariantCulture, $"chr_{Person:000}");
        modelSelector.Choose(person);
        motionSelector.Choose($"{person}_motion_base");
        voiceABSelector.Choose(person);
        // First throws when no entry matches, so Effects and Looks need one for each value their
        // properties are given, which for Look includes null.
        effectDropDown.Choose(Effects.First(it => it.Type == Effect).Caption);
        postEffectDropDown.Choose(Looks.First(it => it.Type == Look).Caption);
        OnClickPostEffect(postEffectDropDown.Caption);
        bgDropDown.Choose(Place);
        // Passes the caption, not Place, so that the background agrees with what the control
        // shows.
        OnChangeBG(bgDropDown.Caption);
    }

    /// <summary>
    /// Cuts the bundle paths down to their last segment and sorts them by character code, whatever
    /// the culture.
    /// </summary>
    private static string[] NamesIn(string folder) =>
        [.. AssetBundleManager.Instance.GetAssetBundleContainsNameFiles([folder]).Select(static name => Path.GetFileName(name)).Order(StringComparer.Ordinal)];

    private IEnumerator Load()
    {
        string model = AssetBundleNames.GetLive2DModelName(modelSelector.Caption), motion = AssetBundleNames.GetModel2DMotionName(motionSelector.Caption);
        // Set before the first wait, so that a load stopped during the download still leaves its
        // name for DestroyModel.
        voicePackName = AssetBundleNames.GetSystemLive2DVoiceBundleName(voiceABSelector.Caption);
        yield return AssetBundleUtility.Download([model, motion, voicePackName], showDLIndicator: true);

        modelLoader = Model2DManager.Instance!.GetModelLoader(ModelKey);
        motionLoader = Model2DManager.Instance.GetMotionLoader(MotionKey);
        yield return modelLoader.LoadAssetBundleAsync(model);
        yield return motionLoader.LoadAssetBundleAsync(motion);
        // Without a model the routine ends here: lists and voices stay as they were, and the
        // loaders remain in their fields for DestroyModel.
        if (Model2DManager.Instance.InstantiateModel<ScenarioModel>(modelLoader) is not { } person) yield break;
        person.SetupMotion(modelLoader, motionLoader);
        Show(person);
        FillLists();
        LoadVoicePack();
    }

    /// <summary>
    /// Puts the model into a new view at opacity 0 and fades it in over half a second. The effect
    /// comes from the selector and not from the Effect property, so a choice made since the start
    /// carries over to the next model.
    /// </summary>
    private void Show(ScenarioModel person)
    {
        chara = Templates.Create<ScenarioModelView>(spawnTrans);
        chara.SetUp(1, "costumeA", person);
        chara.SetOpacity(0);
        chara.CurrentDisplayStatus = ScenarioModelView.DisplayStatus.Appear;
        chara.SetAmbientColor(Light);
        chara.FadeOpacity(1, FadeTime);
        AttachModelEffect(effectDropDown.Caption);
        person.Voice!.LipControlMode = Model2DVoice.LipMode.Manual;
        person.Voice.Reset(isBlend: false);
        person.SetBreathCycle(BreathCycle);
        person.SetBreathInfluence(BreathInfluence);
    }

    /// <summary>Links come last, in a colour of their own.</summary>
    private void FillLists()
    {
        // False sorts before true and OrderBy is stable, so a, link, b becomes a, b, link, and
        // each group keeps the order of the bundle.
        string[] motions = [.. (motionLoader!.Motions ?? []).Select(static it => it.ClipAssetName).OrderBy(ScenarioModel.IsLinkMotion)];
        Fill(motionScrollView, motions, name => Model?.ChangeMotion(name));
        Fill(motionScrollViewFacial, [FaceOff, .. (motionLoader.Facials ?? []).Select(static it => it.ClipAssetName)], ChangeFace);
        // A name in Motion wins over the first clip and is not checked against the list; without
        // clips neither is played. Show must have run before, since Model is taken to be there.
        if (motions.Length > 0) Model!.ChangeMotionForce(Motion.Length > 0 ? Motion : motions[0], -1);
        ChangeFace(Face);
        OnChangePlayType(toggleMotionPlayMode.IsOn);
    }

    /// <summary>
    /// FaceOff is an entry of the list but no clip, so it removes the facial instead of asking for
    /// one by that name.
    /// </summary>
    private void ChangeFace(string name)
    {
        if (name == FaceOff) Model?.RemoveFacial(0);
        else Model?.ChangeFacial(name);
    }

    private static void Fill(ListView list, string[] names, Action<string> choose)
    {
        // Set before Fill, so that cells made there get the handler. The text is read at the
        // click, so a cell reused for another name passes on the new one.
        list.OnInstantiate = cell => ((Model2DButtonViewerCell)cell).OnClick = clicked => choose(clicked.Text);
        list.Fill(names, static (Model2DButtonViewerCell cell, string name) => cell.Setup(name, ScenarioModel.IsLinkMotion(name) ? LinkColor : Color.White));
    }

    /// <summary>
    /// Unloads the pack before loading it again, then gathers the cues of its sheets into one
    /// sorted list under the entry for none. Without sheets that entry stands alone.
    /// </summary>
    private void LoadVoicePack() => Safely.Run(() =>
    {
        SoundManager sounds = SoundManager.Instance;
        sounds.UnloadSoundBundle(voicePackName);
        sounds.LoadSoundBundle(voicePackName);
        IEnumerable<string> cues = (sounds.GetCueSheetArray(voicePackName) ?? []).SelectMany(sounds.GetCueInfos).Select(static cue => cue.Name);
        voiceSelector.Fill([Nothing, .. cues.Order(StringComparer.Ordinal)]);
    });

    /// <summary>Also ends what is on its way.</summary>
    private void DestroyModel()
    {
        // Has to come first: a load still running would go on with loaders that are destroyed
        // below.
        StopRoutine(loading);
        chara.OrNone()?.Destroy(isUnloadAB: true, immediate: false);
        modelLoader?.Destroy();
        motionLoader?.Destroy();
        (chara, modelLoader, motionLoader) = (null, null, null);
        SoundManager.Instance.UnloadSoundBundle(voicePackName);
    }
}
