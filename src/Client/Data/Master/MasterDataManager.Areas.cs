/*
 * Answers questions about the town from the tables in Data. Lookups by key go through Find, except
 * for playlists, where the indexer throws for an unknown id. Lookups by another column scan the
 * table and take the first match.
 */
namespace Velmo;

/// <summary>The town.</summary>
public sealed partial class MasterDataManager
{
    public MasterArea? GetMasterArea(int id) => Find(Data.areas, id);

    public Dictionary<int, MasterArea>? GetMasterAreaMap() => Data.areas;

    public MasterActionSet? GetMasterActionSet(int id) => Find(Data.actionSets, id);

    public MasterAreaItem? GetMasterAreaItem(int id) => Find(Data.areaItems, id);

    public MasterAreaItemLevel[]? GetMasterAreaItemLevel(int id) => Find(Data.areaItemLevels, id);

    /// <summary>
    /// Scans the levels found for the item; null when it has no array or no entry has exactly
    /// targetLevel.
    /// </summary>
    public MasterAreaItemLevel? GetMasterAreaItemLevel(int id, int targetLevel) =>
        GetMasterAreaItemLevel(id)?.FirstOrDefault(it => it.level == targetLevel);

    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public MasterAreaPlaylist? GetMasterAreaPlaylist(int playlistId) => Data.areaPlaylists?[playlistId];

    public MasterAreaPlaylist? GetMasterAreaPlaylistByAreaId(int areaId) => Data.areaPlaylists?.Values.FirstOrDefault(it => it.areaId == areaId);

    /// <summary>
    /// A new array on each call, so reordering it leaves the table as it is.
    /// </summary>
    public MasterAreaPlaylist[]? GetMasterAreaPlaylists() => Data.areaPlaylists?.Values.ToArray();

    public MasterFacility? GetMasterFacility(int id) => Find(Data.facilities, id);

    public MasterFacility? GetMasterFacilityByType(string? type) => Data.facilities?.Values.FirstOrDefault(it => it.facilityType == type);
}
