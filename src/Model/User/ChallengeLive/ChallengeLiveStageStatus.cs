namespace Velmo;

/// <summary>Whether a stage or reward has been reached.</summary>
public enum ChallengeLiveStageStatus
{
    in_progress = 0,
    complete = 1,
}
