/*
 * Offers one special story to the menu: its title, its pictures and a list of its episodes. One
 * bundle name serves the pictures, the scenario and Unload, so a change to it has to reach all of
 * them.
 */
namespace Velmo;

/// <summary>A story beside those of the units. All of its episodes share their voices.</summary>
public sealed class StorySelectableSpecialStory(MasterSpecialStory story) : StorySelectableBase
{
    /// <summary>The pack of all these stories.</summary>
    public const string Voices = "voice_pack00000";

    public override string Title => StoryUtility.GetTitle(story);

    public override string TitleImageBundleName => story.assetbundleName ?? "";

    public override string BackgroundImageBundleName => story.assetbundleName ?? "";

    /// <summary>
    /// Episodes without a status record are left out, but one whose record says can_not_read stays.
    /// With records for episodes 1 and 3 of three, the list is 3, 1. A story without episodes gives
    /// an empty list, not null.
    /// </summary>
    public override StorySelectCell.ViewData[] CreateStoryList() =>
    [
        .. from episode in story.episodes ?? []
           where UserDataManager.Instance.GetSpecialEpisodeStatus(episode.id) is not null
           orderby episode.episodeNo descending
           select new StorySelectCell.ViewData
           {
               StorySelectType = StorySelectType,
               StoryEpisode = episode,
               EpisodeImageBundleName = story.assetbundleName ?? "",
               ScenarioBundleName = AssetBundleNames.GetSpecialStoryScenarioBundleName(story.assetbundleName),
               ScenarioVoiceBundleName = AssetBundleNames.GetUnitStoryVoiceBundleName(Voices),
           },
    ];

    public override void Unload() => Unload(story.assetbundleName);
}
