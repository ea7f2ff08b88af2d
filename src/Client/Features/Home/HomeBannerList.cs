/*
 * Filters and sorts the player's banners, feeds them to a page changer and opens the target of a
 * tapped one. Setup rebuilds cellDatas before the page changer is set up, because OnCreateCell
 * looks up banners there by index. Each cell reports its tap to OnClickCell, which picks the
 * screen or dialog from the banner's destination.
 */
namespace Velmo;

/// <summary>What is on in town, one picture after another. Without any it hides.</summary>
public sealed class HomeBannerList : Component
{
    private const string Cover = "Cover";

    [Part] private readonly PageChanger pageChanger = null!;
    private List<UserHomeBanner> cellDatas = [];

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>The page that was seen last stays, as far as there is one.</summary>
    public void Setup()
    {
        int page = pageChanger.PageIndex;
        CreateData();
        // With page 4 open and 3 banners left, page 2 is shown. The inner Max keeps the upper
        // bound at 0 for an empty list, since Clamp throws when it lies below the lower.
        pageChanger.Setup(OnInstantiateCell, OnCreateCell, cellDatas.Count, Math.Clamp(page, 0, Math.Max(cellDatas.Count - 1, 0)));
    }

    public void Pause() => pageChanger.Pause();

    public void Resume() => pageChanger.Resume();

    public void VisibleCover(bool isVisible)
    {
        // Inactive ones are included, or a cover once hidden could not be found to be shown again.
        foreach (Graphic graphic in this.GetComponentsInChildren<Graphic>(includeInactive: true))
            if (graphic.SceneObject.Name == Cover) graphic.SceneObject.SetActive(isVisible);
    }

    /// <summary>A draw for newcomers is gone as soon as they have used it.</summary>
    public static bool PublishedData(long currentAt, UserHomeBanner data) => TimeUtility.IsWithinTime(currentAt, data.startAt, data.endAt)
        && !(data.TransitionDestinationType == TransitionDestinationType.gacha
            && MasterDataManager.Instance.GetMasterGacha(data.transitionDestinationId) is { } gacha && GachaUtility.IsBeginnerGachaExecuted(gacha));

    private void CreateData()
    {
        long now = TimeUtility.GetCurrentTimestamp();
        // The time is read once, so all banners are judged by the same moment. Those with equal
        // seq keep their order, as OrderBy is stable.
        cellDatas = [.. (UserDataManager.Instance.HomeBanners ?? []).Where(it => PublishedData(now, it)).OrderBy(static it => it.seq)];
    }

    private void OnInstantiateCell(PageChangerCell cell) => ((HomeBannerCell)cell).OnClick = OnClickCell;

    private void OnCreateCell(PageChangerCell cell, int dataIndex) => ((HomeBannerCell)cell).Setup(cellDatas[dataIndex]);

    private static void OnClickCell(UserHomeBanner data)
    {
        switch (data.transitionDestinationType)
        {
            case nameof(TransitionDestinationType.gacha):
                // Set before the push, so that the id is in place when the screen is opened.
                Manager.BootArgObject = data.transitionDestinationId;
                Manager.PushUIScreen(MenuScreenType.GachaSelect);
                break;
            case nameof(TransitionDestinationType.@event):
                Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_EVENT", "MSG_EVENT_TO_COME", "WORD_OK");
                break;
            case nameof(TransitionDestinationType.information):
                Manager.Show1ButtonDialog<NewsDialog>()?.Setup(data.transitionDestinationId, NewsDialog.WindowType.Normal);
                break;
            case nameof(TransitionDestinationType.virtual_live):
                ScreenLayerHome.OpenOverLiveTop(MenuScreenType.VirtualLiveSelect);
                break;
            default:
                // An unknown destination is only logged, and the player stays on home.
                LogUtility.LogError("未実装の遷移先です. homeBannerId.{0} transitionDestinationType.{1}", data.homeBannerId, data.transitionDestinationType);
                break;
        }
    }
}
