/*
 * Groups special episodes and finds one by scanning the array, so the first match wins.
 */
namespace Velmo;

/// <summary>A story beside those of the units.</summary>
[MessagePackObject(true)]
public sealed class MasterSpecialStory
{
    public int id;
    public int seq;
    public string? assetbundleName;
    public MasterSpecialStoryEpisode[]? episodes;

    /// <summary>
    /// Gives null both when the story has no episodes and when no id matches.
    /// </summary>
    public MasterSpecialStoryEpisode? GetEpisode(int episodeId) => episodes?.FirstOrDefault(episode => episode.id == episodeId);

    public MasterSpecialStoryEpisode? GetEpisodeByEpisodeNo(int episodeNo)
        => episodes?.FirstOrDefault(episode => episode.episodeNo == episodeNo);
}
