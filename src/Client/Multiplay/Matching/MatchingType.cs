namespace Velmo.Multiplay;

/// <summary>How players find each other.</summary>
public enum MatchingType
{
    Random = 0,

    /// <summary>Those with decks about as strong.</summary>
    TotalPower = 1,
}
