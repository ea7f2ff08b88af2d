/*
 * Checks the world map and its ring of worlds on top of the areas that TownTest serves. The
 * constructor hands the map's bundles to the base class, fills the tables, and opens first the
 * town and then the map. A tap on an open place or world starts a change of area in the town, and
 * its end is seen by two signs together: backs has risen and IsChangingArea is false. AwaitBack
 * makes the screen manager count ways back, and OpenMap sets this up each time.
 */
using System.Text;
using Velmo.Content.Areas;

namespace Velmo.Client.Tests;

/// <summary>A map with the bay, the garden and a place that nobody knows. Six Velmo worlds turn beside it; only the first two are open.</summary>
public class WorldMapTests : TownTest
{
    /// <summary>
    /// Area 3 stands here twice and 99 is in no table, so only two of the four places come to the
    /// map, in this order; the tests pick them by index 0 and 1.
    /// </summary>
    private const string Contents = """
        <AreaDataController class="WorldMapAreaDataContoller" scrollMax="2538 1640">
          <AreaHour name="Hour" moments="hours"/>
          <Place areaId="1" at="900 -1000 0"/><Place areaId="3" at="1800 -1000 0"/><Place areaId="3" at="0 0 0"/><Place areaId="99" at="100 -100 0"/>
        </AreaDataController>
        """;

    private static readonly byte[] Pixel = PictureFile.WritePng([255, 0, 0, 255], 1, 1);

    private int backs;

    public WorldMapTests() : base(more: new Dictionary<string, (string, byte[])[]>
    {
        ["worldmap/contents/normal"] =
        [
            ("AreaContents.xml", Encoding.UTF8.GetBytes(Contents)), ("Place.xml", Encoding.UTF8.GetBytes(StandIns.MapPlace)), ("hours.json", AreaHours.Write()),
            .. from world in Enumerable.Range(7, 6) from kind in (string[])["", "_dsb", "_eff"] select ($"img_worldMap_areaS{world:00}{kind}.png", Pixel),
        ],
        ["worldmap/background/normal"] = [("worldmap.png", Pixel), ("bg_velmo.png", Pixel)],
    })
    {
        MasterDataManager tables = MasterDataManager.Instance;
        foreach (int id in Enumerable.Range(8, 5)) tables.Data.areas![id] = new() { id = id, assetbundleName = "signal", areaType = MasterArea.AREA_TYPE_SPIRIT };
        // Sets 1 and 3 can show in a balloon, with three characters and with one; set 2 has
        // another type and is passed over.
        tables.Data.actionSets = Enumerable.Range(1, 3).ToDictionary(static id => id, static id => new MasterActionSet
        {
            id = id, areaId = 3, actionSetType = id == 2 ? "other" : MasterActionSet.TYPE_NORMAL, scenarioId = "talk", characterIds = id == 1 ? [1, 2, 3] : [1],
        });
        tables.Data.character2ds = Enumerable.Range(1, 3).ToDictionary(static id => id, static id => new MasterCharacter2D { id = id, characterId = id });
        tables.Data.gameCharacters = Enumerable.Range(1, 3).ToDictionary(static id => id, static id => new MasterGameCharacter { id = id });
        UserDataManager.Instance.AreaList = new UserAreaList { userAreas = [Known(1), Known(3), Known(7), Known(8)] };
        OpenTown();
        OpenMap();
    }

    private ScreenLayerWorldmap Map => Manager.GetLayerComponent<ScreenLayerWorldmap>(MenuScreenType.Worldmap)!;

    private PlayListWorldsController Ring => Map.GetComponentInChildren<PlayListWorldsController>(includeInactive: true)!;

    /// <summary>
    /// Sorted by index, since the order in the scene need not be that of the ring. Index 0 is area
    /// 7 and index 1 is area 8.
    /// </summary>
    private PlayListWorldCell[] Worlds => [.. Ring.GetComponentsInChildren<PlayListWorldCell>(includeInactive: true).OrderBy(static it => it.CellData!.Index)];

    private PlayListWorldCell First => Worlds.MaxBy(static it => it.Transform.LocalScale.X)!;

