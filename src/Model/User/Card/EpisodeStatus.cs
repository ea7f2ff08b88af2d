namespace Velmo;

/// <summary>How far an episode is open to the player.</summary>
public enum EpisodeStatus
{
    can_not_read = 0,
    unreleased = 1,
    released = 2,
    already_read = 3,
}
