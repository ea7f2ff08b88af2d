using System.Globalization;

namespace Velmo;

/// <summary>Reports a free live to the server and shows what came of it. The way on leads to the live top.</summary>
public sealed class ScreenLayerFreeLiveResult : ScreenLayerLiveResultBase
{
    private ScreenLiveResultScoreSummaryBase.SetupData scoreSummarySetupData;
    private ScreenLiveResultScoreDetailBase.SetupData scoreDetailSetupData;
    private ScreenLiveResultRewardBase.SetupData rewardSetupData;
    private ScreenLiveResultExpBase.SetupData expSetupData;

    protected override MasterMusic? MasterMusic => BootData.MusicData?.Music;

    private static FreeLiveBootData BootData =>
        UserDataManager.Instance.FreeLiveBootData ?? throw new InvalidOperationException("No live was played");

    private static FreeLiveResultData ResultData =>
        UserDataManager.Instance.FreeLiveResultData ?? throw new InvalidOperationException("No live has ended");

    protected override void OnBoot()
    {
        base.OnBoot();
        leaderChara.Setup(ChooseSinger(BootData.DeckData));
        KeepWhatWasBefore();
        APIExecutor.Instance.Execute(
            new PutUserLiveClearTrialAPI(BootData.UserLiveId, CreateRequest()), OnFinishLiveClearAPI, afterInterruptionType: AfterInterruptionType.Restart);
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        ChainScreenPlayer.Initialize();
        ScreenFreeLiveResultScoreSummary summary = Chain<ScreenFreeLiveResultScoreSummary>(ScreenLiveResultType.FreeLiveResultScoreSummary, isEndedDestroy: false);
        summary.Setup(scoreSummarySetupData);

        ScreenFreeLiveResultScoreDetail detail = Chain<ScreenFreeLiveResultScoreDetail>(ScreenLiveResultType.FreeLiveResultScoreDetail);
        detail.Setup(scoreDetailSetupData with { ScreenLiveResultScoreSummary = summary });
        detail.OnPlayStart += () => leaderChara.Enter(scoreDetailSetupData.ScoreRank);

        ScreenFreeLiveResultReward reward = Chain<ScreenFreeLiveResultReward>(ScreenLiveResultType.FreeLiveResultReward);
        reward.Setup(rewardSetupData);
        reward.OnSetFinalDisplay += ShowProgressButton;
        reward.OnPlayEnd += leaderChara.Leave;
        reward.OnPlayEnd += summary.PlayScreenOut;

        ScreenFreeLiveResultExp exp = Chain<ScreenFreeLiveResultExp>(ScreenLiveResultType.FreeLiveResultExp, isEndedDestroy: false);
        exp.Setup(expSetupData);
        exp.OnSetFinalDisplay += ShowProgressButton;
        ChainScreenPlayer.Play(null, OnFinishAllScreen);
    }

    /// <summary>Anyone of the deck; the leader where chance meets an empty slot.</summary>
    private static int ChooseSinger(LiveDeckData? deck)
    {
        LiveDeckMember?[] members = deck?.Members ?? [];
        LiveDeckMember? member = members.Length > 0 ? members[RandomNumbers.General.Range(0, members.Length)] : null;
        return member?.CardId ?? deck?.UserInfo?.leader ?? 0;
    }