    [Fact]
    public void Each_place_tells_its_name_and_who_talks_there()
    {
        WorldMapArea[] places = [.. Map.GetComponentsInChildren<WorldMapArea>()];
        Assert.Equal([(1, true, false), (3, false, false)], places.Select(static it => (it.MasterArea.id, it.IsStay, it.Container.IsLock)));
        Assert.Equal(new Vector3(1800, -1000, 0), places[1].Container.Transform.LocalPosition); // Of two for one area the first counts.

        places[1].UpdateStatus(Known(3, 1, 2, 3));
        WorldMapBalloon balloon = Assert.Single(places.Select(static it => it.GetComponentInChildren<WorldMapBalloon>()).OfType<WorldMapBalloon>());
        Assert.Equal((288, true), (WidthOf(balloon), balloon.IsNew));
        // The balloon takes turns: set 1 is 288 wide for three characters, set 3 is 120 for one,
        // and then set 1 returns.
        Step(150);
        Assert.Equal(120, WidthOf(balloon));
        Step(120);
        Assert.Equal(288, WidthOf(balloon));

        static float WidthOf(WorldMapBalloon it) => it.GetComponentsInChildren<Box>().Max(static box => box.RectTransform.Size.X);
    }

    [Fact]
    public void A_tap_on_a_place_leads_there()
    {
        WorldMapArea[] places = [.. Map.GetComponentsInChildren<WorldMapArea>()];
        places[0].OnClick();
        Assert.Equal((1, 1), (backs, Town.CurrentAreaId)); // The player is there already.

        places[1].UpdateStatus(null);
        places[1].OnClick();
        Step(30);
        Assert.NotNull(Manager.SceneObject.GetComponentInChildren<ReleaseConditionsDialog>());
        Assert.False(Town.IsChangingArea);

        AwaitBack();
        places[1].UpdateStatus(Known(3));
        int built = 0;
        Town.OnInstantiateArea += () => built++;
        places[1].OnClick();
        Step(20);
        places[1].OnClick(); // While the cover comes, places can still be touched.
        Until(() => backs == 2 && !Town.IsChangingArea);
        Assert.Equal((3, 1), (Town.CurrentAreaId, built));
    }

