namespace Velmo;

/// <summary>The templates of the panels that screens put into the header.</summary>
public static class HeaderExtensionNames
{
    public const string GACHA_PREFAB_NAME = "Gacha/GachaHeaderExtension";
    public const string GACHA_ITEM_EXCHANGE_PREFAB_NAME = "Gacha/GachaItemExchangeHeaderExtension";
    public const string CRYSTAL_SHOP_PREFAB_NAME = "CrystalShop/CrystalShopHeaderExtension";
}
