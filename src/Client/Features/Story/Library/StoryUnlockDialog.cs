namespace Velmo;

/// <summary>A new episode of a unit's story can be read.</summary>
public sealed class StoryUnlockDialog : NoticeDialog
{
    [Part] private readonly UITextureLoader bannerImage = null!;
    [Part] private readonly UnitLogoLoader logoLoader = null!;

    public override void Setup(Notice notice) => Setup((MasterUnitStoryEpisode)notice.Content);

    public void Setup(MasterUnitStoryEpisode episode) => Safely.Run(() =>
    {
        MasterDataManager master = MasterDataManager.Instance;
        MasterUnitStoryChapter? chapter = master.GetMasterUnitStory(episode.unit)?.chapters?.FirstOrDefault(it => it.chapterNo == episode.chapterNo);
        bannerImage.Load(AssetBundleNames.GetStoryEpisodeImageName(chapter?.assetbundleName), episode.assetbundleName ?? "");
        logoLoader.Load(episode.UnitType, UnitLogoLoader.Size.S, UnitLogoLoader.Shape.Outline);
        MessageBodyText?.SetWordingText("MSG_UNLOCK_UNITSTORY_BODY", master.GetMasterUnitProfile(episode.unit)?.unitName ?? "", episode.episodeNo);
    });
}
