namespace Velmo;

/// <summary>A penlight that the player holds, and whether it is the one in use.</summary>
[MessagePackObject(true)]
public sealed class UserPenlight
{
    public int penlightId;
    public bool favoriteFlg;
}
