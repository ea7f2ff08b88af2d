/*
 * Tests how the card list sorts and filters the five cards of CardTables. Each test changes the
 * few rows that matter, hands the player's cards to the list with some settings through Filter,
 * and compares the ids that are left, in their order, with a string. The constructor must load
 * texts and tables before it creates the list.
 */
namespace Velmo.Client.Tests;

public sealed class CardListTests : ScreenTest
{
    private readonly CardList list;

    public CardListTests()
    {
        UseShippedTexts();
        WordingManager.ForceInit();
        CardTables.Load();
        // The pictures of cards come from a bundle that is there and empty.
        Directory.CreateDirectory(Path.Join(Folders.Package, "Resources", "Bundles", AssetBundleNames.GetCharacterThumbnailName()));
        list = Templates.Create<CardList>(Manager.GetLayerObject(DisplayLayerType.Layer_UI)!);
    }

    /// <summary>Equal cards stand by their stars in the same direction, then by their ids, which always rise.</summary>
    [Theory]
    [InlineData(SortKey.Level, true, "4 2 1 3 5")]
    [InlineData(SortKey.Level, false, "5 1 3 2 4")]
    [InlineData(SortKey.Get, false, "1 3 2 4 5")]
    public void Cards_are_sorted_by_what_the_player_asks_for(SortKey key, bool isAscending, string order)
    {
        // Both arrays are read by card id minus one. Rising by level gives 4 (level 10), then the
        // three at level 50 by stars, 2 before 1 and 3, then 5 (level 60). Falling turns levels
        // and stars round, but 1 still stands before 3. With SortKey.Get nothing sets the cards
        // apart, so the stars decide at once.
        int[] levels = [50, 50, 50, 10, 60], stars = [3, 2, 3, 1, 1];
        MasterDataManager.Instance.Data.cardRarities = new() { [1] = new(), [2] = new(), [3] = new() };
        foreach (UserCard card in UserDataManager.Instance.CardMap!.Values)
        {
            card.level = levels[card.cardId - 1];
            MasterCard master = MasterDataManager.Instance.GetMasterCard(card.cardId)!;
            (master.rarity, master.cardParameters) = (stars[card.cardId - 1], CardTables.Power(card.level, 1, 1, 1));
        }

        Assert.Equal(order, Filter(new() { SortKey = key, SortOrderByAsc = isAscending }));
    }

    [Fact]
    public void Cards_are_filtered_by_unit_attribute_and_stories()
    {
        Dictionary<int, MasterCard> cards = MasterDataManager.Instance.Data.cards!;
        (cards[1].supportUnit, cards[2].attr) = ("none", "pure");
        // The stories made below keep the default id 0, so the table gets a row under that key.
        MasterDataManager.Instance.Data.cardEpisodes = new() { [0] = new() };
        UserDataManager.Instance.GetCard(3)!.episodes = [new() { scenarioStatus = "already_read" }, new()];
        UserDataManager.Instance.GetCard(4)!.episodes = [new(), new()];
        // Card 1 has lost its support unit. The others still match as guests, while Unit1 is the
        // singers' own unit and finds all five.
        Assert.Equal("2 3 4 5", Filter(new() { FilterUnit = FilterUnit.Unit2 }));
        Assert.Equal("1 2 3 4 5", Filter(new() { FilterUnit = FilterUnit.Unit1 }));
        Assert.Equal("2", Filter(new() { FilterAttribute = FilterAttribute.Attribute3 }));
        // Card 3 has read its first story only, so it matches here but not under FirstUnread.
        // Cards without stories match neither.
        Assert.Equal("3 4", Filter(new() { FilterEpisode = FilterEpisode.LastUnread }));
        Assert.Equal("4", Filter(new() { FilterEpisode = FilterEpisode.FirstUnread }));
        Assert.Equal("", Filter(new() { FilterUnit = FilterUnit.Unit6 }));
        // In a challenge live the unit filter has no effect: Unit6, which found nothing before,
        // now lets all cards through.
        list.IsChallengeLive = true;
        Assert.Equal("1 2 3 4 5", Filter(new() { FilterUnit = FilterUnit.Unit6 }));
    }

    [Fact]
    public void A_card_that_the_game_does_not_know_is_left_out()
    {
        // The player still holds card 3; only its master row is gone. The list drops the card and
        // logs one error.
        MasterDataManager.Instance.Data.cards!.Remove(3);
        Assert.Equal("1 2 4 5", Filter(new()));
        Assert.Single(TakeErrors());
    }

    private string Filter(SortFilterSettingData settings)
    {
        list.Initialize(UserDataManager.Instance.CardList!.userCards!.Select(static card => new CardList.CellData(card)), settings);
        return string.Join(' ', list.CellDataList.Select(static card => card.CardId));
    }
}
