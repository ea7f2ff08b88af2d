/*
 * A room client for tests, which keeps its picture of the room in a RoomMirror and plays both
 * parts that the mirror needs. As listener it gets what the mirror has read from the frames and
 * writes most of it into Heard as short lines, which tests compare word by word. As desk it sends
 * the mirror's wishes to the server. Connect comes first, then Create, Join or JoinRandom, and
 * until one of these has succeeded there is no Room.
 */
using Velmo.Multiplay;

namespace Velmo.Server.Tests.Rooms;

/// <summary>A game in the room service.</summary>
internal sealed class TestGame : TestLine, IRoomListener, IRoomDesk
{
    private const string Settling = "settling";

    private readonly RoomMirror mirror;

    public TestGame(string server, string token, string version = "1")
        : base($"{server}{RoomHubCalls.Path}", token, version) => mirror = new RoomMirror(this, this);

    public Room Room => mirror.Room!;

    public RoomPlayer Me => mirror.Me;

    public RoomInfo[] List { get; private set; } = [];

    public int UsersOnline { get; private set; }

    public async Task<TestGame> Connect(string nickName)
    {
        await Open();
        Assert.Equal(RoomCode.Ok, await Ask(RoomHubCalls.Begin, nickName));
        // The number comes with the welcome, which travels apart from the answer to Begin.
        await Until(() => UsersOnline > 0);
        return this;
    }

    public Task<short> Create(string name, RoomOptions? options = null, string lobby = "L") =>
        Enter(RoomHubCalls.Create, name, lobby, (options ?? new RoomOptions()).ToBytes());

    public Task<short> Join(string name, bool returns = false) => Enter(RoomHubCalls.Join, name, returns);

    public Task<short> JoinRandom(string filter = "", string lobby = "L") => Enter(RoomHubCalls.JoinRandom, lobby, 0, filter);

    public Task Call(string name, CallTarget target, params object[] arguments) =>
        Send(RoomHubCalls.Call, (byte)target, name, RoomValues.ToBytes(arguments));

    public Task Say(string text) => Call(RemoteCallNames.RoomChat, CallTarget.All, text, 0L);

    /// <summary>Everything that this game has sent so far has come back to it.</summary>
    public async Task Settle()
    {
        // The fresh id keeps this line apart from those of earlier calls.
        string last = $"{Settling} {Guid.NewGuid()}";
        await Say(last);
        // The line comes back as "Ann: settling ...", hence the look at its end. It is taken out
        // as soon as it is found, so settling leaves no trace in Heard.
        await Until(() => Heard.RemoveAll(line => line.EndsWith(last)) > 0);
    }

    public void OnJoined() => Heard.Add("joined");

    public void OnLeft() => Heard.Add("left");

    public void OnPlayerEntered(RoomPlayer player) => Heard.Add($"{player.NickName} enters");

    public void OnPlayerLeft(RoomPlayer player) => Heard.Add($"{player.NickName} {(player.IsInactive ? "is away" : "leaves")}");

    public void OnMasterSwitched(RoomPlayer player) => Heard.Add($"{player.NickName} is master");

    public void OnRoomProperties(PropertyTable changes) => Heard.Add($"room {Text(changes)}");

    public void OnPlayerProperties(RoomPlayer player, PropertyTable changes) => Heard.Add($"{player.NickName} {Text(changes)}");

    public void OnCall(RoomPlayer sender, int sentAt, string name, CallArguments arguments)
    {
        string said = name == RemoteCallNames.RoomChat && arguments.Take(out string text) ? text : name;
        // The settling of other games is dropped, or what a test hears would depend on when
        // somebody else settles. One's own has to stay, because Settle waits for it.
        if (sender.IsLocal || !said.StartsWith(Settling)) Heard.Add($"{sender.NickName}: {said}");
    }

    public void OnObjectMade(RoomPlayer owner, int sentAt, int view, string template, NetworkStream place) =>
        Heard.Add($"{template} {view} at {place.ReadSingle()}");

    public void OnObjectGone(int view) => Heard.Add($"{view} gone");

    public void OnMove(RoomPlayer owner, int sentAt, int view, NetworkStream values) => Heard.Add($"{view} at {values.ReadSingle()}");

    public void OnWelcome(int usersOnline) => UsersOnline = usersOnline;

    public void OnRoomList(RoomInfo[] rooms) => List = rooms;

    public void OnClosing(DisconnectCause cause) => HangUp(cause);

    /// <summary>
    /// This and the two other desk methods start sending and do not wait. A test that needs the
    /// effect has to settle or wait for it.
    /// </summary>
    public void SetRoom(PropertyTable changes) => Send(RoomHubCalls.SetRoom, RoomValues.ToBytes(changes));

    public void ChangeSetting(RoomSetting setting, int value) => Send(RoomHubCalls.ChangeSetting, (byte)setting, value);

    public void SetPlayer(PropertyTable changes) => Send(RoomHubCalls.SetPlayer, RoomValues.ToBytes(changes));

    protected override void Read(byte[] frame)
    {
        // A frame can hold several messages. Apply reads one and returns where the next begins,
        // until the frame is used up.
        for (int next = 0; next < frame.Length;) next = mirror.Apply(frame, next);
    }

    private async Task<short> Enter(string call, params object[] arguments)
    {
        // The player's own properties go along as the last argument, so what was set before
        // entering is known to the room from the start.
        short code = await Ask(call, [.. arguments, RoomValues.ToBytes(Me.Properties)]);
        // The answer can be here before the room itself. After a refusal none would come, so the
        // code is returned at once.
        if (code == RoomCode.Ok) await Until(() => mirror.Room is not null);
        return code;
    }

    /// <summary>
    /// A null value is written as "none", for example "SEAT=4 STEP=none".
    /// </summary>
    private static string Text(PropertyTable changes) => string.Join(' ', changes.Select(change => $"{change.Key}={change.Value ?? "none"}"));
}
