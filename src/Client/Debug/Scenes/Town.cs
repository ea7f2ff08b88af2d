using System.Collections;

namespace Velmo;

/// <summary>The town with all who live in it, at any place and any hour, as a player finds it who has come far.</summary>
[Scene("The town to walk in: --set area=1 --set hour=19 --set talk=512 --set day=0 --set x=1440 --set size=1 --set player=far")]
public sealed class Town : SceneEntryPoint
{
    private AreaController? town;

    public int Area { get; set; } = 1;

    public float Hour { get; set; } = 14;

    /// <summary>How fast the sun goes: 1 is a day in 144 seconds, 0 holds it. People go on.</summary>
    public float Day { get; set; } = 1;

    /// <summary>Where the camera begins; 0 is the area's own place.</summary>
    public float X { get; set; }

    public float Size { get; set; } = 1;

    /// <summary>A scene that plays alone, in its own area.</summary>
    public int Talk { get; set; }

    public string Player { get; set; } = "far";

    /// <summary>Where a strip of pictures goes; without a name there is none.</summary>
    public string Folder { get; set; } = "";

    /// <summary>Frames from one picture of the strip to the next. The others are not drawn.</summary>
    public int Apart { get; set; } = 60;

    protected override void OnFirstFrame()
    {
        GameLoop.Current.IsPreparing = true;
        SceneObject.AddComponent<Model2DManager>().Initialize();
        StartRoutine(Open());
    }

    /// <summary>The space bar lets people say something, to try their balloons.</summary>
    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Space)) town?.BalloonText();
    }

    protected override void OnLateUpdate()
    {
        if (Day == 0 && town?.CurrentAreaDataContoller is { } area) (area.Hour.Clock, area.Hour.Now) = (null, Hour);
    }

    protected override void OnDestroyed() => town?.UnloadAll();

    private IEnumerator Open()
    {
        yield return DemoContent.SignIn(Player);
        yield return DemoContent.Fetch(asks: false);
        ScreenManager screens = ScreenManager.Instance;
        town = Templates.Create<AreaController>(screens.GetLayerObject(DisplayLayerType.Layer_BG));
        town.BootInitialize(Area, screens);
        if (UserDataManager.Instance.AreaList is { } known) town.BootSetupUserAreaList(known);
        else yield return town.ExecuteUserAreaAPI();
        town.DebugActionSet(Talk);
        if (MasterDataManager.Instance.GetMasterActionSet(Talk) is { } talk) Area = talk.areaId;
        yield return town.LoadAreaAssets(Area, null);
        town.InitComponent();
        town.AreaClock.SetTime(Hour * 3600);
        town.InstantiateArea(Area);
        town.StartWorld();
        town.AreaCamera.ForceStopFocus();
        if (town.CurrentAreaDataContoller is { } area) town.AreaCamera.SetPosition(X > 0 ? area.DefaultPosition with { X = X } : area.DefaultPosition, Size);
        screens.FadeIn(0, 0.5f);
        GameLoop.Current.IsPreparing = false;
        if (Folder.Length > 0) yield return Draw();
    }

    private IEnumerator Draw()
    {
        Directory.CreateDirectory(Folder);
        for (int number = 0; ; number++)
        {
            GameLoop.Current.Graphics.IsResting = false;
            yield return Wait.EndOfFrame;
            Screenshot.SaveAsync(Path.Join(Folder, $"{number:000}.png")).Wait();
            GameLoop.Current.Graphics.IsResting = true;
            for (int i = 0; i < Apart; i++) yield return null;
        }
    }
}
