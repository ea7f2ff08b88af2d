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

    /// <summary>The type of those in which somebody uses what the player has bought: they play only where it stands.</summary>
    public static string TypeOfUse(int areaItemId) => FormattableString.Invariant($"area_item_{areaItemId}");
}
