namespace Velmo;

/// <summary>An honor that the player holds.</summary>
[MessagePackObject(true)]
public sealed class UserHonor
{
    public int honorId;
    public int level;
    public long obtainedAt;
}
