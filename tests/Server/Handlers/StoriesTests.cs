/*
 * Tests reading and paying for stories: unit episodes that open one after another, and the two
 * stories of a card. AddStories writes the episodes, their conditions, prices, rewards, topics and
 * missions into the tables. Begin restarts the server with them and then joins a player, while one
 * test joins first to see how an older player catches up. Read, Pay and Finish wrap the calls, and
 * StoriesOf and CardOf put the statuses into one line.
 */
namespace Velmo.Server.Tests;

public sealed class StoriesTests : ServerTest
{
    /// <summary>
    /// The first three are episodes of mastnine, Visit is one of vokari. OfCard is the first story
    /// of the player's first card, and OfCard + 1 its second.
    /// </summary>
    private const int First = 50000, Second = 50001, AtRank2 = 50002, Visit = 10000, OfCard = 2;

    [Fact]
    public async Task The_first_reading_brings_its_box_and_opens_what_comes_next()
    {
        TestPlayer player = await Begin();
        // "unreleased" is open but not yet read, "can_not_read" is still closed.
        Assert.Equal("50000 unreleased, 50001 can_not_read, 50002 can_not_read, 10000 can_not_read", StoriesOf(await player.Data()));
        int jewels = Jewels(await player.Data());
        await AreRefused(player, ("a closed episode", async () => await Read(player, First + 1)), ("an episode without a price", async () => await Pay(player, "unit_story", First)));

        Assert.Equal(50, (await Read(player, First))!.obtainedResources!.Single().quantity);
        // Reading again is allowed as often as one likes, but the box comes with the first time.
        for (int i = 0; i < 2; i++) Assert.Empty((await Read(player, First))!.obtainedResources!);
        UserDataAll data = await player.Data();
        Assert.Equal(jewels + 50, Jewels(data));
        // Three readings of the same episode count as one.
        Assert.Equal(1, data.userBeginnerMissions!.Single(static own => own.beginnerMissionType == "read_unit_story_mastnine").progress);

        // The visit also waits for player rank 2, the third episode for the unit's.
        Assert.Equal("50000 already_read, 50001 unreleased, 50002 can_not_read, 10000 can_not_read", StoriesOf(data));
        // The three topics share condition 41, which has just been met, but a topic is told of
        // only when its episode is open too. The Intersect leaves out topics from the other
        // tables.
        Assert.Equal([101], data.unreadUserTopics!.Select(static own => own.topicId).Intersect([101, 102, 103]));
    }

    [Fact]
    public async Task Reading_to_the_end_counts_once_and_only_for_what_has_been_read()
    {
        TestPlayer player = await Begin();
        // Accepted by the server, but without effect, because the episode has not been read yet.
        await Finish(player, First);
        Assert.DoesNotContain((await player.Data()).userHonorMissions!, static own => own.honorMissionType == "read_story_no_skip");

        await Read(player, First);
        for (int i = 0; i < 2; i++) await Finish(player, First);
        UserDataAll data = await player.Data();
        Assert.True(data.userUnitEpisodeStatuses![0].isNotSkipped);
        // Finished twice after the reading, counted once.
        Assert.Equal(1, data.userHonorMissions!.Single(static own => own.honorMissionType == "read_story_no_skip").progress);
    }

    [Fact]
    public async Task A_cards_story_is_paid_once_read_once_and_leads_to_the_other()
    {
        TestPlayer player = await Begin();
        int coins = Coins(await player.Data());
        // The second story cannot be bought before the first one is read, whatever its price.
        await AreRefused(player, ("a story that was not paid for", async () => await Read(player, OfCard, "card_story")), ("the second story", async () => await Pay(player, "card_story", OfCard + 1)));

        Assert.Equal(700, (await Pay(player, "card_story", OfCard))!.consumedResources!.Single().quantity);
        // Paying again succeeds and takes nothing.
        Assert.Empty((await Pay(player, "card_story", OfCard))!.consumedResources!);
        // The payment releases the first story and leaves the second closed; reading the first is
        // what opens the second.
        Assert.Equal((coins - 700, "released can_not_read"), (Coins(await player.Data()), CardOf(await player.Data())));

        Assert.Single((await Read(player, OfCard, "card_story"))!.obtainedResources!);
        Assert.Empty((await Read(player, OfCard, "card_story"))!.obtainedResources!);
        UserDataAll data = await player.Data();
        Assert.Equal("already_read unreleased", CardOf(data));
        // The first story was read twice, and both missions of character 1 stand at 1.
        Assert.Equal((1, 1), (Mission("read_episode"), Mission("read_card_episode_first")));

        // Whoever has too little pays nothing.
        await AreRefused(player, ("a price that is too high", async () => await Pay(player, "card_story", OfCard + 1)));

        // Reads the data fetched after both readings, so it shows no later change.
        int Mission(string type) => data.userCharacterMissions!.Single(own => own.characterMissionType == type).progress;
    }

