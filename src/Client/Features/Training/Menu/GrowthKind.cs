namespace Velmo;

/// <summary>A way in which cards grow, as the menu offers it.</summary>
/// <param name="NameKey">What its tab says.</param>
/// <param name="Help">What explains it to whom sees it for the first time: a constant of <see cref="MasterRuleSlide"/>.</param>
/// <param name="NothingKey">What is said when no card is shown.</param>
internal sealed record GrowthKind(CardGrowthType Type, string NameKey, string Help, string NothingKey, CardListSettings Settings)
{
    /// <summary>In the order of the tabs.</summary>
    public static readonly GrowthKind[] All =
    [
        new(CardGrowthType.Practice, "WORD_PRACTICE", MasterRuleSlide.LESSON, "MSG_PRACTICE_NOTHING",
            new(static local => local.CardPracticeSortFilterConfig, static (local, it) => local.CardPracticeSortFilterConfig = it)),
        new(CardGrowthType.SkillPractice, "WORD_SKILL_PRACTICE", MasterRuleSlide.SKILL_UP, "MSG_SKILL_PRACTICE_NOTHING",
            new(static local => local.CardSkillPracticeSortFilterConfig, static (local, it) => local.CardSkillPracticeSortFilterConfig = it)),
        new(CardGrowthType.SpecialTraining, "WORD_SPECIAL_TRAINING", MasterRuleSlide.SPECIAL_TRAINING, "MSG_SPECIAL_TRAINING_NOTHING",
            new(static local => local.CardSpecialTrainingSortFilterConfig, static (local, it) => local.CardSpecialTrainingSortFilterConfig = it)),
        new(CardGrowthType.MasterLesson, "WORD_MASTER_LESSON_NL", MasterRuleSlide.MASTER_TRAINING, "MSG_MASTER_LESSON_NOTHING",
            new(static local => local.CardMasterLessonSortFilterConfig, static (local, it) => local.CardMasterLessonSortFilterConfig = it)),
    ];
}
