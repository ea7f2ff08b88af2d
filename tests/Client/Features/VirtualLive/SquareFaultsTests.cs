/*
 * Comes to the square and then breaks one thing beside it: a call to the server, a file, or an
 * entry of the loaded master data. Faults.Set decides how the server answers matching calls from
 * then on, so it precedes the step that makes the call. The tests then go on through the screens
 * as a user would and check that the rest still works. ComeToSquare brings the game to a loaded
 * avatar; the tests about posters open the menu instead.
 */
using Velmo.Multiplay;
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>Something fails or is missing beside the ring. The rest is there, and so is the way back.</summary>
[Trait(SharedTests.Lasts, "long")]
public sealed class SquareFaultsTests : ServedTest
{
    /// <summary>During the last song.</summary>
    public SquareFaultsTests() => ComeBeforeConcert(-10 * 60);

    private static ScreenManager Screens => ScreenManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    [Theory]
    [InlineData(MenuScreenType.VirtualLiveCheerRanking, "GET user/*/virtual-live/ranking*", 500)]
    [InlineData(MenuScreenType.VirtualLiveCheerRanking, "GET user/*/virtual-live/ranking*", 403)]
    [InlineData(MenuScreenType.OtherProfile, "GET user/*/profile*", 500)]
    public void Whoever_gives_up_a_call_is_back_on_the_square(MenuScreenType screen, string call, int status)
    {
        using PlayedGame game = ComeToSquare();
        Faults.Set(call, new Fault { Status = status });
        // The screens opened here take whose page to show from this field, so it is set before the
        // push.
        Screens.BootArgObject = User.GamedataId;
        Screens.PushUIScreen(screen);
        game.Until(static () => Screens.HasDialog());
        game.AnswerDialogs("Cancel", "OK");

        // Giving up may already have closed the screen. Only if it is still there does the way
        // back need Escape.
        if (Screens.GetCurrentUIScreenType() == screen) game.Press(Key.Escape);
        game.Until(static () => Screens.GetCurrentUIScreenType() == MenuScreenType.VirtualLiveLobby);
        game.Wait(1);
        IVirtualLivePlayer me = VirtualLivePlayerManager.Instance!.MyPlayer!;
        Vector3 before = me.Transform.Position;
        game.Hold(0.5, Key.Left);
        // The right screen type alone is not enough: walking shows that the square takes keys
        // again.
        Assert.True(Vector3.Distance(before, me.Transform.Position) > 0.5f);
    }

    /// <summary>An offer that holds nothing, a hat whose file breaks off, and no light that is the favourite.</summary>
    [Fact]
    public void The_stall_sells_what_is_whole()
    {
        using PlayedGame game = ComeToSquare();
        // Sorted by seq, so that the first one is a definite offer. These are the objects of the
        // loaded master data themselves, and changing one changes what the stall reads.
        MasterVirtualShopItem[] hats = [.. User.GetVirtualLiveShops()!.SelectMany(static it => it.userVirtualShopItems!).Select(static it => MasterDataManager.Instance.GetMasterVirtualShopItem(it.virtualShopItemId)!)
            .Where(static it => it.VirualShopItemType == VirualShopItemType.accessory).OrderBy(static it => it.seq)];
        // No box has this number, so the offer holds nothing and must be left out. This is done
        // before the stall is opened and builds its list.
        hats[0].resourceBoxId = -1;
        foreach (UserPenlight light in User.Penlights!) light.favoriteFlg = false;
        game.TapAt(Canvas.PlaceOf(game.FindAll<VirtualLiveLobbyIconView>().Single(static it => it.SceneObject.Name == nameof(VirtualLiveLobbyIcon.IconType.Shop)).RectTransform));
        game.UntilSeen("Nothing chosen");
        game.Wait(1);
        game.Tap("Hats and more");
        game.Wait(0.5);
        // Several lists are on the screen. The one with shop cells in it is meant, and it lacks
        // just the empty offer.
        Assert.Equal(hats.Length - 1, game.FindAll<ListView>().Single(static it => it.GetComponentsInChildren<VirtualLiveShopCell>().Count > 0).DataNum);

        Faults.Set("GET *avatar_accessory*", new Fault { CutsAfter = 100 });
        // Two hats that are not ticked yet: the first gets the broken file, the second is to be
        // bought after it.
        AvatarCell[] open = [.. game.FindAll<AvatarCell>().Where(static it => !it.Data.IsTicked).Take(2)];
        game.TapAt(Canvas.PlaceOf((RectTransform)open[0].Transform));
        game.Wait(2);
        // Zero times ends the fault, so the second hat arrives whole.
        Faults.Set("GET *avatar_accessory*", new Fault { Times = 0 });
        game.AnswerDialogs("Cancel", "OK");

        game.TapAt(Canvas.PlaceOf((RectTransform)open[1].Transform));
        // The failed hat must not remain the chosen one: name and price now belong to the second.
        game.UntilSeen(open[1].Data.Name);
        game.Wait(0.5);
        game.Tap("Buy");
        game.UntilSeen("Pay with stage coins");
    }

