/*
 * Tells the player which units have new episodes to read. The form of Setup that takes a notice
 * casts its content and calls the other, which takes the banner and the logo from the first
 * episode and the names from all of them.
 */
namespace Velmo;

/// <summary>New episodes of the units' stories can be read.</summary>
public sealed class StoryUnlockDialog : NoticeDialog
{
    [Part] private readonly UITextureLoader bannerImage = null!;
    [Part] private readonly UnitLogoLoader logoLoader = null!;

    /// <summary>
    /// The content has to be a list of episodes. One of another type fails at the cast, before
    /// Safely.Run is reached.
    /// </summary>
    public override void Setup(Notice notice) => Setup((IReadOnlyList<MasterUnitStoryEpisode>)notice.Content);

    /// <param name="episodes">The first one shows its picture.</param>
    public void Setup(IReadOnlyList<MasterUnitStoryEpisode> episodes) => Safely.Run(() =>
    {
        MasterDataManager master = MasterDataManager.Instance;
        MasterUnitStoryEpisode first = episodes[0];
        MasterUnitStoryChapter? chapter = master.GetMasterUnitStory(first.unit)?.chapters?.FirstOrDefault(it => it.chapterNo == first.chapterNo);
        bannerImage.Load(AssetBundleNames.GetStoryEpisodeImageName(chapter?.assetbundleName), first.assetbundleName ?? "");
        logoLoader.Load(first.UnitType, UnitLogoLoader.Size.S, UnitLogoLoader.Shape.Outline);
        // Repeated names are dropped, so three episodes of two units give two names.
        string units = string.Join(", ", episodes.Select(it => master.GetMasterUnitProfile(it.unit)?.unitName ?? "").Distinct());
        // Episodes are counted here, not units: two episodes of a single unit get the plural texts
        // with one name.
        if (episodes.Count > 1) header!.TitleKey = "WORD_STORIES_UNLOCKED";
        MessageBodyText?.SetWordingText(episodes.Count > 1 ? "MSG_UNLOCK_UNITSTORIES_BODY" : "MSG_UNLOCK_UNITSTORY_BODY", units);
    });
}
