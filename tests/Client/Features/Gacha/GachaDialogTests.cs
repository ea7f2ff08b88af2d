/*
 * Checks the dialogs around a draw: the chances of its cards, its price, its featured cards, and
 * the exchange and conversion of its ceiling items. Most tests open a plain dialog only to have a
 * running game, then change the loaded tables or the user's data and open the dialog or screen in
 * question. Those changes must come before the opening, because the screens read the same objects.
 * Tests that provoke errors take them with TakeErrors, and some check that there is exactly one.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>What players read about a draw, and what its ceiling items bring.</summary>
public sealed class GachaDialogTests : ServedTest
{
    private static int Stamps => UserDataManager.Instance.GetGachaCeilItem(1)!.quantity;

    /// <summary>
    /// The chance is rate * weight / sum, rounded to three places: 3 * 1 / 7 = 0.4286 gives 0.429.
    /// The tie 0.5 / 8 = 0.0625 goes up to 0.063, and 8.5 * 10 / 10 stays 8.5.
    /// </summary>
    [Theory]
    [InlineData(3, 7, 1, 0.429)]
    [InlineData(0.5, 8, 1, 0.063)]
    [InlineData(8.5, 10, 10, 8.5)]
    public void A_card_has_its_share_of_its_rarity(float rate, int sum, int weight, double chance) =>
        Assert.Equal(chance, GachaMemberRateCell.ChanceOf(rate, sum, weight));

    /// <summary>
    /// The player has 5 paid and 100 free crystals and the price is 10. Priced in either kind, the
    /// dialog shows 105 going down to 95; priced in paid ones, only the 5 count and 10 - 5 = 5 are
    /// missing.
    /// </summary>
    [Theory]
    [InlineData(UserResource.RESOURCE_TYPE_JEWEL, "105", $"<color={ColorUtility.FONT_COLOR_CODE_BLUE}>95</color>")]
    [InlineData(UserResource.RESOURCE_TYPE_PAID_JEWEL, "Not enough crystals", "You need 5 more.")]
    public void Earned_crystals_do_not_pay_for_bought_ones(string type, params string[] texts)
    {
        using PlayedGame game = Open("Common1ButtonDialog");
        game.UntilSeen("OK");
        UserGamedata.ChargedCurrency crystals = UserDataManager.Instance.information!.userGamedata!.chargedCurrency!;
        (crystals.paid, crystals.free) = (5, 100);
        GachaUtility.Spin(
            MasterDataManager.Instance.GetMasterGacha(1)!, new MasterGachaBehavior { costResourceType = type, costResourceQuantity = 10, spinCount = 1 });
        game.Wait(1);
        Assert.All(texts, text => Assert.Contains(text, game.Texts));
    }

    [Fact]
    public void Quick_changes_of_tabs_leave_one_list()
    {
        using PlayedGame game = Open("GachaProvisionRateDialog");
        game.UntilSeen("About");
        game.Wait(1);
        int rows = Rows();
        // Leaves the tab and returns three times without a wait, so that lists still being built
        // could overlap and add their rows twice.
        for (int i = 0; i < 3; i++)
        {
            game.Tap("About");
            game.FindAll<CustomIndexToggleGroup>().Single().SelectedIndex = 0;
        }

        game.Wait(1);
        // Also compares the first count with the table, so that a list incomplete both times does
        // not pass.
        Assert.Equal((rows, MasterDataManager.Instance.GetMasterGacha(1)!.gachaDetails!.Count), (Rows(), rows));

        int Rows() => game.FindAll<GachaMemberRateCell>().Count();
    }

    [Fact]
    public void A_featured_card_that_no_table_knows_is_left_out()
    {
        using PlayedGame game = Open("Common1ButtonDialog");
        game.UntilSeen("OK");
        MasterGacha draw = MasterDataManager.Instance.GetMasterGacha(1)!;
        int known = draw.gachaPickups!.Length;
        // Puts two strangers in front: a card missing from the tables and an entry that belongs to
        // another draw. Neither may add a cell, so both tabs must show just the known ones.
        draw.gachaPickups = [new MasterGachaPickup { gachaId = 1, cardId = 999 }, new MasterGachaPickup { gachaId = 2, cardId = 1 }, .. draw.gachaPickups];
        // Setup runs on unawaited, hence the waiting for the number of cells below.
        ScreenManager.Instance.Show1ButtonDialog<GachaMemberDetailDialog>()!.Setup(draw).Forget();
        game.UntilSeen("Featured");
        game.Until(() => game.FindAll<GachaMemberDetailCell>().Count() == known);
        Assert.Single(game.TakeErrors());
        game.Wait(0.3);
        game.Tap("Clothes");
        game.Until(() => game.FindAll<GachaBounsDetailCell>().Count() == known);
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void A_card_is_exchanged_once_and_only_by_who_has_enough()
    {
        using PlayedGame game = Open("Common1ButtonDialog");
        game.UntilSeen("OK");
        game.Wait(0.3);
        game.Tap("OK");
        Dictionary<int, MasterGachaCeilExchangeSummary> lists = MasterDataManager.Instance.GetMasterGachaCeilExchangeSummaryMap()!;
        // A list for draw 99, without a bundle name, is added to the live table. It may cost one
        // error but must not keep the proper list from appearing.
        lists[99] = new MasterGachaCeilExchangeSummary { id = 99, gachaId = 99, endAt = long.MaxValue };
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.GachaItemExchange);
        game.UntilSeen("Gallery Stamp");
        game.Wait(1);
        Assert.Single(game.TakeErrors());

        TakeLog();
        // Only the first exchange is refused; the second try goes through without the fault being
        // cleared.
        Faults.Set("PUT user/*/exchange/*", new Fault { Status = 500, Times = 1 });
        Exchange();
        game.UntilSeen("OK");
        game.TakeErrors();
        game.Wait(0.3);
        game.Tap("OK");
        game.Wait(0.5);
        Assert.Equal(137, Stamps);

        Exchange();
        game.UntilSeen("Exchanged!");
        Assert.Equal(["PUT user/{me}/exchange/gacha-ceil-item", "PUT user/{me}/exchange/gacha-ceil-item"], TakeLog().Where(static call => call.StartsWith("PUT", StringComparison.Ordinal)));
        // The exchange costs 100 stamps, 137 - 100 = 37, and the refused try before it has cost
        // none.
        Assert.Equal(37, Stamps);
        Assert.True(game.Sees("37"));
        game.Wait(0.3);
        game.Tap("OK");
        game.Wait(0.5);
        Ask();
        // The dialog still opens after the exchange, but with 37 stamps left it can no longer be
        // agreed to.
        Assert.False(game.FindAll<CustomButton>().Single(static it => it.SceneObject.Name == "positiveButton").Enabled);

        void Exchange()
        {
            Ask();
            game.TapButton("positiveButton");
        }

        // Opens the confirmation of the first cell and stops there, so that a test can look at the
        // button without pressing it.
        void Ask()
        {
            game.FindAll<GachaItemExchangeCell>().First().OnClickCell();
            game.UntilSeen("Cancel");
            game.Wait(0.5);
        }
    }

    [Fact]
    public void The_way_back_leads_to_the_list_that_was_open()
    {
        using PlayedGame game = Open("Common1ButtonDialog");
        game.UntilSeen("OK");
        game.Wait(0.3);
        game.Tap("OK");
        Dictionary<int, MasterGachaCeilExchangeSummary> lists = MasterDataManager.Instance.GetMasterGachaCeilExchangeSummaryMap()!;
        // Borrows the picture bundle of list 1, so that the added tab has something to show, and
        // points to a draw without exchange items.
        lists[99] = new MasterGachaCeilExchangeSummary { id = 99, gachaId = 2, assetbundleName = lists[1].assetbundleName, endAt = long.MaxValue };
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.GachaItemExchange);
        game.UntilSeen("Gallery Stamp");
        game.Wait(1);
        game.FindAll<UIPartsTabListImageCell>().Last().OnClick();
        game.Wait(0.5);
        // The added list has no cells while the first one has some; this is how the test knows
        // which of them is open.
        Assert.Empty(game.FindAll<GachaItemExchangeCell>());

        ScreenManager.Instance.PushUIScreen(MenuScreenType.StampSetting);
        game.Wait(1);
        ScreenManager.Instance.BackUIScreen();
        game.Until(() => game.FindAll<ScreenLayerGachaItemExchange>().Any() && !ScreenManager.Instance.IsUILayerWorking);
        game.Wait(1);
        // Still empty after the way back, so the last tab was kept; a return to the first would
        // have brought cells.
        Assert.Empty(game.FindAll<GachaItemExchangeCell>());
        game.TakeErrors(); // No item belongs to this draw.
    }

    [Fact]
    public void What_has_become_of_a_draw_that_is_over_is_told()
    {
        using PlayedGame game = Open("GachaItemConvertDialog");
        game.UntilSeen("The time of Gallery Stamp is over.\nEach one left has become a Heart Piece.");
        // With this result the dialog speaks of "a draw" without naming the item, and one error is
        // logged.
        ScreenManager.Instance.Show1ButtonDialog<GachaItemConvertDialog>()!
            .Setup(new UserConvertedGachaCeilItem { gachaCeilItemId = 1, convertedUserResources = [new UserResource(3, "material", 0, 2)] });
        game.UntilSeen("What was left of a draw");
        Assert.Single(game.TakeErrors());
    }
}