    [Fact]
    public void A_concert_without_a_performance_has_no_poster()
    {
        using PlayedGame game = Open("LiveTop");
        MasterVirtualLive[] concerts = [.. MasterDataManager.Instance.GetMasterVirtualLiveMap()!.Values];
        // An empty list here and null further down: both have to count as no performance.
        concerts[0].virtualLiveSchedules = [];
        Screens.PushUIScreen(MenuScreenType.VirtualLiveSelect);
        game.UntilSeen("Plenty of room");
        Assert.Equal(concerts.Skip(1), game.FindAll<VirtualLiveSelectView>().Single().Lives.Select(static it => it.Live));
        foreach (MasterVirtualLive concert in concerts) concert.virtualLiveSchedules = null;
        game.UntilSeen(WordingManager.Get("MSG_NO_CONCERTS")); // With the next minute.
        game.Press(Key.Enter); // There is nowhere to go.
        game.Wait(0.5);
    }

    [Fact]
    public void A_chosen_evening_stays_chosen_until_it_is_over_and_then_comes_the_next()
    {
        // Replaces the time set by the constructor, since here the concerts still have to come.
        ComeBeforeConcert(25 * 60);
        using PlayedGame game = Open("LiveTop");
        Screens.PushUIScreen(MenuScreenType.VirtualLiveSelect);
        game.UntilSeen("Plenty of room");
        VirtualLiveSelectView posters = game.FindAll<VirtualLiveSelectView>().Single();
        // The second poster is chosen on purpose. Were the first one chosen, a choice lost at the
        // renewal would not show.
        VirtualLiveSelectData.Setting next = posters.Lives[0], later = posters.Lives[1];
        game.Tap(later.Live.name!);
        game.Wait(61); // All posters are hung anew each minute.
        Assert.Equal(later, posters.Chosen);

        // Takes away the chosen performance and all before it, as if they were over. Only later
        // ones of the same concert remain.
        later.Live.virtualLiveSchedules = [.. later.Live.virtualLiveSchedules!.Where(it => it.startAt > later.Schedule.startAt)];
        game.Wait(61);
        // The choice goes to the first poster and not to a later evening of the same concert.
        Assert.Equal(next, posters.Chosen);
    }

    /// <summary>The line broke in the hall, say, and the last song was over before it came back.</summary>
    [Fact]
    public void Whoever_missed_the_end_of_a_concert_tells_it_from_the_square_once()
    {
        using PlayedGame game = ComeToSquare();
        var room = (VirtualLiveMatchingController)VirtualLiveMultiplayBase.Instance!;
        MasterVirtualLiveSchedule schedule = room.MasterVirtualLiveSchedule!;
        // Tells the server directly that this user has begun the concert, without going through
        // the hall. The status must have arrived before the square is asked to end it.
        APIExecutor.Instance.Execute(new PostUserVirtualLiveScheduleAPI(new PostUserVirtualLiveScheduleRequest(), schedule.virtualLiveId, schedule.id), static _ => { });
        game.Until(() => StatusOf(schedule) == LiveStatus.start);
        ScreenLayerVirtualLiveLobby square = game.FindAll<ScreenLayerVirtualLiveLobby>().Single();
        // Empties the log, so that the call above is not among those checked later.
        TakeLog();
        square.OnFinishTransitionEvent(); // Too early.
        game.Until(() => TimeUtility.IsPassedCurrentTime(schedule.endAt));
        Assert.DoesNotContain(TakeLog(), static call => call.EndsWith("type=end"));

        // Fails just once: the first report meets an error, and the repeated one gets through.
        Faults.Set("PUT user/*/virtual-live/*", new Fault { Status = 500, Times = 1 });
        square.OnFinishTransitionEvent();
        game.UntilSeen("Try again");
        game.Wait(0.5);
        game.Tap("Try again");
        game.Until(() => StatusOf(schedule) == LiveStatus.cleared);
        // Now the server knows of the end, so asking once more must send nothing.
        square.OnFinishTransitionEvent();
        game.Wait(1);
        // The failed report and its repetition, and no third.
        Assert.Equal(2, TakeLog().Count(static call => call.StartsWith("PUT") && call.EndsWith("type=end")));

        static LiveStatus? StatusOf(MasterVirtualLiveSchedule schedule) => User.GetVirtualLiveStatus(schedule.virtualLiveId)?.LiveStatus;
    }

    /// <summary>
    /// Waits for one's own avatar, lets the arrival finish and closes the help, so that the tests
    /// begin with a square that takes input.
    /// </summary>
    private PlayedGame ComeToSquare()
    {
        PlayedGame game = OpenScene(nameof(PlazaRoom), new() { ["private"] = "True" });
        game.ForgivesErrors = true; // The small content has the names of the songs alone.
        game.Until(static () => VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer?.Avatar is not null);
        game.Wait(6);
        game.ReadHelp();
        return game;
    }
}
