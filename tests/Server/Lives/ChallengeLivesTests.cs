/*
 * Tests challenge lives: which cards a deck takes, how characters open, how many challenges fit in
 * a day, what a result earns and what earlier accounts keep. A character has to be opened with
 * Open before Start gives the id of a live, and Clear then reports a score for that id. Start and
 * Open return null when the server refuses, and the tests rely on that. Days pass by moving Clock
 * forward, which is what renews the daily count.
 */
namespace Velmo.Server.Tests;

public sealed class ChallengeLivesTests : ServerTest
{
    private static Task<UserChallengeLiveSoloDeckResponse?> Save(TestPlayer player, int character, int? leader, int? support = null) => player.Call(
        Endpoints.PutUserChallengeLiveSoloDeckAPI, new UserChallengeLiveSoloDeck(character) { leader = leader, support1 = support }, player.Id, character);

    private static Task<UserChallengeLiveCharacterResponse?> Open(TestPlayer player, int character) =>
        player.Call(Endpoints.PostUserChallengeLiveCharacterAPI, null, player.Id, character);

    private static async Task<string?> Start(TestPlayer player, int character = 1, int? leader = 1)
    {
        var request = new UserChallengeLiveStartRequest { characterId = character, musicId = 1, musicDifficultyId = 5, musicVocalId = 3, leader = leader };
        return (await player.Call(Endpoints.PostUserChallengeLiveAPI, request, player.Id))?.userChallengeLiveId;
    }

    private static Task<UserChallengeLiveClearResponse?> Clear(TestPlayer player, string live, int score) => player.Call(
        Endpoints.PutUserChallengeLiveAPI,
        new UserChallengeLiveClearRequest { score = score, perfectCount = 100, maxCombo = 100, life = 1 },
        player.Id,
        live);

    [Fact]
    public async Task Decks_hold_own_cards_of_their_character_in_open_places()
    {
        TestPlayer player = await Join();
        // Card 1 may lead and an empty deck is accepted. The other three rows break the rules in
        // the test's name and give 400; the last one puts card 1, fine as a leader, into a support
        // place.
        foreach ((int? leader, int? support, int status) in ((int?, int?, int)[])[(1, null, 200), (null, null, 200), (2, null, 400), (21, null, 400), (null, 1, 400)])
        {
            await Save(player, 1, leader, support);
            Assert.Equal(status, player.LastStatus);
        }
    }

    [Fact]
    public async Task The_first_character_is_free_and_two_challenges_a_day()
    {
        TestPlayer player = await Join();
        // Nothing is open yet, so even the default challenge is refused.
        Assert.Null(await Start(player));
        Assert.NotNull(await Open(player, 1));
        // Opening character 1 again is answered as before, while character 2 is refused, because
        // the free choice is spent.
        Assert.NotNull(await Open(player, 1));
        Assert.Null(await Open(player, 2));
        Assert.Null(await Start(player, 2, 2));
        // Character 1 is open by now, so the missing leader is the reason for this refusal.
        Assert.Null(await Start(player, leader: null));

        // What was begun does not count: only what comes to its end, on the same day.
        string late = (await Start(player))!;
        // The live begins on one day and is cleared on the next, and it must not use up a place on
        // the second day: two more challenges go through after it, and the third start is refused.
        Clock.Now += TimeSpan.FromDays(1);
        await Clear(player, late, 100);
        for (int i = 0; i < 2; i++) await Clear(player, (await Start(player))!, 100);
        Assert.Null(await Start(player));
        Clock.Now += TimeSpan.FromDays(1);
        // The counts read 0 before anything is begun on the new day, so reading the data is enough
        // to see them renewed.
        Assert.Equal(0, (await player.Data()).userChallengeLivePlayStatuses!.Sum(played => played.playCount));
        Assert.NotNull(await Start(player));
    }

