/*
 * Shows the reward page of a multi live with rewards written out here. The page is created from
 * its template right under the UI layer, then initialized, set up and started, in that order.
 */
namespace Velmo;

/// <summary>What a boosted live hands out: a boost multiplies it, and the player reaches a higher rank.</summary>
public sealed class BoostedRewardsPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        UserDataManager.Instance.LiveBeforeBoost = 5;
        var page = Templates.Create<ScreenMultiLiveResultReward>(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_UI));
        page.Initialize(isEndedDestroy: false);
        // Only the boost comes from master data: the one with the highest rewardRate, or null if
        // there is no table. The rank rewards hold repeated entries, three of one material and two
        // of jewels, and the level goes from 2 to 20.
        page.Setup(new ScreenLiveResultRewardBase.SetupData
        {
            ScoreRank = "A",
            IsBoost = true,
            Boost = MasterDataManager.Instance.Data.boosts?.Values.MaxBy(static it => it.rewardRate),
            Rewards = [new(1, "coin", 0, 35000), new(1, "practice_ticket", 0, 60), new(1, "material", 0, 80), new(2, "material", 0, 40), new(3, "material", 0, 20)],
            ExtendedRewards = [new(1, "jewel", 0, 5), new(13, "material", 0, 10)],
            RankUpRewards = [.. Enumerable.Repeat(new UserResource(13, "material", 0, 5), 3), new(1, "jewel", 0, 50), new(1, "jewel", 0, 50)],
            UserExpResult = new UpdateExpResult { beforeTotalExp = 100, afterTotalExp = 5500, beforeLevel = 2, afterLevel = 20 },
        });
        page.StartScreen();
    }
}
