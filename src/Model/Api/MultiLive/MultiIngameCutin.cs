namespace Velmo;

/// <summary>A cut-in in which the cards of two players meet.</summary>
[MessagePackObject(true)]
public sealed class MultiIngameCutin
{
    public long userId1;
    public int cardId1;
    public long userId2;
    public int cardId2;
    public int ingameCutinCharacterId;
    public int seq;
}
