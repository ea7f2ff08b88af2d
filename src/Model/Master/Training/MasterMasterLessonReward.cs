namespace Velmo;

/// <summary>A reward box of a card's master rank.</summary>
[MessagePackObject(true)]
public sealed class MasterMasterLessonReward
{
    public int id;
    public int cardId;
    public int masterRank;
    public int seq;
    public int resourceBoxId;
}
