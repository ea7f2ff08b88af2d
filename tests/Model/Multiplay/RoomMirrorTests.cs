/*
 * Drives a RoomMirror with the bytes that RoomFrame writes and checks both the state it shows and
 * the events it reports. Tell writes messages into a frame, takes the bytes and applies them one
 * message after another. The mirror reports to Ears, which notes the events in order and also
 * plays the desk that receives wishes, though it ignores them. A separate table pins the exact
 * bytes of the messages, without any mirror.
 */
using Velmo.Multiplay;

namespace Velmo.Model.Tests.Multiplay;

public class RoomMirrorTests
{
    private readonly Ears ears = new();
    private readonly RoomMirror mirror;

    /// <summary>
    /// The same object is passed as listener and as desk. The test framework makes a new instance
    /// of this class for each case, so no room or event carries over from one test to the next.
    /// </summary>
    public RoomMirrorTests() => mirror = new RoomMirror(ears, ears);

    /// <summary>Games of one version speak so. Whoever changes a line raises the version of the wire.</summary>
    public static TheoryData<string, Action<RoomFrame>> Wire => new()
    {
        { "CC01A152D200000002D200000001D200000001D200000001D200000005D200000000D2000003E881A143D20000000790", frame => frame.Joined("R", 2, 1, new RoomOptions { Properties = { ["C"] = 7 } }, 0) },
        { "CC02", frame => frame.Left() },
        {
            "CC03D200000002A137A3416E6EC281A158C3", frame =>
            {
                // These two calls make up one message: PlayerEntered writes the head CC03, and
                // Player adds number 2, "7", "Ann", false and the properties. Neither is complete
                // without the other.
                frame.PlayerEntered();
                frame.Player(2, "7", "Ann", false, new() { ["X"] = true });
            }
        },
        { "CC04D200000002C3", frame => frame.PlayerLeft(2, true) },
        { "CC05D200000002", frame => frame.MasterSwitched(2) },
        { "CC0681A143C0", frame => frame.RoomProperties(new() { ["C"] = null }) },
        { "CC07D20000000281A158C2", frame => frame.PlayerProperties(2, new() { ["X"] = false }) },
        { "CC08CC00D200000000", frame => frame.Setting(RoomSetting.IsOpen, 0) },
        { "CC09D200000002D200000003CC01A14EC40190", frame => frame.Call(2, 3, CallTarget.All, "N", [0x90]) },
        { "CC0AD200000002D200000003D2000007D1A154C40400000000", frame => frame.ObjectMade(2, 3, 2001, "T", [0, 0, 0, 0]) },
        { "CC0BD2000007D1", frame => frame.ObjectGone(2001) },
        { "CC0CD200000002D200000003D2000007D1C40400000000", frame => frame.Place(2, 3, 2001, [0, 0, 0, 0]) },
        { "CC0DD200000002", frame => frame.Welcome(2) },
        { "CC0E91A152D200000001D20000000580", frame => frame.List([new RoomInfo("R", 1, 5, [])]) },
        { "CC0FD200000005", frame => frame.Closing(DisconnectCause.DisconnectByServerLogic) },
    };

    /// <summary>
    /// The rows hold delegates, which cannot be stored as text during discovery, so they are
    /// enumerated only when the test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Wire), DisableDiscoveryEnumeration = true)]
    public void EventsKeepTheirBytes(string bytes, Action<RoomFrame> write)
    {
        var frame = new RoomFrame();
        write(frame);
        Assert.Equal(bytes, Convert.ToHexString(frame.Take()));
    }

