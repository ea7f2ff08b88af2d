namespace Velmo;

/// <summary>A reward box of a player rank.</summary>
[MessagePackObject(true)]
public sealed class MasterPlayerRankReward
{
    public int id;
    public int playerRank;
    public int seq;
    public int resourceBoxId;
}
