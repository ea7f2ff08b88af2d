namespace Velmo;

/// <summary>The areas and shops that the start of a live has changed.</summary>
[MessagePackObject(true)]
public sealed class UpdatedResources
{
    public UserArea[]? userAreas;
    public UserShop[]? userShops;
}
