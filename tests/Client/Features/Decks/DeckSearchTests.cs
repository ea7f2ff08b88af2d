/*
 * Feeds small sets of cards to `DeckSearch` and checks which ids it returns and in which order. A
 * search takes a wished unit, a wished attribute and the id of a leading card, where 0 means that
 * nobody leads, and puts at most one card per singer into the deck.
 */
using static Velmo.RecommendAttributeType;
using static Velmo.RecommendUnitType;

namespace Velmo.Client.Tests;

public class DeckSearchTests
{
    private static readonly RecommendData[] Cards =
    [
        new(1, 1, lampwright, cute, UnitType.none, 100), new(2, 1, lampwright, cool, UnitType.none, 900), new(3, 2, lampwright, cool, UnitType.none, 500),
        new(4, 3, fernhouse, cute, UnitType.none, 800), new(5, 4, fernhouse, cute, UnitType.none, 700), new(6, 5, vokari, cute, UnitType.lampwright, 300),
        new(7, 6, vokari, cool, UnitType.none, 600), new(8, 7, mastnine, pure, UnitType.none, 600),
    ];

    /// <summary>
    /// With both wishes for lampwright and cute, card 6 (300, lampwright as its second unit) and
    /// card 1 (100) meet both and lead by power. Cards 4 and 5 are cute, and card 3 is only
    /// lampwright.
    /// </summary>
    [Theory]
    [InlineData(RecommendUnitType.recommend, RecommendAttributeType.recommend, 0, "2 4 5 7 8")]
    [InlineData(RecommendUnitType.recommend, RecommendAttributeType.recommend, 1, "1 4 5 7 8")] // Not the stronger card of the same singer.
    [InlineData(lampwright, RecommendAttributeType.recommend, 0, "2 3 6 4 5")]
    [InlineData(RecommendUnitType.recommend, cute, 0, "4 5 6 1 7")]
    [InlineData(lampwright, cute, 0, "6 1 4 5 3")]
    public void What_was_asked_for_comes_first(RecommendUnitType unit, RecommendAttributeType attribute, int leader, string found) =>
        Assert.Equal(found, string.Join(' ', new DeckSearch(unit, attribute).Find(Cards, leader)));

    [Fact]
    public void Fifty_cards_are_looked_at_in_each_pass()
    {
        RecommendData[] cards =
        [
            new(1, 9, lampwright, cute, UnitType.none, 1), .. Enumerable.Range(2, 50).Select(static id => new RecommendData(id, id % 4, lampwright, cute, UnitType.none, 100)),
        ];
        // The strongest fifty have just four singers, and card 1 with power 1 is the 51st, out of
        // reach. As leader it is set first and makes five.
        Assert.Equal(4, new DeckSearch(RecommendUnitType.recommend, RecommendAttributeType.recommend).Find(cards, 0).Count);
        Assert.Equal(5, new DeckSearch(RecommendUnitType.recommend, RecommendAttributeType.recommend).Find(cards, 1).Count);
    }
}
