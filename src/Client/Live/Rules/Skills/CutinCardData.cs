namespace Velmo;

/// <summary>One card of a cut-in.</summary>
/// <param name="AssetBundle">Holds its cut-out pictures.</param>
/// <param name="VoiceAsset">Names its voice.</param>
/// <param name="FileName">The picture that the player has chosen for the card.</param>
public sealed record CutinCardData(string AssetBundle, string VoiceAsset, string FileName, int SkillLevel)
{
    internal static CutinCardData? Create(int cardId, string? voice) =>
        UserDataManager.Instance.GetCard(cardId) is { } card && MasterDataManager.Instance.GetMasterCard(cardId) is { } master
            ? new CutinCardData(
                AssetBundleNames.GetMemberTrmCardAssetBundleName(master.assetbundleName ?? ""), voice ?? "",
                AssetBundleNames.GetMemberCardDefaultImageName(card.defaultImage), card.skillLevel)
            : null;
}
