/*
 * Carries a profile as data serialized by member names; honors may be null, one by one.
 */
using Kt;

namespace Velmo;

/// <summary>What the player shows to others.</summary>
[MessagePackObject(true)]
public sealed class UserProfile
{
    public string? word;
    public int? honorId1;
    public int? honorLevel1;
    public int? honorId2;
    public int? honorLevel2;
    public int? honorId3;
    public int? honorLevel3;
    public string? twitterId;
    public string? profileImageType;
    public int profileImageId;

    /// <summary>
    /// Parsed from the text at each access, so it follows changes.
    /// </summary>
    [IgnoreMember]
    public ProfileImageType ProfileImageType => TextUtility.StringToEnum<ProfileImageType>(profileImageType);
}
