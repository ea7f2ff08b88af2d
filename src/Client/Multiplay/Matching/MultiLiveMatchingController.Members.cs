/*
 * Carries descriptions of the players through three forms: properties of a player, members of a
 * party, and the party's bytes in the room. CreatePlayerPropaties shows the player's own deck as
 * properties. The room's master reads those of the others in UpdatePartyInfo, by way of Describe,
 * and writes the party to the room. ReadParty turns such bytes back into a party and has Check
 * bring each taken seat into a form that screens can rely on.
 */
using static Velmo.Multiplay.MultiLivePlayerProperty;

namespace Velmo.Multiplay;

/// <summary>Who the members are, by what each of them tells.</summary>
public sealed partial class MultiLiveMatchingController
{
    private const int LongestName = 20, SubHonors = 2;

    /// <summary>Shows the others the player's deck and titles.</summary>
    /// <returns>False when something of it is missing. Then nothing is shown.</returns>
    public bool CreatePlayerPropaties(int joinRoute)
    {
        totalPower = GetDeckTotalPower();
        try
        {
            // Without user data the fixed values are used, so a scene can run with no account.
            PropertyTable own = UserDataManager.ExistsInstance && UserDataManager.Instance.information?.userGamedata is not null ? DescribeDeck() : DescribeNobody();
            // Added to both kinds of description, so neither of the two methods below needs to set
            // these.
            own.Merge(new()
            {
                [STATUS] = Status.None, [TOTAL_POWER_INCLUDE_BUFF] = totalPower, [SELECT_MUSIC_ID] = -1, [SELECT_DIFFICULTY] = "", [JOIN_ROUTE] = joinRoute,
            });
            (own[HAVE_MUSICS], own[RESULT]) = (null, null);
            // Set in one go when the table is complete. If anything before has thrown, the
            // properties shown so far stay as they are.
            Manager.MyPlayer.SetCustomProperties(own);
            return true;
        }
        catch (Exception error)
        {
            LogUtility.LogException(error);
            return false;
        }
    }

    /// <summary>
    /// Counts on a deck, a card for the leader and a costume. The ! marks check nothing at run
    /// time: if one is missing this throws, and CreatePlayerPropaties turns that into false.
    /// </summary>
    private static PropertyTable DescribeDeck()
    {
        (UserDataManager data, MasterDataManager master) = (UserDataManager.Instance, MasterDataManager.Instance);
        // Needs at least one title, since the first is the main one and the rest become the sub
        // titles: of three, two are sub titles.
        ShownPlayer shown = ShownPlayer.Create();
        UserCard leader = shown.Leader;
        // Leaves out the leader and any id for which the player has no card, so there may be fewer
        // than the deck has places. The three SUB_CARD arrays are all made from this one, so the
        // same index means the same card in each.
        UserCard[] others = [.. DeckUtility.GetMemberIds(shown.Deck!).Where(id => id != leader.cardId).Select(id => data.GetCard(id)).OfType<UserCard>()];
        MasterCard card = master.GetMasterCard(leader.cardId)!;
        UserCharacterCostume3D costume = CostumeUtility.GetWearingCostumeFromCard(master.GetMasterGameCharacter(card.characterId), card)!;
        return new PropertyTable
        {
            [CARD_ID] = leader.cardId,
            [CARD_LEVEL] = leader.level,
            [CARD_SKILL_LEVEL] = leader.skillLevel,
            [CARD_MASTER_RANK] = leader.masterRank,
            [COSTUME_UNIT_TYPE] = TextUtility.StringToEnum<UnitType>(costume.unit),
            [HEAD_COSTUME] = costume.headCostume3dId,
            [BODY_COSTUME] = costume.bodyCostume3dId,
            [IS_TRAINING] = leader.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE,
            [DEFAULT_IMAGE] = leader.defaultImage ?? UserCard.DEFAULT_IMAGE_ORIGINAL,
            [MAIN_HONOR_ID] = shown.HonorIds[0],
            [MAIN_HONOR_LV] = shown.HonorLevels[0],
            [SUB_HONOR_IDS] = shown.HonorIds[1..],
            [SUB_HONOR_LVS] = shown.HonorLevels[1..],
            [SUB_CARD_IDS] = Array.ConvertAll(others, other => other.cardId),
            [SUB_CARD_SKILL_LEVELS] = Array.ConvertAll(others, other => other.skillLevel),
            [SUB_CARD_IMAGES] = Array.ConvertAll(others, other => other.defaultImage ?? UserCard.DEFAULT_IMAGE_ORIGINAL),
        };
    }

