namespace Velmo;

/// <summary>One thing that a skill does to a running live.</summary>
public abstract class BaseSkillEffect(int level)
{
    public abstract SkillType Type { get; }

    public int Level => level;

    /// <summary>Seconds of chart time; 0 for what acts at once.</summary>
    public float LifeTime { get; protected init; }

    private protected static MasterSkillEffectDetail? Find(MasterSkillEffect effect, int level) =>
        effect.skillEffectDetails?.FirstOrDefault(detail => detail.level == level);
}
