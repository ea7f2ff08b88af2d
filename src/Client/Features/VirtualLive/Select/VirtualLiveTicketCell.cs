/*
 * Fills one ticket beside the posters with a concert's banner, name, singers and time, and reports
 * a tap as the cell's current index, which VirtualLiveSelectView turns into the poster page.
 */
namespace Velmo;

/// <summary>A ticket for an evening. A tap hangs up its poster.</summary>
public sealed class VirtualLiveTicketCell : ListViewItem
{
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly SceneObject selectedObject = null!;
    [Part] private readonly UITextureLoader banner = null!;
    [Part] private readonly Text nameText = null!;
    [Part] private readonly CustomText singersText = null!;
    [Part] private readonly CustomText timeText = null!;

    public Action<int>? OnClick { get; set; }

    public void Setup(VirtualLiveSelectData.Setting live, bool isChosen)
    {
        selectedObject.SetActive(isChosen);
        string picture = live.Live.assetbundleName ?? "";
        banner.Load(AssetBundleNames.GetVirtualLiveBannerBundleName(picture), picture);
        nameText.Content = live.Live.name ?? "";
        singersText.Content = live.Singers;
        // The remaining time stands here just while the status is live; any other status shows day
        // and time of the start.
        timeText.Content = live.Status == LiveScheduleStatus.live ? live.TimeLeft : VirtualLiveSelectData.TellTime(live.Schedule.startAt);
        timeText.Color = isChosen ? ColorUtility.FONT_COLOR_PINK : ColorUtility.FONT_COLOR_BLACK;
    }

    /// <summary>
    /// OnClick and CurrentIndex are read at the tap, so both may be set or change after this.
    /// </summary>
    protected override void OnCreated() => button.OnClick.Add(() => OnClick?.Invoke(CurrentIndex));
}
