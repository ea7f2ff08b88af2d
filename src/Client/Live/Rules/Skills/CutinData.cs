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

    /// <summary>None when the player lacks a card, or the game does not know the pair.</summary>
    public static CutinData? CreateComboCutinData(IngameComboCutin cutin)
    {
        MasterIngameCutinCharacters? master = MasterDataManager.Instance.Data.ingameCutinCharacters?.GetValueOrDefault(cutin.ingameCutinCharacterId);
        return master is not null && CutinCardData.Create(cutin.cardId1, master.assetbundleName1) is { } main
            && CutinCardData.Create(cutin.cardId2, master.assetbundleName2) is { } sub ? new CutinData(master, main, sub) : null;
    }

    /// <summary>What has to be on the machine to show it.</summary>
    public IEnumerable<string> GetAssetBundleNames() => new[]
    {
        MainCard.AssetBundle, AssetBundleNames.GetLiveCutinVoiceAssetBundleName(MainCard.VoiceAsset),
        SubCard.AssetBundle, AssetBundleNames.GetLiveCutinVoiceAssetBundleName(SubCard.VoiceAsset),
    }.Distinct();
}
