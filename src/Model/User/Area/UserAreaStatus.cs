/*
 * Holds one area's status as text and, once OnAfterDeserialize has run, as the enum Type, which is
 * not serialised. Setting status later does not change Type.
 */
namespace Velmo;

/// <summary>Whether an area is open to the player.</summary>
[MessagePackObject(true)]
public sealed class UserAreaStatus : IAfterRead
{
    public const string AREA_STATUS_UNRELEASED = "unreleased";
    public const string AREA_STATUS_RELEASED = "released";

    public int areaId;
    public string? status;
    public UserAreaPlaylistStatus? userAreaPlaylistStatus;

    [IgnoreMember]
    public UserAreaStatusType Type { get; set; }

    public void OnAfterDeserialize() => Type = status.TryGetEnum<UserAreaStatusType>();
}
