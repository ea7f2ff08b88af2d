/*
 * Compares the order of card ids on the selection screen for two growth types. The constructor
 * makes the cards differ in rarity, release, level and training status; the test then opens the
 * screen with a type, reads the list, presses the sort button and reads it again.
 */
namespace Velmo.Client.Tests;

public sealed class PracticeCardSelectTests : ScreenTest
{
    public PracticeCardSelectTests()
    {
        UseShippedTexts();
        WordingManager.ForceInit();
        CardTables.Load();
        Dictionary<int, MasterCard> cards = MasterDataManager.Instance.Data.cards!;
        MasterDataManager.Instance.Data.cardRarities![2] = new() { rarity = 2, maxLevel = 2, maxSkillLevel = 2 };
        cards[1].rarity = 2;
        cards[4].releaseAt = -1;
        // The level is what the practice list turns on: card 5 leads it falling and ends it
        // rising, while the equal cards stay 4 2 3 1 both times.
        UserDataManager.Instance.GetCard(5)!.level = 2;
        // In the special training list card 2 stands last in both directions.
        UserDataManager.Instance.GetCard(2)!.specialTrainingStatus = UserCard.SPECIAL_TRAINING_DONE;
    }

    /// <summary>Of equal cards the rare ones stand first, then those that came out earlier, however the list is sorted.</summary>
    [Theory]
    [InlineData(CardGrowthType.Practice, "5 4 2 3 1", "4 2 3 1 5")]
    [InlineData(CardGrowthType.SpecialTraining, "4 3 5 2", "4 3 5 2")]
    public void Each_way_has_an_order_of_its_own(CardGrowthType type, string falling, string rising)
    {
        // Has to be set before the screen changes, since it tells the screen which type to list.
        Manager.BootArgObject = type;
        Manager.ChangeUIScreen(MenuScreenType.PracticeCardSelect);
        Step(60);
        SceneObject screen = Manager.GetLayerComponent<ScreenLayerPracticeCardSelect>(MenuScreenType.PracticeCardSelect)!.SceneObject;
        Assert.Equal(falling, Shown());
        screen.GetComponentInChildren<UIPartsSortOder>()!.SceneObject.GetComponent<CustomButton>()!.OnClick.Invoke();
        Assert.Equal(rising, Shown());
        screen.GetComponentInChildren<UIPartsSortOder>()!.SceneObject.GetComponent<CustomButton>()!.OnClick.Invoke();
        TakeErrors(); // No pictures.

        string Shown() => string.Join(' ', screen.GetComponentInChildren<CardList>()!.CellDataList.Select(static card => card.CardId));
    }
}
