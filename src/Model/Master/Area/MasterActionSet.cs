namespace Velmo;

/// <summary>Characters who walk and talk in an area.</summary>
[MessagePackObject(true)]
public sealed class MasterActionSet
{
    public const string TYPE_NORMAL = "normal";

    /// <summary>Followed by the number of something that the player may buy, and that somebody uses here: it plays only where that stands.</summary>
    public const string TYPE_USE = "area_item_";

    public int id;
    public int areaId;
    public string? scriptId;
    public string? actionSetType;

    /// <summary>Empty when nobody talks.</summary>
    public string? scenarioId;

    /// <summary>Ids of 2D characters.</summary>
    public int[]? characterIds;

    public static string TypeOfUse(int areaItemId) => FormattableString.Invariant($"{TYPE_USE}{areaItemId}");
}
