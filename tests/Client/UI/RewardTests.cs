/*
 * Checks which dialogs follow from rewards, unlocks and new challenges, in which order they come
 * and how they give way to each other. The constructor fills the shared master data with a few
 * entries, in which UIUtility looks up the ids that the tests hand in. The List methods are
 * checked by the names of their dialogs alone, while ShowRewardDialog puts real ones on the dialog
 * layer, where Dialogs finds them as the tests step. Errors logged on the way are collected with
 * TakeErrors.
 */
namespace Velmo.Client.Tests;

public class RewardTests : ScreenTest
{
    public RewardTests()
    {
        CachedMaserDataAll data = MasterDataManager.Instance.Data;
        // The markup in the name must later show as plain letters and not change the size of the
        // text.
        data.materials = new Dictionary<int, MasterMaterial> { [1] = new() { id = 1, name = "<size=300>Wick" } };
        data.unitStories = new Dictionary<string, MasterUnitStory>
        {
            ["fernhouse"] = new() { chapters = [new MasterUnitStoryChapter { episodes = [new MasterUnitStoryEpisode { id = 7, title = "Rain" }, new MasterUnitStoryEpisode { id = 8, title = "Wind" }] }] },
        };
        data.areaItems = new Dictionary<int, MasterAreaItem> { [3] = new() { id = 3, name = "Lamp" } };
        // Three kinds of shop item: 21 leads through box 1 to area item 3, 22 through box 2 to a
        // music, and 23 to box 9, which does not exist.
        data.shopItems = new Dictionary<int, MasterShopItem[]>
        {
            [1] = [new MasterShopItem { id = 21, resourceBoxId = 1 }, new MasterShopItem { id = 22, resourceBoxId = 2 }, new MasterShopItem { id = 23, resourceBoxId = 9 }],
        };
        data.resourceBoxes = new Dictionary<string, Dictionary<int, MasterResourceBox>>
        {
            ["shop_item"] = new() { [1] = Box("area_item", 3), [2] = Box("music", 4) },
        };
        data.musicDifficulties = new Dictionary<int, MasterMusicDifficulty> { [9] = new() { id = 9, musicId = 4, musicDifficulty = "master" } };
    }

    /// <summary>
    /// Five plain rewards fit one CommonRewardDialog and six go to the vertical list, while seven
    /// cards still share one dialog. In the last case each music and each honor has its own, both
    /// costumes share one, and the order goes by kind, not by place among the rewards. The type
    /// honorless must not pass for honor by its beginning.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("music_difficulty music_vocalitem", "")]
    [InlineData("coin jewel material stamp honorless", "CommonRewardDialog")]
    [InlineData("coin jewel material stamp penlight coin", "CommonRewardVerticalListDialog")]
    [InlineData("card card card card card card card", "CommonRewardDialog")]
    [InlineData("honor costume_3d music coin card music honor costume_3d",
        "CommonRewardDialog CommonRewardDialog GetMusicDialog GetMusicDialog GetCostumeDialog HonorRewardDialog HonorRewardDialog")]
    public void Rewards_have_their_dialogs_in_a_fixed_order(string types, string dialogs)
    {
        UserResource[] resources = [.. types.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(it => new UserResource(1, it, 0, 2))];
        Assert.Equal(dialogs, string.Join(' ', UIUtility.ListRewards(resources, "", "").Select(it => it.Dialog)));
    }

    /// <summary>
    /// A topic is written as type:id. Story comes before area item and difficulty, however the
    /// topics are ordered, and episodes share one dialog. An unknown id logs an error and is left
    /// out, but a shop item whose box is missing or holds a music is passed over in silence.
    /// </summary>
    [Theory]
    [InlineData("music_difficulty:9 shop_item:21 unit_story_episode:7 music:1", null, "StoryUnlockDialog UnlockAreaItemDialog MusicDifficultyUnlockDialog", 0)]
    [InlineData("music_difficulty:9 shop_item:21 unit_story_episode:7", UIUtility.DisableUnLockType.UnlockShopItem, "StoryUnlockDialog MusicDifficultyUnlockDialog", 0)]
    [InlineData("unit_story_episode:7 unit_story_episode:8 unit_story_episode:1", null, "StoryUnlockDialog", 1)]
    [InlineData("shop_item:22 shop_item:23", null, "", 0)]
    [InlineData("music_difficulty:1 shop_item:1 unit_story_episode:1", null, "", 3)]
    public void News_follow_unless_they_are_held_back(string topics, UIUtility.DisableUnLockType? heldBack, string dialogs, int errors)
    {
        if (heldBack is { } type) UIUtility.SetDisableUnLockType(type);
        MasterTopic[] all = [.. topics.Split(' ').Select(it => it.Split(':')).Select(it => new MasterTopic { topicType = it[0], topicTypeId = int.Parse(it[1]) })];
        Assert.Equal(dialogs, string.Join(' ', UIUtility.ListUnlocks(all).Select(it => it.Dialog)));
        Assert.Equal(errors, TakeErrors().Length);
        // What is held back is static state and would reach into the next test.
        UIUtility.ClearDisableUnLockType();
    }

