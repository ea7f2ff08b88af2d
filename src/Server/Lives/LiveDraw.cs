using System.Security.Cryptography;

namespace Velmo.Server;

/// <summary>Draws what happens in a live beside its notes.</summary>
internal static class LiveDraw
{
    /// <summary>As many as a chart has marks for.</summary>
    private const int SkillsInALive = 5;

    /// <summary>Every card of the deck comes before one comes again.</summary>
    public static IngameLotterySkill[] Skills(int[] deck)
    {
        int[] cards = [.. deck];
        RandomNumberGenerator.Shuffle<int>(cards);
        IEnumerable<int> turns = Enumerable.Range(0, SkillsInALive);
        return [.. turns.Select(turn => new IngameLotterySkill { seq = turn + 1, cardId = cards[turn % cards.Length] })];
    }

    /// <summary>All whose characters are in the deck. One character alone fills both places.</summary>
    public static IngameComboCutin[] Cutins(int[] deck, CachedMaserDataAll tables)
    {
        Dictionary<int, int> cards = [];
        foreach (int card in deck)
            if (tables.cards!.TryGetValue(card, out MasterCard? row)) cards.TryAdd(row.characterId, card);

        return
        [
            .. from cutin in tables.ingameCutinCharacters!.Values
               let card1 = cards.GetValueOrDefault(cutin.characterId1)
               let card2 = cards.GetValueOrDefault(cutin.characterId2 ?? cutin.characterId1)
               where card1 != 0 && card2 != 0
               select new IngameComboCutin { cardId1 = card1, cardId2 = card2, ingameCutinCharacterId = cutin.id },
        ];
    }
}
