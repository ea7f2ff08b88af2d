/*
 * Holds a unit's chapters and finds one by id, not by chapterNo; a missing array or an unknown id
 * gives null.
 */
using Kt;

namespace Velmo;

/// <summary>The story of a unit.</summary>
[MessagePackObject(true)]
public sealed class MasterUnitStory
{
    public string? unit;
    public int seq;
    public string? assetbundleName;
    public MasterUnitStoryChapter[]? chapters;

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);

    public MasterUnitStoryChapter? GetChapter(int chapterId) => chapters?.FirstOrDefault(chapter => chapter.id == chapterId);
}
