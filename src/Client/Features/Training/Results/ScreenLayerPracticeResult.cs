/*
 * Adds the powers of a card to the shared result screen: at each change of level the base class
 * calls ShowEffects, which reckons the powers at the old and the new level from the same card.
 */
namespace Velmo;

/// <summary>The level that a card has reached by practice, and what it is worth now.</summary>
public sealed class ScreenLayerPracticeResult : ScreenLayerPracticeResultBase
{
    [Part] private readonly CardPowerChanges powers = null!;
    [Part] private readonly GainedPower gained = null!;

    protected override MenuScreenType ScreenType => MenuScreenType.PracticeResult;

    protected override string EffectSound => SoundDefine.SE_TRAINING_EFFECT;

    protected override GrowthLevels LevelsOf(CardViewDataBase card) => GrowthLevels.OfCard(card);

    protected override void ShowEffects(int levelBefore, int level)
    {
        deckCardView.ShowLv(level);
        (int[] before, int[] now) = (PowersAt(levelBefore), PowersAt(level));
        powers.Show(before, now);
        // The gain counts from the level before practice: powers of 100 and 200 that become 110
        // and 205 show 15.
        gained.Show(now.Sum() - before.Sum());
    }

    private int[] PowersAt(int level) => CardPowerChanges.Each(parameter => ViewData.GetTotalPowerBy(parameter, level));
}
