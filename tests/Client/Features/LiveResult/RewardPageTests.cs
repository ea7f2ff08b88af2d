/*
 * Tests reward pages and the rank-up window with made-up rewards, moving time by counted frames. A
 * page is created from its template on the UI layer, then initialized, set up and started in this
 * order, and Step lets its animation run. Taps go through the input devices, so they take the same
 * way as those of a player.
 */
namespace Velmo.Client.Tests;

public class RewardPageTests : ScreenTest
{
    /// <param name="rate">No picture says seven.</param>
    [Theory]
    [InlineData(5)]
    [InlineData(7)]
    public void A_boost_multiplies_before_the_eyes_of_the_player(int rate)
    {
        MasterDataManager.Instance.Data.materials = new Dictionary<int, MasterMaterial> { [1] = new() { id = 1, name = "Wick" } };
        var page = Templates.Create<ScreenFreeLiveResultReward>(Manager.GetLayerObject(DisplayLayerType.Layer_UI));
        page.Initialize(isEndedDestroy: true);
        // The amounts are handed over already multiplied, and the page has to begin with the plain
        // ones. At a rate of 7 it gets 70, 1400 and 700, shows 10, 200 and 100 first and ends with
        // 70, 1,400 and +700.
        page.Setup(new ScreenLiveResultRewardBase.SetupData
        {
            ScoreRank = "S", IsBoost = true, Boost = new MasterBoost { rewardRate = rate, expRate = rate, costBoost = 1 },
            Rewards = [new UserResource(1, "material", 0, 10 * rate), new UserResource(1, "coin", 0, 200 * rate)],
            UserExpResult = new UpdateExpResult { afterTotalExp = 100 * rate },
        });
        page.StartScreen();
        // After 60 frames the plain amounts still stand; 600 more leave time for the
        // multiplication to end.
        Step(60);
        Assert.Equal(("10", "200", "100"), Shown());
        Step(600);
        Assert.Equal(($"{10 * rate}", $"{200 * rate:N0}", $"+{100 * rate}"), Shown());
        // Only a message about a routine counts as a failure here; other errors are let through.
        Assert.DoesNotContain(TakeErrors(), static it => it.Contains("routine"));

        (string, string, string) Shown() => (
            page.SceneObject.GetComponentInChildren<LiveResultRewardBox>()!.SceneObject.GetComponentInChildren<UIPartsItemThumbnail>()!.InterText!.Content.TrimStart('×', 'x'),
            TextOf("coinText"), TextOf("playerRankTotalExpText"));

        string TextOf(string name) => page.SceneObject.GetComponentsInChildren<Text>().Single(it => it.SceneObject.Name == name).Content;
    }

    [Fact]
    public void All_parcels_of_a_party_find_room_and_a_tap_tells_what_was_in_one()
    {
        MasterDataManager.Instance.Data.materials = new Dictionary<int, MasterMaterial> { [1] = new() { id = 1, name = "Wick", flavorText = "Burns" } };
        var page = Templates.Create<ScreenMultiLiveResultReward>(Manager.GetLayerObject(DisplayLayerType.Layer_UI));
        page.Initialize(isEndedDestroy: true);
        UserResource[] four = [.. Enumerable.Repeat(new UserResource(1, "material", 0, 5), 4)];
        page.Setup(new ScreenLiveResultRewardBase.SetupData { ScoreRank = "S", Rewards = four, ExtendedRewards = four });
        page.StartScreen();
        // Goes straight to the end of the animation, so that the parcels stand in their final
        // places when they are measured.
        page.SetFinalDisplay();
        Step(30);

        UIPartsItemThumbnail last = page.SceneObject.GetComponentsInChildren<UIPartsItemThumbnail>()[^1];
        // A press needs a point on the screen, so the place in the world is converted by the
        // camera of the canvas that holds the parcel.
        Vector2 place = last.GetComponentInParent<Canvas>()!.Camera!.WorldToScreen(last.Transform.Position).AsVector2();
        Assert.InRange(place.X, 1500, 1800);
        Game.Devices.Press(place);
        // Frames have to pass between press and release, so that the interface sees both.
        Step(2);
        Game.Devices.Release();
        Step(2);
        TakeErrors(); // Nobody has a rank here.
        Assert.NotNull(Manager.SceneObject.GetComponentInChildren<ItemDetailDialog>());
    }

    [Fact]
    public void A_higher_rank_is_not_tapped_away_unseen()
    {
        bool isOver = false;
        Manager.Show1ButtonDialog<RankUpDialog>(() => isOver = true)!.Setup(3, 4, 10, 10);
        var at = new Vector2(960, 540);
        // The window has stood for only 15 frames at the first tap, which must be ignored. The
        // same tap closes it after 30 more.
        Step(15);
        Tap();
        Assert.False(isOver);
        Step(30);
        Tap();
        Assert.True(isOver);

        void Tap()
        {
            Game.Devices.Press(at);
            Step();
            Game.Devices.Release();
            Step();
        }
    }
}
