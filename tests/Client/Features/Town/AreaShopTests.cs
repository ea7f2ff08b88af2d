/*
 * Plays the town's shop against a test server and checks its question dialog by itself. The first
 * test buys an item and raises its level by tapping through the game, then compares the town, the
 * server calls and the coins. The second builds the dialog from made-up costs and reads its texts,
 * price rows and button.
 */
namespace Velmo.Client.Tests;

/// <summary>The stalls of the town.</summary>
public sealed class AreaShopTests : ServedTest
{
    private const int Telescope = 13;

    /// <summary>
    /// Read afresh on each use, so a value from before a purchase has to be kept in a variable.
    /// </summary>
    private static int Coins => UserResourceFactory.GetHaveQuantity(0, UserResource.RESOURCE_TYPE_COIN);

    private static AreaDataController Town => ScreenManager.Instance.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!.AreaController.CurrentAreaDataContoller!;

    [Fact]
    public void What_is_bought_lands_in_its_place_and_then_grows_each_for_a_call_and_a_price()
    {
        using PlayedGame game = Open("AreaShop", player: "new");
        game.UntilSeen("Gull Telescope");
        game.Wait(1);
        int coins = Coins;
        Assert.Null(Town.FindAreaItem(Telescope));
        // A point beside the dialog must still hit something of the interface, or a tap there
        // would reach the town.
        Assert.True(GameLoop.Current.PointerEvents.TryHit(new Vector2(40, 400), out PointerHit beside));
        Assert.Equal(ScreenManager.Instance.RenderCamera, beside.Camera); // Not the town behind.
        // Empties the log, so that only calls made by the purchases are compared below.
        TakeLog();
        Buy("Buy", "It is yours!");
        Assert.NotNull(Town.FindAreaItem(Telescope));
        Buy("Level up", "Level up!");
        // One call for each purchase although each button is tapped twice: the second tap must not
        // buy again.
        Assert.Equal(["POST user/{me}/shop/1/item/11301", "PUT user/{me}/shop/1/item/11302"], TakeLog().Where(static call => !call.StartsWith("GET /")));
        Assert.Equal(coins - 500 - 2000, Coins);
        Assert.True(game.Sees("To Lv.3"));

        void Buy(string yes, string result)
        {
            game.Tap("Gull Telescope");
            game.UntilSeen(yes);
            game.Wait(0.5);
            // Found once before the taps, because the first of them may already change what is on
            // the screen.
            Vector2? place = PlayedGame.PlaceOf(yes);
            for (int i = 0; i < 2; i++) game.TapAt(place);
            game.UntilSeen(result);
            game.Wait(0.5);
            game.Tap("OK");
            game.Wait(1);
        }
    }

    /// <summary>
    /// Level 1 shows a single number, level 3 the step from 2 to 3. A price equal to all coins can
    /// be paid, and one coin more disables the button. With the coin alone no width is taken up by
    /// price rows.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, "1", 0, true)]
    [InlineData(3, 2, 0, "2 3", 678, true)]
    [InlineData(3, 2, 1, "2 3", 678, false)]
    public void The_question_tells_levels_and_price_and_refuses_who_is_short_of_a_coin(int level, int materials, int missing, string levels, int width, bool canPay)
    {
        using PlayedGame game = Open("ReleaseConditionsDialog");
        var item = new MasterShopItem
        {
            costs =
            [
                new() { cost = new(0, UserResource.RESOURCE_TYPE_COIN, 0, Coins + missing) },
                .. Enumerable.Range(1, materials).Select(static id => new MasterShopItemCost { cost = new(id, UserResource.RESOURCE_TYPE_MATERIAL, 0, 1) }),
            ],
        };
        MasterDataManager master = MasterDataManager.Instance;
        AreaShopDetailDialog dialog = ScreenManager.Instance.Show2ButtonDialog<AreaShopDetailDialog>()!;
        dialog.Setup(new AreaShopCellViewData(master.GetMasterAreaItem(1)!, master.GetMasterAreaItemLevel(1)![level - 1], 1, item, null), null);
        game.Wait(0.5);
        // Picks the levels out by their length, which works only for levels of one digit and while
        // no other text is a single character.
        Assert.Equal(levels, string.Join(' ', dialog.GetComponentsInChildren<CustomText>().Select(static text => text.Content).Where(static text => text.Length == 1)));
        Assert.Equal(width, dialog.GetComponentsInChildren<UserResourcePriceRow>().Sum(static row => (int)((RectTransform)row.Transform).Size.X));
        Assert.Equal(canPay, dialog.GetComponentsInChildren<CustomButton>().Single(static button => button.Name == "positiveButton").Enabled);
    }
}
