/*
 * Sends the town from area to area and checks what holds during the change and after it: order of
 * statuses, timing, locked input, music, queued requests and failures. The constructor opens the
 * town in area 1 and hooks its callbacks, so that statuses and the moment of building are
 * recorded. A test starts a change with Change or with Tap on a door, then polls with UntilDone,
 * which notes the status at each poll. Change has to come before UntilDone, which returns at once
 * when no change is running.
 */
namespace Velmo.Client.Tests;

public class AreaChangeTests : TownTest
{
    private readonly List<AreaController.AreaChangeStatus> statuses = [];
    /// <summary>
    /// In real seconds: when Change was last called, and how long after that the new area was
    /// instantiated.
    /// </summary>
    private double start, built;

    public AreaChangeTests()
    {
        OpenTown();
        Town.OnChangeAreaStart = Note;
        Town.OnInstantiateArea = () =>
        {
            Note();
            built = Time.RealtimeSinceStartup - start;
        };
    }

    /// <summary>
    /// The two numbers bound the seconds until the new area is built. The transitions that cover
    /// the screen must not build it too early, while the immediate one has no lower limit.
    /// </summary>
    [Theory]
    [InlineData(AreaTransitioner.TransitionType.TextureWipe, 0.75, 1)]
    [InlineData(AreaTransitioner.TransitionType.TextureZoom, 0.75, 1)]
    [InlineData(AreaTransitioner.TransitionType.Velmo, 1.05, 1.2)]
    [InlineData(AreaTransitioner.TransitionType.VelmoSimple, 1.25, 1.4)]
    [InlineData(AreaTransitioner.TransitionType.Immediately, 0, 0.7)]
    public void Five_ways_lead_to_another_area(AreaTransitioner.TransitionType type, double least, double most)
    {
        bool isThere = false;
        Change(type, 3, () => isThere = true);
        Assert.False(CanTap);
        UntilDone();
        Assert.Equal((true, true, 1, 3), (isThere, CanTap, Town.PrevAreaId, Town.CurrentAreaId));
        Assert.Equal(AreaViewType.quarter_view, Town.CurrentAreaDataContoller!.AreaViewType);
        Assert.InRange(built, least, most);
        // Sorting must change nothing: a change runs through its statuses in the order of the enum
        // and never goes back.
        Assert.Equal(statuses.Order(), statuses);
        Assert.Equal((1, true), (Clock.TimeScale, Town.AreaCamera.ViewCamera.Enabled));
        // Inactive ones are searched too, so an old area that was only hidden would be found.
        Assert.Single(Town.SceneObject.GetComponentsInChildren<AreaDataController>(includeInactive: true));
    }

    [Fact]
    public void Who_wants_to_go_on_waits_until_they_are_there()
    {
        List<int> ways = [];
        Town.AreaChangeSleepTime = 0.3f;
        Change(AreaTransitioner.TransitionType.Immediately, 3, () =>
        {
            ways.Add(Town.CurrentAreaId);
            Change(AreaTransitioner.TransitionType.Immediately, 1, () => ways.Add(Town.CurrentAreaId));
        });
        // This request and the refresh are waiting before area 3 is reached, so the one for area
        // 1, made on arrival there, comes last. The refresh rebuilds 7, the area that is current
        // when its turn comes, not the one that was current when it was asked for.
        Change(AreaTransitioner.TransitionType.TextureWipe, 7, () => ways.Add(Town.CurrentAreaId));
        Town.RefreshArea(() => ways.Add(Town.CurrentAreaId));
        Until(() => ways.Count == 4);
        Assert.Equal([3, 7, 7, 1], ways);
        // The shorter sleep time set above does not last; it is back at 0.75 after the changes.
        Assert.Equal((7, 0.75f), (Town.PrevAreaId, Town.AreaChangeSleepTime));
    }

