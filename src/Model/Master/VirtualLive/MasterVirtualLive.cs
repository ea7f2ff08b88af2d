/*
 * Holds one concert row with its nested setlists, schedules, characters and reward, mapped by
 * member name. Start and end are stored as numbers, and two properties turn them into DateTime
 * values when asked.
 */
namespace Velmo;

/// <summary>A concert with its programme, performances and performers.</summary>
[MessagePackObject(true)]
public sealed class MasterVirtualLive
{
    public int id;
    public int seq;
    public string? name;
    public string? assetbundleName;
    public long startAt;
    public long endAt;
    public MasterVirtualLiveSetlist[]? virtualLiveSetlists;
    public MasterVirtualLiveSchedule[]? virtualLiveSchedules;
    public MasterVirtualLiveCharacter[]? virtualLiveCharacters;
    public MasterVirtualLiveReward? virtualLiveReward;

    /// <summary>
    /// Left out of the map, since startAt already carries the value.
    /// </summary>
    [IgnoreMember]
    public DateTime StartTime => TimeUtility.TimestampToDateTime(startAt);

    [IgnoreMember]
    public DateTime EndTime => TimeUtility.TimestampToDateTime(endAt);
}
