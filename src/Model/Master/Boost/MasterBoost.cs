namespace Velmo;

/// <summary>What spending boosts on one live multiplies.</summary>
[MessagePackObject(true)]
public sealed class MasterBoost
{
    public int id;

    /// <summary>The boosts spent; 0 stands for a live without.</summary>
    public int costBoost;

    public bool isEventOnly;
    public int expRate;
    public int rewardRate;
    public int livePointRate;
    public int eventPointRate;
}
