/*
 * Puts bought items into a town and checks that they appear, animate and add their bonuses, and
 * that a missing place or picture blocks nothing else. The constructor sets the table of items and
 * what the player owns before it opens the town, because the area is furnished from both. The
 * errors of that opening are taken out at once, so later calls of TakeErrors return only what the
 * tests themselves cause. The last test needs no town objects and only checks the sums of bonus
 * rates.
 */
namespace Velmo.Client.Tests;

/// <summary>What the player has bought: a lamp (1), something without a place (2), something without a picture (3).</summary>
public class AreaItemTests : TownTest
{
    private readonly AreaItemController items;
    private readonly string[] errors;

    public AreaItemTests()
    {
        MasterDataManager.Instance.Data.areaItems = new()
        {
            [1] = new() { id = 1, areaId = 1, spawnPoint = "point_01", assetbundleName = "lamp" },
            [2] = new() { id = 2, areaId = 1, spawnPoint = "nowhere", assetbundleName = "lamp" },
            [3] = new() { id = 3, areaId = 1, spawnPoint = "point_02", assetbundleName = "missing" },
        };
        UserDataManager.Instance.AreaList = new UserAreaList { userAreas = [new UserArea { areaId = 1, areaItems = [.. ((int[])[1, 2, 3]).Select(static id => new UserAreaItem { areaItemId = id, level = 1 })] }] };
        OpenTown();
        items = Town.GetComponent<AreaItemController>()!;
        errors = TakeErrors();
    }

    private AreaDataController Here => Town.CurrentAreaDataContoller!;

    [Fact]
    public void It_stands_in_its_place_and_what_is_missing_keeps_nothing_else_away()
    {
        AreaObjectAreaItem lamp = Here.FindAreaItem(1)!;
        Assert.Equal(("point_01", 1), (lamp.Name, lamp.AreaItemId));
        Assert.Null(Here.FindAreaItem(3));
        // Item 2 counts as put up although its place does not exist, and the errors below name
        // only the missing picture.
        Assert.True(items.IsPutAreaItem(2));
        Assert.All(errors, static line => Assert.Contains("areaitem/missing", line));
        Assert.Equal(1, Clock.TimeScale);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void Something_new_appears_when_it_is_loaded_and_never_holds_anybody_up(int id, bool appears)
    {
        AreaObjectAreaItem place = Here.GetAreaItemSpawnObject("point_02")!;
        int ends = 0;
        items.StartRoutine(items.LoadAreaItemOneAsync(id));
        // Loading and animation start together, so the animation has to wait for the picture. For
        // item 3 none comes: it must still call back once, leave the place empty and keep no
        // effect alive.
        items.StartRoutine(items.PlaySpawnAnimation(place, id, () => ends++));
        Until(() => ends > 0);
        TakeErrors();
        Assert.Equal((1, appears), (ends, place.IsPut));
        Assert.DoesNotContain(Here.GetComponentsInChildren<AreaItemSpawnEffect>(includeInactive: true), static effect => effect.IsAlive());
    }

    /// <summary>Also without a place, and without a picture.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void When_something_has_been_put_up_the_town_takes_taps_again(int id)
    {
        Town.OnStartAreaItemPutAnimation(MasterDataManager.Instance.GetMasterAreaItem(id)!);
        // Without a place there is nothing to show, so item 2 does not lock the UI at all; the
        // others lock it until their animation is over.
        Assert.Equal(id == 2, TakesTaps());
        Until(TakesTaps);
        TakeErrors();
        // Shop 99 has no row. The error about it shows that the town deals with requests again
        // instead of passing over them.
        Town.OpenShop(default, 99);
        Assert.Contains("Not found ShopMaster", Assert.Single(TakeErrors()));

        bool TakesTaps() => CanvasGroup.AllowsUse(Manager.GetLayerObject(DisplayLayerType.Layer_UI)!);
    }

    [Fact]
    public void No_tram_stands_before_something_new()
    {
        SceneObject tram = new SceneObject("tram", Here.SceneObject).AddComponent<AreaPassing>().SceneObject;
        tram.AddComponent<SpriteRenderer>();
        Town.OnStartAreaItemPutAnimation(MasterDataManager.Instance.GetMasterAreaItem(1)!);
        // The tram has to vanish first and then come back; waiting only for the second would
        // succeed at once, as it is active from the start.
        Until(() => !tram.ActiveSelf);
        Until(() => tram.ActiveSelf);
        TakeErrors();
    }

    [Fact]
    public void It_moves_along_with_who_uses_it_and_goes_on_where_it_was()
    {
        AreaObjectAreaItem lamp = Here.FindAreaItem(1)!;
        Animator motion = Here.GetComponentsInChildren<Animator>(includeInactive: true).Single();
        lamp.PlayAnimation("play", 0.5f, isLoop: true);
        // Playing the state that is already running must not start it again at 0.
        lamp.PlayAnimation("play", 0, isLoop: true);
        Assert.Equal(("play", 0.5f), (motion.CurrentState, motion.NormalizedTime));
        lamp.Visible(false);
        // The second spent hidden must not move the animation on, nor may showing the lamp again
        // restart it.
        Step(60);
        lamp.Visible(true);
        Assert.Equal(0.5f, motion.NormalizedTime, 0.02f);
        lamp.PauseAnimation();
        Step(60);
        Assert.Equal(0.5f, motion.NormalizedTime, 0.02f);
    }

    [Fact]
    public void Sums_keep_one_decimal_and_what_helps_one_singer_helps_nobody_else()
    {
        // The first row helps everybody, the second only one unit and one attribute, the third
        // only singer 4. Its 5 must therefore be missing from the sums for units and attributes:
        // 1.1 + 2.2 = 3.3.
        MasterAreaItemLevel[] levels = [Row(1.1f, UnitType.any), Row(2.2f, UnitType.mastnine, CardAttributeType.cool), Row(5, UnitType.any, singer: 4)];
        Assert.Equal(
            [3.3f, 1.1f, 3.3f, 1.1f, 5, 0],
            [
                InventoryAreaItemEffectDialog.EffectOnUnit(levels, UnitType.mastnine), InventoryAreaItemEffectDialog.EffectOnUnit(levels, UnitType.vokari),
                InventoryAreaItemEffectDialog.EffectOnAttribute(levels, CardAttributeType.cool), InventoryAreaItemEffectDialog.EffectOnAttribute(levels, CardAttributeType.cute),
                InventoryAreaItemEffectDialog.EffectOnCharacter(levels, 4), InventoryAreaItemEffectDialog.EffectOnCharacter(levels, 5),
            ]);
        // The rate is the mean of the three powers, cut after one decimal and not rounded: 31 / 3
        // = 10.33 gives 10.3, and 30.5 / 3 = 10.17 gives 10.1.
        Assert.Equal([10.3f, 10.1f], [CardUtility.GetAreaItemRate(Row(10, UnitType.any, third: 11)), CardUtility.GetAreaItemRate(Row(10, UnitType.any, third: 10.5f))]);

        // All three powers get the same rate unless a third is given, which makes the mean uneven.
        static MasterAreaItemLevel Row(float rate, UnitType unit, CardAttributeType attribute = CardAttributeType.any, int singer = 0, float? third = null) => new()
        {
            power1BonusRate = rate, power2BonusRate = rate, power3BonusRate = third ?? rate, Type = unit, AttributeType = attribute, targetGameCharacterId = singer,
        };
    }
}
