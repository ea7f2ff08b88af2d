namespace Velmo;

/// <summary>A deck of five cards; 0 for an empty slot.</summary>
[MessagePackObject(true)]
public sealed class UserDeck
{
    public long userId;

    /// <summary>Counted from 1.</summary>
    public int deckId;

    public string? name;
    public int leader;
    public int member1;
    public int member2;
    public int member3;
    public int member4;
    public int member5;
}
