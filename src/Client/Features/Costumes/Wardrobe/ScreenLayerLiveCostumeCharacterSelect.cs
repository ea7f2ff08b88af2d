/*
 * Opens the wardrobe for the character that is tapped; a guest of several units first picks one in
 * a dialog. FindNews gathers costumes into groups over several frames, then names the characters
 * with a group that is unseen and not worn. The base class starts that search and turns its result
 * into marks on the cells.
 */
using System.Collections;
using Group = Velmo.CostumeSelectCell.ViewData;

namespace Velmo;

/// <summary>Chooses whose wardrobe is opened.</summary>
public sealed class ScreenLayerLiveCostumeCharacterSelect : ScreenLayerClothesSelectBase
{
    private const int CostumesInAFrame = 512;

    protected override string HelpType => MasterRuleSlide.COSTUME_CHANGE;

    protected override IEnumerator FindNews(HashSet<int> people)
    {
        var groups = new Dictionary<(int Character, int Group, string? Part), Group>();
        int walked = 0;
        // Sorted, so that each group receives its costumes in the order of seq.
        foreach (MasterCostume3D costume in Master.GetMasterCostume3DMap()!.Values.OrderBy(static it => it.costume3dGroupId).ThenBy(static it => it.seq))
        {
            // Costumes without a model for their character's own unit are left out and cannot
            // cause a mark.
            if (Master.GetMasterCostume3DModel(costume.id, Master.GetMasterGameCharacter(costume.characterId)?.unit) is not null)
            {
                var key = (costume.characterId, costume.costume3dGroupId, costume.partType);
                if (!groups.TryGetValue(key, out Group? group)) groups[key] = group = new Group();
                group.AddLiveCostume(costume);
            }

            // Counts skipped costumes too, so that each frame's share of the walk stays bounded:
            // 1,100 costumes pause twice, after 512 and 1,024.
            if (++walked % CostumesInAFrame == 0) yield return null;
        }

        HashSet<int> seen = ReadHistoryData.LoadFromStorage().Costume3dIds!;
        people.UnionWith(groups.Values.Where(it => it.IsUnseen(seen) && !IsWorn(it)).Select(static it => it.DefautCostume.characterId));
    }

    protected override void OnClickCharacterCell(CharacterSelectCellBase cell)
    {
        MasterGameCharacter character = cell.MasterCharacter;
        if (!CostumeUtility.IsChangeableUnit(character))
        {
            Open(cell, character.UnitType);
            return;
        }

        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.COSTUME_CHANGE_ORREN, null);
        if (Manager.Show1ButtonDialog<LiveCostumeUnitSelectDialog>() is not { } dialog) return;
        dialog.Setup(character);
        dialog.OnSelectCharacter = (_, unit) => Open(cell, unit);
    }

    /// <summary>
    /// Worn means that the head or the body now worn is among the group's colours; one match is
    /// enough.
    /// </summary>
    private static bool IsWorn(Group group)
    {
        int character = group.DefautCostume.characterId;
        (int head, int body) = CostumeUtility.GetWornParts(character, Master.GetMasterGameCharacter(character)?.unit ?? "");
        return (group.Find(head) ?? group.Find(body)) is not null;
    }

    private void Open(CharacterSelectCellBase cell, UnitType unit)
    {
        EndAnimation(cell);
        // Must be set before the push, since the wardrobe asks for its boot data while booting.
        Manager.BootArgObject = new ScreenLayerLiveCostumeSelect.BootData(cell.MasterCharacter.id, unit);
        Manager.PushUIScreen(MenuScreenType.LiveCostumeSelect);
    }
}
