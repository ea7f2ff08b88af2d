using Velmo.Multiplay;

namespace Velmo;

/// <summary>A card's skill that the server drew for this live.</summary>
public sealed class SkillData(int cardId, MasterSkill skill, int level)
{
    private const float SubCardFactor = 0.2f;

    public int CardId => cardId;

    /// <summary>The seat in a party of whoever brought the card.</summary>
    public int Index { get; private init; }

    /// <summary>Chooses the icon.</summary>
    public SkillSpriteType Type => skill.SkillSpriteType;

    public int Level => level;

    public BaseSkillEffect[] SkillEffects { get; private init; } = [.. Create(skill, level, isSubCard: false)];

    /// <summary>None when the player lacks the card.</summary>
    public static SkillData? Create(IngameLotterySkill skill) =>
        UserDataManager.Instance.GetCard(skill.cardId) is { } card && SkillOf(skill.cardId) is { } found
            ? new SkillData(skill.cardId, found, card.skillLevel) : null;

    /// <summary>The skill of a party's member: what the leader's card does, and a little of each other card. None when this game does not know the leader.</summary>
    public static SkillData? Create(in MultiLivePartyMember member)
    {
        if (SkillOf(member.CardId) is not { } found) return null;
        List<BaseSkillEffect> effects = Create(found, member.CardSkillLv, isSubCard: false);
        foreach ((int card, int level) in (member.SubCardIds ?? []).Zip(member.SubCardSkillLv ?? []))
            if (SkillOf(card) is { } other) effects.AddRange(Create(other, level, isSubCard: true));
        return new SkillData(member.CardId, found, member.CardSkillLv) { Index = member.Index, SkillEffects = [.. effects] };
    }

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

    private static MasterSkill? SkillOf(int cardId) =>
        MasterDataManager.Instance.GetMasterCard(cardId) is { } card ? MasterDataManager.Instance.GetMasterSkill(card.skillId) : null;
}
