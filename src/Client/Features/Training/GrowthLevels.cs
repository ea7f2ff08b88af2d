namespace Velmo;

/// <summary>The levels that a card climbs by practice: its own, or those of its skill.</summary>
/// <param name="Highest">Where the card can come now.</param>
/// <param name="ExpOf">The whole experience with which a level begins.</param>
/// <param name="At">The level that an experience reaches.</param>
public sealed record GrowthLevels(int Highest, Func<int, int> ExpOf, Func<int, int> At)
{
    public static GrowthLevels OfCard(CardViewDataBase card)
    {
        int highest = CardUtility.GetCardLvMax(card.MasterCard!.rarity, card.IsTraining);
        return new GrowthLevels(highest, CardUtility.GetNeedsCardLvUpExp, exp => CardUtility.GetCardLvFromExp(highest, exp));
    }

    public static GrowthLevels OfSkill(CardViewDataBase card)
    {
        int rarity = card.MasterCard!.rarity;
        return new GrowthLevels(
            CardUtility.GetSkillLvMax(rarity), level => CardUtility.GetNeedsSkillLvUpExp(rarity, level), exp => CardUtility.GetSkillLvFromExp(rarity, exp));
    }

    /// <summary>The experience with which a level begins, and the next one. There is none after the highest.</summary>
    public (int Now, int Next) SpanOf(int level) => (ExpOf(level), ExpOf(Math.Clamp(level + 1, 1, Highest)));
}
