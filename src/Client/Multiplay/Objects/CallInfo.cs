namespace Velmo.Multiplay;

/// <summary>Who has sent something, when by the clock of all, and through which view.</summary>
public readonly record struct CallInfo(RoomPlayer Sender, int SentServerTimestamp, NetworkView View);
