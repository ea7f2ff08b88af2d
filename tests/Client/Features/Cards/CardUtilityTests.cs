/*
 * Checks the calculations of CardUtility against the small tables of CardTables: power and its
 * bonuses, levels from experience, texts of skills and the numbers for units and attributes. Most
 * cases go through Check as a name, an expected and a found value, so that a failure shows which
 * case differs. Tests add the rows they need to the master tables before they calculate.
 */
using static Velmo.Client.Tests.CardTables;

namespace Velmo.Client.Tests;

public sealed class CardUtilityTests : CardTest
{
    private static MasterCard Card => Master.GetMasterCard(1)!;

    private static UserCard Mine => User.GetCard(1)!;

    [Fact]
    public void Power_is_right_to_the_unit()
    {
        const CardParameterType First = CardParameterType.param1;
        // Each rank holds its full rate: rank 2 gives 1.5 %, not 15 % and 1.5 % together.
        Master.Data.characterRanks = new() { [1] = Rank(1, 15), [2] = Rank(2, 1.5f) };
        // The rows are out of order, and one is of another rarity, which must not count. Unlike
        // character ranks, these add up: master rank 2 gives 10 + 20 + 30 from rank 1 and 5 + 5 +
        // 5 from rank 2, 75 in all.
        Master.Data.masterLessons = [Lesson(3, 2, 5, 5, 5), Lesson(3, 1, 10, 20, 30), Lesson(4, 1, 99, 99, 99)];
        Master.Data.cardEpisodes = new() { [8] = new() { id = 8, power1BonusFixed = 1, power2BonusFixed = 2, power3BonusFixed = 4 } };
        // The card's singer is of lampwright and the card is a guest at fernhouse, so both effects
        // fit. Only the better one may count: 5 here and not 10, and 6 in the next list.
        List<MasterAreaItemLevel> units = [Effect(5, UnitNames.Lampwright), Effect(5, UnitNames.Fernhouse)];
        List<MasterAreaItemLevel> guests = [Effect(5, UnitNames.Lampwright), Effect(6, UnitNames.Fernhouse)];
        // When all five cards match, the second rate takes the place of the first: 15.5, counted
        // as 15, and 2. With four cards it stays at 10 and 1.
        List<MasterAreaItemLevel> together = [Effect(10, UnitNames.Lampwright, whenAllMatch: 15.5f), Effect(1, attribute: "cute", whenAllMatch: 2)];
        MasterCard[] five = [.. Master.Data.cards!.Values];
        List<LiveDeckMemberBuff> tenPercent = [new(10, 10, 10)];

        // Bonuses are cut, not rounded: 1.5 % of 999 is 14.985 and gives 14. The 149 for 15 % of
        // 1000 fits a float product that falls just short of 150. In the town each parameter is
        // cut by itself, so 123.4, 234.5 and 345.6 give 123 + 234 + 345 = 702. The shown rate is
        // the mean of 3, 3 and 4 with one decimal.
        Check(
            ("untrained", 600, CardUtility.GetTotalPower(Card, Mine)),
            ("trained", 780, CardUtility.GetTotalPower(Card, new UserCard { level = 1, specialTrainingStatus = "done" })),
            ("nobody's, at its best", 780, CardUtility.GetTotalPower(Card, 1)),
            ("master rank 2", 75, CardUtility.GetMasterRankBonus(3, 2)),
            ("master rank 2, first parameter", 15, CardUtility.GetMasterRankBonusBy(3, 2, First)),
            ("the step to master rank 2", 15, CardUtility.GetMasterRankBonusOneRankOnly(3, 2)),
            ("no step", 0, CardUtility.GetMasterRankBonusOneRankOnly(3, 0)),
            ("a story that waits", 0, CardUtility.GetEpisodeReadBonus(Story("released"))),
            ("a story that was read", 7, CardUtility.GetEpisodeReadBonus(Story("already_read"))),
            ("character: 15 % of 1000", 149, CardUtility.GetCharacterRankBonusPowerBy(1, 1, 1000, First)),
            ("character: 1.5 % of 1000", 15, CardUtility.GetCharacterRankBonusPowerBy(1, 2, 1000, First)),
            ("character: 1.5 % of 999", 14, CardUtility.GetCharacterRankBonusPowerBy(1, 2, 999, First)),
            ("town: 15 % of 1000", 149, CardUtility.GetAreaItemPowerBy(1000, [new(15, 0, 0)], First)),
            ("town: 10 % of 1234, 2345 and 3456", 702, CardUtility.GetAreaItemPowerBy(1234, tenPercent, First)
                + CardUtility.GetAreaItemPowerBy(2345, tenPercent, CardParameterType.param2)
                + CardUtility.GetAreaItemPowerBy(3456, tenPercent, CardParameterType.param3)),
            ("at home and as a guest alike", 5, BuffOf(units, five)),
            ("better as a guest", 6, BuffOf(guests, five)),
            ("five who match", 15 + 2, BuffOf(together, five)),
            ("four who match", 10 + 1, BuffOf(together, five[..4])),
            ("shown rate", 3.3f, CardUtility.GetAreaItemRate(new() { power1BonusRate = 3, power2BonusRate = 3, power3BonusRate = 4 })));

        // Sums the first parameter over all buffs, because a card can get one from its unit and
        // another from its attribute.
        static float BuffOf(List<MasterAreaItemLevel> effects, MasterCard[] deck) =>
            CardUtility.GetAreaItemBuffList(Card, Master.GetMasterGameCharacter(1), effects, deck).Sum(static buff => buff.EffectValueParam1);

        static UserCardEpisode Story(string status) => new() { cardEpisodeId = 8, scenarioStatus = status };

        static MasterCharacterRank Rank(int rank, float rate) => new() { characterId = 1, characterRank = rank, power1BonusRate = rate };

        static MasterMasterLesson Lesson(int rarity, int rank, int first, int second, int third) =>
            new() { cardRarity = rarity, masterRank = rank, power1BonusFixed = first, power2BonusFixed = second, power3BonusFixed = third };
    }

