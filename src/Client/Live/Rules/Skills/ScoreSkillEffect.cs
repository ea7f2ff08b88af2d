namespace Velmo;

/// <summary>Makes notes worth more.</summary>
public sealed class ScoreSkillEffect : BaseSkillEffect
{
    /// <param name="factor">How much of the effect counts: 1 for a card that leads, a fifth for one that supports it.</param>
    public ScoreSkillEffect(MasterSkillEffect effect, int level, float factor)
        : base(level)
    {
        if (Find(effect, level) is not { } detail) return;
        bool isRate = detail.ActivateEffectValueType == ActivateEffectValueType.rate;
        LifeTime = detail.activateEffectDuration;
        ScoreFactor = isRate ? detail.activateEffectValue * 0.01f * factor + 1 : 1;
        AddScore = isRate ? 0 : detail.activateEffectValue * factor;
    }

    public override SkillType Type => SkillType.ScoreUp;

    public float ScoreFactor { get; } = 1;

    /// <summary>Points on top of each note.</summary>
    public float AddScore { get; }
}
