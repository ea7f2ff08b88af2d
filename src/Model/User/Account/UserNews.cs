namespace Velmo;

/// <summary>One item of the news.</summary>
[MessagePackObject(true)]
public sealed class UserNews
{
    public const string TYPE_NEWS = "normal";
    public const string TYPE_BUG = "bug";
    public const string TYPE_CONTENT = "content";
    public const string TAG_INFORMATION = "information";
    public const string TAG_EVENT = "event";
    public const string TAG_GACHA = "gacha";
    public const string TAG_MUSIC = "music";
    public const string TAG_CAMPAIGN = "campaign";
    public const string TAG_BUG = "bug";
    public const string TAG_UPDATE = "update";

    public int id;
    public int seq;
    public string? informationType;
    public string? informationTag;
    public string? title;

    /// <summary>A whole address for content, otherwise a path on the news server.</summary>
    public string? path;

    public long startAt;
    public string? bannerAssetbundleName;
}
