namespace Velmo;

/// <summary>Items of a gacha that has ended, turned into something else.</summary>
[MessagePackObject(true)]
public sealed class UserConvertedGachaCeilItem
{
    public int gachaCeilItemId;
    public int beforeQuantity;
    public int afterQuantity;
    public UserResource[]? convertedUserResources;
}
