namespace Velmo;

/// <summary>Makes or changes a deck.</summary>
[MessagePackObject(true)]
public sealed class UserDeckRequest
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
