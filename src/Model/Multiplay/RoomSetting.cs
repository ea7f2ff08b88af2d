namespace Velmo.Multiplay;

/// <summary>What the master can change of a standing room. Each is a number on the way, yes being 1.</summary>
public enum RoomSetting : byte
{
    IsOpen,
    IsVisible,
    MaxPlayers,
    PlayerTtl,
    EmptyRoomTtl,
}
