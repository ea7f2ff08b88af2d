/*
 * Runs the result of a party's live, from telling the own result to chaining the pages. OnBoot
 * reports to the matching controller and waits; the party's common result, or a lost line, leads
 * to Report, which sends the request to the server. Take turns the response into the data of the
 * pages, and OnInitComponent builds them from it. If no live id is left to report with, answer
 * stays null, no pages are chained and an error dialog leads home. processStatus keeps late
 * callbacks from reporting a second time.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>What a party has done together. It waits until all have told what they reached; then five pages follow, and the way on leads home.</summary>
public sealed partial class ScreenLayerMultiLiveResult : ScreenLayerLiveResultBase
{
    private MultiLiveMatchingController matchingController = null!;
    /// <summary>
    /// OnBoot sets CollectResult and Report moves on to Start; Report and ReportAlone do nothing in
    /// another state.
    /// </summary>
    private ProcessStatus processStatus;
    /// <summary>
    /// Null until Take has run. OnInitComponent and OnFinishStartAnimation read null as a live
    /// without a result to show.
    /// </summary>
    private UserMultiLiveClearResponse? answer;

    public enum ProcessStatus
    {
        Ready = 0,

        /// <summary>Others have not told their result yet.</summary>
        CollectResult = 1,
        Start = 2,
    }

    protected override LiveBootDataBase BootData => Live;

    protected override LiveResultDataBase ResultData => Result;

    protected override string PlayType => UserMusicResult.MUSIC_PLAY_TYPE_MULTI;

    private static MultiLiveBootData Live => UserDataManager.Instance.MultiLiveBootData ?? throw new InvalidOperationException("No live was played");

    private static MultiLiveResultData Result => UserDataManager.Instance.MultiLiveResultData ?? throw new InvalidOperationException("No live has ended");

    /// <summary>A live that is counted already can be handed over with its answer.</summary>
    protected override void OnBoot()
    {
        (processStatus, answer) = (ProcessStatus.CollectResult, null);
        base.OnBoot();
        LiveDeckMember?[] deck = Live.DeckData?.Members ?? [];
        // The leader is drawn at random from the deck. An empty deck, or an empty seat drawn,
        // falls back to the user's leader and at last to 0.
        leaderChara.Setup((deck.Length > 0 ? deck[RandomNumbers.General.Range(0, deck.Length)]?.CardId : null) ?? Live.DeckData?.UserInfo?.leader ?? 0);
        KeepWhatWasBefore();

        matchingController = MultiLiveMatchingController.Instance;
        matchingController.ClearCallbacks();
        // With an answer at hand nothing is reported and no callbacks are set. isPrivate is not
        // set on this way either.
        if (ScreenManager.Instance.GetBootData<UserMultiLiveClearResponse>() is { } counted)
        {
            Take(counted);
            return;
        }

        // Both are kept now for the way on after the last page, where PlayAgain may need the
        // number to join the room again.
        isPrivate = matchingController.IsPurePrivateRoomMember;
        privateRoomNumber = matchingController.GetPrivateNumber();
        matchingController.OnStartResult = result => Report(result.result!, matchingController.GetLiveId());
        // An error and a plain disconnect end alike. Both may come for one lost line, which the
        // status check in ReportAlone allows for once a report is under way.
        matchingController.OnErrorDisconnected = _ => ReportAlone();
        matchingController.OnDisconnect = ReportAlone;
        // False means that the own result could not be handed to the party, so there is nothing to
        // wait for.
        if (!matchingController.ReadyResult(MultiLiveResultReport.DescribeOwn(Live, Result))) ReportAlone();
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        if (answer is null) return;
        ChainScreenPlayer.Initialize();
        // The summary outlives its own page because later ones still use it: the member page moves
        // it out, the own page brings it back, and both that page and the earnings are given it.
        var summary = Chain<ScreenMultiLiveResultMemberScoreSummary>(ScreenLiveResultType.MultiLiveResultMemberScoreSummary, isEndedDestroy: false);
        summary.Setup(Summary);

        var members = Chain<ScreenMultiLiveResultMemberScoreDetail>(ScreenLiveResultType.MultiLiveResultMemberScoreDetail);
        members.Setup(Live, answer);
        // Stamps sit over the members' places while this page plays; the own page below releases
        // them again.
        members.OnPlayStart += () =>
        {
            summary.PlayScreenOut();
            ShowStampsOver(members);
        };
        members.OnSetFinalDisplay += ShowProgressButton;
        members.OnRevealed = () => ActiveProgressButton(true, forceFinishedAnim: false);

        var own = Chain<ScreenMultiLiveResultSelfScoreDetail>(ScreenLiveResultType.MultiLiveResultSelfScoreDetail);
        own.Setup(Detail with { ScreenLiveResultScoreSummary = summary });
        own.OnPlayStart += () =>
        {
            summary.PlayScreenIn();
            ShowStampsAnywhere();
            leaderChara.Enter(Detail.ScoreRank);
        };
        ChainEarnings(ScreenLiveResultType.MultiLiveResultReward, summary);
        ChainScreenPlayer.Play(null, OnFinishAllScreen);
    }

    /// <summary>Nothing is left of the live: neither room nor name.</summary>
    protected override void OnFinishStartAnimation()
    {
        if (answer is null) MultiLiveUtility.ShowErrorDisconnectedDialog(GoHome, "MSG_MULTIPLAY_ERROR_DISCONNECT_HOME");
    }

    protected override void OnExitStart()
    {
        base.OnExitStart();
        MultiLiveUtility.RemoveStampScreen();
    }

    /// <summary>The line was lost after the last note, or the others have waited long enough: what this game has seen counts.</summary>
    private void ReportAlone()
    {
        if (processStatus != ProcessStatus.CollectResult) return;
        // The id comes from the stored party info, not from the controller, whose connection may
        // be gone by now.
        string? liveId = TemporaryCacheDataUtility.Load<MultiLiveTemporaryCachePartyInfo>()?.LiveId;
        if (string.IsNullOrEmpty(liveId)) FinishLiveClear();
        else Report(MultiLiveResultReport.DescribeSeen(Live, Result), liveId);
    }

    private void Report(UserMultiLiveClearRequest request, string liveId)
    {
        if (processStatus != ProcessStatus.CollectResult) return;
        // Set before the request starts, so that a disconnect while it runs is stopped by the
        // check above.
        processStatus = ProcessStatus.Start;
        APIExecutor.Instance.Execute(new PutUserMultiLiveClearAPI(request, liveId), OnFinishLiveClearAPI, () =>
        {
            // Callbacks are dropped before Exit, so that leaving cannot call back into this
            // screen.
            matchingController.ClearCallbacks();
            matchingController.Exit();
        }, afterInterruptionType: AfterInterruptionType.Restart);
    }

    private void OnFinishLiveClearAPI(APICore<UserMultiLiveClearRequest, UserMultiLiveClearResponse> call)
    {
        if (call.CurrentState == APIState.SuccessComplete && call.Response is { } response) Take(response);
    }

    private void Take(UserMultiLiveClearResponse response)
    {
        answer = response;
        // The stored party data goes once the server's answer is there; until then ReportAlone
        // needs its live id.
        matchingController.DeleteTemporaryPartyData();
        string rank = MusicUtility.GetScoreRankStr(response.MultiScoreRank);
        // The summary shows the rank and score of the whole party, while Detail below takes the
        // player's own rank from ScoreRank.
        Summary = Summary with { ScoreRank = rank, TotalScore = response.totalScore };
        // Without an own entry Detail keeps the values it had; the party's score and the rewards
        // are shown all the same.
        if (MultiLiveScores.Find(response, UserDataManager.Instance.RegistrationId) is { } own)
        {
            Detail = Detail with
            {
                ScoreRank = MusicUtility.GetScoreRankStr(response.ScoreRank), HighScoreFlag = own.highScoreFlg,
                FullComboFlag = own.fullComboFlg, AllPerfectFlag = own.fullPerfectFlg,
            };
        }
        else
        {
            LogUtility.LogError("自分のスコアが見つからない");
        }

        // Has to be built before Experience, which reads IsBoost from it. A missing boost compares
        // as false, so it counts as none.
        Rewards = new ScreenLiveResultRewardBase.SetupData
        {
            ScoreRank = rank, IsBoost = response.boost?.costBoost > 0, Boost = response.boost, UserExpResult = response.userExpResult,
            Rewards = response.scoreRankRewards, ExtendedRewards = response.superFeverRewards, RankUpRewards = response.playerRankRewards, ScreenLayerLiveResult = this,
        };
        Experience = new ScreenLiveResultExpBase.SetupData
        {
            IsBoost = Rewards.IsBoost, Boost = response.boost, DeckCardExpResults = response.deckCardExpResults, UnitExpResults = response.unitExpResults,
            BootData = Live, ScreenLayerLiveResult = this,
        };
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_MULTI_LIVE_RESULT, DescribeLive());
        // Comes last, because the pages are set up from answer, Summary and Detail, which must be
        // filled by then.
        FinishLiveClear();
    }
}
