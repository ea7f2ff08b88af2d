/*
 * Turns the tag of a news item into a picture in two steps: TypeOf maps the text to a TagType, and
 * setting TagType picks the sprite. A null or unknown tag becomes NONE, is logged and still gets a
 * picture.
 */
namespace Velmo;

/// <summary>Tells by a picture what news are about.</summary>
public sealed class NewsTag : CustomImage
{
    public TagType TagType
    {
        // NEWS has no case of its own and shares the last picture with NONE.
        set => SpriteName = value switch
        {
            TagType.CAMPAIGN => "icon_campaign",
            TagType.BUG => "icon_failure",
            TagType.EVENT => "icon_event",
            TagType.GACHA => "icon_gacha",
            TagType.MUSIC => "icon_song",
            TagType.UPDATE => "icon_update",
            _ => "icon_notice",
        };
    }

    public static TagType TypeOf(string? tag)
    {
        TagType type = tag switch
        {
            UserNews.TAG_INFORMATION => TagType.NEWS,
            UserNews.TAG_CAMPAIGN => TagType.CAMPAIGN,
            UserNews.TAG_BUG => TagType.BUG,
            UserNews.TAG_EVENT => TagType.EVENT,
            UserNews.TAG_GACHA => TagType.GACHA,
            UserNews.TAG_MUSIC => TagType.MUSIC,
            UserNews.TAG_UPDATE => TagType.UPDATE,
            _ => TagType.NONE,
        };
        if (type == TagType.NONE) LogUtility.LogError("このタイプのタグは存在しません.{0}", tag ?? "");
        return type;
    }
}
