namespace Velmo;

/// <summary>An open draw.</summary>
public sealed class GachaSelectTabViewData(MasterGacha gacha) :
    GachaTabViewData(gacha.id, gacha, AssetBundleNames.GetGachaLogoName(gacha.assetbundleName ?? ""))
{
    /// <summary>Where its banner lies.</summary>
    public string ScreenBundleName => AssetBundleNames.GetGachaScreenName(MasterGacha.assetbundleName);
}
