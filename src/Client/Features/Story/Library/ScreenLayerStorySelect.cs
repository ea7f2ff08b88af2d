namespace Velmo;

/// <summary>The episodes of a story hang on the strings. Say which story right after the screen was called.</summary>
public sealed partial class ScreenLayerStorySelect : ScreenLayer
{
    /// <summary>Before the pictures of events there is always the same place.</summary>
    private const string MemorialChapter = "vokari_01";

    private const string BackgroundFile = "background";

    [Part] private readonly TweenPosition rightContentTween = null!;
    [Part] private readonly TweenPosition topContentTween = null!;
    [Part] private readonly TweenRotation masterNewIcon = null!;
    [Part] private readonly StoryTitle title = null!;
    [Part] private readonly UnitInformationSetter unitInfo = null!;
    [Part] private readonly SceneObject headerObject = null!;
    [Part] private readonly SceneObject velmoEffectObject = null!;
    private StorySelectableBase storySeletable = null!;

    /// <summary>For the story that is a list of lists.</summary>
    private StorySelectableVelmoStory? velmoSeletable;

    public enum StorySelectType
    {
        UnitStory = 0,
        SpecialStory = 1,
        MemorialStory = 2,
    }

    private static ScreenManager Manager => ScreenManager.Instance;

    public void SetupUnitStory(MasterUnitStory masterUnitStory, MasterUnitStoryChapter masterUnitStoryChapter)
    {
        Setup(new StorySelectableUnitStory(masterUnitStory, masterUnitStoryChapter), masterUnitStoryChapter.assetbundleName);
        if (masterUnitStory.UnitType == UnitType.vokari) velmoSeletable = new StorySelectableVelmoStory(masterUnitStory, masterUnitStoryChapter);
        headerObject.SetActive(true);
        unitInfo.SetupCurrentStatus(masterUnitStory.UnitType, UnitLogoLoader.Size.L);
    }

    public void SetupSpecialStory(MasterSpecialStory masterSpecialStory) =>
        Setup(new StorySelectableSpecialStory(masterSpecialStory), masterSpecialStory.assetbundleName);

    public void SetupMemorialStory() => Setup(new StorySelectableEventStory(), MemorialChapter);

    protected override void OnInitComponent()
    {
        StorySelectableBase shown = velmoSeletable ?? storySeletable;
        title.Hide();
        if (shown.TitleImageBundleName.Length > 0) title.Load(shown);
        if (velmoSeletable is null) ShowEpisodes(storySeletable.CreateStoryList);
        else ShowVisits();
    }

    protected override void OnScreenStart()
    {
        rightContentTween.Play(TweenBase.PlayDirection.Forward);
        topContentTween.Play(TweenBase.PlayDirection.Forward);
    }

    protected override void OnExitStart()
    {
        Manager.OnBackUIScreenOverride = null;
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        rightContentTween.Play(TweenBase.PlayDirection.Back);
        topContentTween.Play(TweenBase.PlayDirection.Back);
    }

    protected override void OnExited() => storySeletable.Unload();

    private void Setup(StorySelectableBase story, string? background)
    {
        (storySeletable, velmoSeletable) = (story, null);
        velmoEffectObject.SetActive(false);
        headerObject.SetActive(false);
        ShowPlace(background, ShowEffect);
    }

    private static void ShowPlace(string? assetbundleName, Action? onShown) => Manager.ShowBackground(
        AssetBundleNames.GetStoryBackgroundName(assetbundleName), BackgroundFile, _ => onShown?.Invoke());

    private void ShowEffect() => velmoEffectObject.SetActive(storySeletable.StorySelectType == StorySelectType.UnitStory);
}
