namespace Velmo;

/// <summary>Somebody and what they wear; a guest of all units is asked for a unit first.</summary>
public sealed class LiveCostumeCharacterSelectCell : CharacterSelectCellBase
{
    [Part] private readonly SceneObject costumeThunbnailRoot = null!;
    [Part] private readonly SceneObject unitSelectRoot = null!;
    [Part] private readonly CharacterSelectSubUnitInfo subUnitInfo = null!;
    [Part] private readonly UIPartsItemThumbnail headThumbnail = null!;
    [Part] private readonly UIPartsItemThumbnail bodyThumbnail = null!;

    /// <summary>The unit with which a guest is shown; none otherwise.</summary>
    public UnitType SubUnit { get; private set; }

    public override void Setup(MasterGameCharacter master, int index)
    {
        base.Setup(master, index);
        subUnitInfo.SceneObject.SetActive(false);
        ShowCostume(master, CostumeUtility.IsChangeableUnit(master) ? null : master.unit);
    }

    /// <summary>A guest as a member of one unit.</summary>
    public void SetupSubUnit(MasterGameCharacter master, UnitType unit, int index)
    {
        base.Setup(master, index);
        SubUnit = unit;
        SetupCharacterInfo(master, unit);
        subUnitInfo.Setup(master, unit);
        ShowCostume(master, unit.ToString());
    }

    /// <param name="unit">None: it is still to be chosen.</param>
    private void ShowCostume(MasterGameCharacter master, string? unit)
    {
        UserCharacterCostume3D? worn = unit is null ? null : UserDataManager.Instance.GetCharacterCostume3D(master.id, unit);
        unitSelectRoot.SetActive(unit is null);
        costumeThunbnailRoot.SetActive(worn is not null);
        if (worn is null) return;
        headThumbnail.SetUp(UserResource.OfCostume(worn.headCostume3dId));
        bodyThumbnail.SetUp(UserResource.OfCostume(worn.bodyCostume3dId));
        headThumbnail.Interactable = bodyThumbnail.Interactable = false;
    }
}
