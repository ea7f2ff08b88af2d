/*
 * Builds bundle names and swaps in a substitute where the wanted bundle is missing. Most methods
 * hand both names to First, which asks ExistsBundleFile; the 2D background asks
 * ExistsDownloadedBundleFile instead. The delegates are shared static state and are asked anew at
 * each call, so the same arguments can give another name once the catalogue is there.
 */
namespace Velmo;

public static partial class AssetBundleNames
{
    /// <summary>Whether the server has a bundle. Until the client has its catalogue, no: then every name below is the fallback.</summary>
    public static Func<string, bool> ExistsBundleFile { get; set; } = static _ => false;

    /// <summary>Whether a bundle lies in the cache.</summary>
    public static Func<string, bool> ExistsDownloadedBundleFile { get; set; } = static _ => false;

    /// <summary>The game's characters by their ids.</summary>
    public static Func<int, MasterGameCharacter?> FindGameCharacter { get; set; } = static _ => null;

    public static string GetAreaSDName(string? bundleName) => First($"area_sd/{bundleName}", "area_sd/sd_main");

    public static string GetMusicShortName(string? bundleName) => First($"music/short/{bundleName}", "music/short/dummy");

    /// <summary>
    /// Asks about the same bundle as GetMusicShortName, so test_bgm is chosen exactly when that
    /// method falls back to the dummy.
    /// </summary>
    public static string GetMusicShortFileName(string? bundleName) =>
        ExistsBundleFile($"music/short/{bundleName}") ? $"{bundleName}_short" : "test_bgm";

    public static string GetVirtualLiveMCName(string? bundleName) => First($"virtual_live/mc/{bundleName}", "virtual_live/mc/0001_01");

    public static string GetLiveTimelinelName(int musicId, string? bundleName) =>
        First(Number($"live_pv/timeline/{musicId:0000}/{bundleName}"), $"live_pv/timeline/0001/{bundleName}");

    public static string GetLiveStageModelName(string? bundleName) => First($"live_pv/model/stage/{bundleName}", "live_pv/model/stage/0001");

    public static string GetLiveCharacterFaceModelName(string bundleName)
    {
        const string folder = "live_pv/model/character/face/";
        // For 05/0002 this tries 05/0002, then 05/0001, and ends at 21/0001 unchecked. Min keeps a
        // name shorter than two letters from throwing.
        return First(folder + bundleName, First($"{folder}{bundleName[..Math.Min(2, bundleName.Length)]}/0001", $"{folder}21/0001"));
    }

    public static string GetLiveCharacterBodyModelName(MasterGameCharacter character, string? bundleName)
    {
        const string folder = "live_pv/model/character/body/";
        // The fallback still follows the character: 0002 for a man's figure, 0001 otherwise, then
        // the same figure folder.
        return First($"{folder}{bundleName}/{FigureOf(character)}", $"{folder}99/{(character.IsFigureMan ? "0002" : "0001")}/{FigureOf(character)}");
    }

    /// <summary>
    /// Empty when the server has no such texture; there is no substitute colour.
    /// </summary>
    public static string GetLiveCharacterColorTextureName(MasterGameCharacter character, string? bodyBundleName, string? bundleName) =>
        First($"live_pv/model/character/color_variation/body/{bodyBundleName}/{FigureOf(character)}/{bundleName}", "");

    public static string GetLiveHeadOptionalModelName(string? bundleName) =>
        First($"live_pv/model/character/head_optional/{bundleName}", "live_pv/model/character/head_optional/0012");

    public static string GetLiveHeadOptionalColorTextureName(string? oprionalBundleName, string? bundleName) =>
        First($"live_pv/model/character/color_variation/head_optional/{oprionalBundleName}/{bundleName}", "");

    public static string GetLiveMusicItemModelName(string? bundleName) => First($"live_pv/model/music_item/{bundleName}", "");

    public static string GetStampDummyBundleName(string? bundleName) => First($"stamp/{bundleName}", "stamp/dummy");

    public static string GetMultiRoomBundleName(string? bundleName) => First($"multi_room/{bundleName}", "multi_room/room1");

    public static string GetLiveCutinVoiceAssetBundleName(string? bundleName) =>
        First($"live/voice/cutin/{bundleName}", "live/voice/cutin/dummy_cutin");

    public static string GetLive2dModeBackGroundAssetBundleName(string? bundleName)
    {
        string name = $"live/2dmode/background/{bundleName}";
        // Asks the cache, not the catalogue: a background not yet downloaded gives the default.
        return ExistsDownloadedBundleFile(name) ? name : "live/2dmode/background/default";
    }

    /// <summary>
    /// With id 27 and gameCharacterId 21, Result tries result/27, then result/21, then result/01.
    /// Other motions go by figure, and a character that is not found counts as ladies.
    /// </summary>
    public static string GetModel3DMotionBundleName(MasterGameCharacterUnit character, Model3dMotionType motionType) => First(
        motionType switch
        {
            // Guests of all units are as glad with others as at home.
            Model3dMotionType.Result => First(Number($"model3d/motion/result/{character.id:00}"), Number($"model3d/motion/result/{character.gameCharacterId:00}")),
            _ when FindGameCharacter(character.gameCharacterId)?.IsFigureMan == true => "model3d/motion/costume/mans",
            _ => "model3d/motion/costume/ladies",
        },
        "model3d/motion/result/01");

    /// <summary>
    /// Only the first name is checked; the fallback is returned even if the server lacks it.
    /// </summary>
    private static string First(string name, string fallback) => ExistsBundleFile(name) ? name : fallback;

    /// <summary>
    /// Figure ladies with size s gives ladies_s; without a size the figure stands alone. Body and
    /// colour paths share it, so they change together.
    /// </summary>
    public static string FigureOf(MasterGameCharacter character) =>
        character.breastSize is null or "none" ? character.figure ?? "" : $"{character.figure}_{character.breastSize}";
}
