/*
 * Fills a poster from one chapter of a unit's story and adds the unit's current status. Taps go to
 * OnClickCell. Data must be set before Show, which asks HasNews at once.
 */
namespace Velmo;

/// <summary>The poster of a unit's story.</summary>
public sealed class UnitStoryCell : StoryPoster
{
    [Part] private readonly UnitInformationSetter unitInfo = null!;

    public Action<UnitStoryCell>? OnClickCell { get; set; }

    public ViewData Data { get; private set; } = null!;

    public void Setup(ViewData viewData)
    {
        Data = viewData;
        Show(viewData.AssetBundleName, viewData.Chapter.assetbundleName, viewData.Chapter.title ?? "", HasNews);
        unitInfo.SetupCurrentStatus(viewData.Story.UnitType, UnitLogoLoader.Size.S);
    }

    public void OnClick() => OnClickCell?.Invoke(this);

    /// <summary>
    /// Goes through the unread episodes of all units, so both the unit and the number of the
    /// chapter have to match.
    /// </summary>
    private bool HasNews() => StoryUtility.FindNews(UserDataManager.Instance.GetUnitEpisodeStatusMap())
        .Select(static id => MasterDataManager.Instance.GetMasterUnitStoryEpisode(id))
        .Any(episode => episode?.unit == Data.Chapter.unit && episode?.chapterNo == Data.Chapter.chapterNo);

    public sealed record ViewData(MasterUnitStory Story, MasterUnitStoryChapter Chapter)
    {
        /// <summary>
        /// The bundle follows the number alone, as in chapter2, so units share it, and the
        /// chapter's own assetbundleName picks the picture inside.
        /// </summary>
        public string AssetBundleName { get; } = AssetBundleNames.GetStoryChapterImageName($"chapter{Chapter.chapterNo}");
    }
}
