namespace Velmo;

/// <summary>The reward of one day of logging in. The id equals the day.</summary>
[MessagePackObject(true)]
public sealed class MasterLoginBonus
{
    public int id;
    public int day;
    public int resourceBoxId;
}
