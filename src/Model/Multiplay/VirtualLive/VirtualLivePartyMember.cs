/*
 * Holds what is known of one seat's visitor; VirtualLivePartyInfo creates these once and empties
 * them with Reset.
 */
namespace Velmo.Multiplay;

public sealed class VirtualLivePartyMember
{
    public int PositionIndex { get; set; }

    public string? UserId { get; set; }

    public string? UserName { get; set; }

    public VirtualLivePlayerProperty.Place Place { get; set; }

    public VirtualLivePlayerInfoData? Detail { get; set; }

    public VirtualLiveAvatarInfoData? Avatar { get; set; }

    /// <summary>Hears the power of this member's jumps, whoever sits here.</summary>
    public Action<float>? OnRecvJump { get; set; }

    /// <summary>
    /// Keeps OnRecvJump, since the listener belongs to the seat. Without a Reset a new member has
    /// index 0, not -1, and null texts.
    /// </summary>
    public void Reset()
    {
        PositionIndex = -1;
        Detail = new VirtualLivePlayerInfoData();
        Avatar = new VirtualLiveAvatarInfoData();
        UserId = "";
        UserName = "";
        Place = VirtualLivePlayerProperty.Place.None;
    }
}
