/*
 * Builds the picture of the party from the properties that players publish, and publishes one's
 * own. GetPartyInfo writes the room's players into the shared partyInfo, and SearchEmptyPosition
 * reads seats from that same object, so its answer is only as fresh as the last refresh. Card and
 * avatar data are read once for a user id and then come from the caches. CreatePlayerPropaties
 * fills the same keys that the reading methods ask for.
 */
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Multiplay;

/// <summary>Who is there, where they sit, and how they look.</summary>
public abstract partial class VirtualLiveMultiplayBase
{
    /// <summary>One and the same party each time, brought up to date. Without a line it is another one, with nobody in it.</summary>
    /// <param name="updateDummyPosition">Whether free places bear the seats that are left.</param>
    public virtual VirtualLivePartyInfo GetPartyInfo(bool updateDummyPosition)
    {
        if (!Manager.IsConnected)
        {
            // A separate object, so the shared party keeps its last state while the line is lost.
            var nobody = new VirtualLivePartyInfo(VirtualLiveMultiplayConst.MAX_PLAYER);
            nobody.Reset();
            return nobody;
        }

        // The shared array is overwritten in place: whoever keeps the returned party sees later
        // updates in it.
        VirtualLivePartyMember[] members = partyInfo.Members;
        // Players beyond the number of places are left out. With five places, a sixth player is
        // not shown, and three players leave two entries to reset.
        int count = Math.Min(Players.Count, members.Length);
        for (int i = 0; i < count; i++)
        {
            RoomPlayer player = Players[i];
            (members[i].UserId, members[i].UserName) = (player.UserId, player.NickName);
            (members[i].Detail, members[i].Avatar) = (GetPlayerInfo(player), GetAvatarInfo(player));
            (members[i].PositionIndex, members[i].Place) = (SeatOf(player), Read<Place>(player, PLACE));
        }

        // All free entries are reset before any gets a seat, or the seats of people who left would
        // still count as taken. Each seat given then counts for the next search: with players on 0
        // and 2 of five places, the free entries get 1, 3 and 4.
        for (int i = count; i < members.Length; i++) members[i].Reset();
        for (int i = count; updateDummyPosition && i < members.Length; i++)
            members[i].PositionIndex = SearchEmptyPosition(members.Length, 0, includeMine: true);
        return partyInfo;
    }

    /// <summary>
    /// Without a listener the argument is not evaluated either, so partyInfo is not refreshed. Code
    /// that needs fresh seats calls GetPartyInfo itself.
    /// </summary>
    public void UpdateParty() => OnUpdateParty?.Invoke(GetPartyInfo(updateDummyPosition: false));

    /// <summary>The lowest seat from a number on that none of the first members has.</summary>
    public int SearchEmptyPosition(int searchMax, int startPosition, bool includeMine)
    {
        // Nothing bounds the result: searchMax limits the members looked at, not the seat. Taken
        // seats 0, 1 and 3 give 2 when starting from 0 and 4 when starting from 3; five members on
        // 0 to 4 give 5.
        int seat = startPosition;
        while (IsTaken(seat)) seat++;
        return seat;

        // Without includeMine the player's own entry is passed over, so the seat they already have
        // counts as free.
        bool IsTaken(int wanted) => partyInfo.Members.Take(searchMax)
            .Any(member => member.PositionIndex == wanted && (includeMine || member.UserId != Manager.MyPlayer.UserId));
    }

    public VirtualLivePlayerInfoData GetPlayerInfo(RoomPlayer? player)
    {
        // Blank data for a missing player is made anew and not cached.
        if (player is null) return new VirtualLivePlayerInfoData();
        // The first reading stands until OnPlayerLeftRoom or ForgetPlayers removes it; card
        // properties changed in between are not seen.
        if (cachedPlayerInfo.TryGetValue(player.UserId, out VirtualLivePlayerInfoData? known)) return known;
        return cachedPlayerInfo[player.UserId] = new VirtualLivePlayerInfoData
        {
            CardId = Read<int>(player, CARD_ID),
            CardLevel = Read<int>(player, CARD_LEVEL),
            CardMRank = Read<int>(player, CARD_MASTER_RANK),
            TotalPower = Read<int>(player, TOTAL_POWER_INCLUDE_BUFF),
            DefaultImage = Read<string>(player, DEFAULT_IMAGE),
            IsTranining = Read<bool>(player, IS_TRAINING),
            MainHonorId = Read<int>(player, MAIN_HONOR_ID),
            MainHonorLevel = Read<int>(player, MAIN_HONOR_LV),
            SubHonorIds = Read<int[]>(player, SUB_HONOR_IDS),
            SubHonorLevels = Read<int[]>(player, SUB_HONOR_LVS),
        };
    }