    [Fact]
    public async Task A_reply_that_was_lost_comes_again_with_what_it_told()
    {
        TestPlayer player = await Begin();
        string? token = player.Token;
        UserStoryResponse first = (await Read(player, First))!;
        // With the old token the call is taken for the same one and brings the 50 jewels in its
        // reply again. With a new token the list would be empty, as in the first test.
        player.Token = token;
        Assert.Equal(first.obtainedResources!.Single().quantity, (await Read(player, First))!.obtainedResources!.Single().quantity);
    }

    [Fact]
    public async Task Players_from_before_find_all_episodes_and_those_of_their_ranks_open()
    {
        TestPlayer player = await Join();
        // This player is made while the tables have no unit stories, which the rest of the test
        // depends on.
        Assert.Empty((await player.Data()).userUnitEpisodeStatuses!);
        await Restart(static tables =>
        {
            AddStories(tables);
            tables.releaseConditions = [.. tables.releaseConditions!.Select(static row =>
            {
                // Unit rank 1 is enough here instead of 2, so the episode should be open as soon
                // as the player gets it. The row comes from AddStories, which therefore has to run
                // first.
                if (row.id == 42) row.releaseConditionTypeLevel = 1;
                return row;
            })];
            // Without rows for card 2 its episodes must be null, while card 1 keeps its own.
            tables.cardEpisodes = [.. tables.cardEpisodes!.Where(static row => row.cardId != 2)];
        });
        player = Return(player);
        await player.SignIn();
        UserDataAll data = await player.Data();
        Assert.Equal("50000 unreleased, 50001 can_not_read, 50002 unreleased, 10000 can_not_read", StoriesOf(data));
        Assert.Equal([false, true], data.userCards!.Take(2).Select(static card => card.episodes is null));
        // The counterpart to the first test: episode 50002 is open, but condition 41 of its topic
        // is not met, so the topic is not told of.
        Assert.DoesNotContain(102, data.unreadUserTopics!.Select(static own => own.topicId));
    }

