namespace Velmo;

/// <summary>What an honor mission counts.</summary>
public enum HonorMissionType
{
    undefined = 0,
    clear_live = 1,
    player_rank = 2,
    read_story_no_skip = 3,
}
