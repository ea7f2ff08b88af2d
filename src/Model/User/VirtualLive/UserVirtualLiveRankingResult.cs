namespace Velmo;

/// <summary>The cheer ranking of one show.</summary>
[MessagePackObject(true)]
public sealed class UserVirtualLiveRankingResult : IAfterRead
{
    public int virtualLiveId;
    public int virtualLiveScheduleId;
    public string? virtualLiveRankingStatus;

    /// <summary>None while the player has no place.</summary>
    public UserRanking? ownRanking;

    public List<UserRanking>? higherRankings;
    public List<UserRanking>? lowerRankings;
    public List<UserRanking>? topRankings;

    [IgnoreMember]
    public RankingStatus RankingStatus { get; set; }

    public void OnAfterDeserialize() => RankingStatus = virtualLiveRankingStatus.TryGetEnum<RankingStatus>();
}
