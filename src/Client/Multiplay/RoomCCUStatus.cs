namespace Velmo.Multiplay;

/// <summary>How full the room service is.</summary>
public enum RoomCCUStatus
{
    Free = 0,
    Busy = 1,
    Full = 2,
}
