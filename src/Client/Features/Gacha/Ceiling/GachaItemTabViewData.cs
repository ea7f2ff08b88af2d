namespace Velmo;

/// <summary>An open list on which the ceiling items of a draw can be spent.</summary>
public sealed class GachaItemTabViewData(MasterGachaCeilExchangeSummary summary, MasterGacha gacha) :
    GachaTabViewData(summary.id, gacha, AssetBundleNames.GetGachaLogoName(gacha.assetbundleName ?? "", summary.assetbundleName ?? ""))
{
    public MasterGachaCeilExchangeSummary MasterGachaCeilExchangeSummary { get; } = summary;
}
