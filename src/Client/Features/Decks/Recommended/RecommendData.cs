namespace Velmo;

/// <summary>A card that may come into a recommended deck.</summary>
/// <param name="SupportUnit">The unit that the card visits.</param>
/// <param name="TotalPower">With all that areas and ranks add.</param>
internal readonly record struct RecommendData(
    int CardId, int CharacterId, RecommendUnitType Unit, RecommendAttributeType Attribute, UnitType SupportUnit, int TotalPower);
