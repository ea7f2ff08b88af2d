/*
 * Checks how VirtualLiveMultiplayBase hands out seats in a room, settles clashes over them and
 * reports the party. Layer is a bare subclass that starts the search without screens, and Enter
 * brings it into a room and lets the held messages through. Sit adds other games with chosen
 * seats. The test is one long story, so each seat it expects follows from who sat where before.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Client.Tests;

public sealed class VirtualLiveRoomTests : RoomsTest
{
    private readonly Layer layer;

    public VirtualLiveRoomTests()
    {
        layer = new SceneObject("room").AddComponent<Layer>();
        UserDataManager.Instance.information = null; // The small tables know no deck.
        MasterDataManager.Instance.Data.configs![MasterConfig.TRIAL_VIRTUAL_LIVE_MAX_CONNECTION] = new() { value = "300" };
        // The ids 3 and 7 have to match those that Layer.Begin sets up.
        MasterDataManager.Instance.Data.virtualLives = new() { [3] = new() { id = 3, virtualLiveSchedules = [new() { id = 7 }] } };
    }

    [Fact]
    public void Whoever_comes_takes_the_first_free_seat_and_moves_over_for_those_before()
    {
        Enter();
        // Room settings may follow the seat, so the last of them is waited for before they are
        // compared.
        Wait(() => layer.MyPositionIndex == 0 && Manager.CurrentRoom!.EmptyRoomTtl == 60000);
        Assert.Equal((60000, 60000, 15), (Manager.CurrentRoom!.PlayerTtl, Manager.CurrentRoom.EmptyRoomTtl, Manager.CurrentRoom.MaxPlayers));
        Assert.Equal((3, 7), (layer.MasterVirtualLive!.id, layer.MasterVirtualLiveSchedule!.id));
        // Room and seat are stored as soon as they are known, for a return after the game has
        // ended.
        Assert.Equal((Manager.CurrentRoom.Name, 0), (VirtualLiveStorageCache.LoadFromStorage().RoomName, VirtualLiveStorageCache.LoadFromStorage().PositionIndex));

        string room = Manager.CurrentRoom.Name;
        OtherGame ann = Sit("Ann", room, 1), bob = Sit("Bob", room, 3);
        // Without the right to return, seat 0 is free at once for Cleo.
        Manager.LeaveRoom(mayReturn: false);
        Wait(() => !Manager.InRoom);
        Manager.Disconnect(true);
        Wait(() => !Manager.IsConnected);
        OtherGame cleo = Sit("Cleo", room, 0);
        Enter();
        // Cleo, Ann and Bob hold 0, 1 and 3, so the first gap is 2.
        Wait(() => layer.MyPositionIndex == 2);

        // Writes the party as name and seat, such as "Ann1 Bob2". Members with a negative index
        // have no seat and are left out.
        layer.OnUpdateParty = party => Told.Add(string.Join(' ', party.Members.Where(member => member.PositionIndex >= 0).Select(member => $"{member.UserName}{member.PositionIndex}")));
        // Bob was in the room first, so he keeps 2 and this player moves on. With 0, 1 and 2
        // taken, the next free seat is 3, which Bob has just left.
        bob.Me.SetCustomProperties(new() { [POSITION_INDEX] = 2 });
        Wait(() => layer.MyPositionIndex == 3);
        layer.OnPlayerChangePlace = (user, place) => Told.Add($"{user == cleo.Me.UserId} {place}");
        cleo.Say(RoomHubCalls.Leave, false);
        Wait(() => Told[^1] == "True None");
        // The party is reported before the change of place, so it is the last line but one.
        Assert.Equal($"Ann1 Bob2 {Manager.MyPlayer.NickName}3", Told[^2]);
        // With 1, 2 and 3 taken by players, the fillers behind them get the lowest free seats.
        Assert.Equal([0, 4, 5], layer.GetPartyInfo(updateDummyPosition: true).Members[3..6].Select(member => member.PositionIndex));
        Assert.Equal(17, layer.GetPlayerInfo(ann.Me).CardId);

        // Both choose before they hear of each other, and she was faster.
        Manager.IsReceiveMessage = false;
        // Ann's change reaches the server first, and each is waited for in her copy of the room
        // before the next is made. This game hears nothing meanwhile and so takes 5 without
        // knowing of the clash.
        foreach (RoomPlayer player in (RoomPlayer[])[ann.Me, Manager.MyPlayer])
        {
            player.SetCustomProperties(new() { [POSITION_INDEX] = 5 });
            Wait(() => Equals(ann.Room!.Players.Single(it => it.ActorNumber == player.ActorNumber).Properties[POSITION_INDEX], 5));
        }

        Manager.IsReceiveMessage = true;
        // The later one gives way: 5 stays with Ann, and the lowest free seat is 0, which Cleo
        // left.
        Wait(() => layer.MyPositionIndex == 0);
    }

    /// <summary>What happens in the room waits until its scene is there.</summary>
    private void Enter()
    {
        // Messages are held from the moment the room is joined. Setting the flag stands for the
        // scene being ready; without it no seat would be settled.
        layer.Begin();
        Wait(() => Manager.InRoom);
        Assert.False(Manager.IsReceiveMessage);
        Manager.IsReceiveMessage = true;
    }

    private OtherGame Sit(string name, string room, int seat)
    {
        OtherGame other = Play(name);
        // Seat and card are set before joining, so those in the room never see the player without
        // them.
        other.Me.SetCustomProperties(new() { [POSITION_INDEX] = seat, [CARD_ID] = 17 });
        other.Join(room);
        Wait(() => other.Room is not null);
        return other;
    }

    private sealed class Layer : VirtualLiveMultiplayBase
    {
        public void Begin()
        {
            SetupMasterData(3, 7);
            // Set before Connect, so that the step is in place when the connection reports back.
            CurrentStep = MatchingStep.SearchRoom;
            Manager.Connect();
        }
    }
}
