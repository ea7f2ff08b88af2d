/*
 * Lets the player leaf through the units and leads the chosen one into its story. Setup names the
 * unit to begin with, Enter brings in the parts of velmoInfo step by step, and arrows and flicks
 * meet in Change. A confirmed choice runs OnDecideUnit, PlayOpening3, OnFinishOpening3 and
 * OnFinishUnitStory in turn, each story starting the next step through its exit callback, while
 * Seq records how far the player is. unitType and unitIndex must name the same unit, and the taps
 * locked at the decision are released when the story starts, or at the latest on exit.
 */
using System.Collections;

namespace Velmo;

/// <summary>The poster has its band: the player looks at all five, begins with the recommended one, and chooses.</summary>
public sealed class ScreenLayerTutorialUnitSelect : ScreenLayer
{
    private const float StepTime = 0.25f, FlickDistance = 32, TransitionTime = 2, StillTime = 1, CoverDelay = 1.5f, BlackDelay = 1, EffectTime = 1.5f;

    [Part] private readonly SceneObject contentRoot = null!;
    [Part] private readonly CanvasGroup coverFader = null!;
    [Part] private readonly Graphic cover = null!;
    [Part] private readonly TutorialUnitSelectVelmoInfo velmoInfo = null!;
    [Part] private readonly CanvasGroup frontCanvasGroup = null!;
    [Part] private readonly SceneObject velmoParticle = null!;
    [Part] private readonly EventSystemGestureListener gestures = null!;
    private SceneObject? storyTransitionEffetObject;
    private UnitType unitType = TutorialUnits.All[0];
    private int unitIndex;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static TutorialManager Tutorial => TutorialManager.Instance;

    /// <summary>
    /// Changing and choosing both wait for this, so a unit can't be swapped or confirmed while
    /// velmoInfo is busy with something else.
    /// </summary>
    private bool IsReady => velmoInfo.CurrentStatus == TutorialUnitSelectVelmoInfo.Status.Ready;

    /// <summary>The picture of a unit's home.</summary>
    public static string BackgroundOf(UnitType unit) => $"poster_{unit}";

    /// <summary>Right after the screen was asked for: with whom it begins.</summary>
    public void Setup(UnitType unitType)
    {
        (this.unitType, unitIndex) = (unitType, TutorialUnits.NumberOf(unitType) - 1);
    }

    public void OnClickLeftArrow() => Change(-1, TutorialUnitSelectVelmoInfo.ChangeDirection.Back);

    public void OnClickRightArrow() => Change(1, TutorialUnitSelectVelmoInfo.ChangeDirection.Forward);

    public void OnFlick(PointerGestureData gesture)
    {
        float way = gesture.FlickVector.X;
        // A way of 32 or less counts as no flick. Beyond that, a flick to the right brings back
        // the unit before, like the left arrow.
        if (MathF.Abs(way) <= FlickDistance) return;
        SoundManager.Instance.PlaySEOneShot("SE_UI_SWIPE");
        if (way > 0) OnClickLeftArrow();
        else OnClickRightArrow();
    }

    public void OnClickNextButton()
    {
        if (IsReady) Manager.Show2ButtonDialog<TutorialUnitConfirmDialog>(OnDecideUnit)?.Setup(unitType);
    }

    protected override void OnCreated() => gestures.OnFlick.Add(OnFlick);

    protected override void OnInitComponent()
    {
        // The background and velmoInfo both start from unitType, which is the first of all units
        // unless Setup has named another.
        ShowHome();
        contentRoot.SetActive(true);
        velmoParticle.SetActive(true);
        coverFader.SceneObject.SetActive(false);
        // The front stays closed to input until velmoInfo reports the end of its start animation.
        // The callback is set before Enter starts that animation.
        frontCanvasGroup.Interactable = false;
        velmoInfo.Initialize();
        velmoInfo.Setup(unitType);
        velmoInfo.OnFinishStartAnimation = () => frontCanvasGroup.Interactable = true;
        StartRoutine(Enter());
    }

    protected override void OnExited() => ReleaseTaps();

    /// <summary>
    /// The effect hangs in the loading layer and not below this screen, so it has to be destroyed
    /// separately.
    /// </summary>
    protected override void OnDestroyed() => storyTransitionEffetObject.OrNone()?.Destroy();

    private IEnumerator Enter()
    {
        foreach (Action step in (Action[])[velmoInfo.StartScreenVelmoInfo, velmoInfo.StartScreenUnitInfo, velmoInfo.StartScreenVirtualSinger, velmoInfo.StartScreenCharacter])
        {
            Safely.Run(step);
            yield return Wait.Seconds(StepTime);
        }
    }

