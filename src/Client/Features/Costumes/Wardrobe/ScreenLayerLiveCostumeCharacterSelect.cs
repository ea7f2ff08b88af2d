using Group = Velmo.CostumeSelectCell.ViewData;

namespace Velmo;

/// <summary>Chooses whose wardrobe is opened. Who has something that was not seen yet has a mark.</summary>
public sealed class ScreenLayerLiveCostumeCharacterSelect : ScreenLayerCharacterSelectBase
{
    /// <summary>Those who have something new.</summary>
    private readonly HashSet<int> characters = [];

    protected override void OnBoot()
    {
        ScreenManager.Instance.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        FindNew();
        ScreenBootDone();
        TutorialUtility.ShowTutorialSlideByType("COSTUME_CHANGE", null);
    }

    protected override void OnSelectedTab(UIPartsTabListCellBase.ViewData tab)
    {
        base.OnSelectedTab(tab);
        CreateScreen(tab, OnClickCharacterCell);
        foreach (CharacterSelectCellBase cell in CurrentCells) cell.IsNew = characters.Contains(cell.MasterCharacter.id);
    }

    private static void Open(MasterGameCharacter character, UnitType unit)
    {
        ScreenManager.Instance.BootArgObject = new ScreenLayerLiveCostumeSelect.BootData(character.id, unit);
        ScreenManager.Instance.PushUIScreen(MenuScreenType.LiveCostumeSelect);
    }

    private void FindNew()
    {
        HashSet<int> seen = ReadHistoryData.LoadFromStorage().Costume3dIds!;
        var groups = new Dictionary<(int Character, int Group, string? Part), Group>();
        foreach (MasterCostume3D costume in MasterDataManager.Instance.GetMasterCostume3DMap()!.Values.OrderBy(static it => it.seq))
        {
            var key = (costume.characterId, costume.costume3dGroupId, costume.partType);
            if (!groups.TryGetValue(key, out Group? group)) groups[key] = group = new Group();
            group.AddLiveCostume(costume);
        }

        characters.Clear();
        characters.UnionWith(groups.Values.Where(it => !it.IsLock && !seen.Contains(it.DefautCostume.id)).Select(static it => it.DefautCostume.characterId));
    }

    private void OnClickCharacterCell(CharacterSelectCellBase cell)
    {
        MasterGameCharacter character = cell.MasterCharacter;
        if (CostumeUtility.IsChangeableUnit(character))
        {
            TutorialUtility.ShowTutorialSlideByType("COSTUME_CHANGE_ORREN", null);
            if (ScreenManager.Instance.Show1ButtonDialog<LiveCostumeUnitSelectDialog>() is not { } dialog) return;
            dialog.Setup(character);
            dialog.OnSelectCharacter = Choose;
        }
        else Choose(character, character.UnitType);

        void Choose(MasterGameCharacter who, UnitType unit)
        {
            EndAnimation(cell);
            Open(who, unit);
        }
    }
}
