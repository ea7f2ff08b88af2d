namespace Velmo;

/// <summary>Somebody in the booklet, and what they do in their unit.</summary>
public sealed class CharacterProfileCharacterSelectCell : CharacterSelectCellBase
{
    [Part] private readonly CustomText duty = null!;

    public override void Setup(MasterGameCharacter master, int index)
    {
        base.Setup(master, index);
        duty.Content = MasterDataManager.Instance.GetMasterCharacterProfile(master.id)?.schoolYear ?? "";
    }
}
