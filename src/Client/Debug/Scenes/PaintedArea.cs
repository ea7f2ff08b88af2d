namespace Velmo;

/// <summary>An area of the town as it has just been painted, without people. "./play content look areas" makes its file.</summary>
[Scene("An area as it has just been painted: --set area=1 --set hour=19 --set day=1 --set x=1440 --set size=1")]
public sealed class PaintedArea : SceneEntryPoint
{
    private Bundle? bundle;

    public int Area { get; set; } = 1;

    public float Hour { get; set; } = 14;

    /// <summary>How fast the day goes by: 1 takes 144 seconds, 0 stands still.</summary>
    public float Day { get; set; }

    /// <summary>Where the camera begins; 0 is the area's own place.</summary>
    public float X { get; set; }

    public float Size { get; set; } = 1;

    /// <summary>Shows where people can walk.</summary>
    public bool Grid { get; set; }

    protected override void OnFirstFrame()
    {
        SceneObject screens = Templates.Create<ScreenManager>().SceneObject;
        string name = FormattableString.Invariant($"area{Area:00}"), file = $"data/look/areas/{name}.bundle";
        bundle = File.Exists(file) ? Bundle.Open(file) : null;
        if (bundle?.Load<Template>(name)?.Create(screens) is not { } made)
        {
            Log.Warning($"{file} is not there: ./play content look areas");
            return;
        }

        made.SetLayer(RenderLayers.Find("Area"));
        var area = made.GetComponent<AreaDataController>()!;
        AreaClock clock = new SceneObject("clock", SceneObject).AddComponent<AreaClock>();
        clock.Init(Hour * 3600, null);
        clock.TimeScale = Day;
        AreaCamera camera = Templates.Create<AreaCamera>(screens);
        camera.Setup(area.AreaViewType, area.DefaultPosition, area.ScrollMin, area.ScrollMax);
        area.Setup(camera, clock);
        if (Grid) ShowGrid(area);
        camera.SetPosition(X > 0 ? area.DefaultPosition with { X = X } : area.DefaultPosition, Size);
    }

    private static void ShowGrid(AreaDataController area)
    {
        var grid = area.PersParent!.AddComponent<AreaGridCreator>();
        grid.ShowCellPointInfo = true;
        grid.Create(area.GridData);
    }

    protected override void OnDestroyed() => bundle?.Close(withAssets: true);
}
