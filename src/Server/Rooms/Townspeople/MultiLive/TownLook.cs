/*
 * Builds the property table by which a townsperson appears to a multi live room. Describe takes
 * cards, costume and honor from the account's data and fills the rest with fixed starting values.
 * The total power is not summed from those cards: Power derives it from the room's properties and
 * the master tables, with some chance in it.
 */
using Kt;
using Velmo.Multiplay;
using static Velmo.Multiplay.MultiLivePlayerProperty;

namespace Velmo.Server.Rooms;

/// <summary>What a member of a party shows of the deck, as a game does.</summary>
internal static class TownLook
{
    private const string WithoutPower = "random";
    private const float TopRank = 6.8f;

    /// <summary>
    /// The account has to be complete: First throws when no deck has the chosen id, and the leader
    /// has to be among the owned cards.
    /// </summary>
    public static PropertyTable Describe(UserDataAll data, PropertyTable room, CachedMaserDataAll tables, Random dice)
    {
        UserDeck deck = data.userDecks!.First(own => own.deckId == data.user!.userGamedata!.deck);
        UserCard leader = Card(deck.leader)!;
        // Cards that are not owned drop out, so there may be fewer than the deck names. The three
        // SUB_CARD arrays are all made from this one, which keeps their indexes in step.
        UserCard[] others = [.. deck.Cards().Where(card => card != deck.leader).Select(Card).OfType<UserCard>()];
        MasterGameCharacter? singer = tables.gameCharacters!.GetValueOrDefault(tables.cards!.GetValueOrDefault(leader.cardId)?.characterId ?? 0);
        // Character and unit both have to match; without such a costume the head and body ids fall
        // back to 0.
        UserCharacterCostume3D? costume = data.userCharacterCostume3ds!.FirstOrDefault(own => own.characterId == singer?.id && own.unit == singer.unit);
        UserProfile profile = data.userProfile!;
        return new PropertyTable
        {
            [STATUS] = Status.None,
            [CARD_ID] = leader.cardId,
            [CARD_LEVEL] = leader.level,
            [CARD_SKILL_LEVEL] = leader.skillLevel,
            [CARD_MASTER_RANK] = leader.masterRank,
            [COSTUME_UNIT_TYPE] = TextUtility.StringToEnum<UnitType>(costume?.unit),
            [HEAD_COSTUME] = costume?.headCostume3dId ?? 0,
            [BODY_COSTUME] = costume?.bodyCostume3dId ?? 0,
            [TOTAL_POWER_INCLUDE_BUFF] = Power(room, tables, dice),
            [IS_TRAINING] = leader.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE,
            [DEFAULT_IMAGE] = leader.defaultImage ?? UserCard.DEFAULT_IMAGE_ORIGINAL,
            [MAIN_HONOR_ID] = profile.honorId1 ?? 0,
            [MAIN_HONOR_LV] = profile.honorLevel1 ?? 1,
            [SUB_HONOR_IDS] = new int[2],
            [SUB_HONOR_LVS] = new[] { 1, 1 },
            [SELECT_MUSIC_ID] = -1,
            [SELECT_DIFFICULTY] = "",
            [JOIN_ROUTE] = JoinRoute.Public,
            [SUB_CARD_IDS] = Array.ConvertAll(others, other => other.cardId),
            [SUB_CARD_SKILL_LEVELS] = Array.ConvertAll(others, other => other.skillLevel),
            [SUB_CARD_IMAGES] = Array.ConvertAll(others, other => other.defaultImage ?? UserCard.DEFAULT_IMAGE_ORIGINAL),
        };

        UserCard? Card(int id) => data.userCards!.FirstOrDefault(own => own.cardId == id);
    }

    /// <summary>Where a lobby asks for strength, as much as the room wants; elsewhere that of a new player's team, or of whoever has invited them.</summary>
    private static int Power(PropertyTable room, CachedMaserDataAll tables, Random dice)
    {
        // A property that is missing or not an int counts as 0, here and in the next line.
        int lobby = room.GetValueOrDefault(MultiLiveRoomProperty.MASTER_MULTI_LOBBY_ID) as int? ?? 0;
        int created = room.GetValueOrDefault(MultiLiveRoomProperty.MATCH_RECRUIT_TOTAL_POWER) as int? ?? 0;
        // From 0.94 up to just under 1.06, so a wanted 200000 becomes something between 188000 and
        // 212000.
        double share = 0.94 + (dice.NextDouble() * 0.12);
        // The room's figure is taken as it is here, with no lower bound: if it is 0, so is the
        // result.
        if (tables.multiLiveLobbies?.GetValueOrDefault(lobby)?.matchingLogic is { } logic && logic != WithoutPower) return (int)(created * share);
        int best = tables.playLevelScores!.Values.Select(types => types.GetValueOrDefault(MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN)?.s ?? 0).FirstOrDefault();
        // With a best of 680000 and nothing asked by the room this is about 100000 before the
        // share; a room that asks for 150000 gets that instead.
        return (int)(Math.Max(best / TopRank, created) * share);
    }
}
