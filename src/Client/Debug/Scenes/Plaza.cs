/*
 * Builds the square before a concert on one machine, with a schedule made up here and guests that
 * are simulated locally. Open prepares everything in order: content, screens, schedule, lobby,
 * oneself, the guests, and only then the lobby's start. From then on OnUpdate shifts the schedule
 * to make time run faster and passes the remaining minutes to the guests' society. Show can open
 * one of the windows, and Draw can go on saving pictures to a folder. Static lobby state is set on
 * the way in and put back in OnDestroyed.
 */
using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The square before a concert without a room: people come, talk and go in, as a visitor sees it.</summary>
[Scene("The square before a concert: --set minutes=16 --set people=9 --set speed=1 --set fine=true --set near=0.66 --set shows=stamps --set called=Marguerite --set folder=/tmp/strip --set apart=1")]
public sealed class Plaza : SceneEntryPoint
{
    private MasterVirtualLiveSchedule schedule = null!;
    private VirtualLiveLobbyController lobby = null!;
    private PlazaPeople people = null!;

    /// <summary>Until the concert begins.</summary>
    public float Minutes { get; set; } = 16;

    /// <summary>How many are there beside oneself.</summary>
    public int People { get; set; } = 9;

    /// <summary>How fast the concert comes nearer.</summary>
    public float Speed { get; set; } = 1;

    public string Player { get; set; } = "far";

    /// <summary>As a graphics card draws it, however long that takes here.</summary>
    public bool Fine { get; set; }

    /// <summary>Where a strip of pictures goes; without a name there is none.</summary>
    public string Folder { get; set; } = "";

    /// <summary>Seconds from one picture of the strip to the next.</summary>
    public float Apart { get; set; } = 1;

    /// <summary>Where one stands; none is where one arrives.</summary>
    public Vector2 At { get; set; }

    /// <summary>1 is far.</summary>
    public float Near { get; set; } = 0.66f;

    /// <summary>What all the others are called; nothing: by their names.</summary>
    public string Called { get; set; } = "";

    /// <summary>What is open: stamps, moves, log, somebody, shop or board; with talk all speak at once.</summary>
    public string Shows { get; set; } = "";

    protected override void OnFirstFrame() => StartRoutine(Open());

    protected override void OnUpdate()
    {
        // An error in the log ends the preparing state even while Open is still waiting for
        // something.
        if (Log.Errors > 0) GameLoop.Current.IsPreparing = false;
        // Open assigns the lobby after the schedule, so past this line the schedule exists too.
        if (lobby is null) return;
        // The clock itself already passes at normal speed, so only the surplus is taken off: at
        // Speed 3 a frame of 0.02 s brings the concert (3 - 1) * 0.02 * 1000 = 40 ms nearer, at
        // Speed 1 nothing. Start and end move together, which keeps the concert's length.
        long skipped = (long)((Speed - 1) * Time.DeltaTime * 1000);
        (schedule.startAt, schedule.endAt) = (schedule.startAt - skipped, schedule.endAt - skipped);
        people?.Society.Minutes = VirtualLiveUtility.GetUntilLiveTimestamp(schedule) / 60_000f;
    }

    protected override void OnDestroyed()
    {
        // The flag is static and would otherwise still hold for the next scene that uses the lobby
        // field.
        VirtualLiveLobbyFieldController.NeedsNoRoom = false;
        VirtualLiveLobbyController.PlayerManager?.Destroy();
        base.OnDestroyed();
    }

    private IEnumerator Open()
    {
        GameLoop.Current.IsPreparing = true;
        if (Fine && GameLoop.Current.Graphics.Device is { } device) device.DrawsInSoftware = false;
        VirtualLiveLobbyFieldController.NeedsNoRoom = true;
        yield return DemoContent.SignIn(Player);
        yield return DemoContent.Fetch(asks: false, [.. VirtualLiveLobbyController.Bundles]);
        SoundManager.Instance.LoadSoundBundle("sound/menu/menu_common");
        ScreenManager manager = ScreenManager.Instance;
        VirtualLiveLobbyController.AddScreens(manager);
        while (manager.IsUILayerWorking) yield return null;
        // Timestamps are in milliseconds: 16 minutes put the start 960,000 ms ahead, and the end
        // follows 11 minutes after it.
        long start = TimeUtility.GetCurrentTimestamp() + (long)(Minutes * 60_000);
        schedule = new MasterVirtualLiveSchedule { id = 1, virtualLiveId = MasterDataManager.Instance.GetMasterVirtualLiveMap()!.Keys.First(), startAt = start, endAt = start + 660_000 };
        SceneObject square = AssetBundleUtility.LoadAsset<Template>(AssetBundleNames.GetVirtualLiveSquareName(), "square")!.Create();
        lobby = Templates.Create<VirtualLiveLobbyController>();
        lobby.Prepare(square, schedule);
        // AddDistance takes a difference, so the present distance is subtracted to land exactly on
        // Near.
        lobby.LobbyCamera.AddDistance(Near - lobby.LobbyCamera.Distance);
        // At (0, 0) counts as not set and gives the place of arrival. Otherwise the Y of At
        // becomes the Z of the ground.
        lobby.PlaceOfArrival = At == default ? VirtualLiveLobbyController.ArrivalOf(0) : new Vector3(At.X, 0, At.Y);
        manager.GetLayerComponent<ScreenLayerVirtualLiveLobbyHeader>(MenuScreenType.VirtualLiveLobbyHeader)?.ShowTitle("Last Ferry, First Light");
        Add(new RoomPlayer(new NoRoom()) { UserId = $"{UserDataManager.Instance.RegistrationId}", NickName = UserDataManager.Instance.information?.userGamedata?.name ?? "" });
        people = SceneObject.AddComponent<PlazaPeople>();
        people.Setup(People, Minutes, Called);
        lobby.Begin();
        for (int i = 0; i < 20; i++) yield return null;
        Show(manager.GetLayerComponent<ScreenLayerVirtualLiveLobby>(MenuScreenType.VirtualLiveLobby)!);
        GameLoop.Current.IsPreparing = false;
        if (Folder.Length > 0) yield return Draw();
    }

