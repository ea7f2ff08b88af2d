/*
 * Checks the row that sets prices against what the player owns. The constructor enters the item
 * tables and gives the player 200 coins and 199 of material 1. Each case then builds prices from a
 * short string and compares the result of Setup, the width and the coloured amounts.
 */
namespace Velmo.Client.Tests;

public class UserResourcePriceRowTests : WidgetTest
{
    public UserResourcePriceRowTests()
    {
        ThingTables.Enter();
        UserDataManager.Instance.UpdateAll(new UserDataAll
        {
            user = new() { userGamedata = new() { coin = 200 } },
            userMaterials = [new() { materialId = 1, quantity = 199 }],
        });
    }

    /// <summary>
    /// Owning exactly the price is enough; one short turns the amount pink and the result false.
    /// The row is 498 wide plus 90 for each price, so three make 768. Prices of the same kind are
    /// not added up: both coin entries show 200.
    /// </summary>
    [Theory]
    [InlineData("coin 200", 588, "#444466 200", true)]
    [InlineData("material 200", 588, $"{ColorUtility.FONT_COLOR_CODE_PINK} 199", false)]
    [InlineData("practice_ticket 0", 588, "#444466 0", true)]
    [InlineData("coin 1, material 200, coin 1", 768, $"#444466 200, {ColorUtility.FONT_COLOR_CODE_PINK} 199, #444466 200", false)]
    [InlineData("", 498, "", true)]
    public void Tells_what_the_player_has_and_whether_it_is_enough(string costs, float width, string held, bool isCovered)
    {
        UserResourcePriceRow row = Make<UserResourcePriceRow>();
        // Empty entries are removed so that an empty string gives no prices; otherwise it[1] would
        // be out of range.
        IEnumerable<UserResource> prices = costs.Split(", ", StringSplitOptions.RemoveEmptyEntries)
            .Select(static it => it.Split(' ')).Select(static it => new UserResource(1, it[0], 1, int.Parse(it[1])));

        Assert.Equal(isCovered, row.Setup(prices));
        Assert.Equal(width, ((RectTransform)row.Transform).Size.X);
        Assert.Equal(
            string.Join(' ', held.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(static it => it.Split(' ')).Select(static it => $"<color={it[0]}>{it[1]}</color>")),
            Shown(row, "amount"));
        Assert.All(row.GetComponentsInChildren<UIPartsItemThumbnail>(), static it => Assert.True(it.VisibleInnerText && it.Interactable));
    }
}
