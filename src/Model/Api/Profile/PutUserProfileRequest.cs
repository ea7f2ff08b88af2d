namespace Velmo;

/// <summary>Changes what the player shows to others.</summary>
[MessagePackObject(true)]
public sealed class PutUserProfileRequest
{
    public long userId;
    public string? word;
    public int? honorId1;
    public int? honorId2;
    public int? honorId3;
    public string? twitterId;

    /// <summary>A name of <see cref="ProfileImageType"/>.</summary>
    public string? profileImageType;

    public int? profileImageId;
}
