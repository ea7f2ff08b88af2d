/*
 * Plays the growth of a card from ExpBefore to ExpAfter, with gauge, level and sounds. SetData
 * must come before OnInitComponent, which reads the card id and shows the old state. After the
 * start animation CountUp raises the experience frame by frame through Show, which works out the
 * level and calls ShowEffects when it changes. The end of the count and a tap during it both go
 * through Finish, so both leave the same final picture.
 */
using System.Collections;

namespace Velmo;

/// <summary>What a card has learnt flows into its gauge, slowly until the first level is gained. A tap shows the end, the next one closes.</summary>
public abstract class ScreenLayerPracticeResultBase : ScreenLayerCoverBase
{
    private readonly GrowthVoice voice = new();

    [Part] protected readonly DeckCardView deckCardView = null!;
    [Part] private readonly CustomText cardLvText = null!;
    [Part] private readonly GrowthGauge cardLvExpGauge = null!;
    [Part] private readonly LevelBadge cardLvUp = null!;
    [Part] private readonly ParticleSystem effectObj = null!;
    private DataShip dataShip = null!;
    private GrowthLevels levels = null!;
    private Routine? countUp;
    private uint gaugeSound;
    private int levelBefore;
    private int level;

    /// <summary>Seconds in which a level fills while none is gained yet.</summary>
    public float CardLvGaugeOneLoopUpSecLvUpBefore { get; set; } = 0.5f;

    /// <summary>And once one is.</summary>
    public float CardLvGaugeOneLoopUpSecLvUpAfter { get; set; } = 0.1f;

    /// <summary>How long the effect has the card to itself.</summary>
    public float EffectWaitTime { get; set; }

    /// <summary>The card as it is now.</summary>
    protected CardDetailViewDataBase ViewData { get; private set; } = null!;

    protected abstract MenuScreenType ScreenType { get; }

    protected abstract string EffectSound { get; }

    /// <summary>
    /// False before the count starts and after it ends, so a tap at those times closes the screen.
    /// </summary>
    private bool IsCounting => countUp is { IsDone: false };

    public void SetData(DataShip data) => dataShip = data;

    public void OnClickScreen()
    {
        if (IsCounting) Finish();
        else ScreenManager.Instance.RemoveScreen(ScreenType);
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        ViewData = new CardDetailViewDataBase(UserDataManager.Instance.GetCard(dataShip.CardId));
        // Without these records levels is not set on a first opening; OnFinishStartAnimation then
        // starts no count, and a tap just closes the screen.
        if (ViewData is not { UserCard: { } card, MasterCard: not null, MasterCharacter: not null }) return;
        voice.Say(ViewData, CharacterUtility.SYSTEM_VOICE_PREFIX_PRACTICE);
        deckCardView.ShowAlone(card);
        levels = LevelsOf(ViewData);
        // Both start equal, so the Show below sees no change of level and returns before the badge
        // and the effects. That is why these are set here by hand.
        levelBefore = level = levels.At(dataShip.ExpBefore);
        cardLvUp.Show(0);
        Show(dataShip.ExpBefore);
        ShowEffects(levelBefore, level);
    }

    protected override void OnFinishStartAnimation()
    {
        if (levels is not null) countUp = StartRoutine(CountUp());
    }

    /// <summary>
    /// For the practice screens this is the call that fills them again with the grown card.
    /// </summary>
    protected override void OnExited() => dataShip.OnExited?.Invoke();

    protected abstract GrowthLevels LevelsOf(CardViewDataBase card);

    /// <summary>Shows what else has changed with the levels.</summary>
    protected abstract void ShowEffects(int levelBefore, int level);

    private IEnumerator CountUp()
    {
        effectObj.Play();
        SoundManager.Instance.PlaySEOneShot(EffectSound);
        // Equal values end here too: the final state is shown at once, with no gauge sound and no
        // wait.
        if (dataShip.ExpBefore >= dataShip.ExpAfter)
        {
            LogUtility.LogError(
                "練習前の経験値が練習後の経験値を上回っている. 練習前の経験値.{0} 練習後の経験値.{1}", dataShip.ExpBefore, dataShip.ExpAfter);
            Show(dataShip.ExpAfter);
            yield break;
        }

        yield return SystemUtility.WaitForSeconds(EffectWaitTime);
        gaugeSound = SoundManager.Instance.PlaySE(SoundDefine.SE_GAUGE_UP);
        yield return null;
        // Show runs after each pause, so the next round takes the span of the level just reached.
        // The double keeps fractions that a single frame adds.
        for (double exp = dataShip.ExpBefore; level < levels.Highest; Show((int)exp))
        {
            (int now, int next) = levels.SpanOf(level);
            // Speed follows the width of the level. With 200 experience in it and a frame of 0.02
            // seconds, the default times add 8 a frame before the first gain and 40 after it.
            exp += Time.DeltaTime * (next - now) / (level > levelBefore ? CardLvGaugeOneLoopUpSecLvUpAfter : CardLvGaugeOneLoopUpSecLvUpBefore);
            // Leaves without showing the overshoot; Finish sets the exact final value.
            if (exp > dataShip.ExpAfter) break;
            yield return null;
        }

        Finish();
    }

    /// <summary>
    /// Clears countUp, so that the next tap closes the screen. The last Show may jump over several
    /// levels at once, and the result sound needs at least one gained level.
    /// </summary>
    private void Finish()
    {
        StopRoutine(countUp);
        countUp = null;
        SoundManager.Instance.StopSE(gaugeSound);
        Show(dataShip.ExpAfter);
        if (level > levelBefore) SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_TRAINING_RESULT);
    }

    private void Show(int exp)
    {
        int before = level;
        level = levels.At(exp);
        cardLvExpGauge.Show(levels, dataShip.ExpBefore, exp);
        cardLvText.Content = $"<color={(level > levelBefore ? ColorUtility.FONT_COLOR_CODE_PINK : ColorUtility.FONT_COLOR_CODE_BLACK)}>{level}</color>"
            + $"<size=32><color=#77779A>/{levels.Highest}</color></size>";
        if (level == before) return;
        // Counted from the start and not from the last step: from level 5 to 8 the badge gets 3 at
        // the end.
        cardLvUp.Show(level - levelBefore);
        ShowEffects(levelBefore, level);
    }

    /// <param name="ExpBefore">The whole experience of the card before.</param>
    /// <param name="OnExited">Called when the screen has gone.</param>
    public sealed record DataShip(int CardId, int ExpBefore, int ExpAfter, Action? OnExited);
}
