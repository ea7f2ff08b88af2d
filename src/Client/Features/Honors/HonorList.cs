/*
 * Makes the rows of the title list: it keeps those of one honor type that pass the filter, sorts
 * them and sets the row Nothing in front. The rows handed in must have MasterData, since filter
 * and sort keys read it unchecked; Nothing must therefore not be among them.
 */
namespace Velmo;

/// <summary>Which titles are listed, in which order.</summary>
public static class HonorList
{
    /// <summary>The choice to wear none comes first, always.</summary>
    public static HonorSettingCell.ViewData[] Of(
        IEnumerable<HonorSettingCell.ViewData> all, string honorType, HonorFilterDialog.FilterData filter, HonorSortKey key, SortOrderBy order)
    {
        IEnumerable<HonorSettingCell.ViewData> shown =
            all.Where(row => MasterDataManager.Instance.GetMasterHonorGroup(row.MasterData!.groupId)?.honorType == honorType && filter.Lets(row.MasterData!));
        // By Get, owned titles come before the others in both orders, because each half is sorted
        // alone. Descending, titles obtained at 10 and 20 and missing ones with the ids 3 and 5
        // give 20, 10, 5, 3.
        return [HonorSettingCell.ViewData.Nothing, .. key switch
        {
            HonorSortKey.Rarity => Sort(shown, static row => (long)row.MasterData!.Rarity, order),
            HonorSortKey.Bonus => Sort(shown, static row => row.SortKeyBonus, order),
            HonorSortKey.Get => [.. Sort(shown.Where(static row => row.UserData is not null), static row => row.SortKeyObtainedAt, order),
                .. Sort(shown.Where(static row => row.UserData is null), static row => row.SortKeyObtainedAt, order)],
            _ => Sort(shown, static row => (long)row.MasterData!.id, order),
        }];
    }

    /// <summary>
    /// Both sorts are stable: rows with equal keys keep their incoming order either way, so
    /// descending is not simply ascending reversed.
    /// </summary>
    private static IEnumerable<HonorSettingCell.ViewData> Sort(
        IEnumerable<HonorSettingCell.ViewData> rows, Func<HonorSettingCell.ViewData, long> key, SortOrderBy order) =>
        order == SortOrderBy.Asc ? rows.OrderBy(key) : rows.OrderByDescending(key);
}
