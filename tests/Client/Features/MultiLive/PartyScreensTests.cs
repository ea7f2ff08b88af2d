using Velmo.Multiplay;

namespace Velmo.Client.Tests;

public class PartyScreensTests : ServedTest
{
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
        game.Until(() => Screens.IsActiveScreen(screen) && Screens.GetLayerComponent<ScreenLayer>(screen)!.ScreenLayerState == ScreenLayer.State.Playing);
        Screens.Show1ButtonDialog<RoomIDCopyCompleteDialog>(); // The player was just reading something.
        if (told == Dissolved) Matching.OnDissolutionParty!();
        else if (told.StartsWith("You", StringComparison.Ordinal)) MultiplayManager.Instance.Disconnect(true); // Nobody on this screen wanted that.
        else Matching.OnErrorDisconnected!(MultiplayManager.Instance.CreateErrorInfo(DisconnectCause.ClientTimeout));
        game.Wait(1);
        Assert.Contains(game.FindAll<CustomText>(), text => text.Content.StartsWith(told, StringComparison.Ordinal));
        Assert.Single(game.FindAll<DialogBase>());
        game.Tap("OK");
        game.Until(() => Screens.GetCurrentUIScreenType() == MenuScreenType.MultiRoomSelect && !Screens.IsUILayerWorking);
        game.Wait(1);
        Assert.Empty(game.FindAll<DialogBase>());
        Assert.DoesNotContain([MenuScreenType.MultiLiveCountDown, MenuScreenType.Stamp, MenuScreenType.MultiLiveLoading, screen], Screens.IsActiveScreen);
    }

    [Fact]
    public void The_reel_has_no_way_back_once_the_countdown_has_gone()
    {
        using PlayedGame game = Open("MultiLiveMusicShuffle");
        game.Until(static () => Screens.GetLayerComponent<ScreenLayerMultiLiveMusicShuffle>(MenuScreenType.MultiLiveMusicShuffle)?.ScreenLayerState == ScreenLayer.State.Playing);
        ScreenLayerMultiLiveCountDown.Add(3, static () => { });
        game.Wait(1);
        MultiLiveUtility.HideCountDown();
        game.Wait(1);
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
        Screens.SceneObject.DestroyImmediate(); // As with its scene.
        tellChoice(MultiplayManager.Instance.MyPlayer.UserId, 1);
        tellAll();
    }

    /// <summary>All have chosen while this screen was on its way, and the room's next step is not told yet.</summary>
    [Fact]
    public void The_reel_spins_although_everybody_else_was_faster()
    {
        using PlayedGame game = Open("MultiLiveMusicSelect");
        game.Until(static () => Screens.GetLayerComponent<ScreenLayer>(MenuScreenType.MultiLiveMusicSelect)?.ScreenLayerState == ScreenLayer.State.Playing);
        Matching.OnFixedSelectMusicAll = static () => MultiplayManager.Instance.IsReceiveMessage = false;
        MultiplayManager.Instance.CurrentRoom!.SetCustomProperties(new() { [MultiLiveRoomProperty.ROOM_FLAG] = MultiLiveRoomProperty.FLAG_FIXED_PARTY | MultiLiveRoomProperty.FLAG_FIXED_MUSIC_ALL });
        game.Until(static () => !MultiplayManager.Instance.IsReceiveMessage);
        Screens.PushUIScreen(MenuScreenType.MultiLiveMusicShuffle);
        game.Until(static () => Screens.GetLayerComponent<ScreenLayer>(MenuScreenType.MultiLiveMusicShuffle)?.ScreenLayerState == ScreenLayer.State.Playing);
        Assert.False(game.Sees("Somebody still chooses"));
        MultiplayManager.Instance.IsReceiveMessage = true;
    }

    /// <summary>Nobody tells them any more that the result is there.</summary>
    [Fact]
    public void Whoever_ends_long_after_the_others_reports_alone()
    {
        using PlayedGame game = Open("MultiLiveResult");
        game.ForgivesErrors = true; // The server knows no such live.
        game.UntilSeen("Tap to go on");
        MultiplayManager.Instance.CurrentRoom!.SetCustomProperties(new()
        {
            [MultiLiveRoomProperty.ROOM_FLAG] = MultiLiveRoomProperty.FLAG_LIVE_RESULT, [MultiLiveRoomProperty.ROOM_STEP] = MultiLiveRoomProperty.RoomStepType.Result,
        });
        game.Until(static () => Matching.HasFlag(MultiLiveRoomProperty.FLAG_LIVE_RESULT));
        TemporaryCacheDataUtility.Save(new MultiLiveTemporaryCachePartyInfo { LiveId = "late" });
        Screens.ChangeUIScreen(MenuScreenType.Home);
        game.Until(static () => Screens.GetCurrentUIScreenType() == MenuScreenType.Home && !Screens.IsUILayerWorking);
        TakeLog();
        Screens.ChangeUIScreen(MenuScreenType.MultiLiveResult);
        List<string> log = [];
        game.Until(() =>
        {
            log.AddRange(TakeLog());
            return log.Exists(static call => call.StartsWith("PUT user/{me}/multi-live/late", StringComparison.Ordinal));
        });
    }

    /// <summary>The third of five. The page before has shown whose part of the score is whose.</summary>
    [Fact]
    public void Whoever_shone_gets_more_room_and_the_others_move()
    {
        using PlayedGame game = Open("MultiLiveMembers");
        game.UntilSeen("Next");
        game.Wait(1);
        RectTransform[] places = [.. game.FindAll<ScreenMultiLiveResultMemberScoreDetailPlayerCell>()
            .Select(static cell => (RectTransform)cell.SceneObject.GetComponentInChildren<MultiLivePlayerCellCommonInfo>()!.Transform.Parent!)];
        Assert.Equal([-30f, -30, 0, 30, 30], places.Select(static place => MathF.Round(place.AnchoredPosition.X)).Order());
        Assert.Equal([340f, 340, 340, 340, 400], places.Select(static place => MathF.Round(place.Size.X)).Order());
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
        foreach (int digit in (int[])[9, -1, 0, 0, 0]) pad.OnClickNumerPadButton(digit);
        dialog.OnClickOK(); // Three are not enough.
        game.Hold(0.1, Key.Digit7, Key.Digit2, Key.Digit9); // In one frame.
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
        StampUtility.ClearUserStampUseHistory();
        palette.OnClickButton();
        palette.OnClickButton(); // It moves already.
        game.Wait(0.5);
        game.FindAll<StampCell>().First().OnClickCell();
        game.Wait(0.5);
        Assert.Equal(1, StampUtility.GetUserStampUseHistory().Single().useCount);
        palette.OnReceiveStamp("4711", 1); // Nobody of the party.
        palette.OnReceiveStamp($"{UserDataManager.Instance.RegistrationId}", 99999); // No stamp.
    }
}
