namespace Velmo;

/// <summary>The reward of one of a new player's first days.</summary>
[MessagePackObject(true)]
public sealed class MasterBeginnerLoginBonus
{
    public int id;
    public int day;
    public int resourceBoxId;
}