    [Fact]
    public async Task Points_climb_the_ladder_and_each_goal_pays_once()
    {
        TestPlayer player = await Join();
        await Open(player, 1);

        // Score, rank and points after it, what the stages and the goals gave.
        (int, (int, int), int, int)[] cases =
        [
            (900, (1, 500), 0, 1), (1000, (2, 500), 2, 0), (1500, (3, 250), 2, 1), (4000, (3, 350), 4 * 7, 0), (4000, (3, 450), 4 * 7, 0),
        ];
        // Stages and goals behave differently. The score of 4000 comes twice and brings 100 points
        // and 28 materials both times, while goals pay when first reached: 900 and 1500 meet one
        // each, and the other rows none.
        foreach ((int score, (int, int) stands, int materials, int goals) in cases)
        {
            // Five challenges would not fit into one day with its limit of two, so each row gets a
            // day of its own.
            Clock.Now += TimeSpan.FromDays(1);
            string live = (await Start(player))!;
            UserChallengeLiveClearResponse reply = (await Clear(player, live, score))!;
            UserChallengeLiveStageResult stage = reply.userChallengeLiveStageResult!;
            Assert.Equal(stands, (stage.afterRank, stage.afterPoint));
            Assert.Equal((materials, goals), (stage.challengeStageRewards!.Sum(gift => gift.quantity), reply.userChallengeLiveHighScoreResult!.rewards!.Length));

            UserDataAll after = await player.Data();
            // The same live is cleared again with a much higher score. The first reply must come
            // back byte for byte, and the player's data must not move.
            Assert.Equal(Kt.BinarySerializer.Serialize(reply), Kt.BinarySerializer.Serialize((await Clear(player, live, 9999))!));
            Assert.Equal(Kt.BinarySerializer.Serialize(after), Kt.BinarySerializer.Serialize(await player.Data()));
        }

        // This is the sum of five challenges. Had the repeated clears counted, the experience
        // would be higher.
        Assert.Equal((2, 15), ((await player.Data()).userCharacters![0].characterRank, (await player.Data()).userCharacters![0].totalExp));

        // The song is cleared. Its high score stays that of whole decks.
        UserMusicResult best = (await player.Data()).userMusics!.SelectMany(static own => own.userMusicDifficultyStatuses!).SelectMany(static status => status.userMusicResults!).Single();
        // Single also demands that all five challenges share one result. A hundred perfects in one
        // combo make it a full perfect, yet scores up to 4000 leave highScore at 0.
        Assert.Equal((UserMusicResult.MUSIC_PLAY_RESULT_FULL_PERFECT, 0), (best.playResult, best.highScore));
    }

    [Fact]
    public async Task A_challenge_is_no_free_live()
    {
        TestPlayer player = await Join();
        await Open(player, 1);
        string live = (await Start(player))!;
        // The id is valid, but it belongs to a challenge, so the endpoint for ordinary lives must
        // not find it.
        await player.Call(Endpoints.PutUserLiveClearTrialAPI, new() { score = 1, perfectCount = 1, maxCombo = 1, life = 1 }, player.Id, live);
        Assert.Equal(404, player.LastStatus);
    }

    /// <summary>Their conditions bore other numbers then.</summary>
    [Theory]
    [InlineData(true, 22, 1)]
    [InlineData(false, 0, 0)]
    public void Who_began_earlier_keeps_the_singers_of_challenges_or_chooses_again(bool hasSung, int condition, int choices)
    {
        MaserDataAll tables = TestTables.Create();
        UserDataAll data = NewPlayer.Create(tables, new UserRegistration());
        data.userReleaseConditions = [new() { releaseConditionId = 1 }, new() { releaseConditionId = 1052 }];
        data.userOneTimeBehaviors = [new() { oneTimeBehaviorType = nameof(OneTimeBehaviorType.challenge_live_character_force_release) }];
        data.userChallengeLivePlayStatuses = hasSung ? [new(2)] : [];
        // Catching up twice shows that it can be repeated: condition 22 is added once, not twice.
        for (int i = 0; i < 2; i++) NewPlayer.CatchUp(data, tables, 1, 0);
        Assert.Equal(hasSung ? [1, 1052, condition] : [1, 1052], data.userReleaseConditions.Select(own => own.releaseConditionId));
        // The one behavior set above stays for a player with a play status (1) and is taken away
        // from one without (0).
        Assert.Equal(choices, data.userOneTimeBehaviors.Length);
    }
}
