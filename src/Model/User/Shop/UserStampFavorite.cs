namespace Velmo;

/// <summary>A place among the favourite stamps.</summary>
[MessagePackObject(true)]
public sealed class UserStampFavorite
{
    public long userId;
    public int stampId;
    public int num;
}
