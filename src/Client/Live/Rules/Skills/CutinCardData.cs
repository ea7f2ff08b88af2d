namespace Velmo;

/// <summary>One card of a cut-in.</summary>
/// <param name="AssetBundle">Holds its cut-out pictures.</param>
/// <param name="VoiceAsset">Names its voice.</param>
/// <param name="FileName">The picture that the player has chosen for the card.</param>
public sealed record CutinCardData(string AssetBundle, string VoiceAsset, string FileName, int SkillLevel)
{
    private const string AnyVoice = "dummy_cutin";

    internal static CutinCardData? Create(int cardId, string? voice) =>
        UserDataManager.Instance.GetCard(cardId) is { } card && MasterDataManager.Instance.GetMasterCard(cardId) is { } master
            ? new CutinCardData(
                AssetBundleNames.GetMemberTrmCardAssetBundleName(master.assetbundleName ?? ""), VoiceOf(voice),
                AssetBundleNames.GetMemberCardDefaultImageName(card.defaultImage), card.skillLevel)
            : null;

    /// <summary>Whoever has not been recorded cheers with the voice that everybody can have.</summary>
    private static string VoiceOf(string? name) =>
        name is not null && AssetBundleNames.GetLiveCutinVoiceAssetBundleName(name).Contains(name, StringComparison.Ordinal) ? name : AnyVoice;
}
