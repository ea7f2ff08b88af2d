using Velmo.Multiplay;

namespace Velmo;

/// <summary>Faces and names of a party, as a live shows them.</summary>
internal static class PartyLooks
{
    /// <summary>As long as a name can become; whatever is longer did not come from this game.</summary>
    private const int LongestName = 20;

    /// <summary>That of the card that leads the member's deck; none when this game does not know it.</summary>
    public static Sprite? LoadPicture(in MultiLivePartyMember member) =>
        MasterDataManager.Instance.GetMasterCard(member.CardId) is { assetbundleName: { } name }
            ? LiveAssets.LoadPicture(AssetBundleNames.GetCharacterThumbnailName(), AssetBundleNames.GetCardAssetBundleName(name, member.IsTraining)) : null;

    public static string NameOf(in MultiLivePartyMember member)
    {
        string name = member.UserName ?? "";
        return name.Length > LongestName ? $"{name[..LongestName]}…" : name;
    }
}
