namespace Velmo;

/// <summary>A season of live missions.</summary>
[MessagePackObject(true)]
public sealed class MasterLiveMissionPeriod
{
    public int id;
    public long startAt;
    public long endAt;
}
