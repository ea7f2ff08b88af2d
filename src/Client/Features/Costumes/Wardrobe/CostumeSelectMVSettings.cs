namespace Velmo;

/// <summary>Lets a guest of all units wear this costume for every song. The server hears of it when the wardrobe is left.</summary>
public sealed class CostumeSelectMVSettings : Component
{
    [Part] private readonly UIPartsCheckBox checkBox = null!;
    private MasterGameCharacter masterGameCharacter = null!;
    private bool backupFixCostume;

    public bool IsFixCostume { get => checkBox.Check; private set => checkBox.Check = value; }

    public UnitType UnitType { get; private set; }

    public void Setup(MasterGameCharacter masterChara, UnitType unit)
    {
        (masterGameCharacter, UnitType) = (masterChara, unit);
        IsFixCostume = backupFixCostume = UserDataManager.Instance.IsFixCostume(masterChara.id, unit.ToString());
    }

    /// <summary>Only a change is sent.</summary>
    public void Submit()
    {
        if (IsFixCostume == backupFixCostume) return;
        backupFixCostume = IsFixCostume;
        if (IsFixCostume) APIExecutor.Instance.Execute(new PutUserFixCostumeAPI(new UserFixCostumeRequest { unit = UnitType.ToString() }, masterGameCharacter.id), null);
        else APIExecutor.Instance.Execute(new DeleteUserFixCostumeAPI(masterGameCharacter.id), null);
    }
}