    private void Change(int by, TutorialUnitSelectVelmoInfo.ChangeDirection direction)
    {
        if (!IsReady) return;
        // Adding the count keeps the left side from going negative, as % in C# would keep the
        // minus sign. With five units, one step back from 0 gives (0 - 1 + 5) % 5 = 4, and one
        // forward from 4 gives 0.
        unitIndex = (unitIndex + by + TutorialUnits.All.Count) % TutorialUnits.All.Count;
        unitType = TutorialUnits.All[unitIndex];
        velmoInfo.Change(unitType, direction);
        ShowHome();
    }

    private void ShowHome() => Manager.ShowBackground(AssetBundleNames.GetUnitBackgroundAssetBundleName(), BackgroundOf(unitType));

    private void OnDecideUnit()
    {
        storyTransitionEffetObject = Templates.Create("TutorialStoryTransition", Manager.GetLayerObject(DisplayLayerType.Layer_Loading));
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_AREA_CHANGE_VELMO);
        Manager.DisableTapScreen(this);
        frontCanvasGroup.Interactable = false;
        StartRoutine(PlayOpening3());
    }

    /// <summary>The light stands still for a moment, and the story comes out of it.</summary>
    private IEnumerator PlayOpening3()
    {
        yield return Wait.Seconds(TransitionTime);
        // The lights freeze here and run on in WaitStartScenario, when the story is ready to be
        // seen.
        foreach (ParticleSystem particles in Lights) particles.Pause();
        yield return Wait.Seconds(StillTime);
        velmoParticle.SetActive(false);
        velmoInfo.StartExit();
        ScreenLayerScenario story = Tutorial.PlayOpening(TutorialManager.OPENING3_SCENARIO_ID, ScreenLayerScenario.ExitTransitionMode.VelmoTransition, null);
        story.OnScenarioLayerExited = OnFinishOpening3;
        story.ExitSoundPlay = ScreenLayerScenario.ExitSoundPlayMode.Stop;
        story.OnStartScenario = WaitStartScenario;
        // White here and white in Cover below, so the change from this screen to the story shows
        // no other colour.
        story.SetFirstCoverColor(Color.White);
        Tutorial.Seq = 2;
        yield return Wait.Seconds(CoverDelay);
        // The content goes 1.5 seconds after the story was asked for, to leave velmoInfo time for
        // its exit.
        contentRoot.SetActive(false);
        Cover(Color.White);
    }

    private IEnumerable<ParticleSystem> Lights => storyTransitionEffetObject.OrNone()?.GetComponentsInChildren<ParticleSystem>() ?? [];

    private void WaitStartScenario()
    {
        // Called when the scene starts and again when it ends. Normally the second call finds the
        // light destroyed and returns. If the scene never started, this second call is what frees
        // the taps and fades the light out.
        ReleaseTaps();
        if (storyTransitionEffetObject.OrNone() is not { } light) return;
        foreach (ParticleSystem particles in Lights) particles.Play();
        light.GetComponent<CanvasGroup>()!.FadeTo(0, EffectTime).With(Ease.InCubic).OnFinish(light.Destroy);
    }

    /// <summary>Also of a scene that could not start.</summary>
    private void OnFinishOpening3()
    {
        WaitStartScenario();
        ScreenLayerScenario story = Tutorial.PlayScenario(TutorialUnits.FirstEpisodeOf(unitType), OnFinishUnitStory);
        story.ExitSoundPlay = ScreenLayerScenario.ExitSoundPlayMode.Stop;
        Tutorial.Seq = 3;
        // The cover is still white from the opening. It turns black a second after the unit's
        // story was asked for.
        Motion.Call(BlackDelay, () => Cover(Color.Black)).On(this);
    }

    private void OnFinishUnitStory()
    {
        // The unit's own opening status is set before the download dialog, and summary follows
        // only from the dialog's callback, which then leads into the menus.
        Tutorial.ChangeStatus(TutorialUnits.OpeningOf(unitType), executeAPI: true, null);
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_TUTORIAL_UNIT, new Dictionary<string, string> { ["unit"] = $"{unitType}" });
        bool isChosen = false;
        TutorialManager.ShowDownloadDialog(() =>
        {
            // The dialog's callback may come more than once. The first call sets the flag after
            // its request, and later ones are logged and skipped, so summary is requested once.
            if (isChosen) LogUtility.LogError("summary が2連続でリクエストされたのでスキップ");
            else Tutorial.ChangeStatus(TutorialStatus.summary, executeAPI: true, TutorialManager.EnterMenus);
            isChosen = true;
        });
    }

    private void Cover(Color color)
    {
        cover.Color = color;
        coverFader.SceneObject.SetActive(true);
    }

    private void ReleaseTaps() => Manager.EnableTapScreen(this);
}
