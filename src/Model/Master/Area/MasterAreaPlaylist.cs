/*
 * Plain row, keyed by field names, that ties a piece of music to an area through areaId and
 * musicId.
 */
namespace Velmo;

/// <summary>The music of an area.</summary>
[MessagePackObject(true)]
public sealed class MasterAreaPlaylist
{
    public int id;
    public int areaId;
    public int musicId;
    public string? assetbundleName;
    public string? bgmName;
    public int releaseConditionId;
}
