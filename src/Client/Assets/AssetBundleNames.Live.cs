namespace Velmo;

/// <summary>Where the server keeps the things that a live needs.</summary>
public static partial class AssetBundleNames
{
    private const string DefaultImageOfTraining = "after_training";
    private const string NoVoice = "dummy_cutin";

    public static string GetLiveMusicName(string bundleName) => $"music/long/{bundleName}";

    public static string GetLiveMusicScoreName(string bundleName) => $"music/music_score/{bundleName}";

    public static string GetLiveTapSeName(string bundleName) => $"live/tap_se/{bundleName}";

    public static string GetLiveSEBundleName(string bundleName) => $"live/sound/live_se/{bundleName}";

    public static string GetMemberTrmCardAssetBundleName(string bundleName) => $"character/member_cutout_trm/{bundleName}";

    /// <summary>A silent bundle stands in for a voice that the server does not have.</summary>
    public static string GetLiveCutinVoiceAssetBundleName(string bundleName)
    {
        string name = $"live/voice/cutin/{bundleName}";
        return AssetBundleManager.Instance.ExistsBundleFile(name) ? name : $"live/voice/cutin/{NoVoice}";
    }

    /// <summary>The file within a card's bundle that shows it as the player has chosen.</summary>
    public static string GetMemberCardDefaultImageName(string? defaultImage) =>
        defaultImage == UserCard.DEFAULT_IMAGE_SPECIAL_TRAINING ? DefaultImageOfTraining : "normal";
}
