/*
 * Runs three questions and turns the answers into one recommended unit. Begin brings in the centre
 * and calls Ask, which writes the question and lets the icons show their answers. A tap goes
 * through OnClickIcon and the icon's StartDecision to OnFinishDesideAnimation, which counts the
 * answer in answerMap and either starts NextQuestion or draws the unit and plays the ending.
 * questionIndex ties together the question's text, its answer pictures and its admission graphic,
 * so it moves on only after the answer is recorded. The studio lives outside the screen's own
 * objects and is switched on, off and destroyed along with it.
 */
using System.Collections;

namespace Velmo;

/// <summary>
/// The poster of a concert that has not happened yet. Five notes circle, three answers pluck one out, and its unit is recommended to the player.
/// </summary>
public sealed class ScreenLayerTutorialUnitQuestion : ScreenLayer
{
    private const int QuestionCount = 3;
    private const float FadeTime = 1, HideTime = 0.5f, PauseAfterAnswer = 2, CentreFirst = 0.8f, MusicFadeTime = 0.25f;

    [Part] private readonly SceneObject filterContentRoot = null!;
    [Part] private readonly TutorialUnitQuestionTitle questionTitle = null!;
    [Part] private readonly TutorialUnitQuestionIcon[] answerIcons = null!;
    [Part] private readonly TutorialUnitQuestionCenter center = null!;
    [Part] private readonly TutorialUnitQuestionAnim answerIconAnim = null!;
    [Part] private readonly UITextureLoader backImage = null!;
    [Part] private readonly UITextureLoader preloadBackImage = null!;
    [Part] private readonly Graphic[] admission = null!;
    private readonly Dictionary<UnitType, int> answerMap = [];
    private TutorialFilterStudio studio = null!;
    private int questionIndex;
    private UnitType recommendUnit;

    /// <summary>Where the next screen is. It shines through in the end.</summary>
    private Graphic NextHome => preloadBackImage.GetComponent<Graphic>()!;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>The first unit that was chosen twice; without one, any that was chosen at all.</summary>
    /// <param name="answers">How often each was chosen, in the order of their notes.</param>
    public static UnitType LotteryUnit(IEnumerable<KeyValuePair<UnitType, int>> answers)
    {
        // Counts of 1, 0, 2, 0, 0 leave two entries, and the second has a count above one, so the
        // third unit wins. With 1, 1, 0, 1, 0 FindIndex gives -1 and one of the three is drawn by
        // chance. At least one count must be above zero, or there is nothing to index.
        var chosen = answers.Where(static it => it.Value > 0).ToList();
        int twice = chosen.FindIndex(static it => it.Value > 1);
        return chosen[twice >= 0 ? twice : RandomNumbers.General.Range(0, chosen.Count)].Key;
    }

    /// <summary>Whoever does not like questions looks at all five, with nobody recommended.</summary>
    public void OnClickNextButton()
    {
        // Setup is not called on this way, so the next screen keeps the unit it already has.
        Manager.ChangeUIScreen(MenuScreenType.TutorialUnitSelect);
        TutorialManager.Instance.Seq = 1;
    }

    protected override void OnCreated()
    {
        studio = Templates.Create<TutorialFilterStudio>();
        studio.Disable();
    }

    protected override void OnBoot() => Boot().Forget();

    protected override void OnInitComponent()
    {
        studio.Enable();
        studio.AttachObject(filterContentRoot);
        studio.StudioCamera.AttachBlur(1, 1, 3);
        backImage.Load(AssetBundleNames.TUTORIAL_UNIT_SELECT_BUNDLE_NAME, "harbour");
        NextHome.Color = Color.White.WithAlpha(0);
        questionIndex = 0;
        answerMap.Clear();
        // Every unit needs its zero, because the ++ after an answer reads the entry first and
        // would throw on a missing key.
        foreach (UnitType unit in TutorialUnits.All) answerMap.Add(unit, 0);
        questionTitle.Initialize();
        center.Initialize(studio);
        answerIconAnim.Initialize();
        foreach (TutorialUnitQuestionIcon icon in answerIcons)
        {
            icon.Initialize();
            icon.Setup();
        }

        Manager.HideBackground(isPlayArea: false);
        Manager.StopArea();
        SoundManager.Instance.PlayBGM(TutorialManager.BGM_UNIT_SELECT, MusicFadeTime);
        Manager.WhiteIn(0, FadeTime);
    }

    protected override void OnScreenStart() => studio.FadeIn();

    protected override void OnFinishStartAnimation() => StartRoutine(Begin());

    protected override void OnExitStart() => studio.FadeOut();

    protected override void OnExited() => studio.Disable();

    /// <summary>The town behind hangs beside the screens, and would stay.</summary>
    protected override void OnDestroyed() => studio.OrNone()?.Destroy();

