/*
 * Fills one row of a news list and reports a click through OnChosen with the item of the latest
 * Setup, which must therefore have run before. One class serves two layouts: headlines with text,
 * and banners without it.
 */
namespace Velmo;

/// <summary>A headline. Contents show their banner alone.</summary>
public sealed class NewsCell : ListViewItem
{
    private const float TitleLeft = 40, TitleLeftWithBanner = 474;

    [Part] private readonly CustomText? titleText = null;
    [Part] private readonly CustomText? dateText = null;
    [Part] private readonly NewsTag? newsTag = null;
    [Part] private readonly RectTransform? words = null;
    [Part] private readonly UITextureLoader banner = null!;
    [Part] private readonly TweenRotation newMark = null!;
    private CellViewData? data;

    public Action<CellViewData>? OnChosen { get; set; }

    /// <param name="masterTween">Which the mark of new items follows.</param>
    public void Setup(CellViewData item, TweenBase masterTween, bool isNew)
    {
        data = item;
        newMark.ReferenceTween = masterTween;
        newMark.SceneObject.SetActive(isNew);
        bool hasBanner = item.AssetBundleName.Length > 0;
        banner.SceneObject.SetActive(hasBanner);
        if (hasBanner) banner.Load(AssetBundleNames.NOTICE_BANNER_BUNDLE_NAME, item.AssetBundleName);
        // The title stands for all the text parts: a layout without it ends here, and one with it
        // must also have the date, the tag and the words.
        if (titleText is null) return;
        titleText.Content = item.NoticeText;
        dateText!.Content = item.DateText;
        newsTag!.TagType = item.TagType;
        // Set in both cases, so that a cell filled again does not keep the indent of its former
        // item.
        words!.OffsetMin = words.OffsetMin with { X = hasBanner ? TitleLeftWithBanner : TitleLeft };
    }

    public void OnClickCell() => OnChosen?.Invoke(data!);
}
