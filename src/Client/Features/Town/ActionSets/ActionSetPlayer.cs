namespace Velmo;

/// <summary>A scene that plays in the town.</summary>
public sealed class ActionSetPlayer(ActionSetData data, UserActionSet userActionSet)
{
    public ActionSetData Data { get; } = data;

    /// <summary>Whether the player has heard its talk.</summary>
    public UserActionSet UserActionSet { get; } = userActionSet;

    /// <summary>One for each who acts.</summary>
    public List<ActionSetDetailPlayer> DetailPlayers { get; } = [];
}
