using Group = Velmo.CostumeSelectCell.ViewData;

namespace Velmo;

/// <summary>All designs for one part of somebody's body, and what is chosen of them.</summary>
internal sealed class WardrobePage(ListView list, string partType)
{
    private readonly SortedDictionary<int, Group> groups = [];

    /// <summary>What was worn on this visit is nothing new when it hangs here again.</summary>
    private readonly HashSet<Group> known = [];

    public string PartType => partType;

    /// <summary>Of the costume that the player's record names.</summary>
    public int WornId { get; private set; }

    public Group? Selected { get; private set; }

    /// <summary>Chosen on the colour step; none before and after.</summary>
    public ChangeLiveCostumeColorCell.ViewData? Color { get; set; }

    public int TriedOnId => (Color?.MasterData ?? Selected?.SelectCostume)?.id ?? WornId;

    public bool HasNew => groups.Values.Any(static it => it.IsNew);

    public void Clear()
    {
        groups.Clear();
        known.Clear();
        (Selected, Color) = (null, null);
    }

    public void Add(MasterCostume3D costume)
    {
        if (!groups.TryGetValue(costume.costume3dGroupId, out Group? group)) groups[costume.costume3dGroupId] = group = new Group();
        group.AddLiveCostume(costume);
    }

    /// <summary>Reads what the player has and wears by now. What is chosen stays; at first that is what is worn.</summary>
    public void Refresh(int wornId, HashSet<int> seen)
    {
        (WornId, Color) = (wornId, null);
        foreach (Group group in groups.Values)
        {
            group.UpdateData();
            group.FillColors();
            bool isWorn = group.FindAndSelect(wornId) is not null;
            if (isWorn) known.Add(group);
            group.IsNew = !known.Contains(group) && group.IsUnseen(seen);
            if (isWorn) Selected ??= group;
        }

        Selected ??= groups.Values.FirstOrDefault(static it => !it.IsLock);
    }

    public void Show(CostumeSortKey sort, SortOrderBy direction, TweenRotation newIconMaster) =>
        list.Fill([.. CostumeOrder.Sort(groups.Values, sort, direction)], (CostumeSelectCell cell, Group group) =>
        {
            cell.Setup(group, newIconMaster);
            (cell.IsSelected, cell.IsSettingUp) = (group == Selected, group.Find(WornId) is not null);
        });

    public void Select(CostumeSelectCell chosen)
    {
        (Selected, Color) = (chosen.Data, null);
        list.OnExcuteAllCell((cell, _) => ((CostumeSelectCell)cell).IsSelected = cell == chosen);
    }

    /// <summary>What was seen is not new any more. Locked designs were not seen.</summary>
    public void MarkSeen(HashSet<int> seen)
    {
        foreach (Group group in groups.Values)
        {
            if (group.IsLock) continue;
            seen.Add(group.DefautCostume.id);
            group.IsNew = false;
        }
    }
}
