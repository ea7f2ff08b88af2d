namespace Velmo;

/// <summary>The ways in which cards grow, as the screen where they do is asked for one.</summary>
public enum CardGrowthType
{
    Practice = 0,
    SkillPractice = 1,
    SpecialTraining = 2,
    MasterLesson = 3,
}
