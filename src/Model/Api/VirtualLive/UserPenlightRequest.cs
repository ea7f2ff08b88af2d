/*
 * Sends the flag along with the penlight's id, even when false.
 */
namespace Velmo;

/// <summary>Chooses a penlight.</summary>
[MessagePackObject(true)]
public sealed class UserPenlightRequest
{
    public long userId;
    public int penlightId;
    public bool favoriteFlg;
}
