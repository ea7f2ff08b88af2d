namespace Velmo;

/// <summary>The Velmo worlds on their ring. The one in front is chosen; a push turns them, and the nearest comes to rest there.</summary>
public sealed partial class PlayListWorldsController : Component
{
    private const float RADIUS = 300, X_RADIUS_RATE = 1.75f, Y_RADIUS_RATE = 0.7f;

    /// <summary>How much smaller the last one is than the first.</summary>
    private const float Depth = 0.44f;

    /// <summary>Where the first one stands: below the middle.</summary>
    private const float Front = -90;

    private const float TouchRadius = 175, BalloonTime = 2;

    [Part] private readonly PlayListWorldCell[] worlds = null!;
    private RectTransform baseObject = null!;
    private ScreenLayer? map;
    private float currentAngle;
    private int currentIndex;
    private float iconTimer;

    public Action<PlayListWorldCell>? OnClickCell { get; set; }

    public Action<PlayListWorldCell>? OnSelectedCell { get; set; }

    public int CurrentIndex => currentIndex;

    /// <summary>For each opening of the map.</summary>
    /// <param name="rect">In the middle of the ring.</param>
    public void Setup(int currentAreaId, Action<PlayListWorldCell> onClickCell, Action<PlayListWorldCell> onSelectedCell, RectTransform rect)
    {
        map = ScreenManager.Instance.GetLayerComponent<ScreenLayer>(MenuScreenType.Worldmap);
        (OnClickCell, OnSelectedCell, baseObject) = (onClickCell, onSelectedCell, rect);
        Safely.Run(() => Fill(currentAreaId));
        InitializeWorld();
    }

    /// <summary>Takes the chosen one to the front at once.</summary>
    public void InitializeWorld() => TurnAtOnce(currentIndex);

    public void ShowWorlds()
    {
        foreach (PlayListWorldCell cell in worlds) cell.Show(0.2f, 0);
    }

    public void HideWorlds()
    {
        foreach (PlayListWorldCell cell in worlds) cell.Hide();
    }

    /// <summary>All fade out, the one that the player enters last.</summary>
    public void Transition(int areaId)
    {
        foreach (PlayListWorldCell cell in worlds)
            if (cell.CellData is { } data) cell.Hide(data.MasterArea.id == areaId ? 0.5f : 0.25f, 0);
    }

    /// <param name="cell">None: the player is in none of them.</param>
    public void ChangeActiveHereIcon(PlayListWorldCell? cell)
    {
        foreach (PlayListWorldCell each in worlds) each.ChangeActiveHereIcon(each == cell);
    }

    public void OnClickWorldCell(PlayListWorldCell cell) => OnClickCell?.Invoke(cell);

    protected override void OnUpdate()
    {
        if (map?.ScreenLayerState != ScreenLayer.State.Playing) return;
        iconTimer += Time.DeltaTime;
        if (iconTimer < BalloonTime) return;
        iconTimer = 0;
        foreach (PlayListWorldCell cell in worlds) cell.SwitchBalloon();
    }

    private void Fill(int currentAreaId)
    {
        ScreenLayerArea? town = ScreenManager.Instance.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area);
        MasterDataManager tables = MasterDataManager.Instance;
        int index = 0;
        foreach (MasterArea area in (tables.GetMasterAreaMap()?.Values ?? Enumerable.Empty<MasterArea>()).Where(static it => it.areaType == MasterArea.AREA_TYPE_SPIRIT).Take(worlds.Length))
        {
            PlayListWorldCell cell = worlds[index];
            cell.Setup(new PlayListWorldCell.Data(
                index, tables.GetMasterAreaPlaylistByAreaId(area.id), area, town?.AreaController.GetUserArea(area.id), tables.GetMasterReleaseCondition(area.releaseConditionId)));
            cell.OnClickCell = OnClickWorldCell;
            cell.ChangeActiveHereIcon(area.id == currentAreaId);
            if (area.id == currentAreaId) currentIndex = index;
            index++;
        }

        foreach (PlayListWorldCell cell in worlds) cell.SceneObject.SetActive(cell.CellData is not null);
    }

    /// <summary>Nearer ones are lower, larger and before the others.</summary>
    private void CalcCellPosions()
    {
        int step = 360 / worlds.Length;
        for (int i = 0; i < worlds.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(currentAngle + step * i));
            Transform place = worlds[i].Transform;
            place.LocalPosition = new Vector3(RADIUS * X_RADIUS_RATE * cos, RADIUS * Y_RADIUS_RATE * sin, place.LocalPosition.Z);
            place.LocalScale = new Vector3(1 - Depth * (1 + sin) / 2);
        }

        foreach (PlayListWorldCell cell in FromBehind()) cell.SceneObject.SetAsLastSibling();
    }

    private PlayListWorldCell[] FromBehind() => [.. worlds.OrderByDescending(static it => it.Transform.LocalPosition.Y)];
}