    public VirtualLiveAvatarInfoData GetAvatarInfo(RoomPlayer? player)
    {
        if (player is null) return new VirtualLiveAvatarInfoData();
        // Kept by user id like the card data, but in a cache of its own.
        if (cachedAvatarInfo.TryGetValue(player.UserId, out VirtualLiveAvatarInfoData? known)) return known;
        return cachedAvatarInfo[player.UserId] = new VirtualLiveAvatarInfoData
        {
            CostumeId = Read<int>(player, AVATAR_COSTUME_ID),
            SkinColorId = Read<int>(player, AVATAR_SKIN_COLOR_ID),
            AccessoryId = Read<int>(player, AVATAR_ACCESORY_ID),
            CoordinateId = Read<int>(player, AVATAR_COORDINATE_ID),
            PenlightId = Read<int>(player, AVATAR_PENLIGHT_ID),
        };
    }

    /// <summary>None for somebody who is not there.</summary>
    public VirtualLiveAvatarInfoData? GetAvatarInfo(string userId) => GetPartyInfo(updateDummyPosition: false).GetPartyMember(userId)?.Avatar;

    /// <summary>Another room, other people.</summary>
    protected void ForgetPlayers() => cachedPlayerInfo.Clear();

    /// <summary>Shows the others who comes. What the player lacks has a plain value.</summary>
    protected bool CreatePlayerPropaties()
    {
        // May be absent; the avatar values are then null, and the penlight falls back to
        // FirstPenlight.
        UserDataManager? data = UserDataManager.ExistsInstance ? UserDataManager.Instance : null;
        ShownPlayer shown = ShownPlayer.Create();
        // Seat -1 means not seated, so others do not show the player until a real seat is
        // published. The first honor is the main one and the rest are the sub honors: 7, 8, 9
        // become 7 and [8, 9]. Both honor arrays need at least one entry, or the index throws.
        Publish(new()
        {
            [STATUS_FLAG] = 0,
            [POSITION_INDEX] = -1,
            [PLACE] = Place.Matching,
            [JOIN_ROUTE] = joinRoute,
            [LOBBY_STATUS] = LobbyStatus.None,
            [CARD_ID] = shown.Leader.cardId,
            [CARD_LEVEL] = shown.Leader.level,
            [CARD_MASTER_RANK] = shown.Leader.masterRank,
            [TOTAL_POWER_INCLUDE_BUFF] = shown.Power,
            [IS_TRAINING] = shown.Leader.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE,
            [DEFAULT_IMAGE] = shown.Leader.defaultImage,
            [MAIN_HONOR_ID] = shown.HonorIds[0],
            [MAIN_HONOR_LV] = shown.HonorLevels[0],
            [SUB_HONOR_IDS] = shown.HonorIds[1..],
            [SUB_HONOR_LVS] = shown.HonorLevels[1..],
            [AVATAR_COSTUME_ID] = data?.Avatar?.avatarCostumeId,
            [AVATAR_SKIN_COLOR_ID] = data?.Avatar?.avatarSkinColorId,
            [AVATAR_ACCESORY_ID] = data?.Avatar?.avatarAccessoryId,
            [AVATAR_COORDINATE_ID] = data?.Avatar?.avatarCoordinateId,
            [AVATAR_PENLIGHT_ID] = data?.Penlights?.FirstOrDefault(penlight => penlight.favoriteFlg)?.penlightId ?? ShownPlayer.FirstPenlight,
        });
        return true;
    }
}
