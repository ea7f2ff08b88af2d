namespace Velmo;

/// <summary>
/// What the things in the town and the rank of its character add to a card. The server reckons in <c>float</c>, in this very order:
/// 15 % of 1000 are 149, as 15 * 0.01f lies just below 0.15.
/// </summary>
public static partial class CardUtility
{
    /// <summary>For the main deck.</summary>
    public static int GetBuffPower(MasterCard masterCard, UserCard userCard) =>
        GetAreaItemPower(masterCard, userCard) + GetCharacterRankBonusPower(masterCard, userCard);

    /// <summary>What each kind of effect adds to a card, in the order in which they first turned up.</summary>
    /// <param name="deckMembers">Some effects are stronger when the whole deck matches.</param>
    public static List<LiveDeckMemberBuff> GetAreaItemBuffList(
        MasterCard card, MasterGameCharacter? character, List<MasterAreaItemLevel>? effectList, MasterCard?[]? deckMembers)
    {
        var buffs = new Dictionary<string, LiveDeckMemberBuff>();
        foreach (MasterAreaItemLevel effect in effectList ?? [])
        {
            if (effect.targetGameCharacterId != 0)
            {
                if (effect.targetGameCharacterId == card.characterId) Add("character", RatesOf(effect));
            }
            else if (effect.targetUnit != MasterAreaItemLevel.TARGET_UNIT_ANY)
            {
                string? kind = effect.targetUnit == character?.unit ? "unit" : effect.targetUnit == card.supportUnit ? "support" : null;
                if (kind is not null) Add(kind, RatesOf(effect, DeckUtility.CheckAllMemberUnitMatch(effect.targetUnit, deckMembers)));
            }
            else if (effect.targetCardAttr != MasterAreaItemLevel.TARGET_CARDATTR_ANY)
            {
                if (effect.targetCardAttr == card.attr)
                    Add("attr", RatesOf(effect, DeckUtility.CheckAllMemberAttributeMatch(effect.targetCardAttr, deckMembers)));
            }
            else
            {
                Add("any", RatesOf(effect));
            }
        }

        if (buffs.TryGetValue("unit", out LiveDeckMemberBuff unit) && buffs.TryGetValue("support", out LiveDeckMemberBuff support))
            buffs.Remove(unit.Sum >= support.Sum ? "support" : "unit");
        return [.. buffs.Values];

        void Add(string kind, LiveDeckMemberBuff rates) => buffs[kind] = buffs.GetValueOrDefault(kind) + rates;
    }

    /// <param name="deckInfo">The deck in which the card plays; none for the main deck.</param>
    public static int GetAreaItemPower(MasterCard masterCard, UserCard userCard, MasterCard?[]? deckInfo = null) =>
        GetAreaItemPower(masterCard, userCard, BuffsOf(masterCard, deckInfo ?? [.. DeckUtility.GetMainDeckCards()]));

    public static int GetAreaItemPower(MasterCard masterCard, UserCard userCard, List<LiveDeckMemberBuff> buffList) =>
        SumOfParameters(parameter => GetAreaItemPowerBy(GetTotalPowerBy(masterCard, userCard, parameter), buffList, parameter));

    public static int GetAreaItemPowerBy(int param, List<LiveDeckMemberBuff> buffList, CardParameterType parameter)
    {
        float power = 0;
        foreach (LiveDeckMemberBuff buff in buffList)
            power += Pick(parameter, buff.EffectValueParam1, buff.EffectValueParam2, buff.EffectValueParam3) * 0.01f * param;
        return (int)MathF.Floor(power);
    }

    public static int GetCharacterRankBonusPower(MasterCard masterCard, UserCard userCard) =>
        UserDataManager.Instance.GetCharacter(masterCard.characterId) is not { } character ? 0 : SumOfParameters(parameter =>
            GetCharacterRankBonusPowerBy(character.characterId, character.characterRank, GetTotalPowerBy(masterCard, userCard, parameter), parameter));

    public static int GetCharacterRankBonusPowerBy(int characterId, int rank, int param, CardParameterType parameter) =>
        (int)MathF.Floor(GetCharacterRankBonus(characterId, rank, parameter) * 0.01f * param);

    /// <summary>In percent.</summary>
    public static float GetCharacterRankBonus(int characterId, int rank, CardParameterType parameter) =>
        Master.GetMasterCharacterRank(characterId, rank) is { } row ? Pick(parameter, row.power1BonusRate, row.power2BonusRate, row.power3BonusRate) : 0;

    /// <summary>All that is added to one parameter of a card.</summary>
    public static int GetBuffParam(MasterCard masterCard, int param, CardParameterType parameter, MasterCard?[]? members)
    {
        int areas = GetAreaItemPowerBy(param, BuffsOf(masterCard, members), parameter);
        return UserDataManager.Instance.GetCharacter(masterCard.characterId) is { } character
            ? areas + GetCharacterRankBonusPowerBy(character.characterId, character.characterRank, param, parameter)
            : areas;
    }

    /// <summary>The mean of the three rates, as shown.</summary>
    public static float GetAreaItemRate(MasterAreaItemLevel row) => RoundDown(RatesOf(row));

    /// <inheritdoc cref="GetAreaItemRate"/>
    public static float GetCharacterRankRate(MasterCharacterRank row) => RoundDown(new(row.power1BonusRate, row.power2BonusRate, row.power3BonusRate));

    private static List<LiveDeckMemberBuff> BuffsOf(MasterCard card, MasterCard?[]? deckMembers) =>
        GetAreaItemBuffList(card, Master.GetMasterGameCharacter(card.characterId), UserDataManager.Instance.AreaItemEffectList, deckMembers);

    /// <param name="allMatch">Then the rates for a whole deck count, without their decimals.</param>
    private static LiveDeckMemberBuff RatesOf(MasterAreaItemLevel row, bool allMatch = false) =>
        allMatch && (row.power1AllMatchBonusRate, row.power2AllMatchBonusRate, row.power3AllMatchBonusRate) is ({ } first, { } second, { } third)
            ? new((int)first, (int)second, (int)third)
            : new(row.power1BonusRate, row.power2BonusRate, row.power3BonusRate);

    /// <summary>A rate that can be written with one decimal stays what it is.</summary>
    private static float RoundDown(LiveDeckMemberBuff rates) => MathF.Floor(rates.Sum / 3 * 10 + 0.001f) / 10;
}
