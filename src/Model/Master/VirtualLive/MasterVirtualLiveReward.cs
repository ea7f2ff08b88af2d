namespace Velmo;

/// <summary>What everybody who takes part in a concert gets.</summary>
[MessagePackObject(true)]
public sealed class MasterVirtualLiveReward
{
    public int id;
    public int virtualLiveId;
    public int resourceBoxId;
}
