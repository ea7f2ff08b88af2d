/*
 * Plays the solo challenge live against a test server, from the choice of a singer to the result
 * and its stage points. Tests open a screen, wait for its texts and tap, then compare texts, the
 * player's data or the logged server calls. Faults makes a chosen call fail, and TakeLog hands
 * over the calls logged since it was last asked, so it must be emptied before the step to be
 * measured. Other tests put one template on the UI layer and run its routine until a flag reports
 * the end. Screens and Player are singletons shared with the running game.
 */
using System.Collections;
using Velmo.Server;

namespace Velmo.Client.Tests;

public class ChallengeLiveTests : ServedTest
{
    /// <summary>
    /// These are compared with whole log entries, in which the player's own id reads {me}. The
    /// fault patterns below use * in its place, so the two forms cannot be swapped. 21 is the
    /// singer who is chosen.
    /// </summary>
    private const string Save = "PUT user/{me}/challenge-live-solo-deck/21", Release = "POST user/{me}/challenge-live-character/21";
    private const string Begin = "POST user/{me}/challenge-live/solo";

    private static ScreenManager Screens => ScreenManager.Instance;

    private static UserDataManager Player => UserDataManager.Instance;

    /// <summary>One call fails and the player gives up. The next press sends only what is still missing.</summary>
    [Theory]
    [InlineData("PUT user/*/challenge-live-solo-deck/*", 1)]
    [InlineData("POST user/*/challenge-live-character/*", 2)]
    [InlineData("POST user/*/challenge-live/solo", 3)]
    public void The_first_challenge_saves_its_deck_and_opens_its_singer_and_the_next_only_begins(string failing, int place)
    {
        // In the order in which they must be sent. With place 2 the first press logs Save and
        // Release, the failed call included, and the second logs Release and Begin. What has
        // succeeded is not sent again, and the call that failed is.
        string[] calls = [Save, Release, Begin];
        using PlayedGame game = Open("ChallengeLiveCharacterSelect", player: "new");
        game.WalkTo("Your first challenger?", [("Ada", "Ada"), ("How it works", "Next"), ("How it works", "Close")]);
        game.Wait(0.3);
        game.Tap("OK");
        game.UntilSeen("On stage with you");
        game.Wait(1);
        game.Tap("Choose");
        game.UntilSeen("Ready?");
        game.Wait(1);
        ApplicationLocalSettings.Change(static settings => settings.SkipNoteSpeedDialog = false);
        // Drops what the way here has logged, so that the comparison below starts with the first
        // press.
        TakeLog();

        Faults.Set(failing, new Fault { Status = 500, Times = 1 });
        PressTwice(game);
        game.UntilSeen("The server has lost its rhythm");
        game.Wait(0.3);
        game.Tap("Cancel");
        Assert.Equal(calls[..place], TakeChanges());

        // After Cancel the same screen is still there, and it must remember which steps the server
        // has accepted.
        PressTwice(game);
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.LiveLoading));
        Assert.Equal(calls[(place - 1)..], TakeChanges());
        // The boost kept from before the live equals the current one, which shows that none was
        // spent.
        Assert.Equal((21, Player.CurrentBoost), (Player.ChallengeLiveBootData!.CharacterId, Player.LiveBeforeBoost)); // It takes no boosts.
        Assert.NotEmpty(Player.ChallengeLiveBootData.UserLiveId);
        game.TakeErrors();
    }

    [Fact]
    public void Nobody_opens_a_singer_without_a_card()
    {
        using PlayedGame game = Open("ChallengeLiveCharacterSelect", player: "new");
        game.UntilSeen("Ada");
        game.ReadHelp();
        // Takes the cards of singer 21 out of the player's list in memory, while the screen is
        // already open. The tap on Ada below must therefore look at the present list.
        Player.CardList!.userCards = [.. Player.CardList.userCards!.Where(static card => MasterDataManager.Instance.GetMasterCard(card.cardId)!.characterId != 21)];
        // Counts singers, not cards, since several cards may belong to one. The message leaves
        // four of them out of its number: with 9 others it ends in "and 5 more".
        int others = Player.CardList.userCards.Select(static card => MasterDataManager.Instance.GetMasterCard(card.cardId)!.characterId).Distinct().Count();
        game.Tap("Ada");
        game.UntilSeen("You have no card of Ada yet.");
        Assert.Contains(game.Texts, text => text.EndsWith($" and {others - 4} more", StringComparison.Ordinal));
    }

    /// <summary>The line breaks after the server has counted the live; asked again, it counts nothing twice.</summary>
    [Fact]
    public void A_challenge_leads_to_the_next_stage_and_back_to_the_menu()
    {
        using PlayedGame game = Open("ChallengeLiveResult");
        // Both are read before the result is sent, because they are the base for the two
        // comparisons at the end.
        int left = ChallengeLiveUtility.GetRemainingCount(), rank = StageOf(1).rank;
        // The one cut answer forces a second request for the same live. A live counted twice would
        // lower the remaining count by 2 instead of 1.
        Faults.Set("PUT user/*/challenge-live/solo/*", new Fault { CutsAfter = 0, Times = 1 });
        game.GoOnTo("Next stage!");
        game.GoOnTo("Choose your stage");
        Assert.Equal(rank + 1, StageOf(1).rank);
        Assert.Equal(left - 1, ChallengeLiveUtility.GetRemainingCount());
        game.TakeErrors();
    }

    /// <summary>Stages 1 and 2 need 1,000 and 1,250 points. After 20 nothing comes for somebody without an extra stage.</summary>
    [Fact]
    public void Points_run_up_through_the_stages_and_end_with_the_last()
    {
        using PlayedGame game = Open("ChallengeLiveMusicSelect", player: "new");
        const int character = 2;
        var gauge = Templates.Create<ChallengeLiveStageGauge>(Screens.GetLayerObject(DisplayLayerType.Layer_UI));
        // Points from and to are counted from the start of the given rank. From 800 to 1500 in
        // stage 1 passes 1,000 and ends in stage 2 with 500. A start of 1150 already lies in stage
        // 2, and 2250 is exactly 1,000 + 1,250, so it ends at 0 in stage 3. Rank 20 stops at 5750
        // however many points follow, and rank 99 stays where it is.
        foreach ((int rank, int from, int to, int endRank, int endPoint) in ((int, int, int, int, int)[])
            [(1, 0, 700, 1, 700), (1, 800, 1500, 2, 500), (1, 800, 1150, 2, 150), (1, 1150, 1500, 2, 500), (1, 0, 2250, 3, 0), (20, 0, 99_999, 20, 5750), (99, 0, 500, 99, 500)])
        {
            // Declared inside the loop, so every case has its own flag and cannot be ended by the
            // one before.
            bool isOver = false;
            gauge.StartRoutine(Run());
            game.Until(() => isOver);
            Assert.Equal((endRank, endPoint), (gauge.CurrentRank, gauge.CurrentPoint));
            // The last stop is the full target even where the gauge itself halts earlier, as with
            // 99,999 in rank 20.
            Assert.Equal(to, ChallengeLiveStages.FindStops(character, rank, from, to).Last());

            // Wraps the count so that its end can be seen from outside: the flag is set once
            // Countup has run to its end, and the gauge is not compared before that.
            IEnumerator Run()
            {
                yield return gauge.Countup(0.5f, character, rank, from, to);
                isOver = true;
            }
        }

        var badge = Templates.Create<ChallengeLiveStageBadge>(Screens.GetLayerObject(DisplayLayerType.Layer_UI));
        // Stages 10 and 11 lie on the two sides of a change of plate. Stage 21 appears twice
        // because the extra flag alone turns plate 4 into plate 5 and adds the "EX" text.
        foreach ((int stage, bool isExtra, int plate) in ((int, bool, int)[])[(10, false, 1), (11, false, 2), (16, false, 3), (21, false, 4), (21, true, 5)])
        {
            // One badge is set up again for every case, so nothing of the previous stage may
            // remain on it.
            badge.Setup(stage, isExtra);
            Assert.Equal($"frame_stage_{plate}_small", badge.GetComponentsInChildren<CustomImage>().First().SpriteName);
            Assert.Equal(isExtra, badge.GetComponentsInChildren<CustomText>().Any(static text => text.Content == "EX"));
        }
    }

    /// <summary>Its number stays, but what it gives is told each time.</summary>
    [Fact]
    public void An_extra_stage_begins_again_and_tells_what_it_gave()
    {
        using PlayedGame game = Open("ChallengeLiveMusicSelect");
        const int character = 6;
        Player.ChallengeLiveBootData = new ChallengeLiveBootData(1, nameof(MusicDifficulty.expert), 1, character, [6]);
        var panel = Templates.Create<LiveResultChallengePointPanel>(Screens.GetLayerObject(DisplayLayerType.Layer_UI));
        // The rank is 21 before and after, so it does not show that a stage was completed. The
        // points do: 5500 + 1000 makes 6500, and with 500 left over 6000 went into the stage.
        panel.SetData(new UserChallengeLiveClearResponse
        {
            userChallengeLiveStageResult = new UserChallengeLiveStageResult
            {
                beforeRank = 21, beforePoint = 5500, addPoint = 1000, afterRank = 21, afterPoint = 500,
                challengeStageRewards = [new UserResource(16, UserResource.RESOURCE_TYPE_MATERIAL, 0, 1)],
                characterExpResult = new UpdateExpResult { beforeLevel = 1, afterLevel = 1, beforeTotalExp = 1, afterTotalExp = 3 },
            },
        });
        panel.Initialize();
        bool isOver = false;
        panel.StartRoutine(Run());
        game.UntilSeen("Extra stage complete!");
        // An extra stage is told within the panel, so the screen for a new stage must not have
        // opened.
        Assert.False(Screens.IsActiveScreen(MenuScreenType.ChallengeLiveStageUp));
        // The condition also acts: it closes whatever waits for an OK while the panel plays.
        // Without these taps Play could wait for the player and the flag would never be set.
        game.Until(() =>
        {
            if (game.Sees("OK")) game.Tap("OK");
            return isOver;
        });

        IEnumerator Run()
        {
            yield return panel.Play();
            isOver = true;
        }
    }

    /// <summary>Whoever has no card of a character finds an empty team, which titles do not strengthen.</summary>
    [Fact]
    public void An_empty_team_has_no_power()
    {
        using PlayedGame game = Open("ChallengeLiveMusicSelect");
        // Looks for a singer of the challenge for whom the player owns no card. First throws if
        // there is none, so the test cannot pass with a filled team by mistake.
        int character = MasterDataManager.Instance.GetMasterChallengeLiveCharacterMap()!.Keys
            .First(static id => Player.CardMap!.Keys.All(card => MasterDataManager.Instance.GetMasterCard(card)!.characterId != id));
        var team = Templates.Create<ChallengeLiveFinalConfirmDeckView>(Screens.GetLayerObject(DisplayLayerType.Layer_UI));
        team.Setup(new ChallengeLiveFinalConfirmDeckView.DeckData(new UserChallengeLiveSoloDeck(character)));
        // Makes sure that the player has titles that add power. If the bonus were 0, a total of
        // "0" would not show that an empty team goes without it.
        Assert.NotEqual(0, HonorUtility.GetTotalPowerBuff());
        Assert.Equal("0", team.GetComponentsInChildren<CustomText>().Single(static text => text.SceneObject.Name == "totalPowerText").Content);
    }

    /// <summary>
    /// Waits for the beginning of the heading first and compares the whole text afterwards, so a
    /// missing or wrong name fails on the last line and not in the wait.
    /// </summary>
    [Fact]
    public void The_rewards_are_headed_by_the_name_of_their_singer()
    {
        using PlayedGame game = Open("ChallengeLiveRewardConfirmDialog");
        game.UntilSeen("High scores with");
        game.Wait(0.2);
        Assert.Contains("High scores with Sanna Brook", game.Texts);
    }

    private static UserChallengeLiveSoloStage StageOf(int character) => Player.GetCurrentChallengeLiveSoloStages(character)!;

    /// <summary>
    /// Calls the handler twice with nothing in between, as a hasty double tap would. The expected
    /// lists hold each call once, so the second press must have no effect while the first is at
    /// work.
    /// </summary>
    private static void PressTwice(PlayedGame game)
    {
        ScreenLayerChallengeLiveFinalConfirm check = game.FindAll<ScreenLayerChallengeLiveFinalConfirm>().Single();
        check.OnClickDecide();
        check.OnClickDecide();
    }

    /// <summary>
    /// Leaves out reading calls, whose number and order do not matter here, and empties the log as
    /// it goes.
    /// </summary>
    private string[] TakeChanges() => [.. TakeLog().Where(static call => !call.StartsWith("GET"))];
}
