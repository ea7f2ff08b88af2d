namespace Velmo.Content;

/// <summary>When the client fetches which bundle: all but <see cref="AssetBundleCategory.Sandbox"/> come before the first menu.</summary>
internal static class BundleCategories
{
    /// <summary>In bytes. New players wait for every one of them.</summary>
    private const long LargestFirstStart = 100_000_000;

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
        ("sound/system_live2d/voice/", AssetBundleCategory.AdditionalVoice),
        ("sound/actionset/voice/", AssetBundleCategory.AdditionalVoice),

        // Music that waits for its screen.
        ("sound/menu/menu_bgm/multi_live", AssetBundleCategory.Sandbox),
        ("music/short/", AssetBundleCategory.Sandbox),

        // The loading of a live fetches what that live needs.
        ("music/long/", AssetBundleCategory.Sandbox),
        ("character/member_cutout_trm/", AssetBundleCategory.Sandbox),

        // People who stand beside menus and in stories come when they are first seen.
        ("live2d/", AssetBundleCategory.Sandbox),

        // Stories, too, with all that belongs to them. Only what people tell in the town is there from the beginning.
        ("scenario/actionset/", AssetBundleCategory.StartApp),
        ("scenario/", AssetBundleCategory.Sandbox),
        ("sound/scenario/", AssetBundleCategory.Sandbox),
        ("sound/card_scenario/", AssetBundleCategory.Sandbox),
        ("sound/tutorial", AssetBundleCategory.Sandbox),
        ("story/", AssetBundleCategory.Sandbox),
        ("tutorial/unit_select", AssetBundleCategory.Sandbox),
        ("tutorial/vokari_icon", AssetBundleCategory.Sandbox),
        ("unit/set_image", AssetBundleCategory.Sandbox),
        ("character/small_name", AssetBundleCategory.Sandbox),

        // So do large pictures of screens that are opened now and then.
        ("character/character_select", AssetBundleCategory.Sandbox),
        ("character/trim", AssetBundleCategory.Sandbox),
        ("character/member/", AssetBundleCategory.Sandbox),
        ("character/member_cutout/", AssetBundleCategory.Sandbox),
        ("character/member_gacha/", AssetBundleCategory.Sandbox),
        ("character/label", AssetBundleCategory.Sandbox),
        ("unit_background", AssetBundleCategory.Sandbox),
        ("live/2dmode/velmo_mv/", AssetBundleCategory.Sandbox),
        ("live/2dmode/original_mv/", AssetBundleCategory.Sandbox),
        ("live_pv/", AssetBundleCategory.Sandbox),
        ("virtual_live/", AssetBundleCategory.Sandbox),
        ("effect_asset/gacha_obtain_prize", AssetBundleCategory.Sandbox),
        ("gacha/", AssetBundleCategory.Sandbox),
        ("movie/", AssetBundleCategory.Sandbox),
        ("sound/gacha/", AssetBundleCategory.Sandbox),
        ("tutorial/slide/", AssetBundleCategory.Sandbox),
        ("tutorial/unit_select", AssetBundleCategory.Sandbox),
        ("sound/tutorial", AssetBundleCategory.Sandbox),
    ];

    public static AssetBundleCategory Of(string bundle)
    {
        foreach ((string start, AssetBundleCategory category) in Special)
            if (bundle.StartsWith(start, StringComparison.Ordinal)) return category;
        return AssetBundleCategory.StartApp;
    }

    /// <summary>Tells what a first start fetches.</summary>
    /// <returns>Whether that is little enough.</returns>
    public static bool WeighFirstStart(IEnumerable<AssetBundleElement> bundles, Action<string> log)
    {
        long size = bundles.Where(bundle => bundle.category != nameof(AssetBundleCategory.Sandbox)).Sum(bundle => bundle.fileSize);
        bool isSmall = size <= LargestFirstStart;
        log(FormattableString.Invariant($"A first start fetches {size / 1e6:0.0} MB.")
            + (isSmall ? "" : FormattableString.Invariant($" That is more than {LargestFirstStart / 1e6:0}: the content stays as it was.")));
        return isSmall;
    }
}
