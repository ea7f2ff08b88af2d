/*
 * Plays a second client without scenes or screens: it signs in through TestPlayer, opens a
 * RoomSession and serves as that session's listener. What the session reports is turned into short
 * lines in Heard, which tests wait for and compare word for word. Hear has to be called again and
 * again to deliver what has arrived; RoomsTest.Wait does so for each game it started.
 */
using Velmo.Multiplay;
using Velmo.Server.Tests;

namespace Velmo.Client.Tests;

/// <summary>Another game at the same server, without a window: it does what the test says, and writes down what it hears.</summary>
internal sealed class OtherGame : IRoomListener, IDisposable
{
    private readonly TestPlayer player;
    private readonly RoomSession session;

    private readonly TimeSpan? silence;

    public OtherGame(string server, string name, TimeSpan? silence = null)
    {
        this.silence = silence;
        player = new TestPlayer(server, Settings.Current.Messages);
        // The constructor blocks until sign-in is done, because the session's address needs the
        // player's token.
        Task.Run(async () =>
        {
            await player.Register();
            await player.SignIn();
        }).Wait();
        // The link is made by a function, and the address is built inside it, so the token is read
        // when a link is opened and not before.
        session = new RoomSession(
            this,
            () => new HubLink(() => Task.FromResult(Address(server)), RoomHubCalls.Path, MultiplayManager.ReadClosing, null, name),
            cause => Heard.Add($"ended {cause}"));
        session.Open();
    }

    /// <summary>
    /// Nothing here empties the list, so a search for a line also finds one from earlier in the
    /// test.
    /// </summary>
    public List<string> Heard { get; } = [];

    public RoomPlayer Me => session.Mirror.Me;

    public Room? Room => session.Mirror.Room;

    public bool IsConnected => session.IsConnected;

    /// <summary>
    /// A refusal is written to Heard as "refused" with its code. Success leaves no line there;
    /// tests see it when Room is no longer null.
    /// </summary>
    public void Create(string room, RoomOptions? options = null, string lobby = "L") =>
        session.AskForRoom(RoomHubCalls.Create, code => Heard.Add($"refused {code}"), room, lobby, (options ?? new()).ToBytes());

    public void Join(string room, bool returns = false) =>
        session.AskForRoom(RoomHubCalls.Join, code => Heard.Add($"refused {code}"), room, returns);

    public void Call(string name, CallTarget target, params object?[] arguments) =>
        session.Say(RoomHubCalls.Call, (byte)target, name, RoomValues.ToBytes(arguments));

    /// <summary>
    /// Sends any hub call with values as given, so a test can make up objects and moves without
    /// having a scene.
    /// </summary>
    public void Say(string name, params object?[] values) => session.Say(name, values);

    public void Leave() => session.Close(DisconnectCause.DisconnectByClientLogic);

    public void Hear() => session.Deliver();

    public void Dispose()
    {
        Leave();
        player.Dispose();
    }

    /// <summary>
    /// Enters whatever the number of users is; the limit that the real game checks plays no part
    /// here.
    /// </summary>
    public void OnWelcome(int usersOnline) => session.Enter();

    /// <summary>
    /// There is no scene to load, so the session may go on at once.
    /// </summary>
    public void OnJoined() => session.Joined();

    public void OnPlayerEntered(RoomPlayer entered) => Heard.Add($"{entered.NickName} enters");

    /// <summary>
    /// Tells a player whose place is kept ("is away") from one who is gone for good ("leaves").
    /// </summary>
    public void OnPlayerLeft(RoomPlayer left) => Heard.Add($"{left.NickName} {(left.IsInactive ? "is away" : "leaves")}");

    public void OnMasterSwitched(RoomPlayer master) => Heard.Add($"{master.NickName} is master");

    public void OnCall(RoomPlayer sender, int sentAt, string name, CallArguments arguments) => Heard.Add($"{sender.NickName} calls {name}");

    public void OnPlayerProperties(RoomPlayer player, PropertyTable changes) =>
        Heard.Add($"{player.NickName} {string.Join(' ', changes.Select(change => $"{change.Key}={change.Value}"))}");

    public void OnObjectMade(RoomPlayer owner, int sentAt, int view, string template, NetworkStream place) => Heard.Add($"{template} at {place.ReadVector3().X}");

    public void OnObjectGone(int view) => Heard.Add("object gone");

    /// <summary>
    /// Reads just the first number, which is X of the position, so a move to (6, 0, 0) becomes
    /// "moved to 6".
    /// </summary>
    public void OnMove(RoomPlayer owner, int sentAt, int view, NetworkStream values) => Heard.Add($"moved to {values.ReadSingle()}");

    /// <summary>
    /// Without a silence of its own the game uses the usual one; a test passes another to change
    /// how long a quiet line is borne.
    /// </summary>
    private HubAddress Address(string server) =>
        new(server, player.Token!, EnvironmentConfig.VersionData.MultiPlayVersion ?? "", EnvironmentConfig.MultiplayApplicationId) { Silence = silence ?? RoomHubCalls.Silence };
}
