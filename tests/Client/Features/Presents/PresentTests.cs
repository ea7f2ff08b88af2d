/*
 * Drives the present screen in a running client against a test server and checks what opening
 * letters does to the screen, the player's data and the calls sent. A test opens the screen for a
 * player, waits for a text that shows the list has arrived, then taps or calls the component
 * directly and compares the outcome. The expected counts rest on the player: "new" starts with 4
 * letters, the default one with 21. TakeLog is called before an action to drop older requests, so
 * that the next TakeLog tells what that action sent.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public sealed class PresentTests : ServedTest
{
    [Fact]
    public void One_letter_opens_alone_and_all_others_together()
    {
        using PlayedGame game = Open("Present", player: "new");
        game.UntilSeen("4 waiting");
        game.UntilSeen("4 for you.");
        // Read before the tap, because the property looks up the balance afresh and the check
        // below is on the difference.
        int coins = Coins;
        game.Tap("Coins x 5,000");
        game.UntilSeen("Unwrapped!");
        game.Wait(0.3);
        Assert.Equal(5000, Coins - coins);
        game.Tap("OK");
        game.UntilSeen("3 waiting");

        TakeLog();
        game.Tap("Open all");
        game.UntilSeen("Unwrapped!");
        game.Wait(0.3);
        // Order() sorts the texts, so the order of the cells does not matter here. The blank at
        // the end of "Not a moth " takes part in the comparison.
        Assert.Equal(["Crystals x 300", "Ginger Fizz x 5", "Not a moth "], game.FindAll<PresentRewardCell>().Select(static cell => cell.GetComponentInChildren<CustomText>()!.Content).Order());
        game.Tap("OK");
        game.UntilSeen("0 waiting");
        // Three letters were left, yet one request opens them together.
        Assert.Equal(["POST user/{me}/present"], TakeLog());
        Assert.True(game.Sees("No letters today."));
        Assert.False(game.FindAll<CustomButton>().Single(static it => it.SceneObject.Name == "presentAllReceiveButton").Enabled);

        game.Tap("Received");
        // The order counts here, unlike for the rewards above.
        Assert.Equal(["Coins x 5,000", "Crystals x 300"], game.FindAll<PresentHistoryCell>().Take(2).Select(static cell => cell.GetComponentInChildren<CustomText>()!.Content));
    }

    [Fact]
    public void A_letter_that_cannot_be_opened_stays_and_blocks_nothing()
    {
        using PlayedGame game = Open("Present", player: "new");
        game.UntilSeen("4 waiting");
        game.Wait(1);
        // Set after the list has loaded. With Times = 1 a single opening is refused.
        Faults.Set("POST user/*/present", new Fault { Status = 500, Times = 1 });
        game.Tap("Coins x 5,000");
        game.UntilSeen("OK");
        Assert.DoesNotContain(game.FindAll<TouchArea>(), static it => it.SceneObject.Name == "clickBlock");
        // A refused opening must not lower the count: 4 before, 4 after.
        Assert.Equal(4, UserDataManager.Instance.PresentCount);
        game.TakeErrors();
    }

    [Fact]
    public void An_unknown_kind_is_told_once_and_all_letters_are_there()
    {
        using PlayedGame game = Open("Present", player: "new");
        game.UntilSeen("4 waiting");
        game.Wait(1);
        UserPresentData riddle = UserDataManager.Instance.PresentList!.Single(static it => it.resourceQuantity == 5000);
        riddle.resourceType = "riddle";
        // Called by hand, as the kind was changed after loading and anything derived from it has
        // to follow.
        riddle.OnAfterDeserialize();
        game.FindAll<PresentContent>().Single().Execute();
        game.Wait(0.5);
        Assert.Single(game.TakeErrors());
        Assert.Equal(4, game.FindAll<PresentCell>().Count());
        Assert.True(game.Sees(riddle.reason!));
        Assert.True(game.Sees("Crystals x 300"));
    }

    /// <summary>The list comes back to the row before the one that was opened.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(7, 6)]
    public void The_list_comes_back_to_where_it_was(int opened, int first)
    {
        using PlayedGame game = Open("Present");
        game.UntilSeen("21 waiting");
        game.Wait(1);
        PresentContent content = game.FindAll<PresentContent>().Single();
        // Sorted by seq, so that the id and the index handed to OnClickReceive mean the same
        // letter.
        UserPresentData present = UserDataManager.Instance.PresentList!.OrderBy(static it => it.seq).ElementAt(opened);
        content.OnClickReceive(present.presentId!, opened).Forget();
        game.UntilSeen("OK");
        game.Wait(0.5);
        game.Tap("OK");
        // Index 7 stands in the row that begins at 6, so the list should begin at 6 - 2 = 4. For
        // index 0 that gives -2.
        game.UntilSeen("20 waiting");
        // Two hang side by side, and the end of the row before is still seen above.
        Assert.Equal(first - 2, game.FindAll<PresentView>().Single().GetComponentInChildren<ListView>()!.GetContentFirstIndex());
    }

    [Fact]
    public void Rounds_through_the_post_leave_nothing_behind()
    {
        using PlayedGame game = Open("Present");
        int[] alive = new int[4];
        for (int i = 0; i < alive.Length; i++)
        {
            game.UntilSeen("21 for you.");
            game.Wait(1);
            ScreenManager.Instance.ChangeUIScreen(MenuScreenType.LiveTop);
            game.UntilSeen("Any song, at your own pace");
            // The model and the asset loading must be finished before counting, or rounds would be
            // counted in different states.
            game.Until(() => game.FindAll<Model2D>().Any());
            game.Until(static () => !AssetManager.Instance.IsActive);
            game.Wait(2);
            alive[i] = game.FindAll<Component>(includeInactive: true).Count();
            ScreenManager.Instance.ChangeUIScreen(MenuScreenType.Present);
        }

        // The first round is no measure, as things may be loaded once and kept. The last may have
        // fewer components than the second, but not more.
        Assert.InRange(alive[^1], 0, alive[1]);
    }

    private static int Coins => UserDataManager.Instance.information!.userGamedata!.coin;
}
