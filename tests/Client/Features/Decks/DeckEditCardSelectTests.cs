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
        Manager.BootArgObject = new ScreenLayerDeckEditCardSelect.DataShip(deck.MemberDatas[1], deck, null, card => taken = card);
        Manager.ChangeUIScreen(MenuScreenType.DeckEditCardSelect);
        Step(30);
    }

    private SceneObject Contents => Manager.GetLayerComponent<ScreenLayerDeckEditCardSelect>(MenuScreenType.DeckEditCardSelect)!.SceneObject;

    private CardList List => Contents.GetComponentInChildren<CardList>()!;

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
        Assert.Equal([1, 2, 3, 4, 5], deck.MemberDatas.Select(static it => it.CardId));

        Contents.GetComponent<ScreenLayerDeckEditCardSelect>()!.OnClickDecide();
        Assert.Equal((card, 1), (taken!.CardId, taken.MemberIndex));
        Assert.Equal(members, string.Join(' ', taken.DeckInfo!.Select(static it => it!.id)));
        TakeErrors(); // No server, no pictures.
    }

    private string After() => System.Text.RegularExpressions.Regex.Replace(
        Contents.GetComponentInChildren<UIPartsNumberChanger>()!.SceneObject.GetComponentsInChildren<CustomText>().First(static it => it.Name == "numberAfterText").Content, "<.*?>", "");
}
