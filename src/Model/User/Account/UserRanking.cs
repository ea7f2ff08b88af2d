namespace Velmo;

/// <summary>One place in a cheer ranking.</summary>
[MessagePackObject(true)]
public sealed class UserRanking
{
    public long userId;
    public long score;
    public long rank;
    public bool isOwn;
    public string? name;
    public UserCard? userCard;
    public UserProfile? userProfile;
}
