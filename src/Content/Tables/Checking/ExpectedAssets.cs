/*
 * Lists what must exist although no row asks for it: assets by bundle and name, shipped files by
 * path, and sounds by name alone. AssetCheck.Run walks the three lists and adds a fault for each
 * entry it cannot find. Many entries are built from the units, the characters and the first run,
 * so a new unit or character lengthens the lists and calls for new pictures and sounds at once.
 * The fixed names have to be spelled just as the files and sounds are.
 */
using Velmo.Content.Drawing;
using Velmo.Content.FirstRun;
using Velmo.Content.Living;
using Velmo.Content.Music;

namespace Velmo.Content;

/// <summary>
/// Bundle and Name go to the shelf together; the same name in another bundle does not count.
/// </summary>
internal readonly record struct Expected(string Bundle, string Name);

/// <summary>What no row names, but the game asks for by itself.</summary>
internal static class ExpectedAssets
{
    /// <summary>
    /// Copied once into an array, since all three lists go through the units, some of them several
    /// times.
    /// </summary>
    private static readonly string[] Units = [.. UnitNames.All];

    /// <summary>
    /// Built anew at each read. Characters have one "chr_tl_" picture by id, and those of Vokari
    /// have a further one for each other unit, named by id and unit. Numbers are padded to two
    /// digits, so the four balloons run from "balloon_tutorial_01" to "balloon_tutorial_04".
    /// </summary>
    public static IEnumerable<Expected> All =>
    [
        .. ((string[])["coin", "virtual_coin", "jewel", "honor_1", "honor_2", "honor_3", "honor_4", "slot"])
            .Select(name => new Expected("thumbnail/common_material", name)),
        new("thumbnail/total_power", "total_power"),
        new("thumbnail/character_rank_exp", "character_rank_exp"),
        new("live/2dmode/background/default", "default"),
        new("area_sd/base_model", "BuildData"),
        new("area_sd/sd_main", "BuildData"),
        .. Calls.Characters.Select(id => new Expected(AssetBundleNames.CHARACTER_SELECT_IMAGE_BUNDLE_NAME, $"chr_tl_{id}")),
        .. from guest in TraitsReader.All.Values
           where guest.Unit == UnitNames.Vokari
           from unit in Units
           where unit != UnitNames.Vokari
           select new Expected(AssetBundleNames.CHARACTER_SELECT_IMAGE_BUNDLE_NAME, $"chr_tl_{guest.Id}_{unit}"),
        new("screen_layer/ui_screen/sbg00002", "sbg00002"),
        new("screen_layer/ui_screen/sbg00003", "sbg00003"),
        new("screen_layer/ui_screen/sbg00004", "sbg00004"),
        new("screen_layer/ui_screen/sbg00005", "sbg00005"),
        .. Enumerable.Range(1, 4).Select(number => new Expected(AssetBundleNames.TUTORIAL_BALLOON_BUNDLE_NAME, $"balloon_tutorial_{number:00}")),
        .. Units.Select(unit => new Expected(AssetBundleNames.GetUnitBackgroundAssetBundleName(), $"bg_{unit}")),
        .. FirstRunRecipes.Expected.Select(static it => new Expected(it.Bundle, it.File)),
        new("scenario/background/cables_day", "cables_day"),
        new("scenario/background/deck_night", "deck_night"),
        new("scenario/background/rooftop_night", "rooftop_night"),
        new("scenario/background/beach_golden", "beach_golden"),
        new("scenario/background/deck_golden", "deck_golden"),
        new("scenario/background/workshop_golden", "workshop_golden"),
        new("scenario/background/workshop_day", "workshop_day"),
        new("scenario/background/harbour_dusk", "harbour_dusk"),
        new("scenario/background/studio_dusk", "studio_dusk"),
        new("scenario/background/street_dusk", "street_dusk"),
        new("scenario/background/cellar_night", "cellar_night"),
        new("scenario/background/cabin_day", "cabin_day"),
        new("scenario/background/street_dusk", "street_dusk"),
        .. HomeBanners.All.Select(static banner => new Expected(AssetBundleNames.GetHomeBannerName(banner.assetbundleName), banner.assetbundleName!)),
        new(AssetBundleNames.BEGINNER_LOGINBONUS, "bg"),
        .. Units.Select(static unit => new Expected(AssetBundleNames.NORMAL_LOGINBONUS, $"bg_{unit}")),
    ];

    /// <summary>Files among the program's own, without their endings.</summary>
    public static IEnumerable<string> Shipped =>
    [
        "Quenlor", "MenuCommon_Built_in", "BGM_TITLE", "BGM_LIVE_LOADING", "TitleCall", "SE_TIMING_CHECK", "Loading/longLoading_bg",
        .. Units.Select(unit => $"Loading/longLoading_bg_{unit}"),
        .. TitleFriend.Both.Select(friend => $"Title/Model2D/{CharacterTables.ModelOf(friend.Person)}/model/BuildModelData"),
        .. from folder in (string[])["Common/LogoL", "Common/LogoL_Outline", "Common/LogoS_Outline"]
           from unit in Units
           select $"{folder}/logo_{unit}",
        .. ((string[])["cards", "grow", "clothes", "ranks", "profiles"]).Select(static way => $"Members/{way}"),
        .. ((string[])["hearts", "draws", "festivals"]).Select(static way => $"Exchange/{way}"),
    ];

    /// <summary>
    /// Each character has two title calls, and then two lines for "result" and three each for
    /// "practice" and "training", eight together. Character 1, if not virtual, needs
    /// "system_result_001_001" and "system_result_001_002", then "system_practice_001_001" to
    /// "system_practice_001_003", and likewise for training. A virtual one needs the eight once for
    /// each unit, with the unit after the id, but still only two title calls. Ids and numbers have
    /// three digits here, while the title calls of the units end in "_01".
    /// </summary>
    public static IEnumerable<string> Cues =>
    [
        "se_live_tap", "se_live_good", "se_live_great", "se_live_perfect",
        "se_live_critical", "se_live_long", "se_live_long_critical", "se_live_connect",
        "se_live_connect_critical", "se_live_flick", "se_live_flick_critical",
        "SE_LIVE_CUTIN_COMBO", "SE_LIVE_PRAISE_CUTIN", "SE_LIVE_SKILL",
        "se_live_clear", "se_live_full_combo", "se_live_all_perfect", "SE_LIVE_COUNT_DOWN",
        "test_bgm", "dummy_cutin", "BGM_TITLE", "BGM_LIVE_LOADING", "BGM_LIVE_RESULT", "BGM_LOGIN_BONUS", "BGM_MULTI_LIVE",
        .. from id in Calls.Characters from call in (string[])["001", "002"] select $"system_title_{id:000}_{call}",
        .. from id in Calls.Characters
           from who in Calls.IsVirtual(id) ? UnitNames.All.Select(unit => $"{id:000}_{unit}") : [$"{id:000}"]
           from call in (string[])["result", "practice", "training"]
           from number in Enumerable.Range(1, call == "result" ? 2 : 3)
           select $"system_{call}_{who}_{number:000}",
        .. from unit in Units select $"system_title_{unit}_01",
    ];
}
