using System.Text;
using Velmo.Content.Areas;

namespace Velmo.Client.Tests;

public class ScreenLayerAreaTests : DeliveryTest
{
    private const string Bay = """
        <AreaDataController areaViewType="side_view" defaultPosition="1500 700" scrollMin="0 0" scrollMax="3600 1400"><AreaHour name="Hour" moments="hours"/></AreaDataController>
        """;

    private readonly ScreenManager manager;

    public ScreenLayerAreaTests()
    {
        Server.Add("area/bay", ("bay.xml", Encoding.UTF8.GetBytes(Bay)), ("hours.json", AreaHours.Write()));
        Open();
        Fetch(4, null, [.. Server.Catalogue.bundles!.Keys]);
        SilentSounds.Load();
        manager = Templates.Create<ScreenManager>();
        MasterDataManager.Instance.Data.areas = new()
        {
            [1] = new() { id = 1, assetbundleName = "bay" }, [7] = new() { id = 7, areaType = MasterArea.AREA_TYPE_SPIRIT },
        };
        UserDataManager.Instance.AreaList = new UserAreaList();
        Step();
    }

    private ScreenLayerArea Area => manager.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!;

    private AreaClock Clock => Area.GetComponentInChildren<AreaClock>(includeInactive: true)!;

    [Fact]
    public void The_town_opens_and_sleeps_while_it_is_hidden()
    {
        bool hasStarted = false;
        manager.AddScreen(MenuScreenType.Area);
        Area.OnAreaStart += () => hasStarted = true;
        Await(() => hasStarted);
        Assert.Contains("base_model", Assert.Single(TakeErrors())); // It opens without people, too.
        Assert.Equal((1, 1), (Area.AreaController.CurrentAreaId, Clock.TimeScale));
        Assert.Equal(new Vector2(1500, 700), Vector2.Round(Area.AreaController.AreaCamera.Position));
        Assert.Equal("Area", RenderLayers.NameOf(Area.AreaController.CurrentAreaDataContoller!.SceneObject.Layer)); // Else the interface's camera draws it, over all menus.
        Assert.Equal((true, false), (Area.IsSpiritArea(7), Area.IsSpiritArea(0)));

        manager.PauseArea();
        manager.PauseArea();
        Assert.Equal(0, Clock.TimeScale);
        manager.ResumeArea();
        Assert.Equal(1, Clock.TimeScale);

        manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        Step(40);
        Assert.Equal((false, 0), (manager.IsActiveScreen(MenuScreenType.Area), Clock.TimeScale));
        manager.HideBackground();
        Assert.Equal((true, 1), (manager.IsActiveScreen(MenuScreenType.Area), Clock.TimeScale));
    }

    [Fact]
    public void A_damaged_area_leads_to_the_title()
    {
        MasterDataManager.Instance.Data.areas![1].assetbundleName = "lost";
        manager.AddScreen(MenuScreenType.Area);
        Await(() => manager.SceneObject.GetComponentInChildren<Common1ButtonDialog>() is not null);
        Step(30);
        Assert.Null(Area.AreaController.CurrentAreaDataContoller);
        Assert.Equal(0, manager.GetLoadingScreenHoldingCount());
        Assert.Contains("area/lost", TakeErrors()[^1]);
    }
}
