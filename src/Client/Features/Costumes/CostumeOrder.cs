/*
 * Sorts in steps: unlocked before locked, then by the chosen key and the empty head part, and last
 * by seq, whose direction follows the player's choice.
 */
using Group = Velmo.CostumeSelectCell.ViewData;

namespace Velmo;

/// <summary>Puts designs in the order that the player wants. Locked ones come last, whatever the direction.</summary>
public static class CostumeOrder
{
    public static IEnumerable<Group> Sort(IEnumerable<Group> groups, CostumeSortKey sort, SortOrderBy direction)
    {
        // False sorts before true, and this step is the same for both directions.
        IOrderedEnumerable<Group> open = groups.OrderBy(static it => it.IsLock);
        // Ascending, the empty head comes first only among equal keys; descending, it stands
        // before every other key of its lock group.
        return direction == SortOrderBy.Asc
            ? open.ThenBy(Key).ThenByDescending(IsNothing).ThenBy(static it => it.DefautCostume.seq)
            : open.ThenByDescending(IsNothing).ThenByDescending(Key).ThenByDescending(static it => it.DefautCostume.seq);

        // For the default order all keys are 0, so seq decides after the empty head.
        long Key(Group group) => sort switch
        {
            CostumeSortKey.Get => group.DefautCostumeStatus.obtainedAt,
            CostumeSortKey.Rarity => group.DefautCostume.costume3dRarity == MasterCostume3D.RARITY_RARE ? 1 : 0,
            _ => 0,
        };
    }

    /// <summary>Nothing on the head.</summary>
    private static bool IsNothing(Group group) =>
        group.DefautCostume.partType == MasterCostume3D.PART_TYPE_HEAD && CostumeUtility.CheckNoneCostume(group.DefautCostume.id);
}
