using System.Collections;

namespace Velmo;

/// <summary>
/// Opens a concert as somebody sees it who is alone, at any second. With a folder it leaves a strip of the whole evening there, or films itself.
/// </summary>
[Scene("A concert: live=1 at=95 viewer=true eyes=ThirdPerson 'place=0 -38' visitors=14 act=true full=true signs=false opens=penlight; folder=DIR every=10 end=60 for a picture every ten seconds, plays=true between them, swings=false without hair that swings, film=DIR with --frames for a film with its sound")]
public class Hall : SceneEntryPoint
{
    /// <summary>Screens show a new picture in every second of them, or in every fourth.</summary>
    private const int FramesOfScreens = 4;

    private const float HalfFrame = 1 / 120f;

    private SceneFilm? filming;

    public int Live { get; set; } = 1;

    /// <summary>Seconds since the programme began; below 0 people are still coming.</summary>
    public float At { get; set; } = -11.5f;

    /// <summary>A picture for each eye.</summary>
    public bool Viewer { get; set; }

    public VirtualLiveCameraType Eyes { get; set; } = VirtualLiveCameraType.FirstPersonGyro;

    /// <summary>Where one stands: the stage is at 0, and the last row at z -38. None is one's own place.</summary>
    public Vector2 Place { get; set; }

    /// <summary>How many others stand near by, as in a room.</summary>
    public int Visitors { get; set; }

    /// <summary>They send stamps and move.</summary>
    public bool Act { get; set; }

    /// <summary>Draws as with a graphics card, however long it takes.</summary>
    public bool Full { get; set; }

    /// <summary>Without them a strip shows the hall alone.</summary>
    public bool Signs { get; set; } = true;

    /// <summary>Whose drawer is open: penlight, item, stamp or action.</summary>
    public string Opens { get; set; } = "";

    /// <summary>Where a strip goes.</summary>
    public string Folder { get; set; } = "";

    /// <summary>Seconds from one picture of the strip to the next.</summary>
    public float Every { get; set; } = 10;

    /// <summary>No picture of the strip is taken from this second on.</summary>
    public float End { get; set; } = float.PositiveInfinity;

    /// <summary>Whether everything between two pictures of the strip happens, too. Otherwise it leaps, as if one had been away.</summary>
    public bool Plays { get; set; }

    /// <summary>Hair and hems depend on what has moved them. Without that, a second is the same picture however one came there.</summary>
    public bool Swings { get; set; } = true;

    /// <summary>Where a film goes.</summary>
    public string Film { get; set; } = "";

    /// <summary>Pictures a second.</summary>
    public double Rate { get; set; } = 15;

    protected override void OnCreated()
    {
        if (Film.Length > 0) filming = new SceneFilm(Film, Rate);
        base.OnCreated();
    }

    protected override void OnFirstFrame()
    {
        if (Full && GameLoop.Current.Graphics.Device is { } device) device.DrawsInSoftware = false;
        StartRoutine(Enter());
    }

    /// <summary>Whoever waits for a picture gets to see what has failed.</summary>
    protected override void OnUpdate()
    {
        if (Log.Errors > 0 && Folder.Length == 0) GameLoop.Current.IsPreparing = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        GameLoop.Current.IsPreparing = false; // The evening may be over before its strip is.
        filming?.Dispose();
    }

    private IEnumerator Enter()
    {
        GameLoop.Current.IsPreparing = true;
        SceneObject screens = Templates.Create("ScreenManager", SceneObject);
        yield return DemoContent.SignIn("far");
        UserDataManager.Instance.UpdateAll(new UserDataAll { unreadUserTopics = [] }); // Nobody explains the hall on its pictures.
        var boot = new VirtualLiveBootData();
        Task setup = boot.Setup(Live);
        while (!setup.IsCompleted) yield return null;
        setup.GetAwaiter().GetResult();
        yield return DemoContent.Fetch(asks: false, boot.GetDownloadAssetBundleNameList());
        SoundManager.Instance.LoadSoundBundle("sound/menu/menu_common");
        screens.DestroyImmediate(); // With it goes what was seen of the way here.
        UserDataManager.Instance.VirtualLiveBootData = boot;
        boot.ReadAhead();
        if (At < 0 && Folder.Length == 0) yield return Cover();
        VirtualLiveController controller = new SceneObject("concert", SceneObject).AddComponent<VirtualLiveController>();
        controller.StartAt = At;
        while (!controller.IsOn) yield return null;
        while (controller.PlayerManager.MyPlayer?.Avatar is null) yield return null; // Eyes that open begin with one picture.
        controller.VirtualLiveCameraManager.SwitchCameraType(Eyes);
        if (Place != default)
        {
            controller.PlayerManager.MyPlayer.Transform.Position = new Vector3(Place.X, NavMeshAgent.HeightAt(Place), Place.Y);
            controller.PlayerManager.MyPlayer.CameraRoot.Follow();
            controller.VirtualLiveCameraManager.VirtualLiveCamera!.ResetCamera();
        }

        PlazaPeople.AddToHall(Visitors);
        while (controller.PlayerManager.Players.Any(static it => it.Avatar is null)) yield return null;
        if (Act) PlazaPeople.Act(controller.PlayerManager);
        if (Viewer) VelmoXRManager.Load(LoaderType.VR);
        if (Opens.Length > 0) ScreenManager.Instance.GetComponentsInChildren<CustomButton>().First(it => it.Name == $"{Opens}Button").OnClick.Invoke();

        if (Folder.Length > 0) yield return DrawStrip(controller);
        GameLoop.Current.IsPreparing = false;
        while (filming is not null) yield return filming.TakeFrame();
    }

    /// <summary>Whoever is there before the first word has come through the light that hides the way.</summary>
    private static IEnumerator Cover()
    {
        GameLoop.Current.IsPreparing = false;
        bool isCovered = false;
        UIUtility.CreateLiveTransition().PlayForVirtualLive(() => isCovered = true);
        while (!isCovered) yield return null;
    }

    /// <summary>What depends on what was before: hair, and where one has looked since one came.</summary>
    private static void Hold(VirtualLiveController controller)
    {
        controller.VirtualLiveCameraManager.VirtualLiveCamera!.ResetCamera();
        foreach (CharacterModel person in controller.SceneObject.GetComponentsInChildren<CharacterModel>())
        {
            person.ResetSpringBone();
            person.PauseSpringBone(true);
        }
    }

    private IEnumerator DrawStrip(VirtualLiveController controller)
    {
        // Seconds after a leap until nobody sees that there was one: fades are over, and screens within screens have been filmed again. Lamps glare a little longer.
        (float settling, float filming) = Swings ? (4, 0.5f) : (8, 4.5f);
        Directory.CreateDirectory(Folder);
        for (float at = At; at < MathF.Min(controller.Length, End); at += Every)
        {
            if (!Plays || at == At)
            {
                while (Time.Frame % FramesOfScreens != 0) yield return null;
                controller.LeapTo(at - settling);
            }

            while (IsBefore(at - filming)) yield return null;
            ScreenManager.Instance.RootCanvas.SceneObject.SetActive(Signs);
            if (!Swings) Hold(controller);
            do
            {
                GameLoop.Current.Graphics.IsResting = false;
                yield return null;
            }
            while (IsBefore(at));

            GameLoop.Current.Graphics.IsResting = false;
            yield return Wait.EndOfFrame;
            Screenshot.SaveAsync(Path.Join(Folder, FormattableString.Invariant($"{at:0000}.png"))).Wait();
        }

        bool IsBefore(float second) => controller.IsAlive() && controller.Elapsed < second - HalfFrame;
    }
}
