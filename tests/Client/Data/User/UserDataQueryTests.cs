/*
 * Checks what UserDataManager answers when asked about the player, from before the first data
 * arrives to after an update. The constructor creates the SingletonManager before it takes
 * UserDataManager.Instance, and xUnit builds a new test object for each test, so this setup runs
 * anew each time. Most tests hand in a small UserDataAll through UpdateAll and then query it. The
 * expectations tell apart three kinds of "not there": null, a fresh object that carries the asked
 * id, and an empty or default value.
 */
namespace Velmo.Client.Tests;

public class UserDataQueryTests : ClientTest
{
    private readonly UserDataManager user;

    public UserDataQueryTests()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        user = UserDataManager.Instance;
    }

    [Fact]
    public void Before_the_first_data_there_is_nothing()
    {
        Assert.Equal((0, null, null, null), (user.PresentCount, user.GetCard(1), user.GetStamps(), user.GetCharacterMissions(1)));
        // A character without a result still gets an object, with the asked id 5 and a score of 0,
        // so callers can read it without a null check.
        Assert.Equal((5, 0), (user.GetChallengeLiveSoloResult(5).characterId, user.GetChallengeLiveSoloResult(5).highScore));
        // Two calls give two objects: the deck made for a missing entry is not kept, and a change
        // to one does not show in the other.
        Assert.NotSame(user.GetChallengeLiveSoloDeck(5), user.GetChallengeLiveSoloDeck(5));
        Assert.Equal((UnitType.none, false, false), (user.GetCostumeFixUnit(1), user.IsFixCostume(1, null), user.IsPlatformLinked()));
        // Ids 1 and 26 are the two ends of the range that has names; 0 and 27 lie one step outside
        // and give an empty text.
        Assert.Equal(("", "1", "26", ""), (Name(0), Name(1), Name(26), Name(27)));

        static string Name(int id) => UserDataManager.GetCharacterResourceName(id);
    }

    [Fact]
    public void Characters_climb_their_stages()
    {
        UserChallengeLiveSoloStage Stage(int character, int rank, ChallengeLiveStageStatus status, ChallengeLiveStageType type = default) =>
            new() { characterId = character, rank = rank, ChallengeLiveStageStatus = status, ChallengeLiveStageType = type };

        // Character 3 has a finished rank 1 and two stages of rank 2, one of them open; character
        // 5 has nothing but a finished stage; character 7, asked about below, has no entry.
        user.UpdateAll(new UserDataAll
        {
            userChallengeLiveSoloStages =
            [
                Stage(3, 1, ChallengeLiveStageStatus.complete), Stage(5, 1, ChallengeLiveStageStatus.complete),
                Stage(3, 2, ChallengeLiveStageStatus.in_progress, ChallengeLiveStageType.ex), Stage(3, 2, ChallengeLiveStageStatus.complete),
            ],
            userCharacterLiveUsageCounts = [new(3, CharacterLiveUsageType.leader) { usageCount = 4 }],
        });
        Assert.Equal([1, 2, 2], user.GetChallengeLiveSoloStages(3)!.Select(static it => it.rank));
        // The current stage is the one in progress. Character 5 has stages but none in progress,
        // which gives null, while character 7 has no stages and gets a new object with its id.
        Assert.Equal(2, user.GetCurrentChallengeLiveSoloStages(3)!.rank);
        Assert.Null(user.GetCurrentChallengeLiveSoloStages(5));
        Assert.Equal(7, user.GetCurrentChallengeLiveSoloStages(7)!.characterId);
        Assert.Equal((false, true, false), (user.CheckChallengeLivExStage(3, 1), user.CheckChallengeLivExStage(3, 2), user.CheckChallengeLivExStage(7, 1)));
        Assert.Equal(4, user.GetUserCharacterLiveUsageCount(3, CharacterLiveUsageType.leader).usageCount);
        // Character 3 has a count for leader but none for member; the missing kind counts as 0 and
        // does not borrow the 4.
        Assert.Equal(0, user.GetUserCharacterLiveUsageCount(3, CharacterLiveUsageType.member).usageCount);
    }

    [Fact]
    public void Topics_come_from_the_master_data()
    {
        MasterDataManager.Instance.Data.topics = new() { [1] = new() { id = 1, topicType = "rule_slide" }, [2] = new() { id = 2, topicType = "shop_item" } };
        // Topic 9 has no master data. It stays in the list as null, so the result keeps the order
        // and length of the unread topics, and the filters by type must cope with that null.
        user.UpdateAll(new UserDataAll { unreadUserTopics = [new() { topicId = 1 }, new() { topicId = 9 }, new() { topicId = 2 }] });
        Assert.Equal([1, null, 2], user.GetUnreadTopics()!.Select(static it => it?.id));
        Assert.Equal(1, Assert.Single(user.GetUnreadRuleSlideTopics()!).id);
        Assert.Empty(user.GetUnreadVirtualLiveRewardTopics()!);
    }

    [Fact]
    public void The_costumes_of_a_character_are_told_by_unit()
    {
        user.UpdateAll(new UserDataAll { userFixCostumes = [new() { characterId = 1, unit = "vokari" }, new() { characterId = 1, unit = "mastnine" }] });
        // With two fixed costumes for one character, the unit is that of the first entry, whereas
        // IsFixCostume also finds the second.
        Assert.Equal((UnitType.vokari, true, false), (user.GetCostumeFixUnit(1), user.IsFixCostume(1, "mastnine"), user.IsFixCostume(2, "vokari")));
    }

    [Fact]
    public void What_is_left_of_the_boosts_stays_between_nothing_and_all()
    {
        // CurrentBoost is the upper limit, so it is set first: 7 is cut to 5, and -1 is raised to
        // 0.
        user.CurrentBoost = 5;
        user.LiveBeforeBoost = 7;
        Assert.Equal(5, user.LiveBeforeBoost);
        user.LiveBeforeBoost = -1;
        Assert.Equal(0, user.LiveBeforeBoost);
    }

    [Fact]
    public void One_scene_leaves_things_for_another()
    {
        user.AddTemporaryCache("a", "old");
        user.AddTemporaryCache("a", "new");
        // Null is a value like others here: the key exists afterwards, and reading it succeeds
        // with null.
        user.AddTemporaryCache("none", null);
        Assert.True(user.TryGetTemporaryCache("a", out string? text) && text == "new");
        Assert.True(user.TryGetTemporaryCache("none", out text) && text == null);
        // The key exists but holds a string, so asking for a UserCard fails; the calls up to here
        // have logged exactly one error.
        Assert.False(user.TryGetTemporaryCache("a", out UserCard? _));
        Assert.Single(TakeErrors());
        user.RemoveTemporaryCache("a");
        Assert.Equal((false, true), (user.ContainsTemporaryCache("a"), user.ContainsTemporaryCache("none")));
    }
}