    [Fact]
    public void A_way_out_takes_taps_only_while_its_name_is_seen()
    {
        AreaChangeIconHUD way = Manager.SceneObject.GetComponentInChildren<AreaChangeIconHUD>()!;
        way.GetComponentsInChildren<CustomImage>().Single(static it => it.Name == "areaNameImage").RectTransform.Size = new Vector2(320, 64);
        Assert.Equal((false, false), (way.IsShown, CanTouch()));
        way.Open();
        Assert.True(CanTouch());

        bool CanTouch() => KeyTarget.FindAll().Exists(it => it.Shown.SceneObject.IsWithin(way.SceneObject));
    }

    [Fact]
    public void A_sign_is_before_whoever_stands_there()
    {
        var door = Town.SceneObject.GetComponentInChildren<AreaIconAreaChange>()!;
        Camera eye = Town.AreaCamera.ViewCamera;
        // One body comes before the door among the siblings and one after it, all at the same
        // place, so the door cannot win by its order alone.
        for (int place = 0; place < 2; place++)
        {
            var somebody = new SceneObject("somebody", door.SceneObject.Parent) { Layer = door.SceneObject.Layer, Transform = { Position = door.WorldPosition } };
            somebody.AddComponent<BoxCollider>().Size = new Vector3(300, 300, 0);
            if (place == 0) somebody.SetAsFirstSibling();
        }

        Assert.True(eye.GetComponent<ColliderRaycaster>()!.TryHit(eye.WorldToScreen(door.WorldPosition).AsVector2(), out PointerHit hit));
        Assert.True(hit.Object.IsWithin(door.SceneObject), hit.Object.Name);
    }

    [Fact]
    public void Doors_lead_out_of_a_street_into_its_picture_and_out_of_a_garden_behind_a_wipe()
    {
        int ends = 0;
        Change(AreaTransitioner.TransitionType.Immediately, 1, () => ends++);
        UntilDone();
        Tap();
        // The first tap has already started a change, so this one must be ignored; otherwise a
        // second change would follow and the town would not end in area 3.
        Tap();
        UntilDone();
        // The count stays at 1 because the callback belongs to the first change only and must not
        // be called again for those the doors start.
        Assert.Equal((3, 1, AreaTransitioner.TransitionType.TextureZoom), (Town.CurrentAreaId, ends, Transitioner.CurrentTransitionType));
        Assert.Equal(new Vector2(1200, 700), Vector2.Round(Town.AreaCamera.Position));
        // The zoom must not leave the camera drawing into a texture, or the screen would no longer
        // show the area.
        Assert.Null(Town.AreaCamera.ViewCamera.Target);
        Tap();
        UntilDone();
        Assert.Equal((1, 1, AreaTransitioner.TransitionType.TextureWipe), (Town.CurrentAreaId, ends, Transitioner.CurrentTransitionType));
    }

    /// <summary>Doors and stalls can still be touched.</summary>
    [Fact]
    public void Whoever_is_on_the_way_enters_nothing_else()
    {
        MasterDataManager.Instance.Data.shops = new() { [1] = new() { id = 1, shopType = MasterShop.TYPE_NORMAL } };
        var stall = new SceneObject("stall").AddComponent<AreaIconShop>();
        stall.ShopId = 1;
        Change(AreaTransitioner.TransitionType.TextureWipe, 3, null);
        // The handler is called directly, past the locked input, so the town itself has to refuse
        // it during a change.
        Town.CurrentAreaDataContoller!.OnEnterShop!(stall);
        Assert.False(Manager.IsUILayerWorking);
        UntilDone();
        Town.CurrentAreaDataContoller!.OnEnterShop!(stall);
        // Now the other way round: while the shop is being opened, a door must not start a change.
        Tap();
        Assert.Equal((true, false), (Manager.IsUILayerWorking, Town.IsChangingArea));
        Until(() => !Manager.IsUILayerWorking);
        Assert.Contains("userShop is null", Assert.Single(TakeErrors()));
    }

