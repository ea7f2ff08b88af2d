/*
 * Sends the room's name under its field name, null as nil.
 */
namespace Velmo;

/// <summary>Enters a show.</summary>
[MessagePackObject(true)]
public sealed class PostUserVirtualLiveScheduleRequest
{
    public string? photonRoomName;
}
