/*
 * Compares records with the exact bytes they must become, written in the notation of Wire.Bytes.
 * Examples supplies the pairs, and the theory runs once for each. The records arrive as plain
 * objects, so Wire.Encode picks the serializer by their runtime type.
 */
namespace Velmo.Model.Tests;

public class ExampleBytesTests
{
    /// <summary>
    /// Keys stand in the order they are written, and the first byte, 80 plus the count, tells how
    /// many follow. Members without a value are still written: honorId2 becomes c0, while an empty
    /// text becomes a0. Numbers take the shortest form, so 200 is ccc8 and 1L &lt;&lt; 32 needs the
    /// eight bytes after cf.
    /// </summary>
    public static TheoryData<object, string> Examples => new()
    {
        {
            new UserVirtualLiveChannelResponse { virtualLiveId = 3, channelNo = 1, roomCount = 200 },
            "83 ad'virtualLiveId' 03 a9'channelNo' 01 a9'roomCount' ccc8"
        },
        { new UserMissionReceiveRequest { missionIds = [3, 7] }, "81 aa'missionIds' 92 03 07" },
        {
            new UserHomeRefreshRequest { refreshableTypes = [nameof(RefreshableType.login_bonus)] },
            "81 b0'refreshableTypes' 91 ab'login_bonus'"
        },
        { new UserNameAPIRequest("abc"), "81 ac'userGamedata' 81 a4'name' a3'abc'" },
        {
            new UserHonorRequest { userId = 42, honorId1 = 5 },
            "84 a6'userId' 2a a8'honorId1' 05 a8'honorId2' c0 a8'honorId3' c0"
        },
        {
            new UserPenlightRequest { userId = 1L << 32, penlightId = 5, favoriteFlg = true },
            "83 a6'userId' cf0000000100000000 aa'penlightId' 05 ab'favoriteFlg' c3"
        },
        {
            new ExampleRequest { Id = 1, Seq = uint.MaxValue, Text = "", Date = ulong.MaxValue },
            "84 a2'id' 01 a3'seq' ceffffffff a4'text' a0 a4'date' cfffffffffffffffff"
        },
        { new UserActionSet(7, UserActionSet.ACTION_SET_STATUS_UNREAD), "82 a2'id' 07 a6'status' a6'unread'" },
        {
            new UserCharacterLiveUsageCount(3, CharacterLiveUsageType.member),
            "83 ab'characterId' 03 b6'characterLiveUsageType' c0 aa'usageCount' 00"
        },
        {
            new UserChallengeLiveSoloStage(7) { ChallengeLiveStageStatus = ChallengeLiveStageStatus.complete },
            "86 ab'characterId' 07 b6'challengeLiveStageType' a6'normal' a4'rank' 00"
                + "b4'challengeLiveStageId' 00 b8'challengeLiveStageStatus' ab'in_progress' a5'point' 00"
        },
    };

    /// <summary>
    /// A failure here means that the form on the wire has changed, even if reading and writing
    /// still agree with each other.
    /// </summary>
    [Theory]
    [MemberData(nameof(Examples))]
    public void Records_become_these_bytes(object record, string bytes) => Assert.Equal(Wire.Bytes(bytes), Wire.Encode(record));
}
