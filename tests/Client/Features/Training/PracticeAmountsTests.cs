namespace Velmo.Client.Tests;

public class PracticeAmountsTests
{
    /// <param name="items">What one teaches and how many there are; "a:" before it names the thing, since two rows can be about one.</param>
    [Theory]
    [InlineData(250, "50x10 200x1", "5 0")]
    [InlineData(100, "10x5 100x5", "1 1")]
    [InlineData(250, "50x2 200x3", "2 1")]
    [InlineData(250, "200x3 50x2", "1 2")]
    [InlineData(1000, "50x2 200x3", "2 3")]
    [InlineData(0, "50x2 200x3", "0 0")]
    [InlineData(-5, "50x2", "0")]
    [InlineData(100, "0x3 50x3", "0 2")]
    [InlineData(100, "a:10x4 a:20x4", "4 0")]
    [InlineData(100, "", "")]
    public void The_best_choice_reaches_the_highest_level_with_small_things(int need, string items, string chosen)
    {
        UIPartsSelectNumberItemCell.ViewData[] cells = Read(items);
        new PracticeAmounts(cells, need).ChooseBest();
        Assert.Equal(chosen, string.Join(' ', cells.Select(static cell => cell.ItemSelectNum)));
    }

    [Fact]
    public void Nothing_is_offered_that_the_card_cannot_use()
    {
        UIPartsSelectNumberItemCell.ViewData[] cells = Read("50x10 200x3 b:30x4 b:60x4");
        var amounts = new PracticeAmounts(cells, 250);
        Assert.Equal([5, 2, 4, 4], cells.Select(amounts.MostOf));

        cells[1].ItemSelectNum = 1;
        cells[2].ItemSelectNum = 3;
        // 200 and 90 are more than enough; what was chosen may stay, and the last row has one left to share.
        Assert.Equal([0, 1, 3, 0], cells.Select(amounts.MostOf));
        cells[1].ItemSelectNum = 0;
        Assert.Equal([4, 1, 4, 1], cells.Select(amounts.MostOf));
    }

    private static UIPartsSelectNumberItemCell.ViewData[] Read(string items) =>
    [
        .. items.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static (item, i) =>
        {
            string[] named = item.Split(':'), parts = named[^1].Split('x');
            return new UIPartsSelectNumberItemCell.ViewData(named.Length > 1 ? named[0][0] : i, int.Parse(parts[1]), "", int.Parse(parts[0]), 0, false);
        }),
    ];
}
