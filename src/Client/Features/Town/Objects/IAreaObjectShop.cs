namespace Velmo;

/// <summary>A way into a shop.</summary>
public interface IAreaObjectShop
{
    int ShopId { get; }

    Vector2 Size { get; }

    Transform Transform { get; }
}
