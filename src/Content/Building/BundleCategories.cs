namespace Velmo.Content;

/// <summary>When the client fetches which bundle. Whatever is not listed here comes before the first menu.</summary>
internal static class BundleCategories
{
    private static readonly (string Start, AssetBundleCategory Category)[] Special =
    [
        // Heard and seen while everything else is on its way.
        ("sound/menu/menu_common", AssetBundleCategory.Tutorial),
        ("sound/area_bgm/", AssetBundleCategory.Tutorial),
        ("comic/", AssetBundleCategory.Tutorial),
        ("tips/", AssetBundleCategory.Tutorial),

        // Whoever shows them fetches them too.
        ("news/", AssetBundleCategory.OnDemand),
        ("stamp/", AssetBundleCategory.OnDemand),

        // The player's choice.
        ("sound/system/voice/", AssetBundleCategory.AdditionalVoice),
    ];

    public static AssetBundleCategory Of(string bundle)
    {
        foreach ((string start, AssetBundleCategory category) in Special)
            if (bundle.StartsWith(start, StringComparison.Ordinal)) return category;
        return AssetBundleCategory.StartApp;
    }
}
