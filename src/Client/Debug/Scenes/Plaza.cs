using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The square before a concert without a room: people come, talk and go in, as a visitor sees it.</summary>
[Scene("The square before a concert: --set minutes=16 --set people=9 --set speed=1 --set fine=true --set near=0.66 --set folder=/tmp/strip --set apart=1")]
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

    protected override void OnFirstFrame() => StartRoutine(Open());

    protected override void OnUpdate()
    {
        if (Log.Errors > 0) GameLoop.Current.IsPreparing = false;
        if (lobby is null) return;
        long skipped = (long)((Speed - 1) * Time.DeltaTime * 1000);
        (schedule.startAt, schedule.endAt) = (schedule.startAt - skipped, schedule.endAt - skipped);
        people?.Society.Minutes = VirtualLiveUtility.GetUntilLiveTimestamp(schedule) / 60_000f;
    }

    protected override void OnDestroyed()
    {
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
        yield return DemoContent.Fetch(asks: false, AssetBundleNames.GetVirtualLiveSquareName());
        ScreenManager manager = ScreenManager.Instance;
        VirtualLiveLobbyController.AddScreens(manager);
        while (manager.IsUILayerWorking) yield return null;
        long start = TimeUtility.GetCurrentTimestamp() + (long)(Minutes * 60_000);
        schedule = new MasterVirtualLiveSchedule { id = 1, startAt = start, endAt = start + 660_000 };
        SceneObject square = AssetBundleUtility.LoadAsset<Template>(AssetBundleNames.GetVirtualLiveSquareName(), "square")!.Create();
        lobby = Templates.Create<VirtualLiveLobbyController>();
        lobby.Prepare(square, schedule);
        lobby.LobbyCamera.AddDistance(Near - lobby.LobbyCamera.Distance);
        lobby.PlaceOfArrival = At == default ? VirtualLiveLobbyController.ArrivalOf(0) : new Vector3(At.X, 0, At.Y);
        manager.GetLayerComponent<ScreenLayerVirtualLiveLobbyHeader>(MenuScreenType.VirtualLiveLobbyHeader)?.ShowTitle("Last Ferry, First Light");
        Add(new RoomPlayer(new NoRoom()) { UserId = $"{UserDataManager.Instance.RegistrationId}", NickName = UserDataManager.Instance.information?.userGamedata?.name ?? "" });
        people = SceneObject.AddComponent<PlazaPeople>();
        people.Setup(People, Minutes);
        lobby.Begin();
        for (int i = 0; i < 20; i++) yield return null;
        GameLoop.Current.IsPreparing = false;
        if (Folder.Length > 0) yield return Draw();
    }

    private IEnumerator Draw()
    {
        Directory.CreateDirectory(Folder);
        for (int number = 0; ; number++)
        {
            // The lens needs two frames for a picture.
            GameLoop.Current.Graphics.IsResting = false;
            for (int i = 0; i < 3; i++) yield return null;
            yield return Wait.EndOfFrame;
            Screenshot.SaveAsync(Path.Join(Folder, $"{number:000}.png")).Wait();
            GameLoop.Current.Graphics.IsResting = true;
            for (float left = Apart; left > 0; left -= Time.DeltaTime) yield return null;
        }
    }

    private static void Add(RoomPlayer player)
    {
        player.Properties[VirtualLivePlayerProperty.PLACE] = (int)VirtualLivePlayerProperty.Place.VirtualLiveLobby;
        Templates.Create(VirtualLivePlayerManager.PLAYER_PREFAB_PATH).GetComponent<VirtualLivePlayer>()!.Activate(player);
    }
}
