namespace Velmo;

/// <summary>A card of the deck that plays.</summary>
public sealed class LiveDeckMember(UserCard? userCard) : CardViewDataBase(userCard)
{
    public bool IsLeader { get; set; }

    /// <summary>The place on the stage, counted from 0.</summary>
    public int FormationIndex { get; set; }
}
