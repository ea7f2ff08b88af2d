namespace Velmo;

/// <summary>Somebody for whom the tailor sews.</summary>
public sealed class CostumeShopCharacterSelectCell : CharacterSelectCellBase;