    /// <summary>
    /// Appends to the existing rows, except for the unit stories, which it replaces. The numbers
    /// hang together: conditions 41 to 43 are used by the episodes and topics, and box 1 is the
    /// reward of each episode.
    /// </summary>
    private static void AddStories(MaserDataAll tables)
    {
        tables.unitStories =
        [
            Story("mastnine", Episode(First, 1), Episode(Second, 41), Episode(AtRank2, 42)),
            Story("vokari", Episode(Visit, 41, and: 43)),
        ];
        tables.releaseConditions =
        [
            .. tables.releaseConditions!,
            new() { id = 41, releaseConditionType = "unit_story", releaseConditionTypeId = First },
            new() { id = 42, releaseConditionType = "unit_rank", releaseConditionTypeId = (int)UnitType.mastnine, releaseConditionTypeLevel = 2 },
            new() { id = 43, releaseConditionType = "user_rank", releaseConditionTypeLevel = 2 },
        ];
        tables.topics =
        [
            .. tables.topics!,
            Opened(101, Second), Opened(102, AtRank2), Opened(103, Visit),
        ];
        tables.resourceBoxes =
        [
            .. tables.resourceBoxes!,
            new() { id = 1, resourceBoxPurpose = MasterResourceBox.PURPOSE_EPISODE_REWARD, details = [new() { resourceType = UserResource.RESOURCE_TYPE_JEWEL, resourceQuantity = 50 }] },
        ];
        // Even ids are first parts at 700 coins, odd ids second parts at 1,000,000. The first
        // price is within a new player's means and the second is not, and the tests rely on both.
        foreach (MasterCardEpisode row in tables.cardEpisodes!)
        {
            bool isFirst = row.id % 2 == 0;
            row.costs = [new UserResource(0, UserResource.RESOURCE_TYPE_COIN, 0, isFirst ? 700 : 1_000_000)];
            row.rewardResourceBoxIds = [1];
            row.cardEpisodePartType = isFirst ? "first_part" : "second_part";
        }

        tables.beginnerMissions = [.. tables.beginnerMissions!, new() { id = 9, beginnerMissionType = "read_unit_story_mastnine", requirement = 1 }];
        tables.honorMissions = [.. tables.honorMissions!, new() { id = 9, honorMissionType = "read_story_no_skip", requirement = 1 }];
        tables.characterMissions =
        [
            .. tables.characterMissions!,
            new() { id = 91, characterId = 1, characterMissionType = "read_episode", requirement = 1 },
            new() { id = 92, characterId = 1, characterMissionType = "read_card_episode_first", requirement = 1 },
        ];
    }

    /// <summary>
    /// The condition is 41 for each topic, also where the episode itself waits for something else.
    /// That difference is what the topic checks are about.
    /// </summary>
    private static MasterTopic Opened(int id, int episode) => new() { id = id, topicType = MasterTopic.TOPICTYPE_UNIT_STORY_EPISODE, topicTypeId = episode, releaseConditionId = 41 };

    /// <summary>
    /// Writes the unit into the given episodes too, so Episode does not have to know it.
    /// </summary>
    private static MasterUnitStory Story(string unit, params MasterUnitStoryEpisode[] episodes)
    {
        foreach (MasterUnitStoryEpisode episode in episodes) episode.unit = unit;
        return new() { unit = unit, chapters = [new() { unit = unit, chapterNo = 1, episodes = episodes }] };
    }

    /// <summary>
    /// Condition 1 counts as met from the start: the first episode has it twice and is open at
    /// once. As the default for the second condition it adds nothing.
    /// </summary>
    private static MasterUnitStoryEpisode Episode(int id, int condition, int and = 1) =>
        new() { id = id, releaseConditionId = condition, andReleaseConditionId = and, rewardResourceBoxIds = [1] };

    private static string StoriesOf(UserDataAll data) => string.Join(", ", data.userUnitEpisodeStatuses!.Select(static own => $"{own.episodeId} {own.status}"));

    private static string CardOf(UserDataAll data) => string.Join(' ', data.userCards![0].episodes!.Select(static own => own.scenarioStatus));

    private static int Jewels(UserDataAll data) => data.user!.userGamedata!.chargedCurrency!.Total;

    private static int Coins(UserDataAll data) => data.user!.userGamedata!.coin;

    private static Task<UserStoryResponse?> Read(TestPlayer player, int episode, string type = "unit_story") =>
        player.Call(Endpoints.PostUserStoryAPI, null, player.Id, type, episode);

    private static Task<UserStoryCostResponse?> Pay(TestPlayer player, string type, int episode) =>
        player.Call(Endpoints.PostUserStoryCostAPI, null, player.Id, type, episode);

    /// <summary>
    /// Sends isNoSkipped as true and checks by itself that the server accepts the call. Whether it
    /// counted must be read from the player's data.
    /// </summary>
    private static async Task Finish(TestPlayer player, int episode) => Assert.NotNull(await player.Call(
        Endpoints.PatchUserHonorMissionStorySkipAPI, new() { userId = player.Id, honorMissionType = "unit_story", episodeId = episode, isNoSkipped = true }, player.Id, "unit_story", episode));

    /// <summary>
    /// The restart comes before the joining, so that the player is created with the stories already
    /// in the tables.
    /// </summary>
    private async Task<TestPlayer> Begin()
    {
        await Restart(AddStories);
        return await Join();
    }
}
