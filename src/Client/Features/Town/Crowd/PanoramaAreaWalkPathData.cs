namespace Velmo;

/// <summary>A way through an area, and who may walk there.</summary>
public sealed class PanoramaAreaWalkPathData : Component
{
    public ApperMobInfo[] ApperMobs { get; set; } = [];

    /// <param name="Character2dId">0 is the first of the crowd.</param>
    /// <param name="Costume2dGroupId">0 is the first group.</param>
    /// <param name="Weight">Somebody of twice the weight is seen twice as often.</param>
    public readonly record struct ApperMobInfo(int Character2dId, int Costume2dGroupId, int Weight);
}
