/*
 * Offers a box for a list of costs during a span of time.
 */
namespace Velmo;

/// <summary>Something that a shop sells.</summary>
[MessagePackObject(true)]
public sealed class MasterShopItem
{
    public const string TYPE_NORMAL = "area_item";
    public const string TYPE_MUSIC = "music";
    public const string TYPE_MUSIC_VOCAL = "music_vocal";

    public int id;
    public int shopId;
    public int seq;
    public int releaseConditionId;
    public int resourceBoxId;
    public long startAt;

    /// <summary>None: sold without end.</summary>
    public long? endAt;

    public MasterShopItemCost[]? costs;

    /// <summary>
    /// The start counts, the end doesn't: from 100 to 200, 199 is on sale and 200 isn't. A null
    /// endAt makes its comparison false, so the sale stays open.
    /// </summary>
    public bool IsOnSale(long now) => startAt <= now && !(endAt <= now);
}
