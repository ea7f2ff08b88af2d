using System.Security.Cryptography;

namespace Velmo.Server;

/// <summary>Draws what happens in a live beside its notes.</summary>
internal static class LiveDraw
{
    /// <summary>As many as a chart has marks for.</summary>
    private const int SkillsInALive = 5;

    /// <summary>One for each tenth of a full combo but the last.</summary>
    private const int CutinsInALive = 9;

    /// <summary>Every card of the deck comes before one comes again.</summary>
    public static IngameLotterySkill[] Skills(int[] deck)
    {
        int[] cards = [.. deck];
        RandomNumberGenerator.Shuffle<int>(cards);
        IEnumerable<int> turns = Enumerable.Range(0, SkillsInALive);
        return [.. turns.Select(turn => new IngameLotterySkill { seq = turn + 1, cardId = cards[turn % cards.Length] })];
    }

    /// <summary>All whose characters are in the deck, again and again until they last for a live. Several cards of one character take turns.</summary>
    public static IngameComboCutin[] Cutins(int[] deck, CachedMaserDataAll tables)
    {
        ILookup<int, int> cards = deck.Where(tables.cards!.ContainsKey).ToLookup(card => tables.cards![card].characterId);
        MasterIngameCutinCharacters[] known =
            [.. tables.ingameCutinCharacters!.Values.Where(row => cards.Contains(row.characterId1) && cards.Contains(row.characterId2 ?? row.characterId1))];
        return [.. Enumerable.Range(0, known.Length == 0 ? 0 : Math.Max(known.Length, CutinsInALive)).Select(turn => Cutin(known[turn % known.Length], turn))];

        IngameComboCutin Cutin(MasterIngameCutinCharacters row, int turn) => new()
        {
            cardId1 = CardOf(row.characterId1, turn), cardId2 = CardOf(row.characterId2 ?? row.characterId1, turn + 1), ingameCutinCharacterId = row.id,
        };

        int CardOf(int character, int turn) => cards[character].ElementAt(turn % cards[character].Count());
    }
}
