namespace Velmo;

/// <summary>A scene that the player has in an area and that is about to begin there.</summary>
internal sealed class UseActionSetPlanData(int areaId, UserActionSet userActionSet)
{
    public int AreaId { get; } = areaId;

    public int ActionSetId => UserActionSet.id;

    public UserActionSet UserActionSet { get; } = userActionSet;

    /// <summary>None until it is loaded.</summary>
    public ActionSetData? Data { get; set; }
}
