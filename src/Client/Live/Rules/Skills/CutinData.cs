using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Two cards that cheer.</summary>
public sealed record CutinData(MasterIngameCutinCharacters Master, CutinCardData MainCard, CutinCardData SubCard, CutinData.CutinType Type = CutinData.CutinType.Combo)
{
    public enum CutinType
    {
        /// <summary>The combo has reached a mark.</summary>
        Combo = 0,

        /// <summary>A player of a party is praised.</summary>
        Outstanding = 1,
    }

    /// <summary>Whose praise it is for, in a party.</summary>
    public string UserId { get; private init; } = "";

    /// <summary>None when the player lacks a card, or the game does not know the pair.</summary>
    public static CutinData? CreateComboCutinData(IngameComboCutin cutin)
    {
        MasterIngameCutinCharacters? master = MasterDataManager.Instance.Data.ingameCutinCharacters?.GetValueOrDefault(cutin.ingameCutinCharacterId);
        return master is not null && CutinCardData.Create(cutin.cardId1, master.assetbundleName1) is { } main
            && CutinCardData.Create(cutin.cardId2, master.assetbundleName2) is { } sub ? new CutinData(master, main, sub) : null;
    }

    /// <summary>None when somebody is no member, or this game does not know the pair.</summary>
    public static CutinData? CreateOutstandingCutinData(MultiIngameCutin cutin, MultiLivePartyMember[] members)
    {
        (string first, string second) = (cutin.userId1.ToString(CultureInfo.InvariantCulture), cutin.userId2.ToString(CultureInfo.InvariantCulture));
        int one = Array.FindIndex(members, member => member.UserId == first), other = Array.FindIndex(members, member => member.UserId == second);
        MasterIngameCutinCharacters? master = MasterDataManager.Instance.Data.ingameCutinCharacters?.GetValueOrDefault(cutin.ingameCutinCharacterId);
        return master is not null && one >= 0 && other >= 0
            && CutinCardData.Create(members[one], cutin.cardId1, master.assetbundleName1) is { } main
            && CutinCardData.Create(members[other], cutin.cardId2, master.assetbundleName2) is { } sub
            ? new CutinData(master, main, sub, CutinType.Outstanding) { UserId = first } : null;
    }

    /// <summary>What has to be on the machine to show it.</summary>
    public IEnumerable<string> GetAssetBundleNames() => new[]
    {
        MainCard.AssetBundle, AssetBundleNames.GetLiveCutinVoiceAssetBundleName(MainCard.VoiceAsset),
        SubCard.AssetBundle, AssetBundleNames.GetLiveCutinVoiceAssetBundleName(SubCard.VoiceAsset),
    }.Distinct();
}
