/*
 * Checks the exchange of materials: when stocks are renewed, what an exchange costs, who can pay
 * and how the result window fits its text. The date test calls NextRefresh alone, while the others
 * run the client against a test server. The exchange test fails once and then succeeds, comparing
 * hearts, stock and requests after both. Tests of a single dialog open it directly and alter the
 * player's materials in memory first.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public sealed class MaterialExchangeTests : ServedTest
{
    /// <summary>
    /// Looked up anew on every read. Single throws if the player has no entry for hearts or more
    /// than one.
    /// </summary>
    private static int Hearts => UserDataManager.Instance.MaterialList!.Single(static it => it.materialId == MasterMaterial.HEART_PIECE).quantity;

    /// <summary>The first of January 2029 is a Monday.</summary>
    [Theory]
    [InlineData("weekly", "2028-12-31 23:59", "2029-01-01")]
    [InlineData("weekly", "2029-01-01 00:00", "2029-01-08")]
    [InlineData("weekly", "2029-01-06 12:00", "2029-01-08")]
    [InlineData("monthly", "2029-01-31 12:00", "2029-02-01")]
    [InlineData("monthly", "2028-12-01 00:00", "2029-01-01")]
    [InlineData("none", "2029-01-01 12:00", null)]
    public void Stocks_come_back_at_midnight(string cycle, string now, string? refresh) =>
        Assert.Equal(refresh is null ? null : DateTime.Parse(refresh), ExchangeShopCell.NextRefresh(cycle, DateTime.Parse(now)));

    [Fact]
    public void An_exchange_takes_its_price_once_and_a_failed_one_nothing()
    {
        using PlayedGame game = Open("MasterLessonMaterialExchange");
        game.UntilSeen("7 left");
        game.Wait(1);
        ExchangeShopCell[] cells = [.. game.FindAll<ExchangeShopCell>()];
        // The middle offer is the one still to be had, with 7 left. The offers beside it are sold
        // out.
        Assert.Equal([true, false, true], cells.Take(3).Select(static cell => cell.IsSoldOut));
        Assert.Equal(["FREE", "20"], cells.Take(2).Select(static cell => cell.GetComponentsInChildren<CustomText>().Single(static it => it.SceneObject.Name == "priceText").Content));
        game.Tap("Song Card");
        // Tapping the Song Card must not open the confirmation, whose Cancel would be seen.
        Assert.False(game.Sees("Cancel"));

        TakeLog();
        Faults.Set("PUT user/*/material-exchange/*", new Fault { Status = 500, Times = 1 });
        Exchange();
        game.UntilSeen("OK");
        game.TakeErrors();
        game.Tap("OK");
        game.Wait(0.5);
        // The refused exchange leaves the 120 hearts the player began with.
        Assert.Equal(120, Hearts);

        Exchange();
        game.UntilSeen("Exchanged!");
        Assert.Equal(["PUT user/{me}/material-exchange/2", "PUT user/{me}/material-exchange/2"], TakeLog());
        // One payment of 20 from 120. Had the failed attempt been charged as well, 80 would be
        // left.
        Assert.Equal(100, Hearts);
        Assert.True(game.Sees("6 left"));

        // Opens the confirmation and says yes. The button is found by the name of its object, not
        // by its text, and the callers wait for the answer.
        void Exchange()
        {
            game.Tap("Singing Heart");
            game.UntilSeen("Cancel");
            game.Wait(0.3);
            game.TapButton("positiveButton");
        }
    }

    /// <summary>
    /// Offer 2 costs 20 hearts: 20 are enough and 19 are not. Offer 1 is free and can be had with
    /// none.
    /// </summary>
    [Theory]
    [InlineData(2, 20, true)]
    [InlineData(2, 19, false)]
    [InlineData(1, 0, true)]
    public void Whoever_has_too_little_cannot_say_yes(int offer, int hearts, bool canPay)
    {
        using PlayedGame game = Open("MasterLessonMaterialExchange");
        // Has to come before Setup, so that the dialog finds the new amount.
        UserDataManager.Instance.MaterialList!.Single(static it => it.materialId == MasterMaterial.HEART_PIECE).quantity = hearts;
        ScreenManager.Instance.Show2ButtonDialog<MasterLessonMaterialExchangeConfirmDialog>()!
            .Setup(new ExchangeShopCell.ViewData(MasterDataManager.Instance.GetMasterMaterialExchangeMap()![offer], null));
        Assert.Equal(canPay, game.FindAll<CustomButton>().Single(static it => it.SceneObject.Name == "positiveButton").Enabled);
    }

    /// <summary>
    /// The name of the card takes two lines, so the window is 76 higher than for the material, 626
    /// against 550, and the text sits 14 lower.
    /// </summary>
    [Theory]
    [InlineData("card", 16, "Good Night, Harbour\nSabela Nunn", 626, -85)]
    [InlineData("material", 3, "Glow Heart", 550, -71)]
    public void The_window_has_room_for_the_name_of_a_card(string type, int id, string name, float height, float place)
    {
        using PlayedGame game = Open("LiveTop");
        MaterialExchangeResultDialog dialog = ScreenManager.Instance.Show1ButtonDialog<MaterialExchangeResultDialog>()!;
        dialog.Setup(new MasterResourceBox
        {
            resourceBoxType = MasterResourceBox.VIEW_TYPE_EXPAND,
            details = [new ResourceBoxDetail { resourceType = type, resourceId = id, resourceLevel = 1, resourceQuantity = 1 }],
        });
        CustomText text = dialog.GetComponentsInChildren<CustomText>().Single(static it => it.SceneObject.Name == "itemText");
        // The name is not handed over: the dialog finds it from the type and id in the box.
        Assert.Equal((name, place), (text.Content, text.RectTransform.AnchoredPosition.Y));
        // Measures the parent of the text, which has to grow with it.
        Assert.Equal(height, ((RectTransform)text.SceneObject.Parent!.Transform).Size.Y);
    }

    [Fact]
    public void Rounds_through_the_exchanges_leave_nothing_behind()
    {
        using PlayedGame game = Open("ExchangeShopTop");
        int[] alive = new int[4];
        for (int i = 0; i < alive.Length; i++)
        {
            game.UntilSeen("Heart Pieces");
            game.Wait(1);
            game.Tap("Heart Pieces");
            game.UntilSeen("My birds need hearts!");
            game.Wait(1);
            // Leads away from the exchanges altogether, so that their screens have to clean up
            // before the next round.
            ScreenManager.Instance.ChangeUIScreen(MenuScreenType.WaitingRoom);
            game.UntilSeen("Mark all");
            game.Wait(1);
            ScreenManager.Instance.ChangeUIScreen(MenuScreenType.ExchangeShopTop);
            game.UntilSeen("Heart Pieces");
            game.Wait(2);
            // Hidden components count as well, since something left behind may well be inactive.
            alive[i] = game.FindAll<Component>(includeInactive: true).Count();
        }

        // The first round may load things that stay. From the second on the number must be exactly
        // the same.
        Assert.Equal(alive[1], alive[^1]);
    }
}