    [Fact]
    public void Experience_lifts_a_card_up_to_its_highest_level()
    {
        // A highest level of 0 after training must not lower the card: the 9 from before training
        // still holds.
        Master.Data.cardRarities![4] = new() { rarity = 4, maxLevel = 9, trainingMaxLevel = 0 };
        // In GetCardLvFromExp the first number acts as the limit: 500 points would reach level 3,
        // but with 2 they give 2, although no rarity row has the key 2.
        Check(
            ("below the first", 0, CardUtility.GetCardLvFromExp(3, -1)),
            ("the last point of level 1", 1, CardUtility.GetCardLvFromExp(3, 49)),
            ("the first of level 2", 2, CardUtility.GetCardLvFromExp(3, 50)),
            ("the first of level 3", 3, CardUtility.GetCardLvFromExp(3, 120)),
            ("held by the rarity", 2, CardUtility.GetCardLvFromExp(2, 500)),
            ("skill", 2, CardUtility.GetSkillLvFromExp(3, 10)),
            ("before training", 2, CardUtility.GetCardLvMax(3, false)),
            ("after training", 3, CardUtility.GetCardLvMax(3, true)),
            ("training that adds nothing", 9, CardUtility.GetCardLvMax(4, true)));
        Assert.True(CardUtility.IsCardLvMax(2, 3, false));
        // Level 3 is above the limit of 2 for an untrained card, yet the answer is false: the
        // level has to be equal to the limit.
        Assert.False(CardUtility.IsCardLvMax(3, 3, false));
        Assert.Empty(TakeErrors());

        // There are no rows for rarity 5 or level 99. Each call answers 0 and logs one error,
        // three in all.
        Assert.Equal((0, 0, 0), (CardUtility.GetCardLvMax(5, true), CardUtility.GetNeedsSkillLvUpExp(5, 1), CardUtility.GetNeedsCardLvUpExp(99)));
        Assert.Equal(3, TakeErrors().Length);
    }

    [Theory]
    [InlineData("{{12;v}} points for {{12;d}} s", "30 points for 7.5 s", $"<color={ColorUtility.FONT_COLOR_CODE_PINK}>35</color> points for 7.5 s")]
    [InlineData("{{12;|}}, {{13;v}}, {{99999999999;v}}", ", {{13;v}}, {{99999999999;v}}", ", {{13;v}}, {{99999999999;v}}")]
    public void Texts_of_skills_tell_the_values(string text, string atFirst, string whatChanges)
    {
        // From level 1 to 2 the value goes from 30 to 35 and is coloured, while the duration stays
        // at 7.5 and is left plain. In the second text a known id with an unknown letter becomes
        // empty, but an id that the skill lacks, or one too big for an int, leaves its mark
        // standing.
        MasterSkillEffectDetail[] details =
            [new() { level = 1, activateEffectValue = 30, activateEffectDuration = 7.5f }, new() { level = 2, activateEffectValue = 35, activateEffectDuration = 7.5f }];
        var skill = new MasterSkill { skillEffects = [new() { id = 12, skillEffectDetails = details }] };
        Assert.Equal(atFirst, CardUtility.GetDisplaySkillDescription(skill, text, 1));
        Assert.Equal(whatChanges, CardUtility.GetDisplaySkillDescription(skill, text, 1, 2));
        TakeErrors();
    }

    [Fact]
    public void Card_lists_count_units_in_their_own_order()
    {
        // The numbers follow the order of this list from 1. What is no unit, null included,
        // becomes 0.
        string?[] units = ["lampwright", "fernhouse", "cableseven", "mastnine", "tockthread", "vokari", "none", "any", null];
        Assert.Equal([1, 2, 3, 4, 5, 6, 0, 0, 0], units.Select(CardUtility.ConvertUnitByte));
        Assert.Equal([1, 5, 0, 0], new[] { "cute", "mysterious", "any", "" }.Select(CardUtility.ConvertAttributeByte));
    }

    /// <summary>
    /// Compares whole sequences, so one run reports on all cases. The numbers must be exactly
    /// equal; there is no tolerance.
    /// </summary>
    private static void Check(params (string Case, float Expected, float Found)[] cases) =>
        Assert.Equal(cases.Select(static it => (it.Case, it.Expected)), cases.Select(static it => (it.Case, it.Found)));
}
