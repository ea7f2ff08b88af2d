/*
 * Ties a shop to its area and release condition by id. Its kind is plain text to compare with the
 * constants' values, so a costume shop reads live_costume.
 */
namespace Velmo;

/// <summary>A shop that stands in an area.</summary>
[MessagePackObject(true)]
public sealed class MasterShop
{
    public const string TYPE_NORMAL = "area_item";
    public const string TYPE_MUSIC = "music";
    public const string TYPE_COSTUME = "live_costume";
    public const string TYPE_MOVIE = "movie";
    public const string TYPE_MUSIC_VOCAL = "music_vocal";
    public const string TYPE_STAMP = "stamp";

    public int id;
    public string? shopType;
    public int areaId;
    public string? name;
    public int seq;
    public int releaseConditionId;
}
