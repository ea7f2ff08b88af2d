/*
 * Holds a chapter's episodes and finds one by id or by its number, with null for no match.
 */
using Kt;

namespace Velmo;

/// <summary>A chapter of a unit's story.</summary>
[MessagePackObject(true)]
public sealed class MasterUnitStoryChapter
{
    public int id;
    public string? unit;
    public int chapterNo;
    public string? title;
    public string? assetbundleName;
    public MasterUnitStoryEpisode[]? episodes;

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);

    public MasterUnitStoryEpisode? GetEpisode(int episodeId) => episodes?.FirstOrDefault(episode => episode.id == episodeId);

    /// <summary>
    /// Numbers are searched within this chapter only, so the caller must pick the right chapter
    /// first.
    /// </summary>
    public MasterUnitStoryEpisode? GetEpisodeByEpisodeNo(int episodeNo)
        => episodes?.FirstOrDefault(episode => episode.episodeNo == episodeNo);
}
