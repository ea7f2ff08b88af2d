namespace Velmo;

/// <summary>One use of a skill that the server drew for a live.</summary>
[MessagePackObject(true)]
public sealed class IngameLotterySkill
{
    public int seq;
    public int cardId;
    public int? relationCardId;
    public int ingameCutinCharacterId;
}
