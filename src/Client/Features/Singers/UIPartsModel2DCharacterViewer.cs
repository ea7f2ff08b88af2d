/*
 * Fetches and shows one moving 2D model at a time. Want stores a request and starts ServeWishes if
 * it is not running; that loop downloads the bundles, lets Load build the model, and calls Show
 * once no newer request waits. CurrentStatus links the steps: Load leaves it at Loading on
 * success, which is the sign for Show to fade the model in and call the caller back. Initialize
 * hides the content and comes before SetupCharacter, while ChangeCharacter acts once a first
 * request has been made. Destroy stops the loop and releases the model and its loaders.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>Shows one singer. Of all wishes that come while somebody is being fetched, the last one counts.</summary>
public sealed class UIPartsModel2DCharacterViewer : Component
{
    private const string ModelKey = "Model2DUIModel", MotionKey = "Model2DUIMotion";
    private const string MotionBundleFormat = "{0}_motion_base", FallbackCostume = "chr_001";
    private const string MaleGender = "male", FirstPose = "normal-pose";
    private const float FadeTime = 0.25f;

    /// <summary>What is worn every day; whoever has nothing of the first group wears the second.</summary>
    private const int FirstCostumeGroup = 1, SecondCostumeGroup = 3;

    [Part] private readonly UIModelView modelView = null!;
    [Part] private readonly CanvasGroup contentRoot = null!;

    /// <summary>
    /// The newest request that the loop has not taken up. If it is filled during a download, that
    /// download is out of date.
    /// </summary>
    private ModelBuildData? reserveModelBuildData;
    private Routine? serving;
    private Model2DModelLoader? modelLoader;
    private Model2DMotionLoader? motionLoader;
    private MasterGameCharacter? masterCharacter;
    private Action? onShowedModel;
    private int lipLevelIndex;

    /// <summary>Tells viewers apart that may be on the screen at the same time.</summary>
    public string Key { get; set; } = "";

    /// <summary>How high the person's picture is in every window; 0 lets it grow with the screen. It ends at the knees.</summary>
    public float Tall { get; set; }

    public ViewerStatus CurrentStatus { get; private set; }

    /// <summary>Who was asked for last; 0 for nobody.</summary>
    public int CharacterId { get; private set; }

    public UnitType UnitType { get; private set; }

    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>
    /// Null while the view holds no model, and then the calls for face, motion, lips and voice do
    /// nothing.
    /// </summary>
    private ScenarioModel? Model => modelView.Model.OrNone();

    public void Initialize()
    {
        CurrentStatus = ViewerStatus.Initialize;
        contentRoot.Alpha = 0;
        // Scales by the share of the content height: a Tall of 540 on a content height of 1080
        // gives 0.5. At 0 the scale is left as it is.
        if (Tall > 0) Transform.LocalScale = new Vector3(Tall / ScreenManager.Instance.ContentSize.Y, Tall / ScreenManager.Instance.ContentSize.Y, 1);
        SetEnableTap(true);
    }

    public void SetEnableTap(bool enable) => contentRoot.BlocksHits = enable;

    /// <summary>Shows anybody of the player's main deck. Nobody comes where the tables know nobody who moves.</summary>
    public void SetupCharacter(Action? onShowed)
    {
        MasterCard[] cards = [.. DeckUtility.GetMainDeckCards().Where(IsSomebodyWhoMoves)];
        // With no suitable card, or no costume for the drawn one, the method ends without a
        // request: CharacterId stays as it was and onShowed is not called.
        if (cards.Length == 0) return;
        MasterCard card = cards[RandomNumbers.General.Range(0, cards.Length)];
        if (CostumeUtility.GetWearingCostumeFromCard(Master.GetMasterGameCharacter(card.characterId), card) is { } costume)
            SetupCharacter(costume.characterId, costume.UnitType, onShowed);
    }

    public void SetupCharacter(int characterId, UnitType unitType, Action? onShowed)
    {
        // Replaces the callback of a request that is still on its way, so just the latest caller
        // hears when the model is shown.
        onShowedModel = onShowed;
        Want(characterId, unitType);
    }

    /// <summary>Whoever stands there stays until the new one is ready. Does nothing more when nobody does.</summary>
    public void ChangeCharacter(int characterId, UnitType unitType, Action? onShowed)
    {
        onShowedModel = onShowed;
        // In these three states there is nobody to replace and nothing on its way, so the request
        // is dropped.
        if (CurrentStatus is not (ViewerStatus.None or ViewerStatus.Initialize or ViewerStatus.Error)) Want(characterId, unitType);
    }

    public void ChangeFacial(string motionName) => Model?.ChangeFacial(motionName);

    public void ChangeMotion(string motionName) => Model?.ChangeMotion(motionName);

    /// <summary>A movement that everybody knows, such as "happy-wave", with the faces that go with it.</summary>
    public void Act(string act)
    {
        ChangeMotion(MotionOf(act));
        ChangeFacial(ScenarioModel.GetMotionSyncFacialMotion(MotionOf(act)));
    }

    public void PlayVoice(string voiceId)
    {
        if (Model?.Voice is not { } voice) return;
        voice.LipControlMode = Model2DVoice.LipMode.SyncVoice;
        // Cuts off a line that is still playing, so that two voices do not overlap.
        voice.CurrentPlayback?.Stop();
        voice.Play(voiceId);
    }

    public void ResetVoice()
    {
        if (Model?.Voice is not { } voice) return;
        voice.LipControlMode = Model2DVoice.LipMode.Manual;
        voice.Reset(isBlend: false);
    }

    /// <param name="lipLevelIndex">In <see cref="ScenarioPlayer.LipLevels"/>.</param>
    public void LipPlay(int lipLevelIndex)
    {
        if (Model?.Voice is not { } voice) return;
        // PlayVoice leaves the mouth following the sound, so the mode has to change before a level
        // set by hand can count.
        voice.LipControlMode = Model2DVoice.LipMode.Manual;
        voice.SetValue(ScenarioPlayer.LipLevels[lipLevelIndex]);
    }

    /// <summary>For a <see cref="TalkWindow"/> that writes what has no voice: it calls this for each half letter.</summary>
    public void MoveLips(int characterId, bool isLastLetter)
    {
        // Steps through the levels in a circle: with three of them the index runs 0, 1, 2 and then
        // 0 again.
        lipLevelIndex = (lipLevelIndex + 1) % ScenarioPlayer.LipLevels.Length;
        LipPlay(lipLevelIndex);
        // The last letter closes the mouth, which would otherwise stay at the level just set.
        if (isLastLetter) LipStop();
    }

    public void LipStop() => Model?.Voice?.SetValue(0);

    /// <summary>Also ends whatever is on its way.</summary>
    public new void Destroy()
    {
        // The loop is stopped before anything is released, or it could go on and put a new model
        // into the emptied view.
        StopRoutine(serving);
        reserveModelBuildData = null;
        (CharacterId, UnitType) = (0, UnitType.none);
        DestroyModel();
    }

    /// <returns>Whether there was anything to let go of.</returns>
    public bool DestroyModel()
    {
        // Has to be read before the release, since afterwards all three are gone. Load uses the
        // answer to decide whether to wait a frame.
        bool hadAny = Model is not null || modelLoader is not null || motionLoader is not null;
        modelView.DestroyModelOnly(isUnloadAB: true, immediate: true);
        modelLoader?.Destroy();
        motionLoader?.Destroy();
        (modelLoader, motionLoader) = (null, null);
        return hadAny;
    }

    /// <summary>Whoever is shown is painted elsewhere in the scene, and would stay.</summary>
    protected override void OnDestroyed() => Destroy();

    private static bool IsSomebodyWhoMoves(MasterCard card) =>
        Master.GetMasterCharacter2D(MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER, card.characterId) is not null;

    /// <summary>
    /// The act "happy-wave" becomes "m-happy-wave01" for the male gender and "w-happy-wave01" for
    /// any other, also when the character is unknown.
    /// </summary>
    private string MotionOf(string act) => $"{(masterCharacter?.gender == MaleGender ? 'm' : 'w')}-{act}01";

    private void Want(int characterId, UnitType unitType)
    {
        (CharacterId, UnitType) = (characterId, unitType);
        // Stored before the loop starts, because the loop ends at once when it finds no request.
        reserveModelBuildData = CreateBuildData(characterId, unitType);
        // A running loop picks up the stored request by itself. A new one starts if there is none
        // or the last has finished.
        if (serving is not { IsDone: false }) serving = StartRoutine(ServeWishes());
    }

    private ModelBuildData CreateBuildData(int characterId, UnitType unitType)
    {
        MasterCharacter2D? character = Master.GetMasterCharacter2D(MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER, characterId, unitType.ToString());
        masterCharacter = Master.GetMasterGameCharacter(characterId);
        long now = TimeUtility.GetCurrentTimestamp();
        // Looks for a costume of the first group that is valid now, then for one of the second. A
        // character without a 2D record has neither and gets the fallback model below.
        MasterCostume2D? costume = character is null ? null
            : Master.GetMasterCostume2d(character.id, FirstCostumeGroup, now) ?? Master.GetMasterCostume2d(character.id, SecondCostumeGroup, now);
        if (costume is not null) return new ModelBuildData(costume.live2dAssetbundleName, character!.assetName);
        LogUtility.LogError("Character {0} of {1} has nothing to wear", characterId, unitType);
        return new ModelBuildData(FallbackCostume, FallbackCostume);
    }

    private IEnumerator ServeWishes()
    {
        while (reserveModelBuildData is { } wish)
        {
            // Emptied before the download, so that anything found here afterwards must be a newer
            // request.
            reserveModelBuildData = null;
            CurrentStatus = ViewerStatus.Downloading;
            yield return AssetBundleUtility.Download(
                wish.BundleNames, showDLIndicator: true, isSuccess => CurrentStatus = isSuccess ? ViewerStatus.Downloaded : ViewerStatus.Error);
            // If B is asked for while A downloads, A is not loaded and the loop turns to B. If B
            // comes while A is being loaded, A is finished but not shown, because Show waits until
            // the loop ends.
            if (reserveModelBuildData is null && CurrentStatus == ViewerStatus.Downloaded) yield return Load(wish);
        }

        // Any other status means that the download or the load failed. The content is then hidden
        // and the caller's callback does not run.
        if (CurrentStatus == ViewerStatus.Loading) Show();
        else contentRoot.Alpha = 0;
    }

    private IEnumerator Load(ModelBuildData wish)
    {
        CurrentStatus = ViewerStatus.Loading;
        // The former model goes only now, after the new bundles have arrived, which keeps the gap
        // short. The frame of waiting is skipped when there was nothing to release.
        if (DestroyModel()) yield return null;
        Model2DManager manager = Model2DManager.Instance!;
        modelLoader = manager.GetModelLoader(ModelKey + Key);
        yield return modelLoader.LoadAssetBundleAsync(wish.ModelBundleName);
        motionLoader = manager.GetMotionLoader(MotionKey + Key);
        yield return motionLoader.LoadAssetBundleSimpleAsync(wish.MotionBundleName);
        // Both loaders must succeed, since the model is set up with its motions from the second
        // one.
        bool isLoaded = modelLoader.Status == Model2DLoaderStatus.Success && motionLoader.Status == Model2DLoaderStatus.Success;
        if (!isLoaded || manager.InstantiateModel<ScenarioModel>(modelLoader) is not { } model)
        {
            CurrentStatus = ViewerStatus.Error;
            yield break;
        }

        model.SetupMotionOnDemand(modelLoader, motionLoader);
        modelView.SetUp(1, "costumeA", model);
        // The model is built invisible and gets its first pose that way, so that Show can fade in
        // a finished picture.
        modelView.SetOpacity(0);
        modelView.SetColor(1, 1, 1);
        // Reaches the voice through the view, so it has to come after SetUp.
        ResetVoice();
        model.IsRender = true;
        model.ChangeMotionForce(MotionOf(FirstPose), 0);
        model.BodyMotionTransitionType = ScenarioModel.MotionTransitionType.Category;
    }

    private void Show()
    {
        contentRoot.Alpha = 1;
        modelView.FadeOpacity(1, FadeTime);
        // Set before the callback, so that whoever is called finds the viewer no longer loading.
        CurrentStatus = ViewerStatus.Show;
        onShowedModel?.Invoke();
    }

    private sealed class ModelBuildData(string? costume, string? character)
    {
        public string ModelBundleName { get; } = AssetBundleNames.GetLive2DModelName(costume);

        /// <summary>
        /// A character name "chr_001" gives "chr_001_motion_base", from which the bundle name is
        /// made.
        /// </summary>
        public string MotionBundleName { get; } =
            AssetBundleNames.GetModel2DMotionName(string.Format(CultureInfo.InvariantCulture, MotionBundleFormat, character));

        public string[] BundleNames => [ModelBundleName, MotionBundleName];
    }
}
