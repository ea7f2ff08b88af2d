/*
 * Puts the stage together for an evening and clears it again. Setup makes the root, Load adds
 * animators, lights, the first stage and the cameras, and from then on the Spawn methods borrow
 * things from vlResource, put them under Root and remember them, so that the matching Unspawn
 * methods can give them back. Nothing borrowed is destroyed here: giving back only hides it for
 * the next use. Reset returns lights and cameras to their start, and Unload lets go of the picture
 * that the screens show.
 */
namespace Velmo;

/// <summary>The stage of a hall: what stands on it, who, its lights, its cameras. Things come from <see cref="VLResourceManager"/> and go back there.</summary>
public sealed partial class StageManager
{
    /// <summary>
    /// The length of every array that is indexed by slot, here and among the lights.
    /// </summary>
    private const int Slots = MasterOfCeremonyManager.MaxCharacterCount;

    /// <summary>Where the cameras wait for a song.</summary>
    private static readonly Vector3 CameraPlace = new(0, 2, 7);

    /// <summary>
    /// The model that stands in each slot, or null for an empty one.
    /// </summary>
    private readonly CharacterModel?[] characterModels = new CharacterModel?[Slots];
    private readonly List<SceneObject> stageObjectModels = [];
    /// <summary>
    /// Effects taken since the last UnspawnEffects, each of them once, whether or not they still
    /// play.
    /// </summary>
    private readonly List<EffectController> effects = [];
    private VirtualLiveController controller = null!;
    private StageObject stageObject;
    private RenderTexture? screenPicture;

    public SceneObject Root { get; private set; } = null!;

    /// <summary>The song's own camera, which films for the screens. The audience has its own eyes.</summary>
    public MainCamera MainCamera { get; private set; } = null!;

    public SubCamera SubCamera { get; private set; } = null!;

    /// <summary>
    /// Null until the first SpawnStage. UnspawnStage leaves it as it is.
    /// </summary>
    public StageModelData? CurrentStageModel { get; private set; }

    /// <summary>None where no hall stands around the stage.</summary>
    public HallSail? Sail => stageObject.stage?.GetComponentInChildren<HallSail>(includeInactive: true);

    public void Setup(VirtualLiveController controller, SceneObject parent)
    {
        this.controller = controller;
        Root = new SceneObject("StageRoot", parent);
        // The root is turned half round, so local and world directions differ for all that stands
        // under it; Reset depends on this.
        Root.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
    }

    public void Load()
    {
        // Every target gets its animator before any stage is spawned, since Bind indexes the
        // dictionary without asking whether the target is there.
        foreach (AnimationTarget target in Enum.GetValues<AnimationTarget>()) playableAnimatorDict[target] = Root.AddComponent<PlayableAnimator>();
        CreateLights();
        // A missing or empty list leaves the stage bare.
        if (controller.BootData.StageModelDataList is [{ } first, ..]) SpawnStage(first);
        SceneObject main = CameraUtility.CreateMainCamera(Root), sub = CameraUtility.CreateSubCamera(Root);
        (MainCamera, SubCamera) = (main.GetComponentInChildren<MainCamera>() ?? main.AddComponent<MainCamera>(), sub.GetComponentInChildren<SubCamera>()!);
        MainCamera.Setup(screenPicture = new RenderTexture(256, 128));
        LiveMonitor.MainCameraRenderTexture = screenPicture;
        (MainCamera.Quality, SubCamera.Quality) = (RenderingQuality.Low, RenderingQuality.Low);
        Root.SetLayer(LayerID.LivePV);
    }

    /// <summary>Once a frame: the song's own camera films for screens alone.</summary>
    public void UpdateScreens() => MainCamera.IsResting = !LiveMonitor.ShowMainCamera;

    public void Unload()
    {
        // Taken away only if it is still this stage's own picture; one that somebody else has set
        // since then stays.
        if (LiveMonitor.MainCameraRenderTexture == screenPicture) LiveMonitor.MainCameraRenderTexture = null;
        screenPicture?.Destroy();
    }

    /// <summary>Takes the place of the stage that stands there.</summary>
    public StageObject SpawnStage(StageModelData data)
    {
        // This has to come before anything is fetched. Both stages may be the same object, and
        // giving it back afterwards would hide the new stage; it would also clear the default
        // pictures that GetStage has just had collected.
        UnspawnStage();
        SceneObject? stage = Place(controller.vlResource.GetStage(data)), extension = Place(controller.vlResource.GetExtentionModel(data.StageInfo.Id));
        // Null without a song, and an empty array for a song that has no decorations.
        SceneObject[]? decorations = data.MusicId is { } song ? controller.vlResource.GetStageDecorations(song) : null;
        Bind(AnimationTarget.StageModel, stage);
        for (int i = 0; i < (decorations?.Length ?? 0); i++) Bind(GetStageDecorationAnimationTarget(i), Place(decorations![i]));
        Bind(AnimationTarget.ExtensionModel, extension);
        VirtualLiveStageSettings settings = controller.vlResource.GetStageSettings(data.StageInfo.Id);
        // Duration and lateness are 0, as a new stage has nothing to glide from.
        UpdateGlobalSpotLight(settings.SpotLightOuterColor, settings.SpotLightPosition, settings.SpotLightRadiusNear, settings.SpotLightRadiusFar, 0, 0);
        CurrentStageModel = data;
        return stageObject = new StageObject(stage, decorations, extension);
    }

