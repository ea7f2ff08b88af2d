namespace Velmo;

/// <summary>The player's decks.</summary>
[MessagePackObject(true)]
public sealed class UserDeckList
{
    public UserDeck[]? userDecks;
}
