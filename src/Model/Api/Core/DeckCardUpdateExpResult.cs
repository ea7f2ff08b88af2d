namespace Velmo;

/// <summary>What a card of the deck has gained.</summary>
[MessagePackObject(true)]
public sealed class DeckCardUpdateExpResult
{
    /// <summary>The card's place in the deck, counted from 1.</summary>
    public int index;

    public UpdateExpResult? expResult;
}