    [Fact]
    public void A_damaged_place_closes_the_map_too()
    {
        // No bundle has this name, so loading fails; the map must be left all the same and the
        // error reported.
        MasterDataManager.Instance.Data.areas![3].assetbundleName = "lost";
        Map.GetComponentsInChildren<WorldMapArea>()[1].OnClick();
        Until(() => backs == 1 && !Town.IsChangingArea);
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void Six_worlds_stand_around_the_ring()
    {
        ShowWorlds();
        // The sizes fit 5/9 + 4/9 * (1 + cos) / 2 at steps of 60 degrees: at 60 this gives 0.556 +
        // 0.444 * 0.75 = 0.89. The places lie on an ellipse that reaches about 525 sideways and
        // 210 up and down from the middle: 525 * sin 60 = 455 and 210 * cos 60 = 105.
        Assert.Equal([1, 0.89f, 0.67f, 0.56f, 0.67f, 0.89f], Worlds.Select(static it => MathF.Round(it.Transform.LocalScale.X, 2)));
        Assert.Equal([new(0, -210), new(455, -105)], Worlds[..2].Select(static it => Vector2.Round(it.Transform.LocalPosition.AsVector2())));
        Assert.Equal([false, false, true, true, true, true], Worlds.Select(static it => it.IsLocked));
    }

    /// <summary>To the right the next one comes from the left.</summary>
    [Theory]
    [InlineData(0.05f, 0)]
    [InlineData(0.3f, 5)]
    [InlineData(-0.3f, 1)]
    [InlineData(0.6f, 5)]
    [InlineData(-2.3f, 3)]
    public void A_push_turns_the_ring(float steps, int front)
    {
        ShowWorlds();
        Ring.DragStart(null!);
        // The finger starts at the bottom, where the front world stands, and goes the given part
        // of 60 degrees in 41 points. The ring does not settle on the nearest world but goes on in
        // the direction of the push: 0.3 is 18 degrees and already brings 5, and -2.3 goes past 2
        // to 3, while 0.05, only 3 degrees, falls back to 0.
        for (int i = 0; i <= 40; i++) Ring.Drag(At(-90 + steps * 60 * i / 40));
        Ring.DragEnd();
        Step(12);
        Assert.Equal((front, front), (Ring.CurrentIndex, First.CellData!.Index));
        Assert.Equal(1, First.Transform.LocalScale.X, 0.001f);
    }

    [Fact]
    public void Of_two_turns_the_newer_one_counts()
    {
        ShowWorlds();
        Task older = Ring.CalcWorldPositions(3, 0.4f);
        Step(3);
        Task newer = Ring.CalcWorldPositions(1, 0.1f);
        Step(8);
        // The overtaken turn must end as well, without being cancelled, or whoever awaits it would
        // wait on.
        Assert.True(older.IsCompletedSuccessfully && newer.IsCompletedSuccessfully);
        Assert.Equal(1, First.CellData!.Index);
    }

    [Fact]
    public void A_world_comes_to_the_front_and_swallows_the_screen()
    {
        ShowWorlds();
        Map.OnClickWorldCell(Worlds[2]);
        Assert.False(Town.IsChangingArea);
        double start = Time.RealtimeSinceStartup, built = 0;
        Town.OnInstantiateArea += () => built = Time.RealtimeSinceStartup - start;
        Map.OnClickWorldCell(Worlds[1]);
        Until(() => Town.IsChangingArea);
        Map.OnClickWorldCell(Worlds[0]);
        Until(() => backs == 1 && !Town.IsChangingArea);
        Assert.Equal((8, 0.75f), (Town.CurrentAreaId, Town.AreaChangeSleepTime));
        // Building must wait at least 0.3 seconds after the tap, time for the world to come
        // forward; if no area were built at all, built would stay 0 and fail here too.
        Assert.True(built >= 0.3, $"{built}");

        // At the next opening one sees the ring at once, as it was.
        OpenMap();
        Assert.Equal((1, 1), (Ring.CurrentIndex, Ring.Transform.LocalScale.X));
        Assert.True(Ring.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void Going_to_and_fro_over_the_map_leaves_nothing_behind() => AliveThings.CheckNoGrowth([.. Enumerable.Range(0, 4).Select(_ =>
    {
        // First to the garden and then to the bay, so that each tap is a real change of area and
        // each round ends where it began.
        foreach (int place in (int[])[1, 0])
        {
            int before = backs;
            Map.GetComponentsInChildren<WorldMapArea>(includeInactive: true)[place].OnClick();
            Until(() => backs > before && !Town.IsChangingArea);
            OpenMap();
        }

        return AliveThings.Now();
    })]);

    private static UserArea Known(int id, params int[] talks) => new()
    {
        areaId = id,
        actionSets = [.. talks.Select(static talk => new UserActionSet(talk, talk == 1 ? UserActionSet.ACTION_SET_STATUS_UNREAD : UserActionSet.ACTION_SET_STATUS_ALREADY_READ))],
        userAreaStatus = new() { areaId = id, status = UserAreaStatus.AREA_STATUS_RELEASED, Type = UserAreaStatusType.released },
    };

    private void OpenMap()
    {
        if (Manager.IsActiveScreen(MenuScreenType.Worldmap)) Manager.RemoveScreen(MenuScreenType.Worldmap);
        Step(30);
        Manager.AddScreen(MenuScreenType.Worldmap);
        Until(() => Map.ScreenLayerState == ScreenLayer.State.Playing);
        AwaitBack();
    }

    private void AwaitBack() => Manager.OnBackUIScreenOverride = _ => backs++;

    private void ShowWorlds()
    {
        Map.OnClickChangeWorld();
        Until(() => Ring.SceneObject.ActiveInHierarchy);
        Step(60);
    }

    /// <summary>A finger at an angle around the middle of the ring.</summary>
    private PointerGestureData At(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        // A point 200 from the middle in the ring's own space is carried to the screen, so the
        // angle holds wherever the ring stands and however large it is; -90 is straight down.
        Vector3 place = Manager.RenderCamera!.WorldToScreen(Ring.Transform.TransformPoint(new Vector3(cos, sin, 0) * 200));
        return new PointerGestureData { ScreenPosition = [place.AsVector2(), default] };
    }
}
