namespace Velmo;

/// <summary>A card's skill that the server drew for this live.</summary>
public sealed class SkillData(int cardId, MasterSkill skill, int level)
{
    private const float SubCardFactor = 0.2f;

    public int CardId => cardId;

    /// <summary>Chooses the icon.</summary>
    public SkillSpriteType Type => skill.SkillSpriteType;

    public int Level => level;

    public BaseSkillEffect[] SkillEffects { get; } = [.. Create(skill, level, isSubCard: false)];

    /// <summary>None when the player lacks the card.</summary>
    public static SkillData? Create(IngameLotterySkill skill) =>
        UserDataManager.Instance.GetCard(skill.cardId) is { } card && MasterDataManager.Instance.GetMasterCard(skill.cardId) is { } master
            && MasterDataManager.Instance.GetMasterSkill(master.skillId) is { } found ? new SkillData(skill.cardId, found, card.skillLevel) : null;

    /// <param name="isSubCard">Cards that support others only help them to score.</param>
    public static List<BaseSkillEffect> Create(MasterSkill skill, int level, bool isSubCard)
    {
        var effects = new List<BaseSkillEffect>();
        foreach (MasterSkillEffect effect in skill.skillEffects ?? [])
        {
            if (effect.SkillEffectType == SkillEffectType.score_up) effects.Add(new ScoreSkillEffect(effect, level, isSubCard ? SubCardFactor : 1));
            else if (isSubCard) continue;
            else if (effect.SkillEffectType == SkillEffectType.life_recovery) effects.Add(new LifeSkillEffect(effect, level));
            else effects.Add(new JudgmentSkillEffect(effect, level));
        }

        return effects;
    }
}
