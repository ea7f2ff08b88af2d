/*
 * Checks how costumes of one design form a group, which colour of it is selected, and how groups
 * are sorted. Body and Head make costumes whose ids, colours and sequence numbers carry the case,
 * and Of registers their statuses with the user and builds the group from them. The list of
 * statuses grows through a test, so costumes from earlier calls keep theirs.
 */
using Group = Velmo.CostumeSelectCell.ViewData;

namespace Velmo.Client.Tests;

/// <summary>Designs, each with its colours. Ids say what happened: those from 100 on are on sale, from 200 on owned, since day 1 to 99.</summary>
public sealed class CostumeGroupTests : CardTest
{
    private readonly List<UserCostume3DStatus> statuses = [];

    [Fact]
    public void A_design_is_open_with_any_colour_and_shows_its_first()
    {
        // In the first group 101 is on sale and 202 and 203 are owned: one owned colour opens the
        // design, the first one added stands for it, and the first owned one is selected. In the
        // second 104 is on sale and 5 has no status, so nothing can be selected.
        Group mixed = Of(Body(101), Body(202), Body(203)), locked = Of(Body(104), Body(5));
        Assert.Equal((false, 101, 202), (mixed.IsLock, mixed.DefautCostume.id, mixed.SelectCostume!.id));
        Assert.Equal((true, null), (locked.IsLock, locked.SelectCostume));
        Assert.Equal(203, mixed.FindAndSelect(203)!.id);
        // A search that finds nothing returns null and leaves the selection at 203, as the next
        // line shows.
        Assert.Null(mixed.FindAndSelect(7));
        Assert.Equal(203, mixed.SelectCostume!.id);

        // By colour, not as they were added.
        mixed.FillColors();
        mixed.SelectColors(1);
        Assert.Equal(1, mixed.SelectedColorIndex);
        Assert.Equal([203, 202, 101], mixed.Colors.Select(static it => it.MasterData.id));
        Assert.Equal([false, false, true], mixed.Colors.Select(static it => it.IsLocked));
    }

    [Fact]
    public void Open_designs_come_first_up_and_down_and_bare_heads_before_hats()
    {
        // 150 is on sale and comes last throughout, though it has the lowest seq. 31 is the bare
        // head and leads in every order but the ascending one by date, where day 31 puts it
        // between 220 (day 20) and 240 (day 40).
        Group[] heads = [Of(Head(210, 3)), Of(Head(31, 2, owned: true)), Of(Head(240, 4, rare: true)), Of(Head(150, 1)), Of(Head(220, 5))];
        foreach ((CostumeSortKey sort, SortOrderBy direction, int[] order) in ((CostumeSortKey, SortOrderBy, int[])[])
        [
            (CostumeSortKey.Default, SortOrderBy.Asc, [31, 210, 240, 220, 150]), (CostumeSortKey.Default, SortOrderBy.Desc, [31, 220, 240, 210, 150]),
            (CostumeSortKey.Get, SortOrderBy.Asc, [210, 220, 31, 240, 150]), (CostumeSortKey.Get, SortOrderBy.Desc, [31, 240, 220, 210, 150]),
            (CostumeSortKey.Rarity, SortOrderBy.Asc, [31, 210, 220, 240, 150]), (CostumeSortKey.Rarity, SortOrderBy.Desc, [31, 240, 220, 210, 150]),
        ])
            Assert.Equal(order, CostumeOrder.Sort(heads, sort, direction).Select(static it => it.DefautCostume.id));
    }

    /// <summary>
    /// The colour is the negative id, so sorting by colour turns the order round: 203 has colour
    /// -203 and comes before 101 with -101.
    /// </summary>
    private static MasterCostume3D Body(int id) => new() { id = id, seq = id, colorId = -id, partType = MasterCostume3D.PART_TYPE_BODY };

    private MasterCostume3D Head(int id, int seq, bool owned = false, bool rare = false)
    {
        // The status waits in the list and reaches the user with the next call of Of. That works
        // inside Of(Head(...)) because the argument is evaluated first.
        if (owned) statuses.Add(new UserCostume3DStatus { costume3dId = id, status = nameof(CostumeStatus.available), obtainedAt = id });
        return new MasterCostume3D { id = id, seq = seq, partType = MasterCostume3D.PART_TYPE_HEAD, costume3dRarity = rare ? "rare" : "normal" };
    }

    private Group Of(params MasterCostume3D[] costumes)
    {
        // Id 202 becomes owned since day 2, and 150 is on sale with day 50. Ids below 100 get no
        // status here.
        statuses.AddRange(costumes.Where(static it => it.id >= 100).Select(static it => new UserCostume3DStatus
        {
            costume3dId = it.id, obtainedAt = it.id % 100, status = it.id < 200 ? nameof(CostumeStatus.sale) : nameof(CostumeStatus.available),
        }));
        // The user must know the statuses before the costumes are added, since whether a group is
        // open depends on them.
        User.UpdateAll(new UserDataAll { userCostume3dStatuses = [.. statuses] });
        var group = new Group();
        foreach (MasterCostume3D costume in costumes) group.AddLiveCostume(costume);
        return group;
    }
}
