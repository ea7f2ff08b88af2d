/*
 * Carries the life that SkillLogic hands on at once, 0 without a matching level.
 */
namespace Velmo;

/// <summary>Gives life at once.</summary>
public sealed class LifeSkillEffect(MasterSkillEffect effect, int level) : BaseSkillEffect(level)
{
    public override SkillType Type => SkillType.LifeRecovery;

    public int LifeRecovery { get; } = Find(effect, level)?.activateEffectValue ?? 0;
}
