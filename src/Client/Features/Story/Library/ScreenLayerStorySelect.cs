/*
 * Shows one story of any kind: a public Setup method chooses a StorySelectableBase, and the screen
 * asks that object for its background, title and entries. This has to happen before
 * OnInitComponent, which reads the story at once. OnInitComponent loads the pictures and fills the
 * first list, OnScreenStart slides the content in, and the exit methods slide it out, restore the
 * common background and unload the story.
 */
namespace Velmo;

/// <summary>The episodes of a story hang on the strings. Say which story right after the screen was called.</summary>
public sealed partial class ScreenLayerStorySelect : ScreenLayer
{
    private const string BackgroundFile = "background";

    [Part] private readonly TweenPosition rightContentTween = null!;
    [Part] private readonly TweenPosition topContentTween = null!;
    [Part] private readonly TweenRotation masterNewIcon = null!;
    [Part] private readonly StoryTitle title = null!;
    [Part] private readonly UnitInformationSetter unitInfo = null!;
    [Part] private readonly SceneObject headerObject = null!;
    [Part] private readonly SceneObject velmoEffectObject = null!;
    private StorySelectableBase storySeletable = null!;

    public enum StorySelectType
    {
        UnitStory = 0,
        SpecialStory = 1,
        MemorialStory = 2,
    }

    private static ScreenManager Manager => ScreenManager.Instance;

    public void SetupUnitStory(MasterUnitStory masterUnitStory, MasterUnitStoryChapter masterUnitStoryChapter)
    {
        // This unit's story is the one that is divided into visits, so its screen begins with the
        // other list.
        Setup(masterUnitStory.UnitType == UnitType.vokari
            ? new StorySelectableVelmoStory(masterUnitStory, masterUnitStoryChapter)
            : new StorySelectableUnitStory(masterUnitStory, masterUnitStoryChapter));
        // Must follow Setup, which hides the header for every kind of story.
        headerObject.SetActive(true);
        unitInfo.SetupCurrentStatus(masterUnitStory.UnitType, UnitLogoLoader.Size.L);
    }

    public void SetupSpecialStory(MasterSpecialStory masterSpecialStory) => Setup(new StorySelectableSpecialStory(masterSpecialStory));

    public void SetupMemorialStory() => Setup(new StorySelectableEventStory());

    protected override void OnInitComponent()
    {
        // The effect waits for the callback of the background and so doesn't appear before it.
        Manager.ShowBackground(AssetBundleNames.GetStoryBackgroundName(storySeletable.BackgroundImageBundleName), BackgroundFile, _ => ShowEffect());
        // Hidden first, so a story without a title image doesn't keep the title of the one before.
        title.Hide();
        if (storySeletable.TitleImageBundleName.Length > 0) title.Load(storySeletable);
        if (storySeletable is StorySelectableVelmoStory) ShowVisits();
        else ShowEpisodes(storySeletable.CreateStoryList);
    }

    protected override void OnScreenStart()
    {
        rightContentTween.Play(TweenBase.PlayDirection.Forward);
        topContentTween.Play(TweenBase.PlayDirection.Forward);
    }

    protected override void OnExitStart()
    {
        // OpenVisit may have set this; left in place, it would call ShowVisits after the screen is
        // gone.
        Manager.OnBackUIScreenOverride = null;
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        rightContentTween.Play(TweenBase.PlayDirection.Back);
        topContentTween.Play(TweenBase.PlayDirection.Back);
    }

    /// <summary>
    /// Waits until the exit is over, as the content is still in view while it slides out.
    /// </summary>
    protected override void OnExited() => storySeletable.Unload();

    private void Setup(StorySelectableBase story)
    {
        storySeletable = story;
        velmoEffectObject.SetActive(false);
        headerObject.SetActive(false);
    }

    private void ShowEffect() => velmoEffectObject.SetActive(storySeletable.StorySelectType == StorySelectType.UnitStory);
}
