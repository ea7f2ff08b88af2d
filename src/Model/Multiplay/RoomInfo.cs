namespace Velmo.Multiplay;

/// <summary>A room as a lobby lists it.</summary>
public sealed record RoomInfo(string Name, int PlayerCount, int MaxPlayers, PropertyTable Properties);