    /// <summary>
    /// Any text in Shows brings up the first balloon, even one that the switch does not know. The
    /// indexes from the end need at least two players on the square, and three for "somebody".
    /// </summary>
    private void Show(ScreenLayerVirtualLiveLobby screen)
    {
        IVirtualLivePlayer[] all = [.. VirtualLiveLobbyController.PlayerManager!.Players];
        if (Shows.Length > 0) lobby.LayerHUD!.ShowChatBalloon(all[^2], "Look, the crane is holding a moon again!");
        switch (Shows)
        {
            case "stamps":
                screen.OnClickStamp();
                break;
            case "moves":
                screen.OnClickAction();
                break;
            case "somebody":
                lobby.LayerHUD!.ShowPlayerInfo(all[^1]);
                lobby.LayerHUD.ShowStamp(all[^3], MasterDataManager.Instance.GetMasterStampMap()!.Keys.First());
                break;
            case "talk":
                // Three lengths of text take turns, so that short, middling and long balloons
                // stand side by side.
                for (int i = 0; i < all.Length; i++) lobby.LayerHUD!.ShowChatBalloon(all[i], i % 3 == 0 ? "Hello!" : i % 3 == 1 ? "Look, the crane is holding a moon again!" : "The one on the left always sings a little flat. I love it!!!");
                break;
            case "shop" or "board":
                // Calls the icon's own click handler with the icon as its argument, as a tap
                // would. Icon 0 is the shop and icon 1 the board.
                lobby.Field.Icons[Shows == "shop" ? 0 : 1].OnClick!(lobby.Field.Icons[Shows == "shop" ? 0 : 1]);
                break;
            case "log":
                // Nine lines go round the players: with four of them, the fifth line is the first
                // player's again.
                for (int i = 0; i < 9; i++) screen.ChatWindow.AddLog(all[i % all.Length].UserId, VisitorText.NameOf(all[i % all.Length].RoomPlayer), i % 3 == 0 ? "Hello!" : "The one on the left always sings a little flat, and I love it.");
                screen.ChatWindow.OnClickOpen();
                break;
        }
    }

    /// <summary>
    /// Has no end of its own and runs as long as its routine does. Numbering starts at 000 each
    /// time, so a second run into the same folder uses the same names.
    /// </summary>
    private IEnumerator Draw()
    {
        Directory.CreateDirectory(Folder);
        for (int number = 0; ; number++)
        {
            // The lens needs two frames for a picture. In between nothing is drawn.
            GameLoop.Current.IsPreparing = false;
            for (int i = 0; i < 3; i++) yield return null;
            yield return Wait.EndOfFrame;
            // Waiting here holds the game until the picture is saved, so that drawing is not
            // switched off before that.
            Screenshot.SaveAsync(Path.Join(Folder, $"{number:000}.png")).Wait();
            GameLoop.Current.IsPreparing = true;
            // The pause is counted in frame time and comes on top of the frames that the picture
            // took, so pictures lie slightly further apart than Apart.
            for (float left = Apart; left > 0; left -= Time.DeltaTime) yield return null;
        }
    }

    private static void Add(RoomPlayer player)
    {
        // The place is written before Activate, which receives the player with it.
        player.Properties[VirtualLivePlayerProperty.PLACE] = (int)VirtualLivePlayerProperty.Place.VirtualLiveLobby;
        Templates.Create(VirtualLivePlayerManager.PLAYER_PREFAB_PATH).GetComponent<VirtualLivePlayer>()!.Activate(player);
    }
}
