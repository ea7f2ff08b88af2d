/*
 * Checks that a level is counted on from the lower titles of the same group: level 2 of title 3
 * becomes 5 + 5 + 2 = 12, while a title without a ladder gives 0 and an empty text.
 */
namespace Velmo.Client.Tests;

public sealed class HonorUtilityTests : CardTest
{
    /// <summary>Three titles of one ladder with 5, 5 and 3 levels, and one that stands alone.</summary>
    [Theory]
    [InlineData(1, 3, 3)]
    [InlineData(3, 2, 12)]
    [InlineData(4, 1, 0)]
    public void Levels_go_on_from_title_to_title(int id, int level, int shown)
    {
        // Title 3 is entered first, so a sum that followed the order of entry would give 2 instead
        // of 12.
        Master.Data.honors = new()
        {
            [3] = Title(3, "high", 3), [1] = Title(1, "low", 5), [2] = Title(2, "middle", 5), [4] = new() { id = 4, groupId = 9, levels = [new()] },
        };
        Assert.Equal(shown, HonorUtility.GetHonorLevel(id, level));
        Assert.Equal(shown == 0, HonorUtility.GetHonorLevelStr(id, level).Length == 0);

        static MasterHonor Title(int id, string rarity, int levels) => new()
        {
            id = id, groupId = 1, honorRarity = rarity, levels = [.. Enumerable.Range(1, levels).Select(static it => new MasterHonorLevel { level = it })],
        };
    }
}