    /// <summary>Five places make a window of 715.</summary>
    [Theory]
    [InlineData(1, "", 568.6f)]
    [InlineData(1, "For your first song", 632.6f)]
    [InlineData(5, "", 715)]
    public void A_window_is_as_high_as_its_rewards_need(int count, string text, float height)
    {
        // The same reward given five times is not merged and takes five places. The text adds 64
        // to the 568.6 of a single reward.
        UIUtility.ShowRewardDialog([.. Enumerable.Repeat(new UserResource(1, "material", 0, 12), count)], "WORD_OK", text, null, null);
        Step(10);
        Common1ButtonDialog dialog = Assert.Single(Dialogs);
        Assert.Equal(height, ((RectTransform)dialog.SceneObject.FindByPath("windowObject")!.Transform).Size.Y, 0.01f);
        Assert.Contains(dialog.SceneObject.GetComponentsInChildren<Text>(), static it => it.Content.StartsWith(TextMarkup.Escape("<size=300>Wick") + " ×12\n"));
    }

    [Fact]
    public void Rewards_are_told_one_after_another_also_what_nobody_knows()
    {
        int finished = 0;
        // Music 1 is not in the master data. That logs an error but must not stop the row, or
        // finished would stay 0 and the loop would not end.
        UIUtility.ShowRewardDialog([new UserResource(1, "material", 0, 12), new UserResource(1, "music", 0, 1)], "WORD_OK", null, () => finished++);
        while (finished == 0)
        {
            Until(() => Dialogs.Any(static it => it.CurrentState == DialogState.Show)); // It waits for its pictures.
            Dialogs.First(static it => it.CurrentState == DialogState.Show).OnClickOK();
            Step(20);
        }

        Assert.Empty(Dialogs);
        Assert.Contains("no music 1", Assert.Single(TakeErrors()), StringComparison.Ordinal);
        // Without rewards there is nothing to show, and the callback runs before any step.
        UIUtility.ShowRewardDialog(null, "", null, () => finished++);
        Assert.Equal(2, finished);
    }

    [Fact]
    public void New_challenges_are_told_once_and_others_wait()
    {
        CachedMaserDataAll data = MasterDataManager.Instance.Data;
        data.challengeLiveCharacters = new Dictionary<int, MasterChallengeLiveCharacter> { [1] = new() { characterId = 5, releaseConditionId = 10 } };
        data.challengeLiveDecks = new Dictionary<int, List<MasterChallengeLiveDeck>>
        {
            [5] = [new MasterChallengeLiveDeck { characterId = 5, releaseConditionId = 11 }, new MasterChallengeLiveDeck { characterId = 5, releaseConditionId = 12 }],
        };
        // Condition 10 releases character 5, while 11 and 12 release two of its decks, which are
        // told as one entry marked true. Listing takes these three out of the new conditions, so
        // they are not told again; 99 belongs to no challenge and stays.
        UserDataManager.Instance.newReleaseConditions = [.. new[] { 10, 11, 12, 99 }.Select(it => new UserReleaseCondition { releaseConditionId = it })];
        Assert.Equal([(5, false), (5, true)], UIUtility.ListNewChallenges().Select(it => ((int, bool))it.Content));
        Assert.Equal([99], UserDataManager.Instance.newReleaseConditions!.Select(it => it.releaseConditionId));
    }

    [Fact]
    public void A_live_transition_covers_the_picture_and_goes_by_itself()
    {
        bool isCovered = false;
        UIUtility.PlayLiveTransition(TransitionType.Live, null);
        // The second call takes the place of the first, which is still running.
        LiveTransitioner second = UIUtility.PlayLiveTransition(TransitionType.Live, () => isCovered = true);
        Assert.Same(second, LiveTransitioner.Instance);
        // The picture is covered after about 2 s, between 118 and 123 steps. Within 14 s more the
        // transition removes itself without another call.
        Step(118);
        Assert.False(isCovered);
        Step(5);
        Assert.True(isCovered);
        Step(14 * 60);
        Assert.False(LiveTransitioner.Exists);
    }

    /// <summary>
    /// Looked up anew at each use, so it follows the dialogs as they come and go.
    /// </summary>
    private IEnumerable<Common1ButtonDialog> Dialogs =>
        Manager.GetLayerObject(DisplayLayerType.Layer_Dialog)!.Children.Select(static it => it.GetComponent<Common1ButtonDialog>()!);

    private static MasterResourceBox Box(string type, int id) =>
        new() { details = [new ResourceBoxDetail { resourceType = type, resourceId = id }] };
}
