/*
 * Joins a live mission pass to rows of other tables. Only the ids and names are serialized; the
 * ignored properties stay at their defaults until ExtensionSetup fills them. That method needs a
 * CachedMaserDataAll whose character3ds and liveMissionPeriods are already indexed by Create,
 * which does not call it.
 */
using Kt;

namespace Velmo;

/// <summary>The pass of a live mission period, with the two characters that present its costume.</summary>
[MessagePackObject(true)]
public sealed class MasterLiveMissionPath
{
    public int id;
    public int liveMissionPeriodId;
    public string? costumeName;
    public int character3dId1;
    public int character3dId2;
    public string? maleAssetbundleName;
    public string? femaleAssetbundleName;

    [IgnoreMember]
    public int CharacterId1 { get; set; }

    [IgnoreMember]
    public int CharacterId2 { get; set; }

    [IgnoreMember]
    public UnitType CharacterUnitType1 { get; set; }

    [IgnoreMember]
    public UnitType CharacterUnitType2 { get; set; }

    [IgnoreMember]
    public int BodyCostume3dId1 { get; set; }

    [IgnoreMember]
    public int BodyCostume3dId2 { get; set; }

    [IgnoreMember]
    public int HeadCostume3dId1 { get; set; }

    [IgnoreMember]
    public int HeadCostume3dId2 { get; set; }

    [IgnoreMember]
    public DateTime StartMissionTime { get; set; }

    [IgnoreMember]
    public DateTime EndMissionTime { get; set; }

    /// <summary>Fills in what other tables tell about the pass. What they lack is logged and stays empty.</summary>
    public void ExtensionSetup(CachedMaserDataAll masterData)
    {
        // Find gives a blank row rather than null, so the fields below can be read without checks;
        // a missing character leaves its ids at 0.
        MasterCharacter3D first = Find(masterData.character3ds, character3dId1);
        MasterCharacter3D second = Find(masterData.character3ds, character3dId2);
        CharacterId1 = first.characterId;
        CharacterId2 = second.characterId;
        CharacterUnitType1 = first.unit.TryGetEnum<UnitType>();
        CharacterUnitType2 = second.unit.TryGetEnum<UnitType>();
        BodyCostume3dId1 = first.bodyCostume3dId;
        BodyCostume3dId2 = second.bodyCostume3dId;
        HeadCostume3dId1 = first.headCostume3dId;
        HeadCostume3dId2 = second.headCostume3dId;

        // For a missing period both times come from converting the timestamp 0, so they say
        // nothing about the season.
        MasterLiveMissionPeriod period = Find(masterData.liveMissionPeriods, liveMissionPeriodId);
        StartMissionTime = TimeUtility.TimestampToDateTime(period.startAt);
        EndMissionTime = TimeUtility.TimestampToDateTime(period.endAt);
    }

    /// <summary>
    /// The new() constraint is what allows a blank row to be made for a lookup that fails.
    /// </summary>
    private T Find<T>(Dictionary<int, T>? table, int rowId)
        where T : new()
    {
        // An absent table and an absent row take the same way out: one logged error, then the
        // blank row.
        if (table is not null && table.TryGetValue(rowId, out T? row)) return row;
        LogUtility.LogError($"Live mission pass {id}: no {typeof(T).Name} {rowId}");
        return new T();
    }
}
