/*
 * Checks when the town is shown, runs or stands still as menus, backgrounds and failures come
 * between. The tests open the town or add its screen, then read the active screens, the clock's
 * time scale and the count of holds on the loading screen. A time scale of 0 means that the town
 * sleeps. A second class opens the same town without people.
 */
namespace Velmo.Client.Tests;

public class ScreenLayerAreaTests : TownTest
{
    [Fact]
    public void The_town_opens_and_sleeps_while_it_is_hidden()
    {
        OpenTown();
        Assert.Equal((1, 1), (Town.CurrentAreaId, Clock.TimeScale));
        Assert.Equal(new Vector2(1500, 700), Vector2.Round(Town.AreaCamera.Position));
        Assert.Equal("Area", RenderLayers.NameOf(Town.CurrentAreaDataContoller!.SceneObject.Layer)); // Else the interface's camera draws it, over all menus.
        Assert.Equal((true, false), (Area.IsSpiritArea(7), Area.IsSpiritArea(0)));

        Manager.PauseArea();
        // Pauses are not counted: after two of them a single resume sets the clock going again.
        Manager.PauseArea();
        Assert.Equal(0, Clock.TimeScale);
        Manager.ResumeArea();
        Assert.Equal(1, Clock.TimeScale);

        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        Step(40);
        Assert.Equal((false, 0), (Manager.IsActiveScreen(MenuScreenType.Area), Clock.TimeScale));
        Manager.HideBackground();
        // Checked without a further frame, so hiding the background must bring the town back at
        // once.
        Assert.Equal((true, 1), (Manager.IsActiveScreen(MenuScreenType.Area), Clock.TimeScale));
    }

    /// <summary>Behind a menu that already stands, nobody waits for it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_town_that_comes_later_is_shown_to_menus_that_still_want_it(bool isWanted)
    {
        Manager.ShowTown(isBackdrop: isWanted);
        // The background takes the place of the town before the town exists, so the finished area
        // must stay hidden and asleep.
        if (!isWanted) Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        Step(40);
        Manager.AddScreen(MenuScreenType.Area);
        // Read right after the screen is added, while the town is still loading: a menu already
        // stands, so no loading screen may be held.
        Assert.Equal(0, Manager.GetLoadingScreenHoldingCount());
        Until(() => Area.IsReady);
        Step(40);
        Assert.Equal((isWanted, !isWanted), (Manager.IsActiveScreen(MenuScreenType.Area), Manager.IsActiveScreen(MenuScreenType.Background)));
        Assert.Equal((isWanted ? 1 : 0, isWanted), (Clock.TimeScale, Town.IsBackdrop));
    }

    [Fact]
    public void A_scene_that_somebody_wants_to_see_plays_alone()
    {
        OpenTown();
        MasterDataManager.Instance.Data.actionSets = new() { [12] = new() { id = 12, areaId = 3 } };
        Town.DebugActionSet(99);
        // The table has no scene 99, so nothing is entered. Scene 12 then becomes the only one of
        // its area, 3.
        Assert.Empty(Town.UserAreaMap);
        Town.DebugActionSet(12);
        Assert.Equal(12, Assert.Single(Town.GetUserArea(3)!.actionSets!).id);
    }

    [Fact]
    public void A_damaged_area_leads_to_the_title()
    {
        // Must be changed before the screen is added, since the name decides which bundle the town
        // asks for.
        MasterDataManager.Instance.Data.areas![1].assetbundleName = "lost";
        Manager.AddScreen(MenuScreenType.Area);
        Until(() => Manager.SceneObject.GetComponentInChildren<Common1ButtonDialog>() is not null);
        Step(30);
        Assert.Null(Town.CurrentAreaDataContoller);
        // A failure has to give back its hold as well, or the loading screen would stay over the
        // dialog.
        Assert.Equal(0, Manager.GetLoadingScreenHoldingCount());
        Assert.Contains("area/lost", TakeErrors()[^1]);
    }
}

/// <summary>
/// Missing people cost one logged error that names the base model, and the area opens all the same.
/// </summary>
public class EmptyTownTests() : TownTest(hasPeople: false)
{
    [Fact]
    public void An_area_opens_without_people()
    {
        OpenTown();
        Assert.NotNull(Town.CurrentAreaDataContoller);
        Assert.Contains("base_model", Assert.Single(TakeErrors()));
    }
}