    [Fact]
    public void ARoomIsShownAsItIs()
    {
        // Set before there is a room, so it counts at once.
        mirror.Me.SetCustomProperties(new() { ["X"] = 1 });
        Tell(frame =>
        {
            // Actor 2 is the local player and actor 1 the master. The last argument equals the
            // number of Player calls that must follow, here two.
            frame.Joined("R", 2, 1, new RoomOptions { PlayerTtl = 60, Properties = { ["C"] = 7 } }, 2);
            frame.Player(1, "11", "Ann", false, []);
            frame.Player(2, "12", "Bo", false, new() { ["X"] = 1 });
        });
        RoomPlayer ann = mirror.Room!.Players[0];
        Assert.Equal((60, 7, 2, 1), (mirror.Room.PlayerTtl, mirror.Room.Properties["C"], mirror.Me.ActorNumber, mirror.Me.Properties["X"]));
        // The entry for actor 2 in the room is the very object of mirror.Me, not a second player
        // with the same data.
        Assert.True(ann.IsMasterClient && !ann.IsLocal && mirror.Room.Players[1] == mirror.Me);

        Tell(frame =>
        {
            // With true the player is only away and keeps the place; the false further down
            // removes Ann for good, which leaves a PlayerCount of 1.
            frame.PlayerLeft(1, true);
            frame.MasterSwitched(2);
            frame.PlayerEntered();
            // Ann comes back under the same number. The variable ann, taken before she left, must
            // show the new X of 5, so the mirror has to update the existing player.
            frame.Player(1, "11", "Ann", false, new() { ["X"] = 5 });
            // The sender is the local player and the target is the others, so this call must not
            // be heard.
            frame.Call(2, 0, CallTarget.Others, "own", [0x90]);
            // It is heard only because the switch above has already made the local player master.
            frame.Call(1, 0, CallTarget.Master, "to the master", [0x90]);
            frame.Setting(RoomSetting.IsOpen, 0);
            frame.PlayerLeft(1, false);
        });
        Assert.Equal("joined, Ann away, master Bo, Ann, to the master, Ann gone", ears.Heard);
        Assert.True(mirror.Me.IsMasterClient && !mirror.Room.IsOpen && mirror.Room.PlayerCount == 1 && Equals(ann.Properties["X"], 5));

        // What was wished in a room waits for the room; outside it counts at once.
        mirror.Me.SetCustomProperties(new() { ["X"] = 2 });
        // Ears ignores the wish and no frame brings the new value, so the old 1 still stands.
        Assert.Equal(1, mirror.Me.Properties["X"]);
        Tell(frame => frame.Left());
        mirror.Me.SetCustomProperties(new() { ["X"] = 3 });
        // After leaving, the room is null and the number is -1, while the player object still
        // holds its properties.
        Assert.Equal((null, -1, 3), (mirror.Room, mirror.Me.ActorNumber, mirror.Me.Properties["X"]));
    }

    [Fact]
    public void WhoeverComesBackFindsTheSamePeople()
    {
        void Join() => Tell(frame =>
        {
            frame.Joined("R", 2, 1, new RoomOptions(), 2);
            frame.Player(1, "11", "Ann", false, []);
            frame.Player(2, "12", "Bo", false, []);
        });
        Join();
        RoomPlayer ann = mirror.Room!.Players[0];
        mirror.Leave();
        Join();
        // Ann must be the same object after leaving and joining again, so references held by
        // others stay good.
        Assert.Same(ann, mirror.Room.Players[0]);
    }

    [Fact]
    public void PlacesLeaveNoGarbage()
    {
        Tell(frame =>
        {
            frame.Joined("R", 2, 1, new RoomOptions(), 2);
            frame.Player(1, "11", "Ann", false, []);
            frame.Player(2, "12", "Bo", false, []);
        });
        var place = new NetworkStream();
        place.Write(new Vector3(1, 2, 3));
        var frame = new RoomFrame();
        frame.Place(1, 0, 1001, place.Written);
        // The bytes are taken once, before measuring, so that only Apply is counted.
        byte[] bytes = frame.Take();
        // Warm-up, so that buffers and other things made on first use exist before the count
        // begins.
        for (int i = 0; i < 100; i++) mirror.Apply(bytes);

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) mirror.Apply(bytes);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // Shows that the moves did reach the listener; a mirror that dropped them would also
        // allocate nothing.
        Assert.Equal(new Vector3(1, 2, 3), ears.Place);
    }

    private void Tell(Action<RoomFrame> write)
    {
        var frame = new RoomFrame();
        write(frame);
        byte[] bytes = frame.Take();
        // Apply handles one message and returns where the next begins, so the loop ends once that
        // position reaches the length.
        for (int next = 0; next < bytes.Length;) next = mirror.Apply(bytes, next);
    }

    private sealed class Ears : IRoomListener, IRoomDesk
    {
        private readonly List<string> heard = [];

        public string Heard => string.Join(", ", heard);

        public Vector3 Place { get; private set; }

        public void OnJoined() => heard.Add("joined");

        public void OnPlayerEntered(RoomPlayer player) => heard.Add(player.NickName);

        /// <summary>
        /// IsInactive is read during the event, so the mirror has to set it before it calls the
        /// listener.
        /// </summary>
        public void OnPlayerLeft(RoomPlayer player) => heard.Add($"{player.NickName} {(player.IsInactive ? "away" : "gone")}");

        public void OnMasterSwitched(RoomPlayer player) => heard.Add($"master {player.NickName}");

        public void OnCall(RoomPlayer sender, int sentAt, string name, CallArguments arguments) => heard.Add(name);

        /// <summary>
        /// Reads the values at once and keeps only the vector, a struct, so the listener adds no
        /// garbage of its own.
        /// </summary>
        public void OnMove(RoomPlayer owner, int sentAt, int view, NetworkStream values) => Place = values.ReadVector3();

        public void SetRoom(PropertyTable changes)
        {
        }

        public void ChangeSetting(RoomSetting setting, int value)
        {
        }

        public void SetPlayer(PropertyTable changes)
        {
        }
    }
}
