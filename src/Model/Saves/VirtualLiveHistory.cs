namespace Velmo;

/// <summary>One use of an item in a virtual live.</summary>
[MessagePackObject(true)]
public sealed class VirtualLiveHistory
{
    public int id;
    public long usedAt;
}