    /// <summary>For test scenes that nobody has signed in to.</summary>
    private static PropertyTable DescribeNobody() => new()
    {
        [CARD_ID] = 1, [CARD_LEVEL] = 99, [CARD_SKILL_LEVEL] = 1, [CARD_MASTER_RANK] = 1,
        [COSTUME_UNIT_TYPE] = 1, [HEAD_COSTUME] = 1, [BODY_COSTUME] = 1, [IS_TRAINING] = false, [DEFAULT_IMAGE] = UserCard.DEFAULT_IMAGE_ORIGINAL,
        [MAIN_HONOR_ID] = 1, [MAIN_HONOR_LV] = 1, [SUB_HONOR_IDS] = new[] { 2, 3 }, [SUB_HONOR_LVS] = new[] { 1, 1 },
        [SUB_CARD_IDS] = new[] { 2, 3, 4, 5 }, [SUB_CARD_SKILL_LEVELS] = new[] { 1, 2, 3, 4 },
        [SUB_CARD_IMAGES] = Enumerable.Repeat(UserCard.DEFAULT_IMAGE_ORIGINAL, 4).ToArray(),
    };

    /// <summary>
    /// Takes the properties as the player told them. They are put in order later, by Check, when
    /// the party is read back.
    /// </summary>
    private static MultiLivePartyMember Describe(RoomPlayer player, int index) => new()
    {
        Index = index,
        ActorNum = player.ActorNumber,
        UserId = player.UserId,
        UserName = player.NickName,
        CardId = Read<int>(player, CARD_ID),
        CardLv = Read<int>(player, CARD_LEVEL),
        CardSkillLv = Read<int>(player, CARD_SKILL_LEVEL),
        CardMasterRank = Read<int>(player, CARD_MASTER_RANK),
        CostumeUnitType = Read<UnitType>(player, COSTUME_UNIT_TYPE),
        HeadLiveCostumeId = Read<int>(player, HEAD_COSTUME),
        BodyLiveCostumeId = Read<int>(player, BODY_COSTUME),
        TotalPowerIncludeBuff = Read<int>(player, TOTAL_POWER_INCLUDE_BUFF),
        IsTraining = Read<bool>(player, IS_TRAINING),
        DefaultImage = Read<string>(player, DEFAULT_IMAGE),
        SubCardIds = Read<int[]>(player, SUB_CARD_IDS),
        SubCardSkillLv = Read<int[]>(player, SUB_CARD_SKILL_LEVELS),
        SubCardImages = Read<string[]>(player, SUB_CARD_IMAGES),
        MainHonorId = Read<int>(player, MAIN_HONOR_ID),
        MainHonorLv = Read<int>(player, MAIN_HONOR_LV),
        SubHonorIds = Read<int[]>(player, SUB_HONOR_IDS),
        SubHonorLvs = Read<int[]>(player, SUB_HONOR_LVS),
        Difficulty = DifficultyOf(player),
        ConnectStatus = MultiLiveMultiplayConst.PartyMemberConnectStatus.Connected,
    };

    /// <summary>None when this is no party: the room's master may send anything.</summary>
    private static MultiLivePartyInfo? ReadParty(byte[] bytes)
    {
        try
        {
            MultiLivePartyInfo? party = BinarySerializer.Deserialize<MultiLivePartyInfo>(bytes);
            // Bytes that hold no party give none without a complaint. Only those that cannot be
            // read lead to one.
            if (party is null) return null;
            // Kept aside because Members is replaced on the next line by an array of exactly
            // MAX_PLAYER seats.
            MultiLivePartyMember[] seats = party.Members ?? [];
            party.Members = new MultiLivePartyMember[MultiLiveMultiplayConst.MAX_PLAYER];
            party.Reset();
            // Members keep their seat numbers: with seats 0 and 2 taken, 1 stays as Reset left it.
            // Seats beyond MAX_PLAYER are dropped.
            for (int i = 0; i < Math.Min(seats.Length, party.Members.Length); i++)
                if (!string.IsNullOrEmpty(seats[i].UserId)) party.Members[i] = Check(seats[i], i);
            return party;
        }
        catch (MessagePack.MessagePackSerializationException)
        {
            // The party is written by the room's master, so the complaint goes against that
            // player. When no master is found, there is none.
            if (Players.FirstOrDefault(player => player.IsMasterClient) is { } master) Manager.Complain(master, MultiLiveRoomProperty.PARTY);
            return null;
        }
    }

