namespace Velmo;

/// <summary>Whether an area's play list is open to the player.</summary>
[MessagePackObject(true)]
public sealed class UserAreaPlaylistStatus
{
    public const string AREA_PLAYLIST_STATUS_UNRELEASED = "unreleased";
    public const string AREA_PLAYLIST_STATUS_RELEASED = "released";

    public int areaPlaylistId;
    public string? status;
}