    /// <summary>It does not begin anew when the area stands.</summary>
    [Fact]
    public void The_music_of_a_world_comes_with_the_mark_that_leads_there()
    {
        Town.ChangeArea(AreaTransitioner.TransitionType.Velmo, 7, default, changeBGM: true, null);
        Until(() => SoundManager.Instance.GetCurrentBGMName() == "BGM_SIGNAL");
        // The new music is already playing although the old area is still the current one.
        Assert.Equal(1, Town.CurrentAreaId);
        UntilDone();
        Step(60);
        Assert.Equal((7, "BGM_SIGNAL"), (Town.CurrentAreaId, SoundManager.Instance.GetCurrentBGMName()));
        Town.ChangeArea(AreaTransitioner.TransitionType.TextureWipe, 1, default, changeBGM: true, null);
        Until(() => SoundManager.Instance.GetCurrentBGMName() == SoundDefine.BGM_AREA);
    }

    [Fact]
    public void An_area_that_is_built_anew_looks_as_before()
    {
        Town.AreaCamera.SetPosition(new Vector2(1300, 700), 1);
        AreaDataController before = Town.CurrentAreaDataContoller!;
        Vector2 seen = default;
        // The position is read in the callback, so it must be restored by the time the caller is
        // told, not some frames later.
        Town.RefreshArea(() => seen = Town.AreaCamera.Position);
        UntilDone();
        Assert.NotSame(before, Town.CurrentAreaDataContoller);
        Assert.Equal(new Vector2(1300, 700), seen);
    }

    [Fact]
    public void A_way_into_a_damaged_area_ends_at_the_title()
    {
        // No bundle has this name, so loading fails. The change must still end, with the UI
        // unlocked and a dialog on the screen.
        MasterDataManager.Instance.Data.areas![3].assetbundleName = "lost";
        Change(AreaTransitioner.TransitionType.TextureWipe, 3, null);
        UntilDone();
        Assert.True(CanTap);
        Assert.NotNull(Manager.SceneObject.GetComponentInChildren<Common1ButtonDialog>());
        Assert.Contains("area:3", TakeErrors()[^1]);
    }

    [Fact]
    public void An_area_that_cannot_be_built_locks_nobody_in()
    {
        Change(AreaTransitioner.TransitionType.TextureWipe, 3, null);
        Until(() => Town.CurrentAreaChangeStatus == AreaController.AreaChangeStatus.FadeAndAsyncLoad);
        // The null item is slipped in once loading has begun, so the failure comes while the area
        // is being built and not before.
        Town.UserAreaMap[3] = new UserArea { areaId = 3, areaItems = [null!] };
        UntilDone();
        Assert.True(CanTap);
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// Each round ends in area 1, where it began, so the four counts can be compared with one
    /// another.
    /// </summary>
    [Fact]
    public void Going_round_and_round_leaves_nothing_behind() => AliveThings.CheckNoGrowth([.. Enumerable.Range(0, 4).Select(_ =>
    {
        foreach (int area in new[] { 3, 7, 1 })
        {
            Change(AreaTransitioner.TransitionType.TextureZoom, area, null);
            UntilDone();
        }

        return AliveThings.Now();
    })]);

    private bool CanTap => CanvasGroup.AllowsUse(Manager.GetLayerObject(DisplayLayerType.Layer_UI)!);

    private AreaTransitioner Transitioner => Manager.SceneObject.GetComponentInChildren<AreaTransitioner>()!;

    private void Change(AreaTransitioner.TransitionType type, int area, Action? onFinished)
    {
        start = Time.RealtimeSinceStartup;
        Town.ChangeArea(type, area, default, changeBGM: false, onFinished);
    }

    /// <summary>
    /// Calls the door's handler without going through input, so it works even while the UI takes no
    /// taps.
    /// </summary>
    private void Tap()
    {
        var door = Town.CurrentAreaDataContoller!.IconAreaObjectsParent!.GetComponentInChildren<AreaIconAreaChange>(includeInactive: true)!;
        door.OnClick!(door);
    }

    private void UntilDone() => Until(() =>
    {
        Note();
        return !Town.IsChangingArea;
    });

    /// <summary>
    /// A status read outside a change belongs to none and would upset the check of their order.
    /// </summary>
    private void Note()
    {
        if (Town.IsChangingArea) statuses.Add(Town.CurrentAreaChangeStatus);
    }
}
