/*
 * Sends the player's id and the favourites under their field names.
 */
namespace Velmo;

/// <summary>Replaces the favourite stamps.</summary>
[MessagePackObject(true)]
public sealed class UserStampFavoriteRequest
{
    public long userId;
    public UserStampFavorite[]? userStampFavorites;
}
