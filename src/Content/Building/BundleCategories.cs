namespace Velmo.Content;

/// <summary>When the client fetches which bundle.</summary>
internal static class BundleCategories
{
    /// <summary>Voices outside of lives are the player's choice; everything else comes before the first menu.</summary>
    public static AssetBundleCategory Of(string bundle) => bundle.StartsWith("sound/system/voice/", StringComparison.Ordinal)
        ? AssetBundleCategory.AdditionalVoice
        : AssetBundleCategory.StartApp;
}
