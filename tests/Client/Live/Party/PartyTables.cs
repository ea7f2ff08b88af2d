/*
 * Supplies the fixed data on which the party tests build. Load fills the user data and the master
 * data and must run before a live is set up from them; Party then seats the members and BootData
 * wraps them with the song, the deck and the settings. The ids agree with each other, and the
 * expected scores in the tests depend on the figures, so a change here reaches many tests.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>A song, five cards, and parties whose first seat the player has.</summary>
internal static class PartyTables
{
    public const int Song = 1;

    private const int Deck = 1;

    /// <summary>
    /// The player's id must be that of the member who is to be the player. Party gives "1" to the
    /// first seat, which fits the default.
    /// </summary>
    public static void Load(long player = 1)
    {
        LiveTables.Load();
        UserDataManager.Instance.information = new() { userGamedata = new() { userId = player, deck = Deck } };
        UserDataManager.Instance.DeckList = new UserDeckList { userDecks = [new() { deckId = Deck }] };
        CachedMaserDataAll data = MasterDataManager.Instance.Data;
        data.musicAlls = new()
        {
            [Song] = new()
            {
                id = Song, music = new() { id = Song }, musicVocals = [new() { id = 1, musicId = Song, assetbundleName = "song" }],
                musicDifficulties = [new() { musicDifficulty = "easy", playLevel = 5 }, new() { musicDifficulty = "expert", playLevel = 26 }],
            },
        };
        // The key is the play level of "expert" above, the difficulty that BootData chooses; the
        // two must change together.
        data.playLevelScores = new()
        {
            [26] = new() { ["multi_open"] = new() { s = 400_000, a = 300_000, b = 200_000, c = 100_000 } },
        };
        // Card, skill and, in Party, user have the same number, so the member on seat 0 has card 1
        // and skill 1.
        data.cards = Enumerable.Range(1, 5).ToDictionary(id => id, id => new MasterCard { id = id, skillId = id });
        data.skills = Enumerable.Range(1, 5).ToDictionary(id => id, Skill);
        data.gameCharacters = new() { [1] = new() { id = 1 } };
    }

    /// <param name="players">Those of one party, by their seats. The others are free.</param>
    public static MultiLivePartyInfo Party(int players = 5)
    {
        var party = new MultiLivePartyInfo();
        party.Reset();
        for (int i = 0; i < players; i++)
        {
            // Taken by ref, so that the values land in the party's array and not in a copy.
            ref MultiLivePartyMember member = ref party.Members![i];
            (member.ActorNum, member.UserId, member.UserName, member.CardId, member.CardSkillLv) = (i + 1, $"{i + 1}", $"player {i + 1}", i + 1, 1);
        }

        return party;
    }

    /// <summary>
    /// With this power the whole chart is worth 442,000, a number the tests count on.
    /// </summary>
    public static MultiLiveBootData BootData(MultiLivePartyInfo party) => new(party, Song, "expert", 1, Deck, [], "multi_private")
    {
        DeckData = new LiveDeckData { TotalPowerIncludeBuff = 100_000 }, LiveSettingData = new LiveSettingData { NoteSpeed = 12 },
    };

    /// <summary>Card 1 raises scores by half for three seconds, the others give life.</summary>
    private static MasterSkill Skill(int id) => new()
    {
        id = id,
        skillEffects =
        [
            new()
            {
                // There are details for level 1 only, the skill level that Party gives to each
                // member.
                skillEffectType = id == 1 ? "score_up" : "life_recovery",
                skillEffectDetails = [new() { level = 1, activateEffectValueType = "rate", activateEffectValue = 50, activateEffectDuration = 3 }],
            },
        ],
    };
}
