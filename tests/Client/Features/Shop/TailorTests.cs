/*
 * Plays the costume shop through a running client and test server: picking a colour, paying,
 * wearing, trying on and coming back. Tests that begin in the shop call OpenShop, which ends at
 * character 4's designs with the figure on show; those that need an offer then call ChooseSea for
 * the selected colour's data. What the player owns and wears is read from the client's singletons,
 * and what the server was asked comes from TakeLog, which is emptied by reading. A screen takes
 * its argument from BootArgObject, so that has to be set before ChangeUIScreen.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>Wren at the tailor's: a rain coat in four colours, which costs coins.</summary>
public sealed class TailorTests : ServedTest
{
    /// <summary>
    /// The stars match whichever player and item the call names, so a fault set on this pattern
    /// hits the purchase without knowing either id.
    /// </summary>
    private const string Buy = "POST user/*/costume-3d-shop/*";

    private static UserDataManager User => UserDataManager.Instance;

    /// <summary>
    /// Looked up again at each use, so a balance must be copied into a local before a purchase if
    /// it is to be compared afterwards.
    /// </summary>
    private static int Coins => UserResourceFactory.GetHaveQuantity(0, UserResource.RESOURCE_TYPE_COIN);

    /// <summary>
    /// Also looked up anew each time, by character and unit. Once a test empties the record's unit,
    /// this lookup can no longer be relied on, so read what is needed from it first.
    /// </summary>
    private static UserCharacterCostume3D Worn => User.GetCharacterCostume3D(4, UnitNames.Mastnine)!;

    [Fact]
    public void What_was_bought_is_paid_once_and_worn_with_one_tap()
    {
        using PlayedGame game = OpenShop();
        CostumeShopColorCell.ViewData sea = ChooseSea(game);
        // Balance, price and outfit are copied before the first press, because the checks below
        // compare the live values with these.
        int coins = Coins, price = sea.CostumeShopItem.costs![0].resourceQuantity;
        (int, int) worn = (Worn.headCostume3dId, Worn.bodyCostume3dId);
        TakeLog();

        // A failure leaves everything as it was, and the next press works, also when only the answer was lost.
        game.Tap("Have it sewn");
        // The first fault answers with an error, the second cuts the answer off before its first
        // byte. In both cases the client must still show the old balance, the old outfit and an
        // offer on sale.
        foreach (Fault fault in (Fault[])[new() { Status = 500, Times = 1 }, new() { CutsAfter = 0, Times = 1 }])
        {
            FailOnce(Buy, fault, "Buy");
            Assert.Equal((coins, worn, SaleStatus.sale), (Coins, (Worn.headCostume3dId, Worn.bodyCostume3dId), sea.Status));
        }

        // FailOnce cancelled the error message alone, so the purchase dialog is still open and can
        // be pressed a third time.
        game.Tap("Buy");
        game.UntilSeen("Wear it now?");
        Assert.Equal(coins - price, Coins);
        // Distinct folds the failed presses and the good one into one line, so this proves that no
        // other address was posted to. That the price was taken once is proved by the balance
        // above.
        Assert.Equal([$"POST user/{{me}}/costume-3d-shop/{sea.CostumeShopItem.id}"], TakeLog().Where(static call => call.StartsWith("POST", StringComparison.Ordinal)).Distinct());

        FailOnce("PUT user/*/character-costume-3d/*", new Fault { Status = 500, Times = 1 }, "Wear it");
        Assert.Equal(worn, (Worn.headCostume3dId, Worn.bodyCostume3dId));
        // Drops the failed attempt from the log. The check below has no Distinct and expects
        // exactly one PUT.
        TakeLog();
        game.Tap("Wear it");
        game.UntilSeen("It fits!");
        Assert.Equal(["PUT user/{me}/character-costume-3d/character/4/unit/MASTNINE"], TakeLog().Where(static call => call.StartsWith("PUT", StringComparison.Ordinal)));
        Assert.Equal((sea.CostumeShopItem.headCostume3dId, sea.CostumeShopItem.bodyCostume3dId), (Worn.headCostume3dId, Worn.bodyCostume3dId));
        game.Wait(0.5);
        game.Tap("OK");
        game.UntilSeen("Colours");

        // The colour is the player's now: it can be looked at, but not bought again. The design has others.
        game.Wait(0.5);
        Assert.False(game.FindAll<CostumeShopCell>().First().IsSoldOut);
        game.Tap("Colours");
        game.Wait(0.5);
        game.Tap("Sea");
        Assert.False(game.FindAll<CustomButton>().Single(static it => it.Name == "decideButton").Enabled);

        // The way back leads to the designs first.
        ScreenManager.Instance.BackUIScreen();
        game.UntilSeen("Colours");

        // Breaks the next matching call, presses the button and waits until the client has
        // reported an error before it cancels the message. The dialog beneath stays open, which
        // lets the caller press the same button again.
        void FailOnce(string call, Fault fault, string button)
        {
            Faults.Set(call, fault);
            game.Wait(0.5);
            game.Tap(button);
            game.Until(() => game.TakeErrors().Length > 0);
            game.Wait(0.5);
            game.Tap("Cancel");
            game.Wait(0.5);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_part_that_was_not_bought_stays_on_and_without_a_record_it_is_what_everybody_has(bool isHat)
    {
        using PlayedGame game = OpenShop();
        CostumeShopColorCell.ViewData sea = ChooseSea(game);
        MasterCostume3DShopItem item = sea.CostumeShopItem;
        // Built before the item and the record are changed below, since it needs their old values.
        // With a hat alone, the body stays the one being worn; with a body alone and no record,
        // the head is the character's default.
        string expected = isHat
            ? $$"""{"headCostume3dId":{{item.headCostume3dId}},"bodyCostume3dId":{{Worn.bodyCostume3dId}}}"""
            : $$"""{"headCostume3dId":{{CostumeUtility.GetDefaultCostumeId(4, "head", UnitNames.Mastnine)}},"bodyCostume3dId":{{item.bodyCostume3dId}}}""";
        // An id of 0 means that the offer lacks this part. The other case also empties the
        // record's unit, so that nothing worn is found for Mastnine.
        if (isHat) item.bodyCostume3dId = 0;
        else (item.headCostume3dId, Worn.unit) = (0, "");
        // Opens the dialog directly, without a purchase, so the altered item reaches it as it is.
        ScreenManager.Instance.Show2ButtonDialog<CostumeShopWearDialog>()!.Setup(sea, UnitType.mastnine);
        game.Wait(0.5);
        Assert.Equal(expected, ReadNextCall(game, "PUT", () => game.Tap("Wear it")));
    }

    [Fact]
    public void A_long_press_tells_more_of_a_design()
    {
        using PlayedGame game = OpenShop();
        game.Hold((RectTransform)game.FindAll<CostumeShopCell>().First().Transform);
        Assert.Single(game.FindAll<LiveCostumeInfoDialog>());
    }

    [Fact]
    public void All_prices_must_be_covered_and_what_was_seen_is_new_no_more()
    {
        using PlayedGame game = OpenShop();
        CostumeShopColorCell.ViewData sea = ChooseSea(game);
        MasterCostume3dShopItemCost coins = sea.CostumeShopItem.costs![0];
        // The second price is in the same resource as the first, so the two must be added up.
        // Added as int, a first price of 100 and int.MaxValue would wrap to -2147483549 and look
        // payable; the button must be disabled there, and enabled when the second price is 1.
        foreach ((int second, bool canPay) in ((int, bool)[])[(1, true), (int.MaxValue, false)])
        {
            // Starts from the first price kept above, so the second round replaces the extra price
            // instead of adding a third.
            sea.CostumeShopItem.costs = [coins, new MasterCostume3dShopItemCost { resourceType = coins.resourceType, resourceId = coins.resourceId, resourceQuantity = second }];
            game.Tap("Have it sewn");
            game.Wait(0.5);
            Assert.Equal(canPay, game.FindAll<CostumeShopDetailDialog>().Single().GetComponentsInChildren<CustomButton>().Single(static it => it.Name == "positiveButton").Enabled);
            game.Tap("Cancel");
            game.Wait(0.5);
        }

        int group = sea.CostumeShopItem.groupId;
        // While the shop is open, the design's group is not yet in the stored history. It is found
        // there after the change of screen below.
        Assert.DoesNotContain(group, ReadHistoryData.LoadFromStorage().Costume3dShopItemGroupIds!);
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.CostumeShopCharacterSelect);
        game.UntilSeen("Ada");
        game.Until(() => game.FindAll<CharacterSelectCellBase>().Any(static it => it.IsNew));
        Assert.Contains(group, ReadHistoryData.LoadFromStorage().Costume3dShopItemGroupIds!);
        // ElementAt counts from zero, so this opens the second unit's tab, where Wren is listed.
        game.FindAll<ScreenLayerCharacterSelectBase>().Single().GetComponentsInChildren<UIPartsTabListUnitLogoCell>().ElementAt(1).OnClick();
        game.UntilSeen("Wren");
        // Character 4, whose design was looked at, has lost the mark, while the three others keep
        // theirs.
        Assert.Equal([1, 2, 3], game.FindAll<CharacterSelectCellBase>().Where(static it => it.IsNew).Select(static it => it.MasterCharacter.id));
    }

    [Fact]
    public void After_a_look_elsewhere_the_same_person_stands_there()
    {
        using PlayedGame game = OpenShop();
        ComeBack();
        ScreenManager.Instance.BootArgObject = new ScreenLayerLiveCostumeSelect.BootData(4, UnitType.mastnine);
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.LiveCostumeSelect);
        game.Until(() => game.FindAll<CostumeSelectCell>().Any() && !ScreenManager.Instance.IsUILayerWorking);
        ComeBack();

        // Covers the current screen with another, waits until the name is gone, and goes back. It
        // runs once in the shop and once in the wardrobe, so it waits for the base class
        // ScreenLayerFittingBase.
        void ComeBack()
        {
            const string who = "Wren Kettering";
            game.UntilSeen(who);
            ScreenManager.Instance.PushUIScreen(MenuScreenType.StampSetting);
            game.Until(() => !game.Sees(who) && !ScreenManager.Instance.IsUILayerWorking);
            ScreenManager.Instance.BackUIScreen();
            // Waits for the screen and not for the name, so a wrong person fails the assertion
            // below and not the wait.
            game.Until(() => game.FindAll<ScreenLayerFittingBase>().Any() && !ScreenManager.Instance.IsUILayerWorking);
            Assert.True(game.Sees(who));
        }
    }

    [Fact]
    public void Help_waits_for_calls_that_are_still_on_their_way()
    {
        using PlayedGame game = Open("Inventory");
        game.Wait(1);
        // Turns an existing rule slide into one for the costume shop, which gives the screen
        // opened below some help to show.
        MasterDataManager.Instance.GetMasterRuleSlide(3)!.ruleSlideType = MasterRuleSlide.COSTUME_SHOP;
        APIExecutor.Instance.Execute(new GetSystemAPI(), static _ => { });
        // Guards the premise: had the call already ended, the help would have nothing to wait for
        // and the test would prove nothing.
        Assert.True(APIManager.Instance.IsExecutingSerialAPI());
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.CostumeShopCharacterSelect);
        game.UntilSeen("How it works");
    }

    [Fact]
    public void Ten_rounds_of_wardrobe_and_tailor_leave_as_much_behind_as_two()
    {
        using PlayedGame game = OpenShop();
        var alive = new List<AliveThings>();
        for (int round = 0; round < 10; round++)
        {
            ScreenManager.Instance.BootArgObject = new ScreenLayerLiveCostumeSelect.BootData(4, UnitType.mastnine);
            Visit<CostumeSelectCell>(MenuScreenType.LiveCostumeSelect);
            ScreenManager.Instance.BootArgObject = 4;
            Visit<CostumeShopCell>(MenuScreenType.CostumeShop);
            alive.Add(AliveThings.In(game));
        }

        // The first round is left out because it also creates what is loaded once and then kept.
        // Growth is judged from the second round on.
        AliveThings.CheckNoGrowth([.. alive.Skip(1)]);

        void Visit<TCell>(MenuScreenType screen)
            where TCell : DesignCellBase
        {
            ScreenManager.Instance.ChangeUIScreen(screen);
            game.Until(() => game.FindAll<TCell>().Any() && !ScreenManager.Instance.IsUILayerWorking);
            TCell[] open = [.. game.FindAll<TCell>().Where(static cell => !cell.IsLock)];
            // Starts at index 1 and wraps around: three open cells are clicked as 1, 2, 0 and two
            // as 1, 0, 1. At least one cell must be open, as the remainder by zero throws.
            for (int i = 1; i <= 3; i++)
            {
                open[i % open.Length].Click();
                game.Until(() => game.FindAll<UIParts3DCharacterViewer>().Single().CurrentStatus == ViewerStatus.Show);
            }

            game.Wait(0.6); // The ring has run down.
        }
    }

    [Fact]
    public void What_the_tables_lack_is_missing_and_everything_else_can_be_tried_on()
    {
        using PlayedGame game = OpenShop();
        CachedMaserDataAll tables = MasterDataManager.Instance.Data;
        // The items are changed in place, so the test relies on the shop reading these same
        // objects when it is opened again.
        MasterCostume3DShopItem[] offers = [.. TailorOffers.For(MasterDataManager.Instance.GetMasterGameCharacter(4)!).Select(static design => design.CostumeShopItem)];
        (offers[0].headCostume3dId, offers[0].bodyCostume3dId) = (999, 998);
        tables.costume3dModels!.Remove(offers[1].bodyCostume3dId);
        tables.costume3dModelOptionals![tables.costume3dModels[offers[2].headCostume3dId][0].id][0].part = "Antler";
        Worn.unit = "";
        // Leaves the shop and enters it again, so that it is built from the altered tables.
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.CostumeShopCharacterSelect);
        game.UntilSeen("Whom shall Greta measure?");
        game.Wait(1);
        ScreenManager.Instance.BootArgObject = 4;
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.CostumeShop);
        game.Until(() => game.FindAll<CostumeShopCell>().Any() && !ScreenManager.Instance.IsUILayerWorking);
        // ToArray fixes the list of cells before the first click, so clicking cannot disturb the
        // loop.
        foreach (CostumeShopCell cell in game.FindAll<CostumeShopCell>().Where(static cell => !cell.IsLock).Reverse().ToArray())
        {
            cell.Click();
            game.Wait(0.5);
            // The figure must appear for the broken designs too; a viewer that stayed in another
            // state would end the test here.
            game.Until(() => game.FindAll<UIParts3DCharacterViewer>().Single().CurrentStatus == ViewerStatus.Show);
        }

        string[] errors = game.TakeErrors();
        // Single demands exactly one matching error, so a message that is missing fails and so
        // does one that is repeated.
        foreach (string line in (string[])["userCharacterLiveCostume is null", "clothes that do not exist", "no model of costume", "the bone \"Antler\""])
            Assert.Single(errors, error => error.Contains(line, StringComparison.Ordinal));
    }

    /// <summary>
    /// The caller owns the returned game and disposes of it. The last wait matters to tests that
    /// click designs at once, because the figure is then already on show.
    /// </summary>
    private PlayedGame OpenShop()
    {
        PlayedGame game = Open("CostumeShopCharacterSelect");
        game.UntilSeen("Whom shall Greta measure?");
        game.Wait(1);
        ScreenManager.Instance.BootArgObject = 4;
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.CostumeShop);
        game.UntilSeen("Rain Coat");
        game.Until(() => game.FindAll<UIParts3DCharacterViewer>().Single().CurrentStatus == ViewerStatus.Show);
        return game;
    }

    /// <summary>
    /// Expects the design list to be open and leaves the colour list open with Sea selected. The
    /// returned data is the cell's own, so changes to its item show in the dialogs opened next.
    /// </summary>
    private static CostumeShopColorCell.ViewData ChooseSea(PlayedGame game)
    {
        game.Tap("Colours");
        game.UntilSeen("Sea");
        game.Wait(0.5);
        game.Tap("Sea");
        return game.FindAll<CostumeShopColorCell>().Single(static it => it.IsSelected).Data;
    }
}
