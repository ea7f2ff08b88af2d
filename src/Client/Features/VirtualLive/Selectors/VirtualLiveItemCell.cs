namespace Velmo;

/// <summary>Something to throw, with its price. It is pink for whoever cannot pay.</summary>
public sealed class VirtualLiveItemCell : ListViewItem
{
    [Part] private readonly UITextureLoader loader = null!;
    [Part] private readonly CustomText costText = null!;
    private MasterVirtualItem master = null!;

    /// <param name="coins">How many the player has.</param>
    public void Setup(MasterVirtualItem master, int coins)
    {
        this.master = master;
        if (loader.FileName != master.assetbundleName) loader.RawImage?.Texture = Texture.Clear; // No price stands below the picture of something else.
        loader.Load(AssetBundleNames.GetVirtualLiveItemThumbnailName(), master.assetbundleName ?? "");
        UpdateCell(coins);
    }

    /// <inheritdoc cref="Setup"/>
    public void UpdateCell(int coins) =>
        costText.Content = coins >= master.costVirtualCoin ? $"{master.costVirtualCoin:N0}" : $"<color=#ff5599>{master.costVirtualCoin:N0}</color>";
}
