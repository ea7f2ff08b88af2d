/*
 * Checks how boosts are refilled with crystals or drinks, through the dialogs of a running client.
 * One test pays with crystals, first refused and then granted, and compares boosts, crystals and
 * requests. The others cover the upper bound: a refill may go past the maximum, but none may start
 * once it is reached. That bound and the worth of the drinks come from the loaded master data,
 * which has to be changed before a dialog is set up.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public sealed class BoostRecoveryTests : ServedTest
{
    private static UserDataManager User => UserDataManager.Instance;

    private static int Jewels => User.information!.userGamedata!.chargedCurrency!.Total;

    /// <summary>Of 7 boosts, with room for 20. A failed call leaves all as it was, and what it would have brought is not told later.</summary>
    [Fact]
    public void Crystals_bring_boosts_back_and_a_retry_counts_them_once()
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("Any song, at your own pace");
        game.Wait(1);
        int jewels = Jewels;
        game.FindAll<ScreenLayerHeader>().Single().OnClickBoostRecovery();
        // One refusal: the first Pay fails and the second goes through.
        Faults.Set("POST user/*/jewel-behavior/*", new Fault { Status = 500, Times = 1 });
        TakeLog();
        Pay();
        game.UntilSeen("OK");
        game.TakeErrors();
        game.Tap("OK");
        game.Wait(0.5);
        Assert.Equal((7, jewels), (User.CurrentBoost, Jewels));

        Pay();
        game.UntilSeen("10 boosts refilled.");
        // One refill costs 50 crystals and brings 10 boosts, so 7 becomes 17. Counting the failed
        // attempt too would give 27 boosts and take 100 crystals.
        Assert.Equal((17, jewels - 50), (User.CurrentBoost, Jewels));
        Assert.Equal(["POST user/{me}/jewel-behavior/1", "POST user/{me}/jewel-behavior/1"], TakeLog());
        // The markup is part of the search, so that a 17 elsewhere does not pass.
        Assert.True(game.Sees($"<size=32><color={ColorUtility.FONT_COLOR_CODE_PINK}>17"));
        game.Wait(0.3);
        game.Tap("OK");
        game.Wait(0.5);
        Assert.False(game.Sees("Refill boosts"));

        // Expects the choice between crystals and drinks to be open, and confirms the price. It
        // returns without waiting for the answer, which the callers do.
        void Pay()
        {
            game.Wait(0.3);
            game.Tap("Crystals");
            game.UntilSeen("Cancel");
            game.Wait(0.3);
            game.Tap("Refill");
        }
    }

    /// <summary>The second bottle of tea is allowed, as the first leaves room.</summary>
    [Fact]
    public void Drinks_may_bring_a_little_too_much()
    {
        using PlayedGame game = Open("BoostRecoveryMethodSelectDialog");
        game.UntilSeen("Drinks");
        game.Wait(0.5);
        game.Tap("Drinks");
        game.UntilSeen("Thermos Tea");
        game.Wait(0.5);
        UIPartsSelectNumberItemCell tea = game.FindAll<UIPartsSelectNumberItemCell>().Last();
        // Nothing is chosen yet, so there is nothing to pay.
        Assert.False(ButtonOf(game, "Refill").Enabled);
        tea.OnClickMax();
        game.UntilSeen("You would have more boosts");
        game.Tap("Refill");
        game.UntilSeen("20 boosts refilled.");
        // The message counts what the bottles are worth, 20, while the boosts end at 20 and one
        // bottle is left.
        Assert.Equal((20, 1), (User.CurrentBoost, User.BoostItemList!.Single(static it => it.boostItemId == 2).quantity));
    }

    /// <summary>
    /// With a maximum of 10, 3 boosts and drinks worth 5: the first leads to 8, the second to 13,
    /// and there it stops at 2. Worth 10, one drink is enough. At 10 or 12 boosts not even one is
    /// allowed.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 2, true)]
    [InlineData(3, 10, 1, true)]
    [InlineData(10, 5, 0, false)]
    [InlineData(12, 5, 0, false)]
    public void Nobody_pays_above_the_maximum(int boosts, int value, int items, bool canPay)
    {
        using PlayedGame game = Open("LiveTop");
        // Lowered before the dialog is set up, together with the worth of the drinks and the
        // boosts in hand.
        MasterDataManager.Instance.Data.configs![MasterConfig.BOOST_MAX_COUNT].value = "10";
        foreach (MasterBoostItem item in MasterDataManager.Instance.Data.boostItems!.Values) item.recoveryValue = value;
        User.CurrentBoost = boosts;
        ScreenManager.Instance.Show2ButtonDialog<BoostRecoveryMethodItemConfirmDialog>()!.Setup();
        game.Wait(0.5);
        game.FindAll<UIPartsSelectNumberItemCell>().First().OnClickMax();
        Assert.Equal(items, game.FindAll<BoostRecoveryMethodItemConfirmDialog>().Single().CreateRequest().costs![0].quantity);
        Assert.Equal(canPay, ButtonOf(game, "Refill").Enabled);

        // The crystal dialog follows the same bound, though its 10 boosts cannot be split.
        ScreenManager.Instance.Show2ButtonDialog<BoostRecoveryMethodJewelConfirmDialog>()!.Setup(new() { amount = 50, jewelBehaviorTypeQuantity = 10 });
        game.Wait(0.5);
        Assert.Equal(canPay, ButtonOf(game, "Refill").Enabled);
    }

    /// <summary>
    /// Takes the last match, because a dialog opened earlier may have a button with the same text.
    /// Buttons without a text are passed over.
    /// </summary>
    private static CustomButton ButtonOf(PlayedGame game, string text) =>
        game.FindAll<CustomButton>().Last(it => it.GetComponentInChildren<Text>()?.Content == text);
}
