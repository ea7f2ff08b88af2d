/*
 * Reports a finished free live and turns the reply into the data of the result pages. Report
 * either sends the counts of the play, with OnFinishLiveClearAPI taking the answer, or uses the
 * local score when the live has no id. Both ways pass through SetScore and end in FinishLiveClear.
 * Live and Result are read from UserDataManager at each access and throw when nothing is stored
 * there.
 */
namespace Velmo;

/// <summary>The result of a free live.</summary>
public sealed class ScreenLayerFreeLiveResult : ScreenLayerSoloLiveResultBase
{
    protected override LiveBootDataBase BootData => Live;

    protected override LiveResultDataBase ResultData => Result;

    protected override ScreenLiveResultType FirstPage => ScreenLiveResultType.FreeLiveResultScoreSummary;

    /// <summary>Anyone of the deck; the leader where chance meets an empty slot.</summary>
    protected override int SingerCardId
    {
        get
        {
            LiveDeckMember?[] members = Live.DeckData?.Members ?? [];
            // The length is checked first, so no number is drawn for a missing or empty deck.
            LiveDeckMember? member = members.Length > 0 ? members[RandomNumbers.General.Range(0, members.Length)] : null;
            // The drawn member's card comes first, then the leader, then 0; the leader also stands
            // in when there are no members at all.
            return member?.CardId ?? Live.DeckData?.UserInfo?.leader ?? 0;
        }
    }

    /// <summary>A live that has no name with the server was played for itself.</summary>
    protected override bool IsCounted => Live.UserLiveId.Length > 0;

    private static FreeLiveBootData Live => UserDataManager.Instance.FreeLiveBootData ?? throw new InvalidOperationException("No live was played");

    private static FreeLiveResultData Result =>
        UserDataManager.Instance.FreeLiveResultData ?? throw new InvalidOperationException("No live has ended");

    protected override void Report()
    {
        if (IsCounted)
        {
            APIExecutor.Instance.Execute(
                new PutUserLiveClearTrialAPI(Live.UserLiveId, CreateRequest()), OnFinishLiveClearAPI, afterInterruptionType: AfterInterruptionType.Restart);
        }
        else
        {
            // No reply will come here, so the local score is taken. Rewards and Experience stay
            // unfilled, which works because the earnings pages are chained only when IsCounted is
            // true.
            SetScore(Result.myResult.TotalScore);
            FinishLiveClear();
        }
    }

    /// <summary>
    /// The end time is the moment at which this request is built, while the start time comes from
    /// the boot data.
    /// </summary>
    private static UserLiveClearTrialRequest CreateRequest()
    {
        LivePersonalResultData result = Result.myResult;
        return new UserLiveClearTrialRequest
        {
            score = result.TotalScore,
            perfectCount = result.PerfectCount,
            greatCount = result.GreatCount,
            goodCount = result.GoodCount,
            badCount = result.BadCount,
            missCount = result.MissCount,
            maxCombo = result.MaxCombo,
            life = result.Life,
            tapCount = Result.TapCount,
            startAt = Live.StartTimestamp,
            endAt = TimeUtility.GetCurrentTimestamp(),
        };
    }

    private void OnFinishLiveClearAPI(APICore<UserLiveClearTrialRequest, UserLiveClearResponse> call)
    {
        // All that follows reads from the reply, so only a successful call with a body goes on to
        // FinishLiveClear.
        if (call.CurrentState != APIState.SuccessComplete || call.Response is not { } response) return;
        // Must come before Rewards is built, which copies the rank from Summary. The score is the
        // one the server returned, not the local one.
        SetScore(response.score);
        // Only the flags change; the earlier records from KeepWhatWasBefore and the rank from
        // SetScore are kept.
        Detail = Detail with
        {
            HighScoreFlag = response.highScoreFlg,
            FullComboFlag = response.fullComboFlg,
            AllPerfectFlag = response.fullPerfectFlg,
        };
        Rewards = new ScreenLiveResultRewardBase.SetupData
        {
            ScoreRank = Summary.ScoreRank,
            UserExpResult = response.userExpResult,
            IsBoost = response.boost?.costBoost > 0,
            Boost = response.boost,
            Rewards = response.scoreRankRewards,
            RankUpRewards = response.playerRankRewards,
            ScreenLayerLiveResult = this,
        };
        // Takes IsBoost from Rewards, so it has to follow it. A missing boost, or one that cost 0,
        // counts as no boost.
        Experience = new ScreenLiveResultExpBase.SetupData
        {
            IsBoost = Rewards.IsBoost,
            Boost = response.boost,
            DeckCardExpResults = response.deckCardExpResults,
            UnitExpResults = response.unitExpResults,
            BootData = Live,
            ScreenLayerLiveResult = this,
        };
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_FREE_LIVE_RESULT, DescribeLive());
        FinishLiveClear();
    }

    private void SetScore(int score)
    {
        // Without thresholds for the song the rank is empty. Otherwise both pages get the same
        // rank from here.
        string rank = Live.MusicData?.Score is { } ranks ? MusicUtility.GetScoreRankStr(score, ranks) : "";
        Summary = Summary with { ScoreRank = rank, TotalScore = score };
        Detail = Detail with { ScoreRank = rank };
    }
}
