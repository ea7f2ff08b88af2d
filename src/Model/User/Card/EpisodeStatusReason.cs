namespace Velmo;

/// <summary>Why an episode cannot be read yet.</summary>
public enum EpisodeStatusReason
{
    unread_before_scenario = 0,
    not_enough_release_condition = 1,
}
