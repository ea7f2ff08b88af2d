/*
 * Pins the byte form of records that are sent or stored. The call records are compared with hex
 * text and then read back, the party is checked by length and by its seats, and the last room is
 * saved, loaded and deleted through real storage.
 */
using System.Numerics;
using Kt;
using Velmo.Multiplay;

namespace Velmo.Model.Tests;

public class WireRecordsTests
{
    /// <summary>Other games read these bytes.</summary>
    [Fact]
    public void Records_of_calls_have_a_fixed_layout_and_come_back_whole()
    {
        var live = new PlayerLiveInfo(17, 41, 900, 12000, 0.5f, 6, 8);
        // Fields are four bytes each, highest byte first, and do not follow the constructor: 900
        // (0x384) is its third argument but comes first, while 17 (0x11) comes fourth.
        Assert.Equal("00000384" + "00002EE0" + "3F000000" + "00000011" + "00000029" + "00000006" + "00000008", Hex(PlayerLiveInfoSerializer.Serialize(live)));
        Assert.Equal(live, PlayerLiveInfoSerializer.Deserialize(PlayerLiveInfoSerializer.Serialize(live)));

        var praise = new MultiLivePraiseInfo(300, 31, 2.5f);
        Assert.Equal("0000012C" + "0000001F" + "40200000", Hex(MultiLivePraiseInfoSerializer.Serialize(praise)));
        Assert.Equal(praise, MultiLivePraiseInfoSerializer.Deserialize(MultiLivePraiseInfoSerializer.Serialize(praise)));

        var jump = new ActionParam(ActionType.Jump, -2, 1, new Vector3(1, 2, -0.5f));
        // The negative number -2 is written as FFFFFFFE, followed by four floats: 1 and then the
        // three parts of the vector.
        Assert.Equal("00000007" + "FFFFFFFE" + "3F800000" + "3F800000" + "40000000" + "BF000000", Hex(ActionParamSerializer.Serialize(jump)));
        Assert.Equal(jump, ActionParamSerializer.Deserialize(ActionParamSerializer.Serialize(jump)));
        // Arguments left out are still written as zeros: 32 digits are 16 bytes, the room of four
        // floats.
        Assert.Equal("00000001" + "0000000C" + new string('0', 32), Hex(ActionParamSerializer.Serialize(new ActionParam(ActionType.Stamp, 12))));

        // Whoever hears it decides what an unknown kind means.
        var unknown = new LobbyActionParam((ActionType)9, 4, 0.5f);
        Assert.Equal("00000009" + "00000004" + "3F000000", Hex(LobbyActionParamSerializer.Serialize(unknown)));
        Assert.Equal(unknown, LobbyActionParamSerializer.Deserialize(LobbyActionParamSerializer.Serialize(unknown)));
    }

    [Fact]
    public void A_party_travels_by_seats()
    {
        var party = new MultiLivePartyInfo { masterMultiLobbyId = 1 };
        // Reset fills the five seats with index 0 to 4, actor number -1 and an empty user id.
        party.Reset();
        byte[] bytes = BinarySerializer.Serialize(party);
        Assert.Equal(1575, bytes.Length);

        MultiLivePartyInfo read = BinarySerializer.Deserialize<MultiLivePartyInfo>(bytes)!;
        Assert.Equal(0, read.MemberCount);
        Assert.Equal([0, 1, 2, 3, 4], read.Members!.Select(member => member.Index));
        Assert.All(read.Members!, member => Assert.Equal((-1, ""), (member.ActorNum, member.UserId)));

        // Only the user id is set and the actor number stays -1, so a seat counts as taken by its
        // user id.
        read.Members![3].UserId = "17";
        Assert.Equal(1, read.MemberCount);

        // {"masterMultiLobbyId": 7} and nothing else
        byte[] lonely = [0x81, 0xB2, .. "masterMultiLobbyId"u8, 7];
        // 0x81 opens a map of one entry and 0xB2 a text of 18 bytes. Without a Reset, absent
        // members stay null rather than becoming five empty seats.
        Assert.Null(BinarySerializer.Deserialize<MultiLivePartyInfo>(lonely)!.Members);
    }

    [Fact]
    public void The_room_one_was_in_last_is_kept_until_it_is_deleted()
    {
        VirtualLiveStorageCache.SaveToStorage(new() { RoomName = "plaza", PositionIndex = 4, JoinRoute = VirtualLivePlayerProperty.JoinRoute.Private });
        VirtualLiveStorageCache kept = VirtualLiveStorageCache.LoadFromStorage();
        Assert.Equal(("plaza", 4, VirtualLivePlayerProperty.JoinRoute.Private), (kept.RoomName, kept.PositionIndex, kept.JoinRoute));
        // 0x80 is a map without entries. A missing position then reads as 0, unlike the -1 that
        // loading gives below when nothing is stored.
        Assert.Equal(0, BinarySerializer.Deserialize<VirtualLiveStorageCache>(new byte[] { 0x80 })!.PositionIndex);

        VirtualLiveStorageCache.Delete();
        Assert.False(VirtualLiveStorageCache.Exists());
        Assert.Equal(("", -1), (VirtualLiveStorageCache.LoadFromStorage().RoomName, VirtualLiveStorageCache.LoadFromStorage().PositionIndex));
    }

    private static string Hex(byte[] bytes) => Convert.ToHexString(bytes);
}
