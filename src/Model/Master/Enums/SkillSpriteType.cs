namespace Velmo;

/// <summary>The pictures of skills. The numbers differ from those of <see cref="SkillEffectType"/>.</summary>
public enum SkillSpriteType
{
    life_recovery = 0,
    score_up = 1,
    judgment_up = 2,
}
