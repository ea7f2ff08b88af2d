namespace Velmo;

/// <summary>What an effect does to a running live.</summary>
public enum SkillType
{
    LifeRecovery = 0,
    ScoreUp = 1,
    JudgmentEasy = 2,
}
