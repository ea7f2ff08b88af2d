/*
 * Reports a finished challenge live to the server and fills the result pages from the answer.
 * Report sends the player's own counts, and OnFinishLiveClearAPI keeps the response, prepares the
 * data of the pages, tracks the event and calls FinishLiveClear last. Complete passes the same
 * response on to the score detail page, so it depends on a report that has succeeded. Boot and
 * result data are looked up at each access and throw when they are missing.
 */
namespace Velmo;

/// <summary>The result of a challenge live. The leader stands beside it.</summary>
public sealed class ScreenLayerChallengeLiveResult : ScreenLayerSoloLiveResultBase
{
    private UserChallengeLiveClearResponse userLiveClearResponse = null!;

    protected override LiveBootDataBase BootData => Live;

    protected override LiveResultDataBase ResultData =>
        UserDataManager.Instance.ChallengeLiveResultData ?? throw new InvalidOperationException("No challenge has ended");

    protected override ScreenLiveResultType FirstPage => ScreenLiveResultType.ChallengeLiveResultScoreSummary;

    /// <summary>
    /// 0 when the deck or its user info is missing.
    /// </summary>
    protected override int SingerCardId => Live.DeckData?.UserInfo?.leader ?? 0;

    private static ChallengeLiveBootData Live =>
        UserDataManager.Instance.ChallengeLiveBootData ?? throw new InvalidOperationException("No challenge was played");

    protected override void Report()
    {
        LivePersonalResultData result = ResultData.myResult;
        var request = new UserChallengeLiveClearRequest
        {
            score = result.TotalScore,
            perfectCount = result.PerfectCount,
            greatCount = result.GreatCount,
            goodCount = result.GoodCount,
            badCount = result.BadCount,
            missCount = result.MissCount,
            maxCombo = result.MaxCombo,
            life = result.Life,
        };
        APIExecutor.Instance.Execute(
            new PutUserChallengeLiveAPI(Live.UserLiveId, request), OnFinishLiveClearAPI, afterInterruptionType: AfterInterruptionType.Restart);
    }

    /// <summary>
    /// The cast needs the detail page of challenges, which shares the response between its score
    /// panel and its point panel.
    /// </summary>
    protected override void Complete(ScreenLiveResultScoreDetailBase detail) =>
        ((ScreenChallengeLiveResultScoreDetail)detail).SetResponseData(userLiveClearResponse);

    private void OnFinishLiveClearAPI(APICore<UserChallengeLiveClearRequest, UserChallengeLiveClearResponse> call)
    {
        // After a failed call or without a response the page data stays as it was, and
        // FinishLiveClear is not reached.
        if (call.CurrentState != APIState.SuccessComplete || call.Response is not { } response) return;
        userLiveClearResponse = response;
        string rank = MusicUtility.GetScoreRankStr(response.ScoreRank);
        // The rank comes from the server, the total score from the local result. Summary and
        // Detail are copied with new values, whereas Rewards and Experience are built from
        // scratch.
        Summary = Summary with { ScoreRank = rank, TotalScore = ResultData.myResult.TotalScore };
        Detail = Detail with
        {
            ScoreRank = rank,
            HighScoreFlag = response.highScoreFlg,
            HighScoreBefore = response.userChallengeLiveHighScoreResult?.beforeHighScore ?? 0,
            FullComboFlag = response.fullComboFlg,
            AllPerfectFlag = response.fullPerfectFlg,
        };
        Rewards = new ScreenLiveResultRewardBase.SetupData
        {
            ScoreRank = rank,
            UserExpResult = response.userExpResult,
            Rewards = response.scoreRankRewards,
            RankUpRewards = response.playerRankRewards,
            ScreenLayerLiveResult = this,
        };
        Experience = new ScreenLiveResultExpBase.SetupData
        {
            DeckCardExpResults = response.deckCardExpResults,
            UnitExpResults = response.unitExpResults,
            BootData = Live,
            ScreenLayerLiveResult = this,
        };
        Dictionary<string, string> live = DescribeLive();
        // Has to be added before TrackEvent, which sends this dictionary.
        live[AdjustManager.KEY_CHARACTER_ID] = Text(Live.CharacterId);
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_CHALLENGE_LIVE_RESULT, live);
        FinishLiveClear();
    }
}
