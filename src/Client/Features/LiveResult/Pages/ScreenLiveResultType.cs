namespace Velmo;

/// <summary>The pages of results. Each has the template "Screen" and its name.</summary>
public enum ScreenLiveResultType
{
    FreeLiveResultScoreSummary = 0,
    FreeLiveResultScoreDetail = 1,
    FreeLiveResultReward = 2,
    FreeLiveResultExp = 3,
    MultiLiveResultMemberScoreSummary = 4,
    MultiLiveResultMemberScoreDetail = 5,
    MultiLiveResultSelfScoreDetail = 6,
    MultiLiveResultReward = 7,
    MultiLiveResultExp = 8,
    ChallengeLiveResultScoreSummary = 9,
    ChallengeLiveResultScoreDetail = 10,
    ChallengeLiveResultReward = 11,
    ChallengeLiveResultExp = 12,
}
