/*
 * Holds what was built for the evening and lends it out. The getters look things up by id or name
 * and give null or an empty array for what was never built, so a damaged or missing model needs no
 * special case there. A borrowed thing is the stored object itself, not a copy; RecycleObject
 * takes it back under the root and hides it. Characters and stages are changed while in use, so
 * GetFreshCharacter restores the pose, and RecycleStage the pictures. Setup must come before
 * anything is built.
 */
namespace Velmo;

/// <summary>Builds everything that an evening shows before it begins. While the evening is on, things are only taken from here and given back.</summary>
public sealed partial class VLResourceManager
{
    private const string SoundEffects = "se_vl";

    private readonly Dictionary<int, CharacterModel> characterModels = [];
    /// <summary>
    /// Filled at the first GetFreshCharacter for an id, not when the model is built.
    /// </summary>
    private readonly Dictionary<int, ModelledPose> poses = [];
    private readonly Dictionary<int, MusicItemModel> musicItemModels = [];
    private readonly Dictionary<int, SceneObject> stageModels = [];
    private readonly Dictionary<int, SceneObject[]> stageDecorationModels = [];
    private readonly Dictionary<int, SceneObject> extensionModels = [];
    /// <summary>
    /// Several copies under one key, so that the same effect can play more than once at a time.
    /// </summary>
    private readonly Dictionary<string, List<EffectController>> effects = [];
    private readonly Dictionary<int, VirtualLiveStageSettings> stageSettings = [];
    /// <summary>
    /// By song first, then by the name of the picture.
    /// </summary>
    private readonly Dictionary<int, Dictionary<string, Texture>> stageOverrideTextures = [];
    /// <summary>
    /// The pictures that a song's own have pushed aside, for the one stage that is out. Empty when
    /// nothing was replaced.
    /// </summary>
    private readonly Dictionary<string, Texture> defaultTextures = [];
    private readonly Dictionary<string, SceneObject> stageObjectModels = [];
    private readonly Dictionary<string, Clip> stageAnimations = [];
    private VirtualLiveController controller = null!;
    private SceneObject root = null!;
    private IDisposable? prepared;

    /// <summary>
    /// Building and looking up both make their keys here; if the two differed, clips would be
    /// loaded but not found.
    /// </summary>
    private static string BundleOf(bool isExtension, string animation) => isExtension
        ? AssetBundleNames.GetVirtualLiveExtensionModelAnimationBundleName(animation)
        : AssetBundleNames.GetVirtualLiveStageAnimationBundleName(animation);

    /// <summary>The crowd, and what it throws.</summary>
    public static string SoundBundle => AssetBundleNames.GetVirtualLiveSEBundleName(SoundEffects);

    public void Setup(VirtualLiveController controller, SceneObject parent) => (this.controller, root) = (controller, new SceneObject("VLResourceRoot", parent));

    /// <summary>None when the model is damaged.</summary>
    public CharacterModel? GetCharacter(int character3dId) => characterModels.GetValueOrDefault(character3dId);

    /// <summary>The same, as they were modelled, whatever they have done before.</summary>
    public CharacterModel? GetFreshCharacter(int character3dId)
    {
        // The first call records the pose and later ones restore it, so the model must not have
        // been posed before that first call.
        if (GetCharacter(character3dId) is not { } model) return null;
        if (poses.TryGetValue(character3dId, out ModelledPose? pose)) pose.Restore();
        else poses[character3dId] = new ModelledPose(model);
        return model;
    }

    public MusicItemModel? GetMusicItemModel(int musicItemId) => musicItemModels.GetValueOrDefault(musicItemId);

    /// <summary>
    /// An unknown id is passed over.
    /// </summary>
    public void SetCharacterFormation(int character3dId, int formationId) => GetCharacter(character3dId)?.SetupFormation(formationId);

    /// <summary>With the pictures that a song has for it.</summary>
    public SceneObject? GetStage(StageModelData data)
    {
        if (stageModels.GetValueOrDefault(data.StageInfo.Id) is not { } stage) return null;
        // Stages are shared by songs, so the pictures are put on at each fetch. The stage before
        // must have gone through RecycleStage by then, or its defaults would still be in
        // defaultTextures.
        if (data.MusicId is { } song && stageOverrideTextures.TryGetValue(song, out Dictionary<string, Texture>? own))
            StageFactory.OverrideStageTexture(stage, own, defaultTextures);
        return stage;
    }

    /// <summary>
    /// Never null, so callers can loop over it at once.
    /// </summary>
    public SceneObject[] GetStageDecorations(int musicId) => stageDecorationModels.GetValueOrDefault(musicId) ?? [];

    public SceneObject? GetExtentionModel(int stageId) => extensionModels.GetValueOrDefault(stageId);

    /// <summary>
    /// Loads the settings at the first call for a stage and gives the same object from then on.
    /// </summary>
    public VirtualLiveStageSettings GetStageSettings(int stageId)
    {
        if (!stageSettings.TryGetValue(stageId, out VirtualLiveStageSettings? settings)) stageSettings[stageId] = settings = VirtualLiveStageSettings.Load(stageId);
        return settings;
    }

    public SceneObject? GetStageObject(string assetName) => stageObjectModels.GetValueOrDefault(assetName);

    /// <param name="isExtension">It moves what only the hall has on its stage.</param>
    public Clip? GetStageAnimation(bool isExtension, string name) => stageAnimations.GetValueOrDefault(BundleOf(isExtension, name));

    /// <summary>One that nobody uses now.</summary>
    public EffectController? GetEffect(string? effectKey)
    {
        // An empty key means that no effect was asked for, and is not logged.
        if (string.IsNullOrEmpty(effectKey)) return null;
        // Fetching reserves nothing: until Play has been called, a second call may give the same
        // effect. With three copies of a key all playing, a fourth call gets null, just as an
        // unknown key does, and both are logged.
        EffectController? free = effects.GetValueOrDefault(effectKey)?.Find(static effect => !effect.IsPlaying);
        if (free is null) LogUtility.LogError("利用できるエフェクトがありません:{0}", effectKey);
        return free;
    }

    /// <summary>It gets its own pictures back.</summary>
    public void RecycleStage(SceneObject? stage)
    {
        // A copy is handed over, and null instead of a place to collect, so that nothing is
        // gathered while the old pictures go back on.
        if (stage is not null && defaultTextures.Count > 0) StageFactory.OverrideStageTexture(stage, new(defaultTextures), null);
        // Cleared even without a stage, so the next one starts with none.
        defaultTextures.Clear();
        RecycleObject(stage);
    }

    public void RecycleObjects(SceneObject?[]? nodes)
    {
        foreach (SceneObject? node in nodes ?? []) RecycleObject(node);
    }

    public void RecycleObject(SceneObject? node)
    {
        // Null and things already destroyed are passed over, so callers may give back whatever
        // they hold without asking.
        if (!node.IsAlive()) return;
        // Moved away from the stage as well as hidden, so what happens to the stage's root later
        // no longer touches it. Its pose and place stay as they were.
        node.SetParent(root, keepWorld: false);
        node.SetActive(false);
    }

    /// <summary>What was built goes with the scene.</summary>
    public void Unload() => SoundManager.Instance.UnloadSoundBundle(SoundBundle);
}
