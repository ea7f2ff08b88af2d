namespace Velmo;

/// <summary>The experience and level of one thing before and after: the player, a card, a unit or a character.</summary>
[MessagePackObject(true)]
public sealed class UpdateExpResult
{
    public int beforeTotalExp;
    public int afterTotalExp;
    public int beforeExp;
    public int afterExp;
    public int beforeLevel;
    public int afterLevel;
}
