namespace Velmo;

/// <summary>The condition of one more card in a character's challenge deck. The rows of a character stand for its slots in order.</summary>
[MessagePackObject(true)]
public sealed class MasterChallengeLiveDeck
{
    public int id;
    public int characterId;
    public int releaseConditionId;
    public int cardLimit;
}