    private static UserLiveClearTrialRequest CreateRequest()
    {
        LivePersonalResultData result = ResultData.myResult;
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
            tapCount = ResultData.TapCount,
            startAt = BootData.StartTimestamp,
            endAt = TimeUtility.GetCurrentTimestamp(),
        };
    }

    /// <summary>The reply replaces the player's records.</summary>
    private void KeepWhatWasBefore()
    {
        int song = MasterMusic?.id ?? 0;
        string difficulty = BootData.MusicData?.Difficulty?.musicDifficulty ?? "";
        MusicDifficulty played = Enum.Parse<MusicDifficulty>(difficulty);
        UserMusicResult? solo = MusicUtility.GetUserMusicResult(song, difficulty, UserMusicResult.MUSIC_PLAY_TYPE_SOLO);
        UserMusicResult?[] before = [solo, MusicUtility.GetUserMusicResult(song, difficulty, UserMusicResult.MUSIC_PLAY_TYPE_MULTI)];
        scoreSummarySetupData = new ScreenLiveResultScoreSummaryBase.SetupData
        {
            CheckUpdatedClearStatusDifficulty = played,
            CheckUpdatedClearStatusPlayResultBefore = MusicUtility.CheckAnyUserMusicClear(before)
                ? UserMusicResult.MUSIC_PLAY_RESULT_CLEAR
                : UserMusicResult.MUSIC_PLAY_RESULT_NOT_CLEAR,
            CheckUpdatedClearStatusFullComboFlagBefore = MusicUtility.CheckAnyUserMusicFullCombo(before),
            CheckUpdatedClearStatusAllPerfectFlagBefore = MusicUtility.CheckAnyUserMusicAllPerfect(before),
        };
        scoreDetailSetupData = new ScreenLiveResultScoreDetailBase.SetupData
        {
            BeforeUserMusic = UserDataManager.Instance.GetMusic(song),
            MusicDifficulty = played,
            HighScoreBefore = solo?.highScore ?? 0,
            ScreenLayerLiveResult = this,
            BootData = BootData,
        };
    }

    private void OnFinishLiveClearAPI(APICore<UserLiveClearTrialRequest, UserLiveClearResponse> call)
    {
        if (call.CurrentState != APIState.SuccessComplete || call.Response is not { } response) return;
        string rank = BootData.MusicData?.Score is { } ranks ? MusicUtility.GetScoreRankStr(response.score, ranks) : "";
        scoreSummarySetupData.ScoreRank = scoreDetailSetupData.ScoreRank = rank;
        scoreSummarySetupData.TotalScore = response.score;
        scoreDetailSetupData.HighScoreFlag = response.highScoreFlg;
        scoreDetailSetupData.FullComboFlag = response.fullComboFlg;
        scoreDetailSetupData.AllPerfectFlag = response.fullPerfectFlg;
        rewardSetupData = new ScreenLiveResultRewardBase.SetupData
        {
            ScoreRank = rank,
            UserExpResult = response.userExpResult,
            IsBoost = response.boost?.costBoost > 0,
            Boost = response.boost,
            Rewards = response.scoreRankRewards,
            RankUpRewards = response.playerRankRewards,
            ScreenLayerLiveResult = this,
        };
        expSetupData = new ScreenLiveResultExpBase.SetupData
        {
            IsBoost = rewardSetupData.IsBoost,
            Boost = response.boost,
            DeckCardExpResults = response.deckCardExpResults,
            UnitExpResults = response.unitExpResults,
            ScreenLayerLiveResult = this,
        };
        TrackEvent();
        FinishLiveClear();
    }

    private void TrackEvent() => AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_FREE_LIVE_RESULT, new Dictionary<string, string>
    {
        [AdjustManager.KEY_MUSIC_ID] = Text(MasterMusic?.id),
        [AdjustManager.KEY_MUSIC_DIFFICULTY] = BootData.MusicData?.Difficulty?.musicDifficulty ?? "",
        [AdjustManager.KEY_MUSIC_VOCAL_ID] = Text(BootData.MusicData?.Vocal?.id),
    });

    private static string Text(int? id) => id?.ToString(CultureInfo.InvariantCulture) ?? "";

    private void ShowProgressButton() => ActiveProgressButton(true, forceFinishedAnim: true);

    private T Chain<T>(ScreenLiveResultType type, bool isEndedDestroy = true) where T : ScreenLiveResultBase
    {
        T page = ChainScreenPlayer.ChainScreen<T>(type, screenRoot, isEndedDestroy)!;
        page.OnPlayStart += () => CanSkip = true;
        page.OnSetFinalDisplay += () => CanSkip = false;
        return page;
    }
}
