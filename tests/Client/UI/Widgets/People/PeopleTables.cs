/*
 * Replaces the shared character and card tables of MasterDataManager with two linked rows each, so
 * that people tests can look up a singer through a card's characterId.
 */
namespace Velmo.Client.Tests;

/// <summary>Two singers with a card each.</summary>
internal static class PeopleTables
{
    public static void Enter()
    {
        CachedMaserDataAll data = MasterDataManager.Instance.Data;
        data.gameCharacters = new()
        {
            [13] = new() { id = 13, firstName = "Mika ", givenName = "Sato", unit = UnitNames.Lampwright },
            [21] = new() { id = 21, givenName = "Orren", unit = UnitNames.Vokari, supportUnitType = "full" },
        };
        data.cards = new()
        {
            [1] = new() { id = 1, characterId = 13, rarity = 3, RarityType = CardRarityType.Rare3, prefix = "The lamp stays on" },
            [2] = new() { id = 2, characterId = 21, rarity = 4, RarityType = CardRarityType.Rare4, prefix = "A voice in the rain" },
        };
    }
}
