namespace Velmo;

/// <summary>The player's cards.</summary>
[MessagePackObject(true)]
public sealed class UserCardList
{
    public UserCard[]? userCards;
}
