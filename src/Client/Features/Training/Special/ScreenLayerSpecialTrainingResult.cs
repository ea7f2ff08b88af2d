/*
 * Fills the result screen from the card after its training and then plays it in. OnInitComponent
 * sets the end values with the stars unturned, the background flat and the panel hidden.
 * OnScreenStart runs Show, which opens the background, reveals the panel with its effect and
 * sound, and turns the stars. OnClickResultOK reads the same routine to tell whether a tap cuts it
 * short or removes the screen and calls onFinished. Setup must come before OnInitComponent, which
 * reads cardInfo.
 */
using System.Collections;

namespace Velmo;

/// <summary>What special training has brought: the card in its new picture, its stars turned, a higher last level and more power.</summary>
public sealed class ScreenLayerSpecialTrainingResult : ScreenLayerCoverBase, ISpecialTrainingScreen
{
    private const float OpenTime = 0.2f, StarTime = 0.32f, StarGap = 0.2f;

    private readonly GrowthVoice voice = new();

    [Part] private readonly DeckCardView deckCardView = null!;
    [Part] private readonly CustomText levelText = null!;
    [Part] private readonly CardPowerChanges powers = null!;
    [Part] private readonly GainedPower gained = null!;
    [Part] private readonly LevelBadge cardLvUp = null!;
    [Part] private readonly Box bgSprite = null!;
    [Part] private readonly SceneObject panel = null!;
    [Part] private readonly ParticleSystem effectObj = null!;
    private SpecialTrainingCardInfo cardInfo = null!;
    private Action? onFinished;
    private Vector2 bgTarget;
    private Routine? showing;
    private uint sound;

    private int Stars => cardInfo.MasterCard.rarity;

    public void Setup(SpecialTrainingCardInfo cardInfo, Action? onFinished) => (this.cardInfo, this.onFinished) = (cardInfo, onFinished);

    /// <summary>The first tap shows all of it at once, the next one closes.</summary>
    public void OnClickResultOK()
    {
        if (ScreenLayerState != State.Playing) return;
        if (showing is { IsDone: false })
        {
            // The routine has to stop before the stars are set, or its next frame would turn them
            // back to its own time.
            StopRoutine(showing);
            SoundManager.Instance.StopSE(sound);
            TurnStars(float.MaxValue);
            return;
        }

        ScreenManager.Instance.RemoveScreen(MenuScreenType.SpecialTrainingResult);
        onFinished?.Invoke();
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        UserCard card = cardInfo.UserCard;
        deckCardView.ShowAlone(card);
        TurnStars(0);
        cardLvUp.Show(0);
        levelText.Content = $"{CardUtility.GetCardLvMax(Stars, card.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE)}";
        int[] now = CardPowerChanges.Each(parameter => CardUtility.GetTotalPowerBy(cardInfo.MasterCard, card, parameter));
        int[] gains = CardPowerChanges.Each(parameter => CardUtility.GetSpecialTrainingBonusBy(cardInfo.MasterCard, parameter));
        gained.Show(gains.Sum());
        // The card already holds the bonus, so the old value is found by subtraction: 5000 now
        // with a gain of 400 counts up from 4600.
        powers.Show([.. now.Zip(gains, static (value, gain) => value - gain)], now);

        // The full size is read once, before Open(0) flattens the box. Read again later, it could
        // be a height of zero.
        if (bgTarget == default) bgTarget = bgSprite.RectTransform.Size;
        Open(0);
        panel.SetActive(false);
        voice.Say(new CardDetailViewDataBase(card), CharacterUtility.SYSTEM_VOICE_PREFIX_TRAINING);
    }

    protected override void OnScreenStart()
    {
        base.OnScreenStart();
        showing = StartRoutine(Show());
    }

    protected override void OnExited() => StopRoutine(showing);

    private void Open(float share) => bgSprite.RectTransform.Size = bgTarget with { Y = bgTarget.Y * share };

    private IEnumerator Show()
    {
        for (float time = 0; time < OpenTime; time += Time.DeltaTime)
        {
            Open(time / OpenTime);
            yield return null;
        }

        Open(1);
        panel.SetActive(true);
        effectObj.Play();
        sound = SoundManager.Instance.PlaySE(SoundDefine.SE_SP_TRAINING_RESULT_EFFECT);
        // This lasts until the last star is round: with 4 stars 0.2 * 4 + 0.32 = 1.12 seconds.
        for (float time = 0; time < StarGap * Stars + StarTime; time += Time.DeltaTime)
        {
            TurnStars(time);
            yield return null;
        }

        // Frames seldom hit the end exactly, so a time beyond it brings the last star fully round.
        TurnStars(float.MaxValue);
    }

    /// <summary>One after the other.</summary>
    private void TurnStars(float time)
    {
        CardMarks marks = deckCardView.GetComponent<CardMarks>()!;
        // Star i starts at 0.2 * (i + 1) seconds and takes 0.32, so the first turns from 0.2 to
        // 0.52 and the second from 0.4 to 0.72, overlapping a little.
        for (int i = 0; i < Stars; i++) marks.TurnStar(i, Course.Smooth(time, StarGap * (i + 1), StarGap * (i + 1) + StarTime));
    }
}
