namespace Velmo;

/// <summary>A character's role in a deck.</summary>
public enum CharacterLiveUsageType
{
    leader = 0,
    member = 1,
}
