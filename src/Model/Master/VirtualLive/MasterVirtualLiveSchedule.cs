/*
 * Holds one performance row, mapped by member name, whose stored start and end numbers are
 * converted to DateTime at each read.
 */
namespace Velmo;

/// <summary>One performance of a concert.</summary>
[MessagePackObject(true)]
public sealed class MasterVirtualLiveSchedule
{
    public int id;
    public int virtualLiveId;
    public int seq;
    public long startAt;
    public long endAt;

    [IgnoreMember]
    public DateTime StartTime => TimeUtility.TimestampToDateTime(startAt);

    [IgnoreMember]
    public DateTime EndTime => TimeUtility.TimestampToDateTime(endAt);
}
