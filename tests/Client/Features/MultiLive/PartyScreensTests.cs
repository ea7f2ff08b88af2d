/*
 * Plays the screens of a party in a running game against a served room, mostly at moments when
 * something comes late, twice or not at all. A test opens a page, waits until its screen is ready,
 * and then disturbs it: it calls a handler of the matching controller, writes room properties, or
 * holds back messages with IsReceiveMessage. What follows is read from the screens, the dialogs,
 * the room or the log of server calls. Waiting comes first because the screens set the handlers
 * and build the parts that the tests reach for. Until and UntilSeen often serve as the assertion
 * themselves, since a test gets past them only when the awaited thing happens.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

public class PartyScreensTests : ServedTest
{
    /// <summary>
    /// Both the expected text and the switch that tells the test to dissolve the party.
    /// </summary>
    private const string Dissolved = "The room has closed";

    private static MultiLiveMatchingController Matching => MultiLiveMatchingController.Instance;

    private static ScreenManager Screens => ScreenManager.Instance;

    /// <summary>One dialog tells it, its button works, and nothing of the party stays behind.</summary>
    [Theory]
    [InlineData(MenuScreenType.MultiLiveMatchingRoom, "The line to the others is gone")]
    [InlineData(MenuScreenType.MultiLiveMatchingRoom, "You are no longer in the room")]
    [InlineData(MenuScreenType.MultiLiveMusicSelect, Dissolved)]
    [InlineData(MenuScreenType.MultiLiveMusicShuffle, "The line to the others is gone")]
    [InlineData(MenuScreenType.MultiLiveFinalConfirmation, Dissolved)]
    [InlineData(MenuScreenType.MultiLiveLoading, "The line to the others is gone")]
    public void A_party_that_ends_leads_back_to_the_rooms(MenuScreenType screen, string told)
    {
        using PlayedGame game = Open($"{screen}");
        // The handlers called below are dereferenced without a check, so the screen must have come
        // far enough to set them.
        game.Until(() => Screens.IsActiveScreen(screen) && Screens.GetLayerComponent<ScreenLayer>(screen)!.ScreenLayerState == ScreenLayer.State.Playing);
        Screens.Show1ButtonDialog<RoomIDCopyCompleteDialog>(); // The player was just reading something.
        // The expected text chooses how the party ends: the dissolution handler, a real
        // disconnect, or the error handler with a client timeout.
        if (told == Dissolved) Matching.OnDissolutionParty!();
        else if (told.StartsWith("You", StringComparison.Ordinal)) MultiplayManager.Instance.Disconnect(true); // Nobody on this screen wanted that.
        else Matching.OnErrorDisconnected!(MultiplayManager.Instance.CreateErrorInfo(DisconnectCause.ClientTimeout));
        game.Wait(1);
        Assert.Contains(game.FindAll<CustomText>(), text => text.Content.StartsWith(told, StringComparison.Ordinal));
        // The dialog opened above must have given way, or there would be two.
        Assert.Single(game.FindAll<DialogBase>());
        game.Tap("OK");
        game.Until(() => Screens.GetCurrentUIScreenType() == MenuScreenType.MultiRoomSelect && !Screens.IsUILayerWorking);
        game.Wait(1);
        Assert.Empty(game.FindAll<DialogBase>());
        // The countdown, the stamps and the loading screen lie over other screens, so a change of
        // the current screen alone does not prove that they have gone.
        Assert.DoesNotContain([MenuScreenType.MultiLiveCountDown, MenuScreenType.Stamp, MenuScreenType.MultiLiveLoading, screen], Screens.IsActiveScreen);
    }

    /// <summary>Their friend has gone while the question stood there.</summary>
    [Fact]
    public void A_master_who_cannot_start_can_still_go_back()
    {
        using PlayedGame game = Open("MultiLiveMatchingRoom");
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.MultiLiveMatchingRoom) && !Screens.IsUILayerWorking);
        // Opens the question whose "Start" is tapped below. The handler is called directly, so the
        // test needs no button for it.
        game.FindAll<ScreenLayerMultiLiveMatchingRoom>().Single().OnClickDecideCurrentMember();
        // A closed room lets nobody in between the question and the answer, so the master stays
        // without a party.
        MultiplayManager.Instance.CurrentRoom!.IsOpen = false; // For people of the town.
        game.Tap("Start");
        game.Wait(1);
        // A start that fails has to give the way back in the header free again.
        Assert.True(game.FindAll<ScreenLayerHeader>().Single().EnableBackUIScreen);
    }

    [Fact]
    public void The_reel_has_no_way_back_once_the_countdown_has_gone()
    {
        using PlayedGame game = Open("MultiLiveMusicShuffle");
        game.Until(static () => Screens.GetLayerComponent<ScreenLayerMultiLiveMusicShuffle>(MenuScreenType.MultiLiveMusicShuffle)?.ScreenLayerState == ScreenLayer.State.Playing);
        // The countdown is put up by hand with three seconds and taken away after one, so it is
        // hidden before it can run out and its callback plays no part.
        ScreenLayerMultiLiveCountDown.Add(3, static () => { });
        game.Wait(1);
        MultiLiveUtility.HideCountDown();
        game.Wait(1);
        // Hiding the countdown must not bring the back button back. It is looked for by the name
        // of its object.
        Assert.DoesNotContain(game.FindAll<CustomButton>(), static button => button.SceneObject.Name == "backUIScreenButton");
    }

    [Fact]
    public void The_reel_hears_nothing_more_when_it_has_gone()
    {
        using PlayedGame game = Open("MultiLiveMusicSelect");
        game.Until(static () => Screens.GetLayerComponent<ScreenLayer>(MenuScreenType.MultiLiveMusicSelect)?.ScreenLayerState == ScreenLayer.State.Playing);
        Screens.PushUIScreen(MenuScreenType.MultiLiveMusicShuffle);
        game.Until(static () => Screens.GetLayerComponent<ScreenLayer>(MenuScreenType.MultiLiveMusicShuffle)?.ScreenLayerState == ScreenLayer.State.Playing);
        (Action<string, int> tellChoice, Action tellAll) = (Matching.OnPlayerSelectMusic!, Matching.OnFixedSelectMusicAll!);
        // The handlers were taken out beforehand, because the screen may clear the controller's
        // fields as it goes. Calling them now is like a message that was already on its way.
        Screens.SceneObject.DestroyImmediate(); // As with its scene.
        tellChoice(MultiplayManager.Instance.MyPlayer.UserId, 1);
        // There is nothing to compare: the test passes if neither call throws on the destroyed
        // screen.
        tellAll();
    }

    /// <summary>All have chosen while this screen was on its way, and the room's next step is not told yet.</summary>
    [Fact]
    public void The_reel_spins_although_everybody_else_was_faster()
    {
        using PlayedGame game = Open("MultiLiveMusicSelect");
        game.Until(static () => Screens.GetLayerComponent<ScreenLayer>(MenuScreenType.MultiLiveMusicSelect)?.ScreenLayerState == ScreenLayer.State.Playing);
        // Must be in place before the flags are written. It runs as soon as the room tells that
        // all have chosen, and stops further messages there, so the reel opens without knowing the
        // room's next step.
        Matching.OnFixedSelectMusicAll = static () => MultiplayManager.Instance.IsReceiveMessage = false;
        MultiplayManager.Instance.CurrentRoom!.SetCustomProperties(new() { [MultiLiveRoomProperty.ROOM_FLAG] = MultiLiveRoomProperty.FLAG_FIXED_PARTY | MultiLiveRoomProperty.FLAG_FIXED_MUSIC_ALL });
        game.Until(static () => !MultiplayManager.Instance.IsReceiveMessage);
        Screens.PushUIScreen(MenuScreenType.MultiLiveMusicShuffle);
        game.Until(static () => Screens.GetLayerComponent<ScreenLayer>(MenuScreenType.MultiLiveMusicShuffle)?.ScreenLayerState == ScreenLayer.State.Playing);
        // The flag was set before the reel existed, so the reel has to read it from the room
        // instead of waiting for a call that has already been made.
        Assert.False(game.Sees("Somebody still chooses"));
        MultiplayManager.Instance.IsReceiveMessage = true;
    }

    /// <summary>The room still tells of the live before.</summary>
    [Fact]
    public void Whoever_comes_back_on_deck_waits_there_for_the_next_round()
    {
        using PlayedGame game = Open("MultiLiveMatchingRoom");
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.MultiLiveMatchingRoom) && !Screens.IsUILayerWorking);
        MultiplayManager.Instance.CurrentRoom!.IsOpen = false; // For people of the town.
        Screens.ChangeUIScreen(MenuScreenType.Home);
        game.Until(static () => Screens.GetCurrentUIScreenType() == MenuScreenType.Home && !Screens.IsUILayerWorking);
        // 511 sets the nine lowest bits at once, as if every stage of the last round were still
        // marked as done. The wait below relies on FLAG_LIVE_RESULT being among them.
        MultiplayManager.Instance.CurrentRoom.SetCustomProperties(new() { [MultiLiveRoomProperty.ROOM_FLAG] = 511, [MultiLiveRoomProperty.ROOM_STEP] = MultiLiveRoomProperty.RoomStepType.Result });
        MultiplayManager.Instance.MyPlayer.SetCustomProperties(new() { [MultiLivePlayerProperty.STATUS] = MultiLivePlayerProperty.Status.Result });
        // Both values must have come back before messages are stopped, or the deck would not meet
        // the old result at all.
        game.Until(static () => Matching.HasFlag(MultiLiveRoomProperty.FLAG_LIVE_RESULT) && Matching.GetPlayerStatus(MultiplayManager.Instance.MyPlayer.UserId) == MultiLivePlayerProperty.Status.Result);
        game.Wait(0.5);
        MultiplayManager.Instance.IsReceiveMessage = false; // What the deck writes comes back late.
        Screens.ChangeUIScreen(MenuScreenType.MultiLiveMatchingRoom);
        // For these 2.5 seconds the deck sees the old step, Result, although it has already asked
        // for a new round. It must not follow that step to another screen.
        game.Wait(2.5);
        MultiplayManager.Instance.IsReceiveMessage = true;
        game.Wait(0.5);
        Assert.Equal(MenuScreenType.MultiLiveMatchingRoom, Screens.GetCurrentUIScreenType());
        // Once messages flow again, the deck's own reset has to win over the leftovers.
        Assert.True(Matching.CheckRoomStep(MultiLiveRoomProperty.RoomStepType.Matching));
    }

    /// <summary>The master's game stood still just then, and the reel has landed on something by itself.</summary>
    [Fact]
    public void A_song_that_is_drawn_late_is_played_all_the_same()
    {
        using PlayedGame game = Open("MultiLiveMusicShuffle");
        game.Until(static () => Matching.HasFlag(MultiLiveRoomProperty.FLAG_FIXED_MUSIC_ALL));
        // From here on the drawn song cannot arrive, while the reel still moves on to the
        // confirmation.
        MultiplayManager.Instance.IsReceiveMessage = false;
        game.Until(static () => Screens.GetLayerComponent<ScreenLayer>(MenuScreenType.MultiLiveFinalConfirmation)?.ScreenLayerState == ScreenLayer.State.Playing);
        // The party in this test draws song 5, so its title is the one that has to turn up late.
        string title = MasterDataManager.Instance.GetMasterMusicAll(5)!.music!.title!;
        // Proves that the title was really missing, so that the last wait cannot be met by
        // something shown earlier.
        Assert.False(game.Sees(title));
        MultiplayManager.Instance.IsReceiveMessage = true;
        game.UntilSeen(title);
    }

    /// <summary>Nobody tells them any more that the result is there.</summary>
    [Fact]
    public void Whoever_ends_long_after_the_others_reports_alone()
    {
        using PlayedGame game = Open("MultiLiveResult");
        game.ForgivesErrors = true; // The server knows no such live.
        game.UntilSeen("Tap to go on");
        // The room already carries the result before the player's own screen opens, so no change
        // will announce it later.
        MultiplayManager.Instance.CurrentRoom!.SetCustomProperties(new()
        {
            [MultiLiveRoomProperty.ROOM_FLAG] = MultiLiveRoomProperty.FLAG_LIVE_RESULT, [MultiLiveRoomProperty.ROOM_STEP] = MultiLiveRoomProperty.RoomStepType.Result,
        });
        game.Until(static () => Matching.HasFlag(MultiLiveRoomProperty.FLAG_LIVE_RESULT));
        // The stored id ends up in the path of the report, which makes the awaited call
        // recognisable: multi-live/late.
        TemporaryCacheDataUtility.Save(new MultiLiveTemporaryCachePartyInfo { LiveId = "late" });
        Screens.ChangeUIScreen(MenuScreenType.Home);
        game.Until(static () => Screens.GetCurrentUIScreenType() == MenuScreenType.Home && !Screens.IsUILayerWorking);
        // Empties the log, so that only calls made after the return to the result count.
        TakeLog();
        Screens.ChangeUIScreen(MenuScreenType.MultiLiveResult);
        List<string> log = [];
        game.Until(() =>
        {
            // Each look takes the new calls out of the log, so they are gathered here and none is
            // lost between two looks.
            log.AddRange(TakeLog());
            return log.Exists(static call => call.StartsWith("PUT user/{me}/multi-live/late", StringComparison.Ordinal));
        });
    }

    /// <summary>Whoever is silent for too long is sent away.</summary>
    [Fact]
    public void The_others_hear_of_a_film_that_loads_before_the_rest()
    {
        using PlayedGame game = Open("MultiLiveLoading");
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.MultiLiveLoading));
        using OtherGame ann = Invite(game, "Ann");
        AssetBundleManager.DownloadEventHandler? tellProgress = null;
        // Stands in for the download: it keeps the first progress handler and never reports an
        // end, so the loading screen stays in the middle of its work until the test tells it of
        // progress.
        AssetBundleManager.Instance.Source = (names, progress, _, _) =>
        {
            tellProgress ??= progress;
            return names.Count;
        };
        // The screen that is already open began with the former source. Only a new one asks the
        // source set above.
        Screens.RemoveScreen(MenuScreenType.MultiLiveLoading);
        game.Wait(0.5);
        Screens.AddScreen(MenuScreenType.MultiLiveLoading);
        game.Until(() => tellProgress is not null);
        // Drops what Ann heard while the screen was opening, so the call found below must come
        // from the progress told next.
        ann.Heard.Clear();
        tellProgress!(new AssetBundleManager.DownloadInfo { AllProgress = 0.1f });
        game.Until(() => ann.Heard.Exists(static it => it.EndsWith($"calls {RemoteCallNames.LoadingProgress}", StringComparison.Ordinal)));
    }

    /// <summary>By seats. Whoever stands left of that one goes left, the others right.</summary>
    [Theory]
    [InlineData(0, "0 30 30 30 30")]
    [InlineData(2, "-30 -30 0 30 30")]
    public void Whoever_shone_gets_more_room_and_the_others_move(int best, string moves)
    {
        using PlayedGame game = Open("MultiLiveMembers");
        game.UntilSeen("Next");
        game.Wait(1);
        ScreenMultiLiveResultMemberScoreDetail page = game.FindAll<ScreenMultiLiveResultMemberScoreDetail>().Single();
        long me = UserDataManager.Instance.RegistrationId;
        // Seat 0 is the player; the others get the ids -1 to -4, which keeps the five apart.
        // Exactly one of them is marked as best.
        UserMultiLiveClearScoreResponse[] scores = [.. Enumerable.Range(0, 5).Select(seat => new UserMultiLiveClearScoreResponse { userId = seat == 0 ? me : -seat, mvpFlg = seat == best })];
        page.Setup(UserDataManager.Instance.MultiLiveBootData!, new() { user1 = scores[0], user2 = scores[1], user3 = scores[2], user4 = scores[3], user5 = scores[4] });
        page.StartScreen();
        // Goes straight to the end of the animation, so the places can be read without waiting.
        page.SetFinalDisplay();
        RectTransform[] places = [.. game.FindAll<ScreenMultiLiveResultMemberScoreDetailPlayerCell>()
            .Select(static cell => (RectTransform)cell.SceneObject.GetComponentInChildren<MultiLivePlayerCellCommonInfo>()!.Transform.Parent!)];
        // The values are sorted, so this checks how many moved each way. With seat 2 as best,
        // seats 0 and 1 go left by 30, and seats 3 and 4 go right.
        Assert.Equal(moves, string.Join(' ', places.Select(static place => (int)MathF.Round(place.AnchoredPosition.X)).Order()));
        // The best cell is 60 wider than the rest. It grows by 30 on either side, which is just
        // what its neighbours give way.
        Assert.Equal([340f, 340, 340, 340, 400], places.Select(static place => MathF.Round(place.Size.X)).Order());
    }

    /// <summary>
    /// Scores are in units of 100,000: 5, 3 and 2 make a million together, so the parts are 0.5,
    /// 0.3 and 0.2. With no points at all each part must be 0 and not the result of a division by
    /// zero.
    /// </summary>
    [Theory]
    [InlineData("5 3 2 0 0", "0.5 0.3 0.2 0 0")]
    [InlineData("0 0 0 0 0", "0 0 0 0 0")]
    public void Everybody_has_their_part_of_the_bar(string scores, string parts)
    {
        using PlayedGame game = Open("MultiLiveResult");
        game.UntilSeen("Tap to go on");
        UserDataManager.Instance.MultiLiveResultData = new MultiLiveResultData(
            new LiveScore(), isSuperFever: false, [.. scores.Split(' ').Select(static score => new LiveScore { totalScore = int.Parse(score) * 100_000 })]);
        ScreenMultiLiveResultMemberScoreSummary page = game.FindAll<ScreenMultiLiveResultMemberScoreSummary>().Single();
        page.StartScreen();
        page.SetFinalDisplay();
        // Parts are measured against the filled length and not against the whole bar, so they add
        // up to 1 however full it is.
        float filled = page.GetComponentInChildren<LiveResultScoreView>()!.Progress * 1106;
        // Inactive boxes are counted too, because somebody without points must still appear as a 0
        // in the list.
        Assert.Equal(parts, string.Join(' ', page.GetComponentsInChildren<Box>(includeInactive: true)
            .Where(static box => box.Name == "gaugePlayers").Select(box => $"{MathF.Round(box.RectTransform.Size.X / filled, 3)}")));
    }

    [Fact]
    public void The_last_five_seconds_tick_and_then_the_player_is_ready()
    {
        using PlayedGame game = Open("MultiLiveFinalConfirmation");
        // The seconds have to be asked for in falling order, since ColorAt waits for a number and
        // one that has passed does not come back.
        Color calm = ColorAt("8");
        Assert.Equal(calm, ColorAt("6"));
        Assert.NotEqual(calm, ColorAt("5"));
        string user = MultiplayManager.Instance.MyPlayer.UserId;
        // Nobody taps anything: the end of the countdown alone has to make the player ready.
        game.Until(() => Matching.GetPlayerReadyFinalStatus(user));
        // The difficulty that is selected on the screen is also the one the others get, written in
        // capitals.
        Assert.Equal(
            $"{game.FindAll<MultiLiveFinalConfirmationSelectDifficulty>().Single().Difficulty}".ToUpperInvariant(),
            MultiplayUtility.GetPlayerCustomProperties<string>(MultiplayManager.Instance.MyPlayer, MultiLivePlayerProperty.SELECT_DIFFICULTY));

        Color ColorAt(string seconds)
        {
            // The search runs anew on each check and leaves its find here, so the colour belongs
            // to the very text that showed the awaited second.
            CustomText? number = null;
            game.Until(() => (number = game.FindAll<CustomText>().FirstOrDefault(static it => it.Name == "countdownNumber"))?.Content == seconds);
            return number!.Color;
        }
    }

    /// <summary>Others can call themselves as they like.</summary>
    [Fact]
    public void No_name_works_as_markup()
    {
        const string rude = "<size=2";
        using PlayedGame game = Open("LiveTop");
        // This switch is static and would outlive the test, which is why it is reset in the
        // finally block.
        PartyPage.AreRude = true;
        try
        {
            foreach (string page in (string[])["MultiLiveMatchingRoom", "MultiLiveMusicSelect", "MultiLiveMusicShuffle", "MultiLiveFinalConfirmation"])
            {
                GalleryPages.Show(page);
                Text[] named = [];
                // Searches without the bracket, so names are found even if the bracket has been
                // replaced. At least three must be there, or the check below would pass on an
                // empty page.
                game.Until(() => (named = [.. game.FindAll<Text>().Where(static it => it.Content.Contains("size=2"))]).Length > 2);
                // A name may keep its bracket where markup is off, or lose it where markup is on.
                // Only both together fail.
                Assert.All(named, text => Assert.False(text.HasMarkup && text.Content.Contains(rude), $"{page}: {text.Name}"));
            }
        }
        finally
        {
            PartyPage.AreRude = false;
        }
    }

    [Fact]
    public void The_number_of_a_friend_is_typed_digit_by_digit()
    {
        using PlayedGame game = Open("MultiRoomSelect");
        game.UntilSeen("Open Deck");
        game.Wait(1);
        game.Tap("I have a number");
        game.Wait(0.3);
        PrivateRoomJoinDialog dialog = game.FindAll<PrivateRoomJoinDialog>().Single();
        RoomNumberPad pad = dialog.GetComponentInChildren<RoomNumberPad>()!;
        // -1 takes the last digit away: 9 is typed and removed, then three zeros follow, which
        // leaves 000.
        foreach (int digit in (int[])[9, -1, 0, 0, 0]) pad.OnClickNumerPadButton(digit);
        dialog.OnClickOK(); // Three are not enough.
        // The pad takes five digits. 7 and 2 fill it up, and 9 is dropped although it comes in the
        // same frame.
        game.Hold(0.1, Key.Digit7, Key.Digit2, Key.Digit9); // In one frame.
        // The number is kept as text, since its leading zeros count.
        Assert.Equal("00072", pad.Number);
        game.Wait(0.3);
        game.Tap("Come aboard");
        game.UntilSeen("There is no room with this number.");
    }

    [Fact]
    public void A_stamp_is_sent_with_two_taps_and_counted_once()
    {
        using PlayedGame game = Open("MultiLiveMatchingRoom");
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.Stamp));
        game.Wait(1);
        ScreenLayerStamp palette = game.FindAll<ScreenLayerStamp>().Single();
        // Single() below needs a history without stamps from before.
        StampUtility.ClearUserStampUseHistory();
        palette.OnClickButton();
        // A second click during the movement must be ignored, or the palette would close again
        // before a stamp can be chosen.
        palette.OnClickButton(); // It moves already.
        game.Wait(0.5);
        game.FindAll<StampCell>().First().OnClickCell();
        game.Wait(0.5);
        Assert.Equal(1, StampUtility.GetUserStampUseHistory().Single().useCount);
        // These two calls must simply return; an exception would fail the test.
        palette.OnReceiveStamp("4711", 1); // Nobody of the party.
        palette.OnReceiveStamp($"{UserDataManager.Instance.RegistrationId}", 99999); // No stamp.
    }

    /// <summary>The service soon has enough of them, and until then hardly one is shown.</summary>
    [Fact]
    public void A_thousand_stamps_at_once_are_no_trouble()
    {
        using PlayedGame game = Open("MultiLiveMatchingRoom");
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.Stamp));
        using OtherGame rude = Invite(game, "Rude");
        MultiplayManager.Instance.CurrentRoom!.IsOpen = false; // For people of the town.
        // The flood may begin only when the sender counts as a member, because stamps from
        // strangers are ignored anyway.
        game.Until(() => Matching.GetPartyInfo().Members!.Any(member => member.UserId == rude.Me.UserId));
        // Clears errors from joining, so that the count at the end belongs to the flood.
        game.TakeErrors();
        int shown = 0;
        // Added beside the handlers already there, so the stamps still go their usual way while
        // they are counted.
        Matching.OnReceiveStamp += (_, _) => shown++;
        // Even rounds send stamp 1, odd ones a number that no stamp has: round 3 sends -3. So 500
        // of the thousand could be shown at all.
        for (int i = 0; i < 1000; i++) rude.Call(RemoteCallNames.Stamp, CallTarget.Others, i % 2 == 0 ? 1 : -i);
        // The sender's connection has to end and the player has to be alone in the room again.
        game.Until(() => rude.Heard.Any(static it => it.StartsWith("ended", StringComparison.Ordinal)) && MultiplayManager.Instance.CurrentRoom.PlayerCount == 1);
        // At least one must get through, or the test would also pass with stamps that do not work
        // at all.
        Assert.InRange(shown, 1, 30);
        Assert.InRange(game.TakeErrors().Length, 0, 1);
        Assert.True(Screens.IsActiveScreen(MenuScreenType.MultiLiveMatchingRoom));
    }
}
