/*
 * Builds the names that need more than a folder and a text: numbered bundles, training variants,
 * movies, and the names of files within bundles. Nothing here asks whether a bundle exists.
 * Numbers go through Number, and every choice between trained and normal pictures by defaultImage
 * goes through ShowsTraining.
 */
using System.Globalization;

namespace Velmo;

public static partial class AssetBundleNames
{
    /// <summary>
    /// Tells GetMovieAssetBundleName whether to add the gacha folder.
    /// </summary>
    public enum MovieType
    {
        Gacha = 0,
        Free = 1,
    }

    public static string GetGachaLogoName(string gachaBundleName, string logoBundleName = "common") => $"gacha/{gachaBundleName}/logo/{logoBundleName}";

    /// <summary>
    /// Whole-number division puts neighbouring ids into one bundle, so several action sets share a
    /// name. GetActionSetScenarioName builds on it and keeps the same groups.
    /// </summary>
    public static string GetActionSetName(int actionSetId) => Number($"actionset/group{actionSetId / ACTIONSET_ASSETBUNDLE_GROUP_RANGE}");

    public static string GetActionSetScenarioName(int actionSetId) => $"scenario/{GetActionSetName(actionSetId)}";

    /// <summary>
    /// At least four digits: 7 becomes 0007, while 12345 keeps all five.
    /// </summary>
    public static string GetLiveStageOverrideTextureName(int id) => Number($"live_pv/model/stage_override_texture/{id:0000}");

    public static string GetLiveStageDecorationModelName(int id) => Number($"live_pv/model/stage_decoration/{id:0000}");

    public static string GetLivePenlightModelName(int id) => Number($"live_pv/model/penlight/{id:0000}");

    public static string GetLiveCameraDecorationModelName(int id) => Number($"live_pv/model/camera_decoration/{id:0000}");

    public static string GetMusicVideoDataBundleName(int musicId) => Number($"live_pv/mv_data/{musicId:0000}");

    public static string GetMusicVideo2DModeDataBundleName(int musicId) => Number($"live_pv/2dmode/boot/{musicId:0000}");

    public static string GetCardAssetBundleName(string bundleName, bool isTraining) => bundleName + (isTraining ? "_after_training" : "_normal");

    /// <summary>
    /// A free movie's name is already the whole path; an unknown type gives an empty name.
    /// </summary>
    public static string GetMovieAssetBundleName(string bundleName, MovieType type) => type switch
    {
        MovieType.Gacha => $"movie/gacha/{bundleName}",
        MovieType.Free => bundleName,
        _ => "",
    };

    /// <summary>
    /// Without a bundle name this is empty, whereas the drop's name is then just _drop.
    /// </summary>
    public static string GetCostumeThumbnailFileName(MasterCostume3D masterCostume) => masterCostume.assetbundleName ?? "";

    /// <summary>Its colour, beside its thumbnail.</summary>
    public static string GetCostumeDropFileName(MasterCostume3D masterCostume) => $"{masterCostume.assetbundleName}_drop";

    public static string GetMemberCutoutFileName(UserCard userCard) => GetMemberCutoutFileName(userCard.defaultImage);

    public static string GetMemberCutoutFileName(string? defaultImage) => ShowsTraining(defaultImage) ? "after_training" : "normal";

    public static string GetMemberCardDefaultImageName(string? defaultImage) => GetMemberCutoutFileName(defaultImage);

    public static string GetMemberTrimingFileName(string? defaultImage) =>
        ShowsTraining(defaultImage) ? "card_after_training_trim" : "card_normal_trim";

    public static string GetMainHonorThumbnailFileName(int rarity) => Number($"main{rarity}");

    public static string GetSubHonorThumbnailFileName(int rarity) => Number($"sub{rarity}");

    public static string GetCharacterHorizontalLabelFileName(int characterId) => Number($"chr_h_lb_{characterId}");

    public static string GetCharacterVerticalLabelFileName(int characterId) => Number($"chr_v_lb_{characterId}");

    /// <summary>
    /// The type's own text becomes part of the file name, so renaming a unit type changes it.
    /// </summary>
    public static string GetUnitBackgroundFileName(UnitType unitType) => $"bg_{unitType}";

    /// <summary>
    /// Must match exactly; null and any other text count as normal.
    /// </summary>
    private static bool ShowsTraining(string? defaultImage) => defaultImage == "special_training";

    /// <summary>
    /// Takes a FormattableString because a plain string would already have been formatted in the
    /// player's culture before the call.
    /// </summary>
    private static string Number(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
