namespace Velmo;

/// <summary>Something to throw, with its price. It is grey for whoever cannot pay.</summary>
public sealed class VirtualLiveItemCell : ListViewItem
{
    [Part] private readonly UITextureLoader loader = null!;
    [Part] private readonly CustomText costText = null!;
    [Part] private readonly SceneObject coinImage = null!, jewelImage = null!;
    private MasterVirtualItem master = null!;
    private Func<CurrencyType, int> have = null!;

    /// <param name="have">How much the player has.</param>
    public void Setup(MasterVirtualItem master, CurrencyType currency, Func<CurrencyType, int> have)
    {
        (this.master, this.have) = (master, have);
        if (loader.FileName != master.assetbundleName) loader.RawImage?.Texture = Texture.Clear; // No price stands below the picture of something else.
        loader.Load(AssetBundleNames.GetVirtualLiveItemThumbnailName(), master.assetbundleName ?? "");
        UpdateCell(currency);
    }

    /// <summary>Jewels cost as many as coins.</summary>
    public void UpdateCell(CurrencyType currency)
    {
        bool isEnough = have(currency) >= master.costVirtualCoin;
        costText.Content = isEnough ? $"{master.costVirtualCoin:N0}" : $"<color=#ff5599>{master.costVirtualCoin:N0}</color>";
        coinImage.SetActive(currency == CurrencyType.VirtualCoin);
        jewelImage.SetActive(currency == CurrencyType.Jewel);
        this.GetComponent<CustomButton>()!.Enabled = isEnough;
    }
}
