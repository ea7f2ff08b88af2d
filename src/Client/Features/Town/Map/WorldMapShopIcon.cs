namespace Velmo;

/// <summary>Tells that a kind of shop is in an area.</summary>
public sealed class WorldMapShopIcon : Component
{
    /// <summary>Between two of them.</summary>
    private const float Gap = 8;

    [Part] private readonly CustomImage iconImage = null!;

    public void SetUp(MasterShop masterShop)
    {
        string? sprite = masterShop.shopType switch
        {
            MasterShop.TYPE_NORMAL => "icon_shopArea",
            MasterShop.TYPE_MUSIC or MasterShop.TYPE_MUSIC_VOCAL => "icon_shopMucic",
            MasterShop.TYPE_COSTUME => "icon_shopCostume",
            MasterShop.TYPE_MOVIE => "icon_shopMovie",
            MasterShop.TYPE_STAMP => "icon_shopStamp",
            _ => null,
        };
        if (sprite is not null) iconImage.SpriteName = sprite;
    }

    /// <summary>One icon for each shop, in a row that grows to the left.</summary>
    internal static void Show(IEnumerable<MasterShop> shops, SceneObject root)
    {
        GameObjectUtility.DestroyInTransform(root.Transform);
        int count = 0;
        foreach (MasterShop shop in shops)
        {
            WorldMapShopIcon icon = Templates.Create<WorldMapShopIcon>(root);
            icon.SetUp(shop);
            var place = (RectTransform)icon.Transform;
            place.LocalPosition = new Vector3(-(place.Size.X + Gap) * count++, 0, 0);
        }
    }
}
