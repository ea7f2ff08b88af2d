using Velmo.Multiplay;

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
            ? Create(master, voice, card.defaultImage, card.skillLevel) : null;

    /// <summary>A card that a member of a party has in their deck; none when this game does not know it.</summary>
    internal static CutinCardData? Create(in MultiLivePartyMember member, int cardId, string? voice)
    {
        if (MasterDataManager.Instance.GetMasterCard(cardId) is not { } master) return null;
        int place = Array.IndexOf(member.SubCardIds ?? [], cardId);
        return place < 0
            ? Create(master, voice, member.DefaultImage, member.CardSkillLv)
            : Create(master, voice, member.SubCardImages?.ElementAtOrDefault(place), member.SubCardSkillLv?.ElementAtOrDefault(place) ?? 0);
    }

    private static CutinCardData Create(MasterCard master, string? voice, string? image, int skillLevel) => new(
        AssetBundleNames.GetMemberTrmCardAssetBundleName(master.assetbundleName ?? ""), VoiceOf(voice),
        AssetBundleNames.GetMemberCardDefaultImageName(image), skillLevel);

    /// <summary>Whoever has not been recorded cheers with the voice that everybody can have.</summary>
    private static string VoiceOf(string? name) =>
        name is not null && AssetBundleNames.GetLiveCutinVoiceAssetBundleName(name).Contains(name, StringComparison.Ordinal) ? name : AnyVoice;
}
