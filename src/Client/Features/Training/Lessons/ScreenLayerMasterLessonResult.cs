/*
 * Shows a finished lesson in steps, with resultState deciding what a tap does. OnInitComponent
 * plays the note effect, whose end calls PopWindow; the window grows and then CountUp raises the
 * rank and powers. A tap skips the effect, the next one jumps to the final numbers, and the last
 * one removes the screen. SetData must come before OnInitComponent, and its OnExited runs when the
 * screen has gone.
 */
namespace Velmo;

/// <summary>A card takes its lesson, then a window counts its rank and its powers up.</summary>
public sealed class ScreenLayerMasterLessonResult : ScreenLayerCoverBase
{
    private const float PopTime = 0.25f, EffectDelay = 0.2f, RankDelay = 0.03f, CountTime = 0.5f;

    private readonly GrowthVoice voice = new();

    [Part] private readonly DeckCardView deckCardView = null!;
    [Part] private readonly MasterLessonEffect trainingEffect = null!;
    [Part] private readonly ParticleSystem effectObj = null!;
    [Part] private readonly SceneObject bgSprite = null!;
    [Part] private readonly CustomText masterRankText = null!;
    [Part] private readonly Ellipse masterRankFrame = null!;
    [Part] private readonly CardPowerChanges powers = null!;
    [Part] private readonly GainedPower gained = null!;
    private DataShip dataShip = null!;
    private CardViewDataBase viewData = null!;
    private ResultState resultState;
    private MotionSequence? countUp;
    /// <summary>
    /// Kept so that the counting sound can be stopped both when the count ends and when a tap cuts
    /// it short.
    /// </summary>
    private uint countSound;

    /// <summary>The three powers as they are now, and what the new rank has added to them.</summary>
    private int[] after = [], added = [];

    public enum ResultState
    {
        /// <summary>The window is on its way.</summary>
        Wait = 0,
        LessonAnimation = 1,

        /// <summary>It counts, or stands there since it has counted.</summary>
        ResultAnimation = 2,
        End = 3,
    }

    private static ScreenManager Manager => ScreenManager.Instance;

    public void SetData(DataShip data) => dataShip = data;

    public void OnClickScreen()
    {
        // Wait has no case, so taps do nothing while the window grows.
        switch (resultState)
        {
            // Skip ends the effect through its own callback, so PopWindow runs just as it does
            // without a tap.
            case ResultState.LessonAnimation: trainingEffect.Skip(); break;
            case ResultState.ResultAnimation: ShowEnd(); break;
            case ResultState.End: Manager.RemoveScreen(MenuScreenType.MasterLessonResult); break;
        }
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        bgSprite.SetActive(false);
        viewData = new CardViewDataBase(UserDataManager.Instance.GetCard(dataShip.CardId));
        if (viewData is not { UserCard: { } card, MasterCard: not null }) return;
        deckCardView.ShowAlone(card);
        resultState = ResultState.LessonAnimation;
        trainingEffect.Play(PopWindow);
    }

    protected override void OnExited() => dataShip.OnExited?.Invoke();

    private void PopWindow()
    {
        // Set first, so that a further tap cannot skip the effect again and open the window twice.
        resultState = ResultState.Wait;
        ShowRank(dataShip.MasterRankBefore);
        int rarity = viewData.MasterCard!.rarity;
        // The card already has its new rank here, so these are the final powers. The old ones are
        // found by taking away what this rank adds.
        after = CardPowerChanges.Each(viewData.GetTotalPowerBy);
        added = CardPowerChanges.Each(parameter => CardUtility.GetMasterRankBonusOneRankOnlyBy(rarity, viewData.MasterLv, parameter));
        ShowPowers(0);
        bgSprite.SetActive(true);
        // Starts from nothing, and the count waits for the full size.
        bgSprite.Transform.LocalScale = Vector3.Zero;
        bgSprite.Transform.ScaleTo(1, PopTime).OnFinish(CountUp);
    }

    private void CountUp()
    {
        resultState = ResultState.ResultAnimation;
        voice.Say(viewData, CharacterUtility.SYSTEM_VOICE_PREFIX_PRACTICE);
        countSound = SoundManager.Instance.PlaySE(SoundDefine.SE_COUNT_UP);
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_TRAINING_RESULT);
        float share = 0;
        // The sparks come at 0.2 s and the rank at 0.23 s, then the powers climb for 0.5 s until
        // 0.73 s.
        countUp = new MotionSequence()
            .AppendInterval(EffectDelay).AppendCall(PlayEffect)
            .AppendInterval(RankDelay).AppendCall(RaiseRank)
            .Append(Motion.To(() => share, value => ShowPowers(share = value), 1, CountTime).With(Ease.Linear));
        // The state stays ResultAnimation after the count, so one tap still leads to ShowEnd and
        // another one closes.
        countUp.On(this).OnFinish(() => SoundManager.Instance.StopSE(countSound));

        void RaiseRank()
        {
            ShowRank(viewData.MasterLv);
            masterRankFrame.Transform.PunchScale(new Vector3(0.35f, 0.35f, 0), 0.3f, vibrations: 1);
        }

        void PlayEffect()
        {
            effectObj.Play();
            SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_MASTER_RANK_RESULT_EFFECT);
        }
    }

    private void ShowEnd()
    {
        // Must go before the final numbers are written, or the running count would overwrite them.
        countUp?.Kill();
        effectObj.Stop(clear: true);
        SoundManager.Instance.StopSE(countSound);
        ShowRank(viewData.MasterLv);
        // A share of 1 gives the exact final powers, wherever the count was stopped.
        ShowPowers(1);
        resultState = ResultState.End;
    }

    private void ShowRank(int rank)
    {
        masterRankText.Content = $"{rank}";
        // Rank 0 has no frame behind it, hence the dark number.
        masterRankText.Color = rank > 0 ? ColorUtility.FONT_COLOR_WHITE : ColorUtility.FONT_COLOR_BLACK;
        masterRankFrame.Enabled = rank > 0;
    }

    /// <param name="share">How much of what was added is shown already.</param>
    private void ShowPowers(float share)
    {
        // Fractions are cut off, so the number reaches the full sum only at a share of 1: of 150
        // added, a share of 0.25 shows 37.
        gained.Show((int)(added.Sum() * share));
        // With 1000 now and 100 added, the old power is 900, and a share of 0.25 shows 925.
        int[] before = [.. after.Zip(added, static (now, plus) => now - plus)];
        powers.Show(before, [.. before.Zip(added, (then, plus) => then + (int)(plus * share))]);
    }

    /// <param name="OnExited">Called when the screen has gone.</param>
    public sealed record DataShip(int CardId, int MasterRankBefore, Action? OnExited);
}