    private async Task Boot()
    {
        await TutorialManager.LoadSounds();
        ScreenBootDone();
    }

    private IEnumerator Begin()
    {
        center.StartAnimation(null);
        yield return Wait.Seconds(CentreFirst);
        // The notes come in when the first question is nearly written, and begin to swing once
        // they have arrived.
        Ask(() => answerIconAnim.StartAnimation(Swing));
    }

    /// <param name="onAsked">The question is nearly written, and the answers may come.</param>
    private void Ask(Action? onAsked) => questionTitle.Play(WordingManager.Get($"MSG_TUTORIAL_QUESTION{questionIndex + 1}"), () =>
    {
        onAsked?.Invoke();
        foreach (TutorialUnitQuestionIcon icon in answerIcons)
        {
            icon.OnClickIcon = OnClickIcon;
            // The answer pictures are numbered through all questions. With five icons, the second
            // question (index 1) and unit number 3 give 1 * 5 + 3 = 8, so text_tutorial_8 is
            // loaded.
            int answer = questionIndex * answerIcons.Length + TutorialUnits.NumberOf(icon.Unit);
            icon.StartRoutine(icon.ShowQuestion($"text_tutorial_{answer}"));
        }
    });

    private void OnClickIcon(TutorialUnitQuestionIcon target)
    {
        questionTitle.Hide(HideTime);
        foreach (TutorialUnitQuestionIcon icon in answerIcons)
        {
            // Taps go off for all icons at once, so that one question can't be answered twice. For
            // the others FadeQuestion also stops an appearance still under way, whose end would
            // switch their taps on again. The chosen answer stays until StartDecision fades it.
            icon.TapEnable = false;
            icon.FadeLine(0, FadeTime, 0);
            if (icon != target) icon.FadeQuestion(0, FadeTime, 0);
        }

        SoundManager.Instance.PlaySEOneShot("SE_TUTORIAL_CHOICE");
        target.StartRoutine(target.StartDecision(center.Transform.Position, it => StartRoutine(OnFinishDesideAnimation(it))));
    }

    private IEnumerator OnFinishDesideAnimation(TutorialUnitQuestionIcon target)
    {
        foreach (TutorialUnitQuestionIcon icon in answerIcons) icon.FadeIcon(0, FadeTime, 0);
        answerMap[target.Unit]++;
        // This must come before questionIndex++, or the colour would land on the next question's
        // graphic.
        admission[questionIndex].Color = ColorUtility.UNIT_SHADOW_COLORS[target.Unit];
        questionIndex++;
        if (questionIndex < QuestionCount)
        {
            // Between questions the centre shows the unit just chosen. After the last one it shows
            // the recommended unit instead, which may be another.
            center.ChangeUnit(target.Unit);
            target.EmitDecideEffect(center.Transform.Position);
            yield return Wait.Seconds(PauseAfterAnswer);
            NextQuestion();
            yield break;
        }

        recommendUnit = LotteryUnit(answerMap);
        center.ChangeUnit(recommendUnit);
        // The fade hangs on the load, so the home doesn't shine through before its picture is
        // there. It waits one second and then takes one.
        preloadBackImage.Load(
            AssetBundleNames.GetUnitBackgroundAssetBundleName(), ScreenLayerTutorialUnitSelect.BackgroundOf(recommendUnit), _ => NextHome.FadeTo(1, FadeTime).After(FadeTime));
        SceneObject effect = Templates.Create($"Effects/tutorial/Prefab/fx_tut_icon_circle_{TutorialUnits.NumberOf(recommendUnit)}_end", center.SceneObject);
        effect.Transform.Position = center.Transform.Position;
        yield return center.FinalAnimation(OnFinishFinalAnimation);
    }

    private void NextQuestion()
    {
        foreach (TutorialUnitQuestionIcon icon in answerIcons)
        {
            // Initialize clears away the last round's threads and answer but leaves the note's
            // opacity alone, so FadeIcon has to bring the note back.
            icon.Initialize();
            icon.FadeIcon(1, FadeTime, 0);
        }

        Swing();
        answerIconAnim.GoOn();
        // The notes are already on their round, so nothing has to start when this question is
        // written.
        Ask(null);
    }

    private void Swing()
    {
        foreach (TutorialUnitQuestionIcon icon in answerIcons) icon.StartImageSwing();
    }

    private void OnFinishFinalAnimation()
    {
        if (Manager.IsUILayerWorking) return; // The player went there without waiting.
        Manager.ChangeUIScreen(MenuScreenType.TutorialUnitSelect);
        // Setup follows the change of screen directly, so that the new screen begins with the
        // recommended unit. The layer has to exist by then.
        Manager.GetLayerComponent<ScreenLayerTutorialUnitSelect>(MenuScreenType.TutorialUnitSelect)!.Setup(recommendUnit);
    }
}
