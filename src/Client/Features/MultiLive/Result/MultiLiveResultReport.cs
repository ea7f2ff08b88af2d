/*
 * Builds clear requests from the boot data and the local result. DescribeOwn gives the player's
 * full numbers; DescribeSeen puts them among those of the other members, for whom DescribeOther
 * fills in what was seen.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>What this game can tell of a shared live by itself: the player's own result, and what it has seen of the others.</summary>
public static class MultiLiveResultReport
{
    /// <summary>The player's own result.</summary>
    public static UserMultiLiveClearScoreRequest DescribeOwn(MultiLiveBootData live, MultiLiveResultData result)
    {
        LivePersonalResultData own = result.myResult;
        return new UserMultiLiveClearScoreRequest
        {
            userId = UserDataManager.Instance.RegistrationId,
            musicDifficultyId = live.MusicData?.Difficulty?.id ?? 0,
            score = own.TotalScore, perfectCount = own.PerfectCount, greatCount = own.GreatCount, goodCount = own.GoodCount,
            badCount = own.BadCount, missCount = own.MissCount, maxCombo = own.MaxCombo, life = own.Life,
        };
    }

    /// <summary>For whoever has lost the room after the last note.</summary>
    public static UserMultiLiveClearRequest DescribeSeen(MultiLiveBootData live, MultiLiveResultData result)
    {
        UserMultiLiveClearScoreRequest own = DescribeOwn(live, result);
        // One entry per seat, null for an empty one, so that score1 to score5 keep the seating;
        // Members and MemberScores share that order. The player's own seat takes the full result
        // instead of what was seen.
        UserMultiLiveClearScoreRequest?[] scores = [.. live.MultiLivePartyInfo.Members!.Select((member, seat) =>
            string.IsNullOrEmpty(member.UserId) ? null : member.UserId == $"{own.userId}" ? own : DescribeOther(member, live, result.MemberScores.ElementAtOrDefault(seat)))];
        // The sum is made in long and then capped: 1,500,000,000 twice is 3,000,000,000 and goes
        // out as 2,147,483,647.
        return new UserMultiLiveClearRequest
        {
            score1 = scores[0], score2 = scores[1], score3 = scores[2], score4 = scores[3], score5 = scores[4],
            totalScore = (int)Math.Min(int.MaxValue, scores.Sum(static score => (long)(score?.score ?? 0))), superFeverFlg = result.IsSuperFever,
        };
    }

    /// <summary>
    /// The chart is found by the member's difficulty in lower case; failing that, the player's own
    /// chart is used, then 0. If nothing was seen, score, combo and life are 0, and a negative
    /// score is raised to 0. Note counts are not set.
    /// </summary>
    private static UserMultiLiveClearScoreRequest DescribeOther(MultiLivePartyMember member, MultiLiveBootData live, LiveResultDataBase? seen) => new()
    {
        userId = long.TryParse(member.UserId, out long id) ? id : 0,
        musicDifficultyId = MasterDataManager.Instance.GetMasterMusicAll(live.MusicData?.Music?.id ?? 0)?.musicDifficulties?
            .FirstOrDefault(chart => chart.musicDifficulty == member.Difficulty?.ToLowerInvariant())?.id ?? live.MusicData?.Difficulty?.id ?? 0,
        score = Math.Max(0, seen?.myResult.TotalScore ?? 0), maxCombo = seen?.myResult.MaxCombo ?? 0, life = seen?.myResult.Life ?? 0,
    };
}
