/*
 * Fills two lists: the body designs of characters 1 to 26, and the colours of the design with the
 * most locked ones. DesignsOf gathers the costumes of one character and part into one view data
 * per costume3dGroupId, and both lists start from it, the second through MostLacked.
 */
namespace Velmo;

/// <summary>Designs as they lie in the wardrobe, and the colours of one of them.</summary>
public sealed class CostumesPage : SignedInPage
{
    [Part] private readonly ListView designs = null!;
    [Part] private readonly ListView colors = null!;
    [Part] private readonly TweenRotation newIconMaster = null!;

    /// <summary>All designs for somebody.</summary>
    /// <param name="partType">Heads or bodies.</param>
    public static List<CostumeSelectCell.ViewData> DesignsOf(int characterId, string partType)
    {
        // One entry per group: costumes of groups 7, 7 and 9 give two designs, the first with two
        // costumes, added in the order of seq.
        var groups = new SortedDictionary<int, CostumeSelectCell.ViewData>();
        foreach (MasterCostume3D costume in MasterDataManager.Instance.GetMasterCostume3DMap()!.Values.Where(it => it.characterId == characterId && it.partType == partType).OrderBy(static it => it.seq))
        {
            if (!groups.TryGetValue(costume.costume3dGroupId, out CostumeSelectCell.ViewData? group)) groups[costume.costume3dGroupId] = group = new CostumeSelectCell.ViewData();
            group.AddLiveCostume(costume);
        }

        return [.. CostumeOrder.Sort(groups.Values, CostumeSortKey.Default, SortOrderBy.Asc)];
    }

    /// <summary>The design of which the player lacks most colours.</summary>
    public static CostumeSelectCell.ViewData MostLacked() => Enumerable.Range(1, 26).SelectMany(static id => DesignsOf(id, MasterCostume3D.PART_TYPE_BODY))
        .MaxBy(static it => it.Costumes.Count(static costume => new ChangeLiveCostumeColorCell.ViewData(costume).IsLocked))!;

    protected override void OnFirstFrame()
    {
        // The first design is then marked as selected and the second as new, so at least two are
        // needed.
        List<CostumeSelectCell.ViewData> groups = [.. Enumerable.Range(1, 26).SelectMany(static id => DesignsOf(id, MasterCostume3D.PART_TYPE_BODY))];
        (groups[0].IsSelected, groups[1].IsNew) = (true, true);
        designs.Fill(groups, (CostumeSelectCell cell, CostumeSelectCell.ViewData group) =>
        {
            cell.Setup(group, newIconMaster);
            cell.IsSettingUp = group.IsSelected;
        });
        // MostLacked builds its view data anew, so the colour selected here does not touch the
        // entries of the designs list.
        CostumeSelectCell.ViewData colorful = MostLacked();
        colorful.FillColors();
        colorful.SelectColors(0);
        colors.Fill(colorful.Colors, static (ChangeLiveCostumeColorCell cell, ChangeLiveCostumeColorCell.ViewData color) => cell.Setup(color));
    }
}
