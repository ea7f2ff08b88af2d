namespace Velmo;

/// <summary>Asks whether this is the one whom the first challenge shall open.</summary>
public sealed class ChallengeLiveCharacterSelectDialog : Common2ButtonDialog
{
    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;
    [Part] private readonly CustomText characterName = null!;

    public void Setup(int characterId)
    {
        characterIcon.Setup(characterId, UIPartsCharacterIcon.Size.L);
        characterName.Content = MasterDataManager.Instance.GetMasterGameCharacter(characterId)?.FullName ?? "";
    }
}
