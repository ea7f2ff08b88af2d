/*
 * Keeps the banner it was last set up with and hands it to OnClick when tapped; the owner decides
 * where it leads.
 */
namespace Velmo;

/// <summary>A banner of home: a picture that leads somewhere.</summary>
public sealed class HomeBannerCell : PageChangerCell
{
    [Part] private readonly UITextureLoader imageLoader = null!;
    private UserHomeBanner? data;

    public Action<UserHomeBanner>? OnClick { get; set; }

    public void Setup(UserHomeBanner banner)
    {
        data = banner;
        imageLoader.Load(AssetBundleNames.GetHomeBannerName(banner.assetbundleName), banner.assetbundleName ?? "");
    }

    public void OnClickCell()
    {
        // A tap before Setup has no banner to pass on and does nothing.
        if (data is not null) OnClick?.Invoke(data);
    }
}
