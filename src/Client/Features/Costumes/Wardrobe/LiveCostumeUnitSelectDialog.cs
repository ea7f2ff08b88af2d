/*
 * Builds one cell for each unit, in the order of seq, with the same guest in it. A tap on a cell
 * reports the guest and that cell's unit, then closes the dialog.
 */
namespace Velmo;

/// <summary>A guest with each of the units: for one of them they are dressed.</summary>
public sealed class LiveCostumeUnitSelectDialog : Common1ButtonDialog
{
    [Part] private readonly SceneObject characterRoot = null!;

    /// <summary>
    /// Read only at the tap, so it may be set after Setup; without it a tap just closes the dialog.
    /// </summary>
    public Action<MasterGameCharacter, UnitType>? OnSelectCharacter { get; set; }

    public void Setup(MasterGameCharacter masterChara)
    {
        int index = 0;
        foreach (MasterUnitProfile unit in MasterDataManager.Instance.GetMasterUnitProfileMap()!.Values.OrderBy(static it => it.seq))
        {
            SceneObject made = Templates.Create("LiveCostumeUnitCell", characterRoot);
            var cell = made.GetComponent<LiveCostumeCharacterSelectCell>()!;
            made.Name = unit.unitName ?? "";
            cell.SetupSubUnit(masterChara, unit.UnitType, index++);
            cell.OnClick = OnClickCharacter;
        }
    }

    private void OnClickCharacter(CharacterSelectCellBase cell)
    {
        OnSelectCharacter?.Invoke(cell.MasterCharacter, ((LiveCostumeCharacterSelectCell)cell).SubUnit);
        Close();
    }
}
