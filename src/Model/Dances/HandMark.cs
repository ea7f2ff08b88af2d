namespace Velmo;

/// <summary>Where a step wants a hand: a place that hands know by name, and a little beside it.</summary>
/// <param name="Beside">Outwards, up and ahead, in arm's lengths.</param>
internal readonly record struct HandMark(HandSpot Spot, Vector3 Beside, HandForm Form);
