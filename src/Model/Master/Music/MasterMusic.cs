using Kt;

namespace Velmo;

/// <summary>A song.</summary>
[MessagePackObject(true)]
public sealed class MasterMusic
{
    public int id;
    public int seq;
    public int releaseConditionId;
    public string? title;
    public string[]? categories;
    public string? lyricist;
    public string? composer;
    public string? arranger;
    public int dancerCount;

    /// <summary>The player's own place in the formation, counted from 0.</summary>
    public int selfDancerPosition;

    public string? assetbundleName;
    public string? liveTalkBackgroundAssetbundleName;
    public string? description;

    /// <summary>The song is offered from this time on.</summary>
    public long publishedAt;

    public int liveStageId;

    /// <summary>Seconds of lead-in before the chart begins; a music video starts at this time.</summary>
    public float fillerSec;

    /// <summary>The videos that the song has, in the order of their numbers. An unknown text counts as a music video.</summary>
    [IgnoreMember]
    public MusicCategory[] Categories
    {
        get
        {
            if (categories is null) return [];
            MusicCategory[] found = Array.ConvertAll(categories, TextUtility.StringToEnum<MusicCategory>);
            Array.Sort(found);
            return found;
        }
    }
}