    /// <summary>
    /// May be called with no stage there: each recycling call passes over null, and the cleared
    /// stageObject makes a second call do nothing to the stage just given back.
    /// </summary>
    public void UnspawnStage()
    {
        controller.vlResource.RecycleStage(stageObject.stage);
        controller.vlResource.RecycleObjects(stageObject.decorations);
        controller.vlResource.RecycleObject(stageObject.extentionModel);
        stageObject = default;
    }

    /// <returns>None when the model is damaged.</returns>
    public CharacterModel? SpawnCharacter(int slot, int character3dId)
    {
        // Slot must be from 0 to Slots - 1. Whoever stood there goes first, so that the same
        // character can be taken again and shown.
        UnspawnCharacter(slot);
        // There is one model for each id, so the same id in two slots would be one body in both.
        if (controller.vlResource.GetFreshCharacter(character3dId) is not { } model) return null;
        model.SetupFormation(slot);
        Place(model.SceneObject);
        // The model may have been moved in an earlier turn, and giving it back doesn't undo that.
        foreach (SceneObject part in (ReadOnlySpan<SceneObject>)[model.SceneObject, model.PositionNote])
            (part.Transform.LocalPosition, part.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        model.SetupHeelOffset();
        return characterModels[slot] = model;
    }

    public void UnspawnCharacter(int slot)
    {
        controller.vlResource.RecycleObject(characterModels[slot]?.SceneObject);
        characterModels[slot] = null;
    }

    public void UnspawnCharacters()
    {
        for (int slot = 0; slot < Slots; slot++) UnspawnCharacter(slot);
    }

    /// <summary>People have come to the stage: its lamps look for them.</summary>
    public void FindPeople()
    {
        // The lamps are looked up at each call, so they are those of the stage that stands now.
        // Without a stage nothing happens.
        foreach (StageLamps row in stageObject.stage?.GetComponentsInChildren<StageLamps>() ?? []) row.FindPeople();
    }

    public SceneObject? SpawnStageObject(string key)
    {
        // An unknown key gives null and is not remembered.
        if (Place(controller.vlResource.GetStageObject(key)) is not { } made) return null;
        stageObjectModels.Add(made);
        return made;
    }

    public void UnspawnStageObjects()
    {
        foreach (SceneObject it in stageObjectModels) controller.vlResource.RecycleObject(it);
        stageObjectModels.Clear();
    }

    /// <summary>Lights and cameras are as no part of the evening has touched them.</summary>
    public void Reset()
    {
        ResetLights();
        // The place is local but the rotation is that of the world. As the root is turned half
        // round, a local identity would make the cameras face the other way. The main camera is
        // moved by its first child, which must exist.
        foreach (SceneObject camera in (ReadOnlySpan<SceneObject>)[MainCamera.SceneObject.Children[0], SubCamera.SceneObject])
            (camera.Transform.LocalPosition, camera.Transform.Rotation) = (CameraPlace, Quaternion.Identity);
        MainCamera.Reset();
    }

    /// <summary>In the middle of the stage.</summary>
    /// <param name="duration">Seconds from now.</param>
    /// <param name="offset">Seconds by which it is late.</param>
    public void SpawnStageEffect(string bundleName, float duration, float offset) => GetEffect(bundleName)?.Play(Vector3.Zero, duration, offset);

    /// <inheritdoc cref="SpawnStageEffect"/>
    public void SpawnCharacterEffect(string bundleName, int slot, float duration, float offset)
    {
        if (characterModels.ElementAtOrDefault(slot) is { } model) GetEffect(bundleName)?.Play(model.PositionNote, duration, offset);
        else LogUtility.LogError("対象のキャラクターが存在しません:{0} {1}", slot, bundleName);
    }

    /// <summary>Until it is over by itself.</summary>
    /// <inheritdoc cref="SpawnStageEffect"/>
    public void SpawnEffect(string? bundleName, Vector3 position, float offset) => GetEffect(bundleName)?.Play(position, offset);

    public void UnspawnEffects()
    {
        foreach (EffectController effect in effects)
        {
            // Stopped before it is given back: recycling only moves and hides the object, while
            // the search for a free effect asks IsPlaying.
            effect.Stop();
            controller.vlResource.RecycleObject(effect.SceneObject);
        }

        effects.Clear();
    }

    /// <summary>
    /// Null for an empty key or when none is free. Callers should play the effect at once, since it
    /// counts as free until it plays.
    /// </summary>
    private EffectController? GetEffect(string? bundleName)
    {
        if (controller.vlResource.GetEffect(bundleName) is not { } effect) return null;
        // A finished effect can be handed out again in the same evening, so it may be in the list
        // already.
        if (!effects.Contains(effect)) effects.Add(effect);
        effect.SceneObject.SetParent(Root, keepWorld: false);
        (effect.Transform.LocalPosition, effect.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        return effect;
    }

    /// <summary>
    /// The other half of RecycleObject, which hides things and takes them back under its own root.
    /// Null goes through untouched.
    /// </summary>
    private SceneObject? Place(SceneObject? thing)
    {
        thing?.SetParent(Root, keepWorld: false);
        thing?.SetActive(true);
        return thing;
    }
}
