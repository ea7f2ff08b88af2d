/*
 * Checks the pairs of cards that LiveDraw.Cutins gives for a deck, using small tables and no
 * server. The expected pairs start over until there are nine, or there are none.
 */
namespace Velmo.Server.Tests;

public sealed class LiveDrawTests
{
    /// <summary>
    /// Cards 4, 5 and 6 all get character 4, whose scene names no second character, so they pair
    /// among themselves. No scene joins characters 1 and 3.
    /// </summary>
    private static readonly CachedMaserDataAll Tables = new()
    {
        cards = Enumerable.Range(1, 6).ToDictionary(static id => id, static id => new MasterCard { id = id, characterId = Math.Min(id, 4) }),
        ingameCutinCharacters = new()
        {
            [1] = new() { id = 1, characterId1 = 1, characterId2 = 2 }, [2] = new() { id = 2, characterId1 = 2, characterId2 = 3 }, [3] = new() { id = 3, characterId1 = 4 },
        },
    };

    [Theory]
    [InlineData("1 2 3", "1+2 2+3 1+2 2+3 1+2 2+3 1+2 2+3 1+2")]
    [InlineData("4 5 6", "4+5 5+6 6+4 4+5 5+6 6+4 4+5 5+6 6+4")]
    [InlineData("4", "4+4 4+4 4+4 4+4 4+4 4+4 4+4 4+4 4+4")]
    [InlineData("1 3", "")]
    public void Cut_ins_last_for_a_live(string deck, string cutins) =>
        Assert.Equal(cutins, string.Join(' ', LiveDraw.Cutins([.. deck.Split(' ').Select(int.Parse)], Tables).Select(static it => $"{it.cardId1}+{it.cardId2}")));
}
