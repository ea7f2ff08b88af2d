namespace Velmo.Multiplay;

/// <summary>Understood, though nobody sends it any more.</summary>
public record struct LobbyActionParam(ActionType actionType, int actionId, float param);
