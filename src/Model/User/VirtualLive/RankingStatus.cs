namespace Velmo;

/// <summary>Whether a ranking is final.</summary>
public enum RankingStatus
{
    @public = 0,
    aggregate = 1,
}
