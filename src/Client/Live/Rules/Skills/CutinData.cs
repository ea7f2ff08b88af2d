namespace Velmo;

/// <summary>Two cards that cheer when a combo reaches a mark.</summary>
public sealed record CutinData(MasterIngameCutinCharacters Master, CutinCardData MainCard, CutinCardData SubCard);
