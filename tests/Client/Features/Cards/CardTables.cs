/*
 * Fills the master and user tables that the card tests share, through the two singleton managers,
 * which must exist before the first call. Load comes first, since Add and SetEffects build on the
 * rows it leaves. The small builders Effect and Power make rows for the tests to put in
 * themselves.
 */
namespace Velmo.Client.Tests;

/// <summary>
/// Five singers of lampwright, with a card each of 100, 200 and 300 at level 1. Their cards are guests at fernhouse. The player has them all, in
/// the first deck. Every test changes the rows that matter to it.
/// </summary>
internal static class CardTables
{
    private static MasterDataManager Master => MasterDataManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    /// <summary>Other tables stay as they are.</summary>
    public static void Load()
    {
        CachedMaserDataAll data = Master.Data;
        data.cards = Enumerable.Range(1, 5).ToDictionary(static id => id, CardOf);
        data.gameCharacters = Enumerable.Range(1, 5).ToDictionary(
            static id => id, static id => new MasterGameCharacter { id = id, firstName = $"Singer {id}", unit = UnitNames.Lampwright });
        // A card of rarity 3 stops at level 2 before training and at level 3 after it.
        data.cardRarities = new() { [3] = new() { rarity = 3, maxLevel = 2, trainingMaxLevel = 3, maxSkillLevel = 2 } };
        // The numbers are total points, not steps: level 2 begins at 50 and level 3 at 120. The
        // skill table carries the rarity in its key.
        data.levels = new() { ["card"] = Levels(0, 50, 120), ["card_skill_3"] = Levels(0, 10) };
        data.areaItemLevels = [];
        data.cardEpisodes = [];
        data.characterRanks = [];
        data.honors = [];
        data.skills = new() { [1] = new() { id = 1 } };
        User.UpdateAll(new UserDataAll
        {
            user = new() { userGamedata = new() { userId = 7, deck = 1 } },
            userCards = [.. data.cards.Keys.Select(static id => new UserCard
            {
                cardId = id, level = 1, skillLevel = 1, defaultImage = UserCard.DEFAULT_IMAGE_ORIGINAL,
            })],
            userCharacters = [.. data.gameCharacters.Keys.Select(static id => new UserCharacter { characterId = id, characterRank = 1 })],
            userDecks = [new() { deckId = 1, name = "Dawn", leader = 1, member1 = 1, member2 = 2, member3 = 3, member4 = 4, member5 = 5 }],
        });
    }

    /// <summary>Gives the player one more card: of a singer who is there, or of one from vokari.</summary>
    public static void Add(int card, int singer, int power)
    {
        CachedMaserDataAll data = Master.Data;
        // TryAdd leaves a singer who is already there in the old unit; only a new one comes from
        // vokari.
        data.gameCharacters!.TryAdd(singer, new() { id = singer, unit = UnitNames.Vokari });
        // The whole power sits in the first parameter, so the untrained card's total at level 1 is
        // just the given number.
        data.cards![card] = new() { id = card, characterId = singer, rarity = 3, attr = "cool", skillId = 1, assetbundleName = "", cardParameters = Power(1, power, 0, 0) };
        // Both lists are given in full, old rows and new. The singer's earlier row is taken out so
        // that each singer appears once.
        User.UpdateAll(new UserDataAll
        {
            userCards = [.. User.CardMap!.Values, new() { cardId = card, level = 1 }],
            userCharacters = [.. User.CharacterMap!.Values.Where(it => it.characterId != singer), new() { characterId = singer, characterRank = 1 }],
        });
    }

    /// <summary>Things in the player's town, each with an effect.</summary>
    public static void SetEffects(params MasterAreaItemLevel[] effects)
    {
        Master.Data.areaItemLevels = effects.Select(static (effect, id) => (effect, id)).ToDictionary(
            static it => it.id, static it => new[] { it.effect });
        UserAreaItem[] items = [.. effects.Select(static (effect, id) => new UserAreaItem { areaItemId = id, level = effect.level })];
        User.UpdateAll(new UserDataAll { userAreas = [new() { areaItems = items }] });
    }

    /// <summary>
    /// One rate counts for all three parameters. Without whenAllMatch the bonus for a matching deck
    /// stays null, which is not the same as a rate of 0.
    /// </summary>
    public static MasterAreaItemLevel Effect(float rate, string unit = "any", string attribute = "any", float? whenAllMatch = null) => new()
    {
        targetUnit = unit, targetCardAttr = attribute, power1BonusRate = rate, power2BonusRate = rate, power3BonusRate = rate,
        power1AllMatchBonusRate = whenAllMatch, power2AllMatchBonusRate = whenAllMatch, power3AllMatchBonusRate = whenAllMatch,
    };

    /// <summary>
    /// Power(1, 100, 200, 300) gives three rows of level 1: param1 with 100, param2 with 200 and
    /// param3 with 300.
    /// </summary>
    public static MasterCardParameter[] Power(int level, params int[] values) =>
        [.. values.Select((power, i) => new MasterCardParameter { cardLevel = level, cardParameterType = $"param{i + 1}", power = power })];

    /// <summary>
    /// The power at level 1 is 600 in all, and training adds 50 + 60 + 70 = 180.
    /// </summary>
    private static MasterCard CardOf(int id) => new()
    {
        id = id, characterId = id, rarity = 3, attr = "cute", supportUnit = UnitNames.Fernhouse, skillId = 1, cardParameters = Power(1, 100, 200, 300),
        specialTrainingPower1BonusFixed = 50, specialTrainingPower2BonusFixed = 60, specialTrainingPower3BonusFixed = 70,
    };

    /// <summary>
    /// Levels count from 1 in the order given and are the keys too, so the totals have to rise.
    /// </summary>
    private static Dictionary<int, MasterLevel> Levels(params int[] exp) =>
        exp.Select(static (total, i) => new MasterLevel { level = i + 1, totalExp = total }).ToDictionary(static row => row.level);
}
