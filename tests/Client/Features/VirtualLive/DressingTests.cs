/*
 * Tries on, buys and stores avatar things through the wardrobe, the list of moves and the shop,
 * and checks the outcome against UserDataManager and the calls in the server log. The tests share
 * one pattern: choose a cell by its index, press the button, wait until the user's data or the
 * button has changed, then compare. Faults are set for one call at a time, so that a press fails
 * and the same press repeated succeeds. CanDecide serves as the sign of whether anything is left
 * to store.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>Somebody who owns half of everything stands before the mirror, and in the shop beside the hall.</summary>
public sealed class DressingTests : ServedTest
{
    private const string Decide = "That's me!";

    /// <summary>
    /// Read anew at each use, so a wait on it sees what the last answer has changed.
    /// </summary>
    private static UserAvatar Worn => UserDataManager.Instance.Avatar!;

    [Fact]
    public void Whatever_is_tried_on_is_kept_with_one_press_and_a_whole_look_stands_alone()
    {
        using PlayedGame game = Open("VirtualLiveSetting");
        game.UntilSeen("Porcelain");
        game.Wait(1);
        Assert.False(CanDecide(game)); // It is worn.
        game.Tap("Clothes");
        game.Wait(0.5);
        Choose(game, 0);
        // Empties the log, so that the count further down covers only the presses that follow.
        TakeLog();

        // What fails stays chosen, and the next press works.
        Faults.Set("PUT user/*/avatar", new Fault { Status = 500, Times = 1 });
        game.Tap(Decide);
        game.Until(() => game.TakeErrors().Length > 0);
        game.Wait(0.5);
        game.Tap("Cancel");
        game.Wait(0.5);
        // The failed call must not have changed the user's data.
        Assert.Null(Worn.avatarCoordinateId);
        game.Tap(Decide, times: 2);
        game.Until(() => Worn.avatarCoordinateId is not null);
        game.Wait(0.5);
        // The whole look has taken the place of costume and accessory, which are null now, while
        // the skin colour stays stored.
        Assert.Equal((2, null, null, 1), (Worn.avatarCoordinateId, Worn.avatarCostumeId, Worn.avatarAccessoryId, Worn.avatarSkinColorId));
        // One call that failed and one that worked: the double press above must not send a third.
        Assert.Equal(2, TakeLog().Count(static call => call == "PUT user/{me}/avatar"));
        Assert.False(CanDecide(game));
        game.Tap("Skin");
        game.UntilSeen("Your whole look brings its own skin.");
        game.Tap("Clothes");
        game.Wait(0.5);

        // A hat over it takes it off. Another drawer drops what is only tried on.
        game.Tap("Hats and more");
        game.Wait(0.5);
        Choose(game, 1);
        game.Tap(Decide);
        game.Until(() => Worn.avatarAccessoryId is not null);
        // The hat clears the look it was put over. No costume comes back in its place, and the
        // skin colour is still 1.
        Assert.Equal((null, null, 4, 1), (Worn.avatarCoordinateId, Worn.avatarCostumeId, Worn.avatarAccessoryId, Worn.avatarSkinColorId));
        game.Wait(0.5);
        // This one is never decided on, so the walk to another drawer and back has to lose it.
        Choose(game, 2);
        game.Tap("Lights");
        game.Wait(0.5);
        game.Tap("Clothes");
        game.Wait(0.5);
        game.Tap("Hats and more");
        game.UntilSeen("Round Glasses");
    }

    [Fact]
    public void A_coat_and_a_hat_that_are_tried_on_together_are_worn_together()
    {
        using PlayedGame game = Open("VirtualLiveSetting");
        game.UntilSeen("Porcelain");
        game.Wait(1);
        game.Tap("Clothes");
        game.Wait(0.5);
        game.Tap("Clothes"); // Below the drawer of the same name.
        game.Wait(0.5);
        Choose(game, 2);
        game.Tap("Hats and more");
        game.Wait(0.5);
        // Going from clothes to hats stays within one drawer, so the coat that was tried on is
        // still waiting to be stored.
        Assert.True(CanDecide(game));
        Choose(game, 1);
        game.Tap(Decide);
        game.Until(() => Worn.avatarAccessoryId is not null);
        // One press stores both: index 2 among the clothes is costume 3, and index 1 among the
        // hats is accessory 4.
        Assert.Equal((3, 4), (Worn.avatarCostumeId, Worn.avatarAccessoryId));
        game.Wait(0.5);
        Assert.False(CanDecide(game));
    }

    [Fact]
    public void Moves_are_sent_with_their_places()
    {
        using PlayedGame game = Open("AvatarMoves");
        game.UntilSeen("Beat");
        game.Wait(0.5);
        TakeLog();
        game.Tap(Decide);
        game.Until(() => !CanDecide(game));
        // Nothing was changed before the press, yet all five places are sent, each as its number
        // from 0 and the move in it.
        Assert.Equal([(0, 6), (1, 7), (2, 3), (3, 4), (4, 5)], UserDataManager.Instance.AvatarMotionFavorites!.Select(static own => (own.num, own.avatarMotionId)));
        Assert.Equal(["PATCH user/{me}/avatar-motion-favorite"], TakeLog());
    }

    [Fact]
    public void Whoever_gives_up_stands_before_the_mirror_as_before_and_finds_the_way_back()
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("Any song, at your own pace");
        ScreenManager.Instance.PushUIScreen(MenuScreenType.VirtualLiveSetting);
        game.UntilSeen("Your Listener");
        game.Wait(1);
        // Four rounds, so that lights and moves each meet both a 500 and a 403. The order is mixed
        // to have each drawer opened again after a failure.
        foreach ((string drawer, string call, int status) in ((string, string, int)[])
            [("Lights", "PATCH user/*/penlight/*", 500), ("Moves", "PATCH user/*/avatar-motion-favorite", 403), ("Lights", "PATCH user/*/penlight/*", 403), ("Moves", "PATCH user/*/avatar-motion-favorite", 500)])
        {
            game.Tap(drawer);
            game.Wait(0.5);
            // Clicks the first place where the drawer has places, and does nothing where it has
            // none.
            foreach (AvatarMotionCell place in game.FindAll<AvatarMotionCell>().Take(1)) place.Click();
            // Earlier rounds have changed what is in use, so no fixed index would do: things are
            // tried from 1 upwards until one of them can be stored.
            for (int thing = 1; !CanDecide(game); thing++) Choose(game, thing);
            Faults.Set(call, new Fault { Status = status, Times = 1 });
            game.Tap(Decide);
            game.Until(static () => ScreenManager.Instance.HasDialog());
            game.AnswerDialogs("Cancel", "OK");
            // The choice has outlived the failure; the fault is used up after one call, so the
            // same press works next.
            Assert.True(game.TakeErrors().Length > 0 && CanDecide(game));
            game.Tap(Decide);
            game.Until(() => !CanDecide(game));
            game.Wait(0.5);
        }

        // One Escape is enough: the dialogs and failures have left nothing on the way back to the
        // first screen.
        game.Press(Key.Escape);
        game.UntilSeen("Any song, at your own pace");
    }

    [Fact]
    public void Whatever_the_shop_sells_is_paid_once_and_then_sold_out()
    {
        using PlayedGame game = Open("VirtualShopPurchase");
        game.UntilSeen("Pay with stage coins");
        game.Wait(0.5);
        int coins = UserDataManager.Instance.CurrentVirtualCoin;
        // The first purchase call is cut off, and the user has to try again.
        Faults.Set("POST user/*/virtual-shop/*", new Fault { CutsAfter = 0, Times = 1 });
        game.TapButton("positiveButton");
        game.Until(() => game.TakeErrors().Length > 0);
        game.Wait(0.5);
        game.Tap("Try again");
        game.UntilSeen("It is yours!");
        game.Wait(0.5);
        game.Tap("OK");
        game.Wait(0.5);
        // Two attempts, one price: the coins fall by 400 and not by 800.
        Assert.Equal(coins - 400, UserDataManager.Instance.CurrentVirtualCoin);
        Assert.True(game.Sees("Nothing chosen"));
        Choose(game, 1);
        Assert.True(game.Sees("Star Light"));
        // The thing just bought can still be chosen and named, but not bought again.
        Assert.False(CanDecide(game));
    }

    [Fact]
    public void What_is_tried_on_by_keys_comes_into_view()
    {
        using PlayedGame game = Open("VirtualLiveShop");
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        game.FindAll<Gallery>().Single().Enabled = false; // It turns its pages by arrow keys.
        game.Wait(0.5);
        game.Tap("Hats and more");
        game.Wait(0.5);
        for (int row = 0; row < 3; row++)
        {
            game.Press(Key.Down);
            game.Wait(0.1);
            AvatarCell chosen = game.FindAll<AvatarCell>().Single(static it => it.IsSelected);
            // The first press lands on cell 0 and each further one goes a row down, four cells on:
            // 0, 4, 8.
            Assert.Equal(4 * row, chosen.CurrentIndex);
            RectTransform cell = chosen.RectTransform, view = chosen.GetComponentInParent<ScrollArea>()!.Viewport;
            // The chosen cell has to lie wholly within the visible part of the list; on failure
            // the message names its index.
            Assert.True(HeightOf(cell, cell.Rect.Min) >= HeightOf(view, view.Rect.Min) && HeightOf(cell, cell.Rect.Max) <= HeightOf(view, view.Rect.Max), chosen.CurrentIndex.ToString());
        }

        // Cell and view each have a space of their own, so their corners are carried into a common
        // one before the heights are compared.
        static float HeightOf(RectTransform part, Vector2 corner) => part.TransformPoint(new Vector3(corner, 0)).Y;
    }

    /// <summary>
    /// The index counts within the open drawer, so the same number means another thing after a
    /// change of drawer.
    /// </summary>
    private static void Choose(PlayedGame game, int thing)
    {
        AvatarCell cell = game.FindAll<AvatarCell>().Single(it => it.CurrentIndex == thing);
        game.TapAt(Canvas.PlaceOf((RectTransform)cell.Transform));
        game.Wait(0.3);
    }

    /// <summary>
    /// Wardrobe, moves and shop each have one button of this name. Single throws when there is none
    /// or more than one, so this can be asked only while such a screen is open.
    /// </summary>
    private static bool CanDecide(PlayedGame game) => game.FindAll<CustomButton>().Single(static it => it.Name == "decideButton").Enabled;
}
