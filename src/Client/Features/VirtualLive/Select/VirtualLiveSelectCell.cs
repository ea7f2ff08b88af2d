/*
 * Shows one concert setting as a page, with banner, name, singers, time left, status marks and
 * later starts. Setup stores the setting and the two actions in fields. The click handlers are
 * added once in OnCreated and read those fields when tapped, so a cell that is set up again
 * answers for its new concert. The time left is written only in Setup and stands still until the
 * next call.
 */
namespace Velmo;

/// <summary>The poster of a concert, with the time of the next performance and of those after it.</summary>
public sealed class VirtualLiveSelectCell : PageChangerCell
{
    private const int LaterOnes = 2;

    [Part] private readonly CustomButton poster = null!;
    [Part] private readonly CustomButton infoButton = null!;
    [Part] private readonly UITextureLoader banner = null!;
    [Part] private readonly Text nameText = null!;
    [Part] private readonly CustomText singersText = null!;
    [Part] private readonly CustomText timeText = null!;
    [Part] private readonly CustomText untilText = null!;
    [Part] private readonly SceneObject inTime = null!;
    [Part] private readonly SceneObject outTime = null!;
    [Part] private readonly SceneObject laterHint = null!;
    [Part] private readonly CustomText[] laterTexts = null!;
    private VirtualLiveSelectData.Setting setting;
    private Action<VirtualLiveSelectData.Setting>? onClick, onClickInfo;

    public void Setup(VirtualLiveSelectData.Setting setting, Action<VirtualLiveSelectData.Setting> clickAction, Action<VirtualLiveSelectData.Setting> infoAction)
    {
        (this.setting, onClick, onClickInfo) = (setting, clickAction, infoAction);
        string picture = setting.Live.assetbundleName ?? "";
        banner.Load(AssetBundleNames.GetVirtualLiveBannerBundleName(picture), picture);
        nameText.Content = setting.Live.name ?? "";
        singersText.Content = setting.Singers;
        timeText.Content = VirtualLiveSelectData.TellTime(setting.Schedule.startAt);
        untilText.Content = setting.TimeLeft;
        // When the status is open or end, neither mark is shown.
        inTime.SetActive(setting.Status == LiveScheduleStatus.live);
        outTime.SetActive(setting.Status == LiveScheduleStatus.ready);
        long start = setting.Schedule.startAt;
        // Only starts after the shown one count, earliest first and two at most. With starts 18,
        // 12, 14 and 16 and 12 on show, 14 and 16 are kept.
        long[] later = [.. (setting.Live.virtualLiveSchedules ?? []).Select(static it => it.startAt).Where(it => it > start).Order().Take(LaterOnes)];
        laterHint.SetActive(later.Length > 0);
        // Texts beyond the later starts are emptied, so a cell used again keeps no old time.
        for (int i = 0; i < laterTexts.Length; i++) laterTexts[i].Content = i < later.Length ? VirtualLiveSelectData.TellTime(later[i]) : "";
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Until Setup has run the action is null and a tap does nothing.
        poster.OnClick.Add(() => onClick?.Invoke(setting));
        infoButton.OnClick.Add(() => onClickInfo?.Invoke(setting));
    }
}
