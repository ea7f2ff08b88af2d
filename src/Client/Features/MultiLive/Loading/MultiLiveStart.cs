/*
 * Builds the two server calls that begin a shared live, from the boot data and what the room's
 * controller knows. Both rest on Describe, which gathers the player's own song, deck and boost.
 * CreateForMaster adds the ids and chosen songs of five seats; CreateForMember adds the live id,
 * which the room must already hold by then.
 */
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Tells the server of a shared live: its master opens it, the others join.</summary>
public static class MultiLiveStart
{
    /// <summary>What the player has chosen to spend on a live, as far as it is there.</summary>
    public static int BoostCount => Math.Min(ApplicationLocalSettings.LoadFromStorage().BoostConsumeCount, UserDataManager.Instance.CurrentBoost);

    private static MultiLiveMatchingController Room => MultiLiveMatchingController.Instance;

    /// <summary>
    /// Needs a member list with at least five entries, free seats included, since the request reads
    /// the indices 0 to 4 and a shorter list throws.
    /// </summary>
    public static PostMultiLiveAPI CreateForMaster(MultiLiveBootData live)
    {
        long[] users = [.. live.MultiLivePartyInfo.Members!.Select(static member => ReadId(member.UserId))];
        // Same order as users, so that a seat's user and song carry the same number in the
        // request. A negative id is sent as 0.
        int[] songs = [.. live.MultiLivePartyInfo.Members!.Select(static member => Math.Max(0, Room.GetPlayerSelectedMusicId(member.UserId)))];
        UserMultiLiveRequest own = Describe(live);
        return new PostMultiLiveAPI(new MultiLiveRequest
        {
            multiLiveLobbyId = own.multiLiveLobbyId, photonRoomName = own.photonRoomName, privateFlg = own.privateFlg, userId = UserDataManager.Instance.RegistrationId,
            musicId = own.musicId, musicDifficultyId = own.musicDifficultyId, musicVocalId = own.musicVocalId, boostCount = own.boostCount, deckId = own.deckId,
            userId1 = users[0], userId2 = users[1], userId3 = users[2], userId4 = users[3], userId5 = users[4],
            selectedMusicId1 = songs[0], selectedMusicId2 = songs[1], selectedMusicId3 = songs[2], selectedMusicId4 = songs[3], selectedMusicId5 = songs[4],
        });
    }

    public static PostUserMultiLiveAPI CreateForMember(MultiLiveBootData live) => new(Describe(live), Room.GetLiveId());

    /// <summary>
    /// Parts of the song that are missing are sent as 0. The user's information and game data must
    /// be loaded, or reading the deck throws.
    /// </summary>
    private static UserMultiLiveRequest Describe(MultiLiveBootData live) => new()
    {
        photonRoomName = MultiplayManager.Instance.CurrentRoom?.Name,
        privateFlg = Room.IsPurePrivateRoomMember,
        multiLiveLobbyId = Room.GetMasterMultiLobbyId(),
        musicId = live.MusicData?.Music?.id ?? 0,
        musicDifficultyId = live.MusicData?.Difficulty?.id ?? 0,
        musicVocalId = live.MusicData?.Vocal?.id ?? 0,
        deckId = UserDataManager.Instance.information!.userGamedata!.deck,
        boostCount = BoostCount,
    };

    /// <summary>
    /// A free seat must not stop the call: null, an empty id or one that is no number becomes 0,
    /// while "123" becomes 123.
    /// </summary>
    private static long ReadId(string? userId) => long.TryParse(userId, CultureInfo.InvariantCulture, out long id) ? id : 0;
}
