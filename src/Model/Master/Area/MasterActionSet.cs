namespace Velmo;

/// <summary>Characters who walk and talk in an area.</summary>
[MessagePackObject(true)]
public sealed class MasterActionSet
{
    public const string TYPE_NORMAL = "normal";

    public int id;
    public int areaId;
    public string? scriptId;
    public string? actionSetType;

    /// <summary>Empty when nobody talks.</summary>
    public string? scenarioId;

    /// <summary>Ids of 2D characters.</summary>
    public int[]? characterIds;
}
