/*
 * Looks up stories, episodes, tips and wordings in the tables of Data. Stories are found by key,
 * but episodes lie nested inside them and are found by walking through the stories. The tip
 * filters build on each other, first by view type, then by rank with both ends included.
 */
namespace Velmo;

/// <summary>Stories, news and words.</summary>
public sealed partial class MasterDataManager
{
    /// <summary>
    /// The unit may be null: Find answers none, where the dictionary itself would throw.
    /// </summary>
    public MasterUnitStory? GetMasterUnitStory(string? unit) => Find(Data.unitStories, unit);

    public Dictionary<string, MasterUnitStory>? GetMasterUnitStoryMap() => Data.unitStories;

    /// <summary>
    /// Stories without chapters and chapters without episodes count as empty, so gaps in the tables
    /// do not stop the search.
    /// </summary>
    public MasterUnitStoryEpisode? GetMasterUnitStoryEpisode(int episodeId) => Data.unitStories?.Values
        .SelectMany(static story => story.chapters ?? [])
        .SelectMany(static chapter => chapter.episodes ?? [])
        .FirstOrDefault(episode => episode.id == episodeId);

    public MasterSpecialStory? GetMasterSpecialStory(int id) => Find(Data.specialStories, id);

    public Dictionary<int, MasterSpecialStory>? GetMasterSpecialStoryMap() => Data.specialStories;

    public MasterSpecialStoryEpisode? GetMasterSpecialStoryEpisode(int episodeId) => Data.specialStories?.Values
        .SelectMany(static story => story.episodes ?? [])
        .FirstOrDefault(episode => episode.id == episodeId);

    /// <summary>
    /// The inner Find picks the table of the story type. If there is none, the outer one gets null
    /// and answers none as well.
    /// </summary>
    public List<MasterEpisodeCharacter>? GetMasterEpisodeCharacters(StoryType storyType, int episodeId) =>
        Find(Find(Data.episodeCharacters, storyType), episodeId);

    public MasterTopic? GetMasterTopic(int topicId) => Find(Data.topics, topicId);

    public MasterRuleSlide? GetMasterRuleSlide(int slideId) => Find(Data.ruleSlides, slideId);

    public MasterTip[]? GetMaterTips() => Data.tips;

    public MasterTip[]? GetMaterTips(MasterTip.ViewType type) =>
        Data.tips is { } tips ? Array.FindAll(tips, tip => tip.GetViewType() == type) : null;

    /// <summary>Those for players of a rank.</summary>
    public MasterTip[]? GetMaterTips(MasterTip.ViewType type, int currentRank) =>
        GetMaterTips(type) is { } tips ? Array.FindAll(tips, tip => tip.fromUserRank <= currentRank && currentRank <= tip.toUserRank) : null;

    public List<MasterWording>? GetWordings() => Data.wordings;

    public Dictionary<int, string?>? GetNGWords() => Data.ngWords;
}
