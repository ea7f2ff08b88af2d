/*
 * Fills a poster from one special story and hands a tap to whoever has set OnClickCell. Setup
 * keeps the data and gives the base a way to ask for news, which looks for an unread episode of
 * this very story.
 */
namespace Velmo;

/// <summary>The poster of a story that belongs to no unit.</summary>
public sealed class SpecialStoryCell : StoryPoster
{
    public Action<SpecialStoryCell>? OnClickCell { get; set; }

    public ViewData Data { get; private set; } = null!;

    public void Setup(ViewData viewData)
    {
        // Kept before Show is called, since Show asks HasNews at once and that reads Data.
        Data = viewData;
        Show(viewData.AssetBundleName, viewData.Story.assetbundleName, StoryUtility.GetTitle(viewData.Story), HasNews);
    }

    public void OnClick() => OnClickCell?.Invoke(this);

    private bool HasNews() => StoryUtility.FindNews(UserDataManager.Instance.GetSpecialEpisodeStatusMap())
        .Any(id => MasterDataManager.Instance.GetMasterSpecialStoryEpisode(id)?.specialStoryId == Data.Story.id);

    public sealed record ViewData(MasterSpecialStory Story)
    {
        public string AssetBundleName { get; } = AssetBundleNames.GetStoryChapterImageName(Story.assetbundleName);
    }
}
