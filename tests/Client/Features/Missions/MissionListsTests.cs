/*
 * Fills the shared master and user data singletons by hand and checks what the mission lists, the
 * reward opener and the saved badge history make of them. The first test builds its view data from
 * a short text, the second swaps the stored statuses between checks, and the third gives a mission
 * one reward box that exists and one that does not. The last saves through a history object that
 * has gone stale.
 */
namespace Velmo.Client.Tests;

public class MissionListsTests : ScreenTest
{
    /// <summary>Requirement and state of each mission, in the order of the table, and what is shown of them.</summary>
    [Theory]
    [InlineData("10 received, 20 achieved, 30", "20")]
    [InlineData("10 received, 20 received, 30", "30")]
    [InlineData("10 received, 20 received, 30 received", "")]
    [InlineData("30, 20, 10", "10")]
    [InlineData("30 achieved, 10 achieved, 20 achieved", "10")]
    public void Each_type_shows_its_lowest_mission_that_can_be_taken_or_done(string missions, string shown)
    {
        // The position becomes the id and the first word the requirement; a missing second word
        // leaves the status null. All missions share one type, so at most one may come out: of "10
        // received, 20 achieved, 30" the 10 is done with and 20 comes before 30.
        IEnumerable<NormalMissionCell.ViewData> all = missions.Split(", ").Select((text, i) =>
        {
            string[] words = text.Split(' ');
            var master = new MasterNormalMission { id = i, normalMissionType = "clear_live", requirement = int.Parse(words[0]) };
            return new NormalMissionCell.ViewData(master, null, words.Length > 1 ? new UserMissionStatus { missionStatus = words[1] } : null);
        });
        Assert.Equal(shown, string.Join(", ", MissionLists.OnePerType(all).Select(mission => mission.Requirement)));
    }

    [Fact]
    public void First_steps_are_counted_by_their_rewards_and_take_their_tab_with_them()
    {
        // seq runs against the id, so 7 (seq 2) must come before 6 (3) and 5 (4). Each mission has
        // its own type, so none stands in for another, and 8 is the only special one.
        MasterDataManager.Instance.Data.beginnerMissions = Enumerable.Range(1, 8).ToDictionary(static id => id, static id => new MasterBeginnerMission
        {
            id = id, seq = 9 - id, beginnerMissionType = $"{id}", requirement = 1, beginnerMissionCategory = id == 8 ? "special" : "normal",
        });
        Set([1, 2, 3], [4]);
        var (shown, last, received, all) = MissionLists.Beginner();
        Assert.Equal((3, 7, 8), (received, all, last!.Id));
        // The achieved 4 comes first in spite of its seq of 5, then the open ones by seq; 8 is
        // handed out separately as last.
        Assert.Equal([4, 7, 6, 5], shown.Select(mission => mission.Id));
        Assert.Equal([7, 6, 5], MissionUtility.GetUserBeginnerMissions().Select(mission => mission.Id));
        Assert.Equal([ScreenLayerMission.PageType.Beginner, ScreenLayerMission.PageType.Live], [MissionUtility.GetPageTypeById(0), MissionUtility.GetPageTypeById(1)]);

        // An achieved reward that is not yet received still counts, so the tab stays until 8 is
        // received too.
        Set([1, 2, 3, 4, 5, 6, 7], [8]);
        Assert.True(MissionUtility.HasBeginnerMissions());
        Set([1, 2, 3, 4, 5, 6, 7, 8], []);
        Assert.False(MissionUtility.HasBeginnerMissions());
        // With the first tab gone the others move up by one: Live goes from 1 to 0.
        Assert.Equal(ScreenLayerMission.PageType.Live, MissionUtility.GetPageTypeById(0));
        Assert.Equal(2, MissionUtility.GetIdByPageType(ScreenLayerMission.PageType.Honor));

        static void Set(int[] received, int[] achieved) => UserDataManager.Instance.UpdateAll(new UserDataAll
        {
            userMissionStatuses = [.. received.Select(id => Status(id, "received")), .. achieved.Select(id => Status(id, "achieved"))],
        });
        static UserMissionStatus Status(int id, string status) => new() { missionType = "beginner_mission", missionId = id, missionStatus = status };
    }

    [Fact]
    public void A_reward_that_does_not_exist_is_named_once_and_the_others_are_shown()
    {
        MasterDataManager.Instance.Data.resourceBoxes = new()
        {
            ["mission_reward"] = new() { [2] = new() { id = 2, details = [new ResourceBoxDetail { resourceType = "coin", resourceQuantity = 70 }] } },
        };
        var mission = new NormalMissionCell.ViewData(new() { id = 5, rewards = [new() { resourceBoxId = 9 }, new() { resourceBoxId = 2 }] }, null, null);
        Assert.Equal(70, Assert.Single(MissionRewards.Open(mission.Boxes)).quantity);
        // Boxes is read again here, so the single error below also proves that reading twice does
        // not report twice.
        Assert.Single(mission.Boxes);
        Assert.Contains("9 of normal_mission 5", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_badge_for_ranks_survives_another_history_that_was_saved_in_between()
    {
        var screen = new Looking();
        ReadHistoryData history = screen.LoadReadHistory();
        ReadHistoryData.SaveToStorage(new ReadHistoryData { NewsIds = [3] });
        // history was loaded before NewsIds was stored, so writing it back whole would lose the 3.
        screen.SaveHistory(history, new(5, IsCheckDisplay: false));
        Assert.Equal((5, true), (screen.LoadReadHistory().CharacterRankBadge!.BadgeSum, screen.LoadReadHistory().CharacterRankBadge!.IsDisplay));
        screen.SaveHistory(history, new(3, IsCheckDisplay: false));
        // The badge shows when the sum has grown, as from nothing to 5, and not when it falls from
        // 5 to 3.
        Assert.Equal((3, false), (screen.LoadReadHistory().CharacterRankBadge!.BadgeSum, screen.LoadReadHistory().CharacterRankBadge!.IsDisplay));
        Assert.Contains(3, screen.LoadReadHistory().NewsIds!);
    }

    private sealed class Looking : CharacterRankMixin;
}
