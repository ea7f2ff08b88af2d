/*
 * Shows on the shared result screen what a skill does at the level reached and what the next level
 * would bring. The base class calls ShowEffects once at the start and again at each change of
 * level, so the texts move along with the gauge.
 */
namespace Velmo;

/// <summary>The level that a card's skill has reached by practice, and what the skill does now.</summary>
public sealed class ScreenLayerSkillPracticeResult : ScreenLayerPracticeResultBase
{
    [Part] private readonly CustomText skillNameText = null!;
    [Part] private readonly CustomText skillEffectText = null!;

    /// <summary>What more practice would bring.</summary>
    [Part] private readonly CustomText nextLevelText = null!;
    [Part] private readonly CustomText nextEffectText = null!;

    protected override MenuScreenType ScreenType => MenuScreenType.SkillPracticeResult;

    protected override string EffectSound => SoundDefine.SE_SKILLUP_RESULT_EFFECT;

    protected override GrowthLevels LevelsOf(CardViewDataBase card) => GrowthLevels.OfSkill(card);

    protected override void ShowEffects(int levelBefore, int level)
    {
        // The master card is present here, because the base class stops before any call of
        // ShowEffects when it is missing.
        skillNameText.Content = ViewData.MasterCard!.cardSkillName ?? "";
        skillEffectText.Content = CardUtility.GetDisplaySkillDescription(ViewData.MasterSkill, ViewData.MasterSkill?.description, levelBefore, level);
        // At the highest level there is no next one to describe, so both lower texts say that
        // learning is finished. With 4 as the highest, level 3 still describes level 4.
        bool isHighest = level >= LevelsOf(ViewData).Highest;
        nextLevelText.SetWordingText(isHighest ? "WORD_FINISHED_LEARNING" : "MSG_LEVEL_NUMBER", level + 1);
        nextEffectText.Content = isHighest
            ? WordingManager.Get("MSG_FINISHED_LEARNING")
            : CardUtility.GetDisplaySkillDescription(ViewData.MasterSkill, ViewData.MasterSkill?.description, level + 1);
    }
}
