namespace Velmo.Multiplay;

/// <summary>Where rooms of one kind are listed and searched.</summary>
public sealed record Lobby(string Name);
