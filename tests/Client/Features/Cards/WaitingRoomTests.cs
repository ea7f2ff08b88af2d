/*
 * Tests the exchange of duplicate cards for hearts, from the request alone up to the whole screen
 * with a server that can fail. The list has one cell for each copy; a click marks it, the totals
 * follow, and the decide button opens a dialog whose positive button sends the request. The
 * player's data may change only after the server has agreed.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public sealed class WaitingRoomTests : ServedTest
{
    private static UserDataManager User => UserDataManager.Instance;

    [Fact]
    public void The_request_names_each_card_once_with_what_remains()
    {
        // Card 3 is marked twice, so one row goes out with 3 - 2 = 1 left; card 4 has 1 - 1 = 0
        // left. The player's own rows must keep their counts, since the exchange may still fail.
        UserCard three = new() { cardId = 3, duplicateCount = 3, level = 20 }, one = new() { cardId = 4, duplicateCount = 1 };
        UserCard[] sent = CopyExchange.ToRequest([three, one, three]).userCards!;
        Assert.Equal([(3, 1, 20), (4, 0, 0)], sent.Select(static card => (card.cardId, card.duplicateCount, card.level)));
        Assert.Equal((3, 1), (three.duplicateCount, one.duplicateCount));
    }

    [Fact]
    public void Marked_copies_become_hearts_and_a_failed_exchange_changes_nothing()
    {
        using PlayedGame game = Open("WaitingRoom");
        CardList list = Await(game);
        Assert.False(ButtonOf(game, "decideButton").Enabled);
        Assert.Equal(User.CardMap!.Values.Sum(static card => card.duplicateCount), list.CellDataList.Count);
        Mark(3, 2);
        Mark(4, 1);
        // The second number is the hearts for the three marked copies: 120 becomes 170 further
        // down.
        Assert.Equal(["1", "50"], TextsOf(game, "textGetMaterialNums"));

        // Empties the log, so that the requests read later are those of the two exchanges alone.
        TakeLog();
        Faults.Set("PUT user/*/card/*", new Fault { Status = 500, Times = 1 });
        Exchange(game);
        game.UntilSeen("OK");
        game.TakeErrors();
        game.Tap("OK");
        game.Wait(0.5);
        Assert.Equal((3, 1, 120), (User.GetCard(3)!.duplicateCount, User.GetCard(4)!.duplicateCount, Held(MasterMaterial.HEART_PIECE)));

        // The marks have outlasted the failure, so the same copies go again without being marked
        // anew.
        Exchange(game);
        game.UntilSeen("Exchanged!");
        Assert.Equal(["PUT user/{me}/card/?behavior=exchange", "PUT user/{me}/card/?behavior=exchange"], TakeLog());
        Assert.Equal((1, 0, 170), (User.GetCard(3)!.duplicateCount, User.GetCard(4)!.duplicateCount, Held(MasterMaterial.HEART_PIECE)));
        Assert.Equal(["120", "12"], TextsOf(game, "numberBeforeText"));
        Assert.Equal(["170", "13"], TextsOf(game, "numberAfterText"));
        // After success the marks are gone, and with nothing marked the button is disabled again.
        Assert.Equal(["0", "0"], TextsOf(game, "textGetMaterialNums"));
        Assert.False(ButtonOf(game, "decideButton").Enabled);

        void Mark(int card, int copies)
        {
            // Copies of a card are separate cells with the same CardId, so the first ones found
            // are clicked.
            foreach (CardThumbnailViewDataBase copy in list.CellDataList.Where(copy => copy.CardId == card).Take(copies)) list.OnClickCell!(copy);
        }
    }

    [Fact]
    public void Copies_that_a_filter_hides_stay_marked_but_do_not_go()
    {
        using PlayedGame game = Open("WaitingRoom");
        CardList list = Await(game);
        game.Tap("Mark all");
        string[] all = TextsOf(game, "textGetMaterialNums");
        // Guards the test: with no hearts to gain, the equal totals below would prove nothing.
        Assert.NotEqual("0", all[1]);

        game.FindAll<UIPartsFilterButton>().Single().SceneObject.GetComponent<CustomButton>()!.OnClick.Invoke();
        WaitingRoomFilterDialog dialog = game.FindAll<WaitingRoomFilterDialog>().Single();
        dialog.SceneObject.GetComponentsInChildren<CustomIndexToggleGroup>().Single(static group => group.Name == "filterAttributeGroup").SelectedIndex = 1;
        dialog.OnClickOK();
        game.Wait(0.5);
        // The totals still count the hidden copies. Only the dialog opened next is limited to
        // those in sight.
        Assert.Equal(all, TextsOf(game, "textGetMaterialNums"));
        Assert.InRange(list.CellDataList.Count, 1, 5);

        game.TapButton("decideButton");
        game.UntilSeen("Cancel");
        // The dialog shows a count for each card, and together they must equal the cells that the
        // filter has left.
        Assert.Equal(list.CellDataList.Count, TextsOf(game, "selectedMemberNums").Sum(int.Parse));
    }

    private static CardList Await(PlayedGame game)
    {
        game.UntilSeen("Heart Piece");
        game.Wait(1);
        return game.FindAll<CardList>().Single();
    }

    /// <summary>
    /// Expects exactly one row for the material and throws if the player has none.
    /// </summary>
    private static int Held(int material) => User.MaterialList!.Single(it => it.materialId == material).quantity;

    private static CustomButton ButtonOf(PlayedGame game, string name) => game.FindAll<CustomButton>().Single(it => it.SceneObject.Name == name);

    private static string[] TextsOf(PlayedGame game, string name) =>
        [.. game.FindAll<CustomText>().Where(it => it.SceneObject.Name == name).Select(static it => it.Content)];

    /// <summary>
    /// Returns as soon as the dialog is confirmed; the caller waits for the answer. The short wait
    /// lets the dialog settle before its button is tapped.
    /// </summary>
    private static void Exchange(PlayedGame game)
    {
        game.TapButton("decideButton");
        game.UntilSeen("Cancel");
        game.Wait(0.3);
        game.TapButton("positiveButton");
    }
}
