/*
 * Checks which titles the choice lists and in which order, for several sort keys in both
 * directions and for the two bonus filters. Each case builds the same four rows, passes them to
 * HonorList.Of and compares the ids as one string, where 0 is the row without master data.
 */
namespace Velmo.Client.Tests;

public sealed class HonorListTests : CardTest
{
    /// <summary>Titles 1 (high, bonus 5, got last), 2 (low, not owned), 3 (middle, got first) and 4, which is of another kind.</summary>
    [Theory]
    [InlineData(HonorSortKey.Default, SortOrderBy.Desc, true, true, "0 3 2 1")]
    [InlineData(HonorSortKey.Rarity, SortOrderBy.Asc, true, true, "0 2 3 1")]
    [InlineData(HonorSortKey.Get, SortOrderBy.Asc, true, true, "0 3 1 2")]
    [InlineData(HonorSortKey.Get, SortOrderBy.Desc, true, true, "0 1 3 2")] // What is owned comes first both ways.
    [InlineData(HonorSortKey.Bonus, SortOrderBy.Desc, true, true, "0 1 2 3")] // Equal ones keep their order.
    [InlineData(HonorSortKey.Default, SortOrderBy.Asc, true, false, "0 1")]
    [InlineData(HonorSortKey.Default, SortOrderBy.Asc, false, true, "0 2 3")]
    [InlineData(HonorSortKey.Default, SortOrderBy.Asc, false, false, "0")]
    public void The_choice_of_none_comes_before_all_others(HonorSortKey key, SortOrderBy order, bool withBonus, bool withoutBonus, string expected)
    {
        // The group decides the kind of a title, so title 4 in group 2 has to be missing whenever
        // "event" is asked for.
        Master.Data.honorGroups = new() { [1] = new() { id = 1, honorType = "event" }, [2] = new() { id = 2, honorType = "character" } };
        HonorSettingCell.ViewData[] all = [Row(1, "high", bonus: 5, obtainedAt: 900), Row(2, "low"), Row(3, "middle", obtainedAt: 100), Row(4, "low", group: 2)];
        Assert.Equal(expected, string.Join(' ', HonorList.Of(all, "event", new(withBonus, withoutBonus), key, order).Select(static row => row.MasterData?.id ?? 0)));

        // A time of 0 makes a row without a user honor, which means not owned. Title 2 therefore
        // comes last by Get both ways: 3 (100), 1 (900), 2 and 1, 3, 2.
        static HonorSettingCell.ViewData Row(int id, string rarity, int bonus = 0, long obtainedAt = 0, int group = 1) => HonorSettingCell.ViewData.Of(
            new MasterHonor { id = id, groupId = group, honorRarity = rarity, levels = [new() { level = 1, bonus = bonus }] },
            obtainedAt == 0 ? null : new UserHonor { honorId = id, level = 1, obtainedAt = obtainedAt }, null);
    }
}
