namespace Velmo;

/// <summary>What a 2D character wears at a time of the year.</summary>
[MessagePackObject(true)]
public sealed class MasterCostume2D
{
    public int id;
    public int costume2dGroupId;
    public int character2dId;

    /// <summary>Month, day and hour: "122000" is 20 December, 0 o'clock.</summary>
    public string? fromMmddhh;

    public string? toMmddhh;
    public string? live2dAssetbundleName;
    public string? spineAssetbundleName;
}
