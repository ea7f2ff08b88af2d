/*
 * Runs whole songs of a party in a room, with other games on the same server, from loading to the
 * result screen. Enter brings in another game and decides who is master, Begin loads the song and
 * reports the player ready, and the start comes either from the player's game as master or from
 * room properties that a test sets for Ann. Seen.Start then tells that the music plays, and StepTo
 * moves on to a time in the music, in which the chart begins at Filler. What comes through the
 * server needs Wait, as it takes real time.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.MultiLivePlayerProperty;

namespace Velmo.Client.Tests;

public sealed class PartyLiveTests : PartyLiveTest
{
    /// <summary>Two and a half seconds late, in which the rooms' clock began anew: the music is there already, and the notes come as early as for the others.</summary>
    [Fact]
    public void Whoever_hears_late_of_the_start_is_where_the_others_are()
    {
        OtherGame ann = Enter("Ann", isMaster: true);
        Begin();
        // The clock of the base class passes int.MaxValue after four seconds and goes on below
        // zero. The start, 2,500 ms earlier, can thus be a large positive number, and only
        // unchecked subtraction gives the right distance.
        Wait(() => Manager.ServerTimestamp < 0);
        int start = unchecked(Manager.ServerTimestamp - 2500);
        // 64 | 128 is the flag that a master's game sets itself when it begins, as
        // The_master_begins_when_all_are_ready shows. Here Ann is master, so the test sets it for
        // her.
        ann.Room!.SetCustomProperties(new() { [MultiLiveRoomProperty.ROOM_FLAG] = 64 | 128, [MultiLiveRoomProperty.START_TIMESTAMP] = start });
        Wait(() => Seen.Start > 0);
        // The music must start at least 2.5 s in, less a little for rounding, and no further than
        // the time that has passed by now.
        Assert.InRange(Seen.Start, 2.499f, unchecked(Manager.ServerTimestamp - start) / 1000f);
        StepTo(5.8f);
        Assert.False(Live.HasBegun);
        StepTo(6.1f);
        Assert.True(Live.HasBegun);
    }

    /// <summary>The first two notes are over. They are lost, and no life with them.</summary>
    [Fact]
    public void Whoever_comes_into_a_song_that_is_played_joins_in()
    {
        OtherGame ann = Enter("Ann", isMaster: true);
        Begin();
        // 9.8 s into the music is 2.8 s into the chart, after the taps at 2 and 2.5 s.
        ann.Room!.SetCustomProperties(new()
        {
            [MultiLiveRoomProperty.ROOM_FLAG] = 64 | 128, [MultiLiveRoomProperty.START_TIMESTAMP] = unchecked(Manager.ServerTimestamp - 9800),
        });
        Wait(() => Live.HasBegun);
        using var player = new AutoPlayer(new SUS.Converter(LiveBundleBuildData.Load()).Convert(Chart), () => Live.ChartTime);
        Step(30);
        // Two are lost for certain. The last two may be lost as well if the start takes long to
        // arrive.
        Assert.InRange(Live.Score.missCount, 2, 4);
        Assert.Equal(1000, Live.Score.life);
    }

    [Fact]
    public void The_master_begins_when_all_are_ready()
    {
        // The player's game opens the room here and is its master, so it has to wait for both and
        // then set the flag.
        OtherGame ann = Enter("Ann"), bea = Enter("Bea");
        Begin();
        Step(30);
        Assert.Equal(["Ann", "Bea"], Awaited());
        Report(ann, Status.InGameLiveReady);
        Step(60);
        Assert.Equal(["Bea"], Awaited());
        Assert.Equal(0, Flag);
        Report(bea, Status.InGameLiveReady);
        Wait(() => Seen.Start > 0);
        Assert.Equal(64 | 128, Flag);
    }

    /// <summary>One who leaves is waited for no longer; one who says nothing, for twenty seconds.</summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 20)]
    public void Nobody_waits_for_ever(bool leaves, int seconds)
    {
        OtherGame ann = Enter("Ann");
        Begin();
        // Without a word from Ann, 18 s pass and nothing may have begun; the next three seconds go
        // beyond the limit of 20.
        if (leaves) ann.Leave();
        else Step((seconds - 2) * 60);
        if (!leaves) Assert.Equal(0, Flag);
        Step(3 * 60);
        Wait(() => Seen.Start > 0);
        // Ann has seat 1. If she only stays silent, the song begins without her being shown as
        // gone.
        Assert.Equal(leaves ? [1] : [], Seen.Gone);
    }

    /// <summary>The new master begins, although everybody had been ready before.</summary>
    [Fact]
    public void The_next_one_begins_when_the_master_has_left()
    {
        OtherGame ann = Enter("Ann", isMaster: true);
        Begin();
        // Gives the report of being ready time to go out while Ann is still master. No further
        // report follows that could set off the start once she has left.
        Step(60);
        ann.Leave();
        Wait(() => Seen.Start > 0);
    }

    [Fact]
    public void Praises_go_on_when_the_master_leaves_in_the_song()
    {
        OtherGame ann = Enter("Ann", isMaster: true);
        Begin();
        ann.Room!.SetCustomProperties(new() { [MultiLiveRoomProperty.ROOM_FLAG] = 64 | 128, [MultiLiveRoomProperty.START_TIMESTAMP] = Manager.ServerTimestamp });
        Wait(() => Seen.Start > 0);
        StepTo(Filler);
        using var player = new AutoPlayer(new SUS.Converter(LiveBundleBuildData.Load()).Convert(Chart), () => Live.ChartTime);
        StepTo(Filler + 2.4f);
        // The player has caught the tap at 2 s, a combo of 1 in 4 and more than a tenth. Praises
        // are drawn by the master, though, and Ann's game draws none.
        Assert.Empty(Seen.Praises);
        ann.Leave();
        Wait(() => Seen.Praises.Count > 0);
        Assert.Equal([0], Seen.Gone);
        // Ann had seat 0, so the one praised is the player on seat 1.
        Assert.Equal(1, Seen.Praises[0].Seat);
    }

    [Fact]
    public void A_song_leaves_the_results_of_all()
    {
        OtherGame ann = Enter("Ann");
        Begin();
        Report(ann, Status.InGameLiveReady);
        Wait(() => Seen.Start > 0);
        // One second into the chart, before its first tap at 2 s, so no note is lost before the
        // player begins to play below.
        StepTo(Filler + 1);
        ann.Call(RemoteCallNames.MultiLivePlayerLiveInfo, CallTarget.Others, new PlayerLiveInfo(40, 100, 800, 5000, 1000, 0, 0));
        ann.Call(RemoteCallNames.MultiLivePraiseInfo, CallTarget.Others, "1", new MultiLivePraiseInfo(2_000_000, 1, 0));
        Wait(() => Seen.Praises.Count > 0);
        // The 2,000,000 in the message is not believed. The game reckons a hundredth of the base
        // scores itself: (442,000 + 1,000) / 100 = 4,430.
        Assert.Equal([(1, 4430)], Seen.Praises);

        using var player = new AutoPlayer(new SUS.Converter(LiveBundleBuildData.Load()).Convert(Chart), () => Live.ChartTime);
        Step(14 * 60);
        MultiLiveResultData result = UserDataManager.Instance.MultiLiveResultData!;
        // 442,000 for the four notes and five praises of 4,430 make 464,150.
        Assert.Equal((464_150, 4, 1000), (result.myResult.TotalScore, result.myResult.PerfectCount, result.myResult.Life));
        Assert.Equal([464_150, 5000, 0, 0, 0], result.MemberScores.Select(member => member.myResult.TotalScore));
        Assert.Equal(("OutGame", MenuScreenType.MultiLiveResult), (Game.Scenes.ActiveName, OutGameController.BootData.BootScreenType));
    }

    [Fact]
    public void The_same_party_plays_again_and_leaves_nothing_behind()
    {
        // Ann comes and goes only to have the room opened; the player then plays alone and need
        // not wait for anybody.
        Enter("Ann").Leave();
        Wait(() => Manager.CurrentRoom!.PlayerCount == 1);
        var alive = new List<int>();
        for (int round = 0; round < 4; round++)
        {
            Begin();
            Wait(() => Seen.Start > 0);
            Step(20 * 60);
            Assert.Equal("OutGame", Game.Scenes.ActiveName);
            // The room outlives the song. With the old flag and status, the next round would look
            // as if it were ready and begun, so both must be back from the server before it loads.
            Manager.CurrentRoom!.SetCustomProperties(new() { [MultiLiveRoomProperty.ROOM_FLAG] = 0 });
            Manager.MyPlayer.SetCustomProperties(new() { [STATUS] = Status.None });
            Wait(() => Flag == 0 && !Live.IsReady);
            alive.Add(Game.Hooks.Count);
        }

        // The first round may leave hooks that stay for good, so only the later rounds must agree
        // in their number.
        Assert.Single(alive.Skip(1).Distinct());
    }

    /// <summary>Without a word, as when a cable is pulled.</summary>
    [Theory]
    [InlineData("loading")]
    [InlineData("waiting")]
    [InlineData("playing")]
    public void A_lost_line_ends_in_one_message_and_the_way_home(string moment)
    {
        using var relay = new Relay(Server.Address);
        // Must come before Enter, which connects, or the line would not run through the relay that
        // is cut.
        PlayAt(relay.Address);
        OtherGame ann = Enter("Ann");
        if (moment == "loading")
        {
            // Begin would wait until the song is ready; this stops in the middle of loading, while
            // the time scale is still changed.
            BeginToLoad();
            Step(5);
            Assert.NotEqual(1, Time.TimeScale);
        }
        else Begin();
        if (moment == "playing")
        {
            Report(ann, Status.InGameLiveReady);
            Wait(() => Seen.Start > 0);
            StepTo(Filler);
        }

        relay.Cut();
        Wait(() => !Manager.IsConnected);
        Step(30);
        Common1ButtonDialog dialog = Assert.Single(Open());
        // Exactly one dialog may be open, and the time scale must be back at 1, or the game would
        // stay at the speed of the loading.
        Assert.Equal(("WORD_DISCONNECT", 1), (dialog.TitleKey, Time.TimeScale));
        dialog.OnClickOK();
        Step(30);
        Assert.Equal(("OutGame", MenuScreenType.Home), (Game.Scenes.ActiveName, OutGameController.BootData.BootScreenType));
        Assert.Null(UserDataManager.Instance.MultiLiveResultData);
    }

    /// <summary>The song goes on: two notes are lost, and no life with them. After more than ten seconds the party is.</summary>
    [Theory]
    [InlineData(2.8, 2)]
    [InlineData(11, null)]
    public void A_minimised_window_loses_notes(double seconds, int? missed)
    {
        OtherGame ann = Enter("Ann");
        Begin();
        Report(ann, Status.InGameLiveReady);
        Wait(() => Seen.Start > 0);
        StepTo(Filler);
        Minimise(seconds);
        Step(10);
        // 2.8 s from the beginning of the chart cover the taps at 2 and 2.5 s, but not the one at
        // 3 s. After 11 s the line is lost and the dialog is there instead.
        if (missed is { } count) Assert.Equal((count, 1000), (Live.Score.missCount, Live.Score.life));
        else Assert.Single(Open());
    }

    /// <summary>Its last note and the music's end have passed unseen.</summary>
    [Fact]
    public void A_song_that_ends_behind_a_minimised_window_has_a_result()
    {
        OtherGame ann = Enter("Ann");
        Begin();
        Report(ann, Status.InGameLiveReady);
        Wait(() => Seen.Start > 0);
        StepTo(Filler + 3);
        // The music goes from 10 s to 16 s and so past its end at 14 s; the last tap was at 10.5
        // s.
        Minimise(seconds: 6);
        Step(8 * 60);
        Assert.NotNull(UserDataManager.Instance.MultiLiveResultData);
        Assert.Equal(MenuScreenType.MultiLiveResult, OutGameController.BootData.BootScreenType);
    }

    /// <summary>Figures go out once a second; between two of them there is nothing to clear away.</summary>
    [Fact]
    public void A_running_song_allocates_nothing_between_two_messages()
    {
        Enter("Ann").Leave();
        Wait(() => Manager.CurrentRoom!.PlayerCount == 1);
        Begin();
        Wait(() => Seen.Start > 0);
        StepTo(Filler);
        using var player = new AutoPlayer(new SUS.Converter(LiveBundleBuildData.Load()).Convert(Chart), () => Live.ChartTime);
        var frames = new List<long>();
        for (int i = 0; i < 4 * 60; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Step();
            // The difference is taken before Add runs, so a list that grows is not counted as
            // garbage of the song.
            frames.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }

        // The lines of the room service answer in their own time.
        Assert.Equal(0, frames.Order().ElementAt(frames.Count / 2));
        Assert.InRange(frames.Count(static bytes => bytes > 0), 0, 40);
    }

    /// <summary>The others play on, whatever somebody has said about themselves.</summary>
    [Fact]
    public void A_party_with_nonsense_in_it_is_played()
    {
        Enter("Ann");
        Twist = party =>
        {
            // Begin calls this before the song loads. The longer array must be in place before the
            // ref below is taken, or the changes would go into the old one.
            party.Members = [.. party.Members!, .. Enumerable.Range(5, 45).Select(static i => new MultiLivePartyMember { Index = i * 1000, ActorNum = i, UserId = $"nobody {i}" })];
            ref MultiLivePartyMember ann = ref party.Members[1];
            (ann.CardId, ann.CardSkillLv, ann.UserName, ann.Index) = (-7, 99, string.Concat(Enumerable.Repeat("<size=200>", 1000)), 77);
            (ann.SubCardIds, ann.SubCardSkillLv, ann.SubCardImages) = ([int.MaxValue, 1], [5], null);
        };
        Begin();
        // Ann never reports that she is ready, so the twenty seconds of waiting have to pass.
        Step(20 * 60);
        Wait(() => Seen.Start > 0);
        StepTo(Filler + 3);
        Assert.True(Live.HasBegun);
        // The party is cut back to five seats, and the index that Ann claimed, 77, gives way to
        // her real seat.
        Assert.Equal((5, 1), (UserDataManager.Instance.MultiLiveBootData!.MultiLivePartyInfo.Members!.Length, UserDataManager.Instance.MultiLiveBootData.MultiLivePartyInfo.Members[1].Index));
    }

    private static IEnumerable<string> Awaited() => Assert.IsType<MultiLiveWaitingDialog>(Assert.Single(Open())).SceneObject
        .GetComponentsInChildren<Text>().Where(static text => text.Name == "memberName").Select(static text => text.Content);

    /// <summary>
    /// Dialogs in a state after Show do not count, so one that is on its way out does not disturb a
    /// test that expects a single one.
    /// </summary>
    private static Common1ButtonDialog[] Open() =>
        [.. ScreenManager.Instance.SceneObject.GetComponentsInChildren<Common1ButtonDialog>().Where(static dialog => dialog.CurrentState <= DialogState.Show)];
}
