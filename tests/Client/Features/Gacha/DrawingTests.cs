/*
 * Walks through the menu of draws, the confirmation, the show and the results as a player would,
 * and checks what is paid, kept and shown on the way. Tests open a game at a named screen, wait
 * for a text or a state, and then tap; DrawTen holds the taps that several of them share. Faults
 * have to be set before the request they are to hit, and TakeLog is called once beforehand so that
 * only later requests are counted. Crystals and Manager read the current singletons at each use,
 * so values from before a draw are kept in locals.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>From the menu of draws to the cards.</summary>
public sealed class DrawingTests : ServedTest
{
    private static int Crystals => UserDataManager.Instance.information!.userGamedata!.chargedCurrency!.Total;

    private static ScreenManager Manager => ScreenManager.Instance;

    [Fact]
    public void A_failed_draw_costs_nothing_and_one_whose_line_is_cut_costs_once()
    {
        using PlayedGame game = Open("GachaSelect", player: "new");
        game.UntilSeen("Draw 10");
        game.Wait(1);
        int crystals = Crystals, cards = UserDataManager.Instance.CardMap!.Count;
        TakeLog();
        // Times = 1 spends the fault on one matching request, so each of the first two draws meets
        // its own failure and the third goes through.
        Faults.Set("PUT user/*/gacha/*", new Fault { Status = 500, Times = 1 });
        DrawTen(game);
        Refuse();
        // Here the answer breaks off after it has begun, so the client cannot tell from it whether
        // the draw was booked.
        Faults.Set("PUT user/*/gacha/*", new Fault { CutsAfter = 16, Times = 1 });
        DrawTen(game);
        Refuse();

        DrawTen(game);
        game.Until(() => Manager.IsActiveScreen(MenuScreenType.GachaAnimation) || Manager.IsActiveScreen(MenuScreenType.GachaResult));
        // Three identical requests went out, yet 3000 crystals less and a count of 1 show a single
        // booked draw.
        Assert.Equal(Enumerable.Repeat("PUT user/{me}/gacha/1/gachaBehaviorId/3", 3), TakeLog().Where(static call => call.StartsWith("PUT", StringComparison.Ordinal)));
        Assert.Equal((crystals - 3000, 1), (Crystals, UserDataManager.Instance.GetGacha(1, 3)!.count));
        game.TakeErrors();

        // Closes the error dialog and checks that the client's crystals and cards are still those
        // from before the first try.
        void Refuse()
        {
            game.UntilSeen("OK");
            game.Wait(0.5);
            game.Tap("OK");
            game.Wait(0.5);
            Assert.Equal((crystals, cards), (Crystals, UserDataManager.Instance.CardMap!.Count));
        }
    }

    [Fact]
    public void Cards_whose_show_is_cut_short_are_there_at_the_next_start()
    {
        // The server is started apart from the game because two games, one after the other, have
        // to meet the same stored player.
        StartServerWith(SmallContent.Folder);
        int crystals, cards;
        using (PlayedGame game = Play())
        {
            game.EnterAsNewPlayer();
            (crystals, cards) = (Crystals, UserDataManager.Instance.CardMap!.Count);
            Manager.PushUIScreen(MenuScreenType.GachaSelect);
            game.UntilSeen("Draw 10");
            game.Wait(1);
            DrawTen(game);
            // The show is waiting for a tap here; leaving the block disposes of the game before
            // any card has been revealed.
            game.UntilSeen("Tap to pluck the strings");
        }

        using PlayedGame next = Play();
        // Entering again finds the player as the server kept it, with the 3000 crystals already
        // paid.
        next.EnterAsNewPlayer();
        Assert.Equal(crystals - 3000, Crystals);
        // Asks only for more cards, not for ten more, since a draw may bring cards that are
        // already owned or the same one twice.
        Assert.True(UserDataManager.Instance.CardMap!.Count > cards);
    }

    [Fact]
    public void The_movie_of_a_draw_grows_large_and_goes_on_small()
    {
        using PlayedGame game = Open("GachaSelect");
        game.Until(IsPlaying);
        // The second round shows that the small movie can be enlarged again after it has come back
        // from the dialog.
        for (int i = 0; i < 2; i++)
        {
            game.Wait(0.5);
            game.TapButton("movieRoot");
            game.UntilSeen("Close");
            game.Until(() => game.FindAll<GachaMovieDialog>().Any() && IsPlaying());
            game.Wait(0.5);
            game.Tap("Close");
            game.Until(() => !game.FindAll<GachaMovieDialog>().Any() && IsPlaying());
        }

        // The next draw has none.
        var small = game.FindAll<GachaMovie>().Single();
        game.FindAll<ScreenGacha>().Single().SetUp(MasterDataManager.Instance.GetMasterGacha(3));
        game.Wait(0.1);
        // The reference was taken before the change of draw, so this fails if the old movie either
        // goes on playing or stays visible.
        Assert.False(small.IsPlaying || small.SceneObject.ActiveInHierarchy);

        // Counts a movie of either size; the callers tell large from small by whether the dialog
        // is there.
        bool IsPlaying() => game.FindAll<GachaMovie>().Any(static movie => movie.IsPlaying);
    }

    [Fact]
    public void The_results_lead_back_to_the_draws_and_these_home()
    {
        using PlayedGame game = Open("GachaResult");
        game.UntilSeen("10 more");
        game.Until(static () => !Manager.IsUILayerWorking);
        game.Press(Key.Escape); // It was meant for the last card of the show.
        game.Wait(2);
        UIPartsCardThumbnailXL[] dealt = [.. game.FindAll<UIPartsCardThumbnailXL>()];
        // All ten cards still being there two seconds after Escape shows that the key press did
        // not leave the results.
        Assert.Equal(10, dealt.Length);
        Assert.Equal(3, dealt.Count(static card => card.VisibleNew));
        dealt[0].OnClick();
        game.UntilSeen("Seen up close");
        game.Wait(0.5);
        Manager.BackUIScreen();
        game.UntilSeen("10 more");
        game.Wait(2);

        int costume = MasterDataManager.Instance.Data.costume3ds!.Values.First(static it => it.partType == MasterCostume3D.PART_TYPE_BODY).id;
        var one = new UserGachaSpinObtainPrize { card = new UserResource(33, UserResource.RESOURCE_TYPE_CARD, 0, 1), costume3d = [new UserResource(costume, UserResource.RESOURCE_TYPE_COSTUME, 0, 1)] };
        MasterGachaBehavior daily = MasterDataManager.Instance.GetMasterGacha(1)!.gachaBehaviors![0];
        // Goes through an empty screen so that the thumbnails awaited below can only come from the
        // new result.
        Manager.ChangeUIScreen(MenuScreenType.Blank);
        game.Wait(1);
        // The results must take their own handling of Back with them, or it would still act on the
        // screens that follow.
        Assert.Null(Manager.OnBackUIScreenOverride);
        GachaUtility.ShowResult(new UserGachaResponse { obtainPrizes = [one] }, daily);
        game.Until(() => game.FindAll<UIPartsCardThumbnailXL>().Any());
        game.FindAll<ScreenLayerGachaResult>().Single().OnReSpin(); // First comes what was drawn.
        game.UntilSeen("New costume!");
        // One dialog and one card: the early call has neither opened a second dialog over the
        // costume nor started another draw.
        Assert.Single(game.FindAll<DialogBase>());
        Assert.Single(game.FindAll<UIPartsCardThumbnailXL>());
        // This result belongs to the draw that can be had once a day, so no repeat is offered.
        Assert.False(game.Sees("1 more"));
        game.Wait(0.5);
        game.Tap("OK");
        game.Wait(0.5);
        game.Tap("Done");
        game.UntilSeen("Draw 10");
        game.Wait(0.5);
        Manager.BackUIScreen();
        game.UntilSeen("What shall we play?");
    }

    [Fact]
    public void Without_an_open_draw_there_is_nothing_to_press()
    {
        using PlayedGame game = Open("Common1ButtonDialog");
        game.UntilSeen("OK");
        game.Wait(0.3);
        game.Tap("OK");
        // Timestamps count milliseconds, so an end at 1 is long past; it is written into the
        // loaded tables before the menu opens and reads them.
        foreach (MasterGacha draw in MasterDataManager.Instance.GetMasterGachaMap()!.Values) draw.endAt = 1;
        Manager.ChangeUIScreen(MenuScreenType.GachaSelect);
        game.UntilSeen("No draw is open today.");
        game.Wait(1);
        ScreenLayer screen = Manager.GetLayerComponent<ScreenLayer>(MenuScreenType.GachaSelect)!;
        // Buttons may exist in the layer as long as none of them is active in the hierarchy.
        Assert.DoesNotContain(screen.GetComponentsInChildren<CustomButton>(), static it => it.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void When_the_line_is_lost_on_the_way_in_Cancel_leads_back()
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("Any song, at your own pace");
        game.Wait(1);
        // Without Times the fault lasts until Faults.Clear, so the retry fails as well and the
        // dialog comes a second time.
        Faults.Set("GET *gacha/*", new Fault { Status = 503 });
        Manager.PushUIScreen(MenuScreenType.GachaSelect);
        game.UntilSeen("Try again");
        game.Wait(0.5);
        game.Tap("Try again");
        game.UntilSeen("Try again");
        game.Wait(0.5);
        game.Tap("Cancel");
        game.UntilSeen("Any song, at your own pace");
        game.Wait(1);
        Faults.Clear();
        // Opening the menu once more shows that the cancelled attempt has left nothing that blocks
        // it.
        Manager.PushUIScreen(MenuScreenType.GachaSelect);
        game.UntilSeen("Draw 10");
        game.TakeErrors();
    }

    /// <summary>Also on the same day of another month, and when the clock was wrong.</summary>
    [Theory]
    [InlineData(-365, true)]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(365, true)]
    public void What_can_be_had_once_a_day_comes_back(int daysAgo, bool isShown)
    {
        using PlayedGame game = Open("GachaSelect");
        game.UntilSeen("Draw 10");
        MasterGachaBehavior daily = MasterDataManager.Instance.GetMasterGacha(1)!.gachaBehaviors![0];
        // Sets the last draw daysAgo days back: 1 gives now - 86,400,000 ms, yesterday, and the
        // offer is shown; 0 gives today, and it is not. -365 puts it a year ahead, which must
        // count as another day too.
        UserDataManager.Instance.UpdateAll(new UserDataAll
        {
            userGachas = [new() { gachaId = 1, gachaBehaviorId = daily.id, lastSpinAt = TimeUtility.GetCurrentTimestamp() - (daysAgo * 86_400_000L) }],
        });
        // The data was changed behind the screen's back, so it has to be told to draw itself anew.
        game.FindAll<ScreenGacha>().Single().UpdateUserDataDisplay();
        Assert.Equal(isShown, game.Texts.Contains("50"));
        Assert.False(game.Sees("Once a day"));
    }

    [Fact]
    public void Rounds_from_draws_to_results_leave_nothing_behind()
    {
        using PlayedGame game = Open("GachaSelect");
        // A response made by hand goes straight to the results, so the rounds need no request and
        // cost no crystals.
        var response = new UserGachaResponse
        {
            obtainPrizes = [.. Enumerable.Range(1, 10).Select(static id => new UserGachaSpinObtainPrize { card = new UserResource(id, UserResource.RESOURCE_TYPE_CARD, 0, 1) })],
        };
        var alive = new AliveThings[10];
        for (int i = 0; i < alive.Length; i++)
        {
            game.UntilSeen("Draw 10");
            game.Wait(2);
            alive[i] = AliveThings.In(game);
            GachaUtility.ShowResult(response, MasterDataManager.Instance.GetMasterGacha(1)!.gachaBehaviors![2]);
            game.UntilSeen("10 more");
            game.Wait(2);
            game.Tap("Done");
        }

        // The first count is left out, since things loaded once and then kept are still missing
        // from it.
        AliveThings.CheckNoGrowth(alive[1..]);
    }

    /// <summary>
    /// Needs "Draw 10" on the screen. Taps it, knows the confirmation by its "Cancel" and presses
    /// the button that agrees. It returns without waiting for the answer, so the caller has to wait
    /// for what should follow.
    /// </summary>
    private static void DrawTen(PlayedGame game)
    {
        game.Tap("Draw 10");
        game.UntilSeen("Cancel");
        game.Wait(0.3);
        game.TapButton("positiveButton");
    }
}
