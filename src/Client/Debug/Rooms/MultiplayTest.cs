/*
 * Keeps the state of the session test and ties it to the session's events. `OnCreated` builds the
 * rows, the hellos and the ground, `OnEnabled` subscribes, and `Begin` connects if `Joins` is set;
 * from there the event handlers carry on. `OnUpdate` polls the manager for status, time and
 * traffic. `OnDisabled` undoes the subscriptions and then ends the connection.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The session itself, by buttons: who is in a room, who is ready, who says hello, and the way back after a cut line.</summary>
[Scene("Rooms by buttons: name=Ann, joins=true goes into one at once. Two windows need a --data each and one ./play server")]
public sealed partial class MultiplayTest : RoomTestScene
{
    private const string LOBBY_NAME = "VELMO_TEST_LOBBY";
    private const string CUSTOM_PROP_READY = "IS_READY";
    private const int RowCount = 5, HelloCount = 5, RejoinTries = 9;
    private const float BeforeRejoin = 0.5f, BetweenRejoins = 1;

    /// <summary>In metres: nobody begins where somebody else stands.</summary>
    private const float FromMiddle = 2;

    private readonly RoomTestRow[] users = new RoomTestRow[RowCount];
    private readonly SceneObject[] helloObjects = new SceneObject[HelloCount];

    [Part] private readonly PencilField nameField = null!;
    [Part] private readonly Text stateText = null!;
    [Part] private readonly Text timestampText = null!;
    [Part] private readonly Text factsText = null!;
    [Part] private readonly SceneObject rows = null!;
    [Part] private readonly SceneObject hellos = null!;
    [Part] private readonly TapGround ground = null!;
    /// <summary>
    /// Null until the first room is joined, and may outlive its object, hence the `IsAlive` check
    /// before use.
    /// </summary>
    private Stroller? walker;
    /// <summary>
    /// Set only while tries to get back are running; this is what keeps them to one routine at a
    /// time.
    /// </summary>
    private Routine? rejoinRoutine;
    private int helloIndex;
    private double measuredAt;
    /// <summary>
    /// The byte total at the last measurement, and the growth between the last two, which
    /// `Describe` shows in KB.
    /// </summary>
    private long heardBefore, heardEachSecond;

    /// <summary>Into any room of the test lobby, or a new one, as soon as the scene is there.</summary>
    public bool Joins { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < users.Length; i++) users[i] = Templates.Create<RoomTestRow>(rows);
        for (int i = 0; i < helloObjects.Length; i++) helloObjects[i] = Templates.Create("RoomTestHello", hellos);
        ShowPlayers(null);
        // Must be set before any stroller appears, because a stroller looks for the ground only
        // once, when it is instantiated.
        Stroller.Ground = ground.SceneObject;
        ground.OnTap = place =>
        {
            if (walker.IsAlive()) walker.Target = Stroller.ToPlace(place);
        };
    }

    protected override void Begin()
    {
        nameField.Content = Name;
        // The name is sent when a connection is made, so what is typed later counts from the next
        // connection on.
        nameField.OnValueChanged.Add(name => Name = name);
        if (Joins) OnClickConnect();
    }

    protected override void OnUpdate()
    {
        stateText.Content = Manager.CurrentNetworkStatus.ToString();
        timestampText.Content = Manager.ServerTimestamp.ToString();
        factsText.Content = Describe();
        // Measures at most once a second; the texts above are renewed in each frame.
        if (GameLoop.Current.RealtimeSinceStartup - measuredAt < 1) return;
        // The tuple below reads both old values before it writes: with 5000 bytes before and 7048
        // now, it stores 2048, shown as 2.0 KB, and keeps 7048 for the next time.
        measuredAt = GameLoop.Current.RealtimeSinceStartup;
        (heardEachSecond, heardBefore) = (Manager.BytesHeard - heardBefore, Manager.BytesHeard);
    }

    /// <summary>
    /// Each line needs its counterpart in `OnDisabled`. The manager's events would otherwise go on
    /// calling a scene that is gone, or call a handler twice after it is enabled again.
    /// </summary>
    protected override void OnEnabled()
    {
        Manager.EventOnConnected += OnConnected;
        Manager.EventOnJoinedRoom += OnJoinedRoom;
        Manager.EventOnJoinRandomFailed += OnJoinRandomFailed;
        Manager.EventOnLeftRoom += OnLeftRoom;
        Manager.EventOnDisconnected += OnDisconnected;
        Manager.EventOnPlayerEnteredRoom += OnPlayerEntered;
        Manager.EventOnPlayerLeftRoom += OnPlayerLeft;
        Manager.EventOnMasterClientSwitched += OnMasterSwitched;
        Manager.EventOnPlayerPropertiesUpdate += OnPlayersChanged;
        Manager.RPC.OnRPCRecvStamp += OnRecvHello;
    }

    protected override void OnDisabled()
    {
        // Asking for `Manager` when the instance is already gone has no use here: there is nothing
        // left to unsubscribe from.
        if (!MultiplayManager.ExistsInstance) return;
        Manager.EventOnConnected -= OnConnected;
        Manager.EventOnJoinedRoom -= OnJoinedRoom;
        Manager.EventOnJoinRandomFailed -= OnJoinRandomFailed;
        Manager.EventOnLeftRoom -= OnLeftRoom;
        Manager.EventOnDisconnected -= OnDisconnected;
        Manager.EventOnPlayerEnteredRoom -= OnPlayerEntered;
        Manager.EventOnPlayerLeftRoom -= OnPlayerLeft;
        Manager.EventOnMasterClientSwitched -= OnMasterSwitched;
        Manager.EventOnPlayerPropertiesUpdate -= OnPlayersChanged;
        Manager.RPC.OnRPCRecvStamp -= OnRecvHello;
        // Comes last, so that this wanted disconnect doesn't reach `OnDisconnected` and write to a
        // closing sheet.
        Manager.Disconnect(true);
    }
}
