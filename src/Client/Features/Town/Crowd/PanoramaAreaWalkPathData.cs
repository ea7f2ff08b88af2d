namespace Velmo;

/// <summary>A way through an area: its points are the objects below it. It also tells who may walk there, and how often somebody comes.</summary>
public sealed class PanoramaAreaWalkPathData : Component
{
    private PanoramaAreaWalkPathSnippet[]? snippets;

    /// <summary>In walking order.</summary>
    public PanoramaAreaWalkPathSnippet[] Snippets => snippets ??= [.. this.GetComponentsInChildren<PanoramaAreaWalkPathSnippet>(includeInactive: true)];

    public ApperMobInfo[] ApperMobs { get; set; } = [];

    /// <summary>So many at least are on their way when the area opens.</summary>
    public int InitialMin { get; set; } = 1;

    public int InitialMax { get; set; } = 3;

    /// <summary>Seconds until the next one comes.</summary>
    public float SpawnIntervalMin { get; set; } = 3;

    public float SpawnIntervalMax { get; set; } = 10;

    public float NextInterval => RandomNumbers.General.Range(SpawnIntervalMin, SpawnIntervalMax);

    /// <summary>Somebody who may walk here, by chance.</summary>
    public ApperMobInfo GetEmitMob()
    {
        int total = 0;
        foreach (ApperMobInfo mob in ApperMobs) total += mob.Weight;
        int left = total > 0 ? RandomNumbers.General.Range(0, total) : -1;
        foreach (ApperMobInfo mob in ApperMobs)
        {
            if (mob.Weight > left) return mob;
            left -= mob.Weight;
        }

        return new ApperMobInfo(1, 1, 1);
    }

    /// <param name="Character2dId">0 is the first of the crowd.</param>
    /// <param name="Costume2dGroupId">0 is the first group.</param>
    /// <param name="Weight">Somebody of twice the weight is seen twice as often.</param>
    public readonly record struct ApperMobInfo(int Character2dId, int Costume2dGroupId, int Weight);
}
