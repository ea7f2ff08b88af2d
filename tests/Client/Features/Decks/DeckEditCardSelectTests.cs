/*
 * Swaps one member of a deck for another card on the card selection screen and checks what the
 * player is shown before anything is kept. The constructor opens the screen for the second member
 * of the first deck and hands it a callback that fills `taken`. The tests then call the click
 * handlers of the list and the screen directly, and read the power texts, the list and `taken` to
 * see the outcome. `deck` is the object the screen was given, so it also shows whether the screen
 * wrote to it.
 */
namespace Velmo.Client.Tests;

public sealed class DeckEditCardSelectTests : ScreenTest
{
    private readonly DeckView.DeckData deck;
    private CardDeckCutOutViewDataBase? taken;

    /// <summary>Card 6 is a better one of singer 3, card 7 brings a sixth singer.</summary>
    public DeckEditCardSelectTests()
    {
        UseShippedTexts();
        WordingManager.ForceInit();
        CardTables.Load();
        CardTables.Add(6, singer: 3, power: 1000);
        CardTables.Add(7, singer: 6, power: 1000);
        deck = new DeckListView.DeckListData().DeckDatas[0];
        // The argument has to be in place before the screen is changed to. Index 1 is the member
        // being replaced, which is why the result later carries MemberIndex 1.
        Manager.BootArgObject = new ScreenLayerDeckEditCardSelect.DataShip(deck.MemberDatas[1], deck, null, card => taken = card);
        Manager.ChangeUIScreen(MenuScreenType.DeckEditCardSelect);
        Step(30);
    }

    private SceneObject Contents => Manager.GetLayerComponent<ScreenLayerDeckEditCardSelect>(MenuScreenType.DeckEditCardSelect)!.SceneObject;

    private CardList List => Contents.GetComponentInChildren<CardList>()!;

    /// <summary>
    /// The five members are worth 600 each, 3000 together. Card 6 shares singer 3 with card 3 and
    /// so takes that place: 3000 - 600 + 1000 = 3400. Card 7 brings a new singer and takes the
    /// place that was opened. Card 3 is already a member, so nothing moves.
    /// </summary>
    [Theory]
    [InlineData(3, 3000, "1 2 3 4 5")]
    [InlineData(6, 3400, "1 2 6 4 5")]
    [InlineData(7, 3400, "1 7 3 4 5")]
    public void The_deck_is_weighed_before_it_changes(int card, int power, string members)
    {
        Assert.Equal("---", After());
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], List.CellDataList.Select(static it => it.CardId));
        List.OnClickCell!(List.CellDataList.First(it => it.CardId == card));
        Assert.Equal($"{power:N0}", After());
        // A click only previews the new power; the deck still has its old members.
        Assert.Equal([1, 2, 3, 4, 5], deck.MemberDatas.Select(static it => it.CardId));

        Contents.GetComponent<ScreenLayerDeckEditCardSelect>()!.OnClickDecide();
        Assert.Equal((card, 1), (taken!.CardId, taken.MemberIndex));
        Assert.Equal(members, string.Join(' ', taken.DeckInfo!.Select(static it => it!.id)));
        TakeErrors(); // No server, no pictures.
    }

    [Fact]
    public void A_card_that_was_picked_before_is_not_marked_behind_a_filter()
    {
        Pick(3);
        Filter(2);
        // Card 3 is now out of the list, so the click on card 7 has to clear a mark that no
        // visible cell carries.
        Assert.Equal([6, 7], List.CellDataList.Select(static it => it.CardId));
        Pick(7);
        Filter(0);
        Assert.Equal([7], List.CellDataList.Where(static it => ((DeckEditCardSelectCardListCell.ViewData)it).IsSelect).Select(static it => it.CardId));
        TakeErrors(); // No pictures.

        void Pick(int card) => List.OnClickCell!(List.CellDataList.First(it => it.CardId == card));

        void Filter(int attribute)
        {
            List.SceneObject.GetComponentInChildren<UIPartsFilterButton>()!.SceneObject.GetComponent<CustomButton>()!.OnClick.Invoke();
            var dialog = Manager.SceneObject.GetComponentsInChildren<NewCardListFilterDialog>().Last();
            dialog.SceneObject.GetComponentsInChildren<CustomIndexToggleGroup>().First(static group => group.Name == "filterAttributeGroup").SelectedIndex = attribute;
            dialog.OnClickOK();
            Step(60);
        }
    }

    [Fact]
    public void A_member_who_has_grown_meanwhile_counts_with_what_they_are_worth_now()
    {
        Assert.Equal("3,000", Power("numberBeforeText"));
        Manager.PushUIScreen(MenuScreenType.CardList);
        Step(60);
        MasterCard master = MasterDataManager.Instance.GetMasterCard(5)!;
        // Level 2 is worth 200 + 300 + 400 = 900 instead of 600, which lifts the deck from 3000 to
        // 3300 once card 5 reaches it.
        master.cardParameters = [.. master.cardParameters!, .. CardTables.Power(2, 200, 300, 400)];
        UserDataManager.Instance.UpdateAll(new UserDataAll
        {
            userCards = [.. UserDataManager.Instance.CardMap!.Values.Where(static it => it.cardId != 5), new() { cardId = 5, level = 2 }],
        });
        Manager.BackUIScreen();
        Step(60);
        Assert.Equal("3,300", Power("numberBeforeText"));
        TakeErrors(); // No pictures.
    }

    private string After() => Power("numberAfterText");

    /// <summary>
    /// Picks the text by its object name and strips markup tags, leaving the bare number.
    /// </summary>
    private string Power(string text) => System.Text.RegularExpressions.Regex.Replace(
        Contents.GetComponentInChildren<UIPartsNumberChanger>()!.SceneObject.GetComponentsInChildren<CustomText>().First(it => it.Name == text).Content, "<.*?>", "");
}
