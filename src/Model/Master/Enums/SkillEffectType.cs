namespace Velmo;

/// <summary>What an effect of a skill does.</summary>
public enum SkillEffectType
{
    score_up = 0,
    judgment_up = 1,
    life_recovery = 2,
}