    /// <summary>The room's master has written this, and whatever the members told of themselves: all of it becomes something that can be shown.</summary>
    private static MultiLivePartyMember Check(MultiLivePartyMember member, int seat)
    {
        // The number of card ids decides the length of all three arrays. With 4 ids and the skill
        // levels 3 and 2, the levels become 3, 2, 1, 1.
        int others = Math.Min(member.SubCardIds?.Length ?? 0, MultiLiveMultiplayConst.MAX_PLAYER - 1);
        RoomPlayer? player = MultiplayUtility.GetRoomPlayerByUserId(member.UserId);
        // The name the room knows comes before the one in the party, which serves only when the
        // person is not found in the room.
        string name = player?.NickName ?? member.UserName ?? "";
        // Makes a changed copy. What is not listed, such as levels and costume ids, is carried
        // over as it came.
        return member with
        {
            Index = seat,
            CardId = KnownCard(member.CardId, player),
            UserName = name.Length > LongestName ? name[..LongestName] : name,
            CostumeUnitType = Enum.IsDefined(member.CostumeUnitType) ? member.CostumeUnitType : UnitType.none,
            DefaultImage = member.DefaultImage ?? UserCard.DEFAULT_IMAGE_ORIGINAL,
            SubCardIds = Fit(member.SubCardIds, others, 0),
            SubCardSkillLv = Fit(member.SubCardSkillLv, others, 1),
            SubCardImages = Fit(member.SubCardImages, others, UserCard.DEFAULT_IMAGE_ORIGINAL),
            SubHonorIds = Fit(member.SubHonorIds, SubHonors, 0),
            SubHonorLvs = Fit(member.SubHonorLvs, SubHonors, 1),
            Difficulty = KnownDifficulty(member.Difficulty),
        };
    }

    /// <summary>Every screen shows the card. Instead of one that nobody knows it is the first of all.</summary>
    private static int KnownCard(int id, RoomPlayer? player)
    {
        // Without valid master data nothing can be looked up, so the id is kept as it is.
        if (!MasterDataManager.Instance.IsValid || MasterDataManager.Instance.GetMasterCard(id) is not null) return id;
        if (player is not null) Manager.Complain(player, CARD_ID);
        // The id is kept only when there is no map at all. An empty map gives 0.
        return MasterDataManager.Instance.GetMasterCardMap()?.Keys.FirstOrDefault() ?? id;
    }

    /// <summary>Empty when there is none of this name.</summary>
    private static string KnownDifficulty(string? name) =>
        Array.Exists(Enum.GetNames<MusicDifficulty>(), known => known.Equals(name, StringComparison.OrdinalIgnoreCase)) ? name! : "";

    /// <summary>
    /// Cuts or fills up to exactly the length: 7 alone with length 3 and missing 0 gives 7, 0, 0,
    /// while four values with length 2 keep the first two. Null counts as empty.
    /// </summary>
    private static T[] Fit<T>(T[]? values, int length, T missing) => [.. (values ?? []).Take(length), .. Enumerable.Repeat(missing, Math.Max(0, length - (values?.Length ?? 0)))];

    /// <summary>For the room's master: seats everybody, whoever came first in front.</summary>
    private void UpdatePartyInfo()
    {
        // The party belongs to the whole room, so the others leave it to the master and do not
        // overwrite it.
        if (!Manager.IsMasterClient) return;
        partyInfo = new MultiLivePartyInfo { masterMultiLobbyId = GetMasterMultiLobbyId() };
        partyInfo.Reset();
        // The order of Players decides the seats, and whoever comes after MAX_PLAYER gets none.
        for (int i = 0; i < Math.Min(Players.Count, MultiLiveMultiplayConst.MAX_PLAYER); i++) partyInfo.Members![i] = Describe(Players[i], i);
        // The same format that ReadParty expects, so a change to MultiLivePartyInfo affects both.
        WriteRoom(new() { [MultiLiveRoomProperty.PARTY] = BinarySerializer.Serialize(partyInfo) });
    }
}
