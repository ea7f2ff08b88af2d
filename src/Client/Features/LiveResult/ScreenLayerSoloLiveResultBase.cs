using System.Globalization;

namespace Velmo;

/// <summary>
/// The result of a live that one has played alone. It reports the live to the server; then four pages tell what came of it, and the way on
/// leads to the live top.
/// </summary>
public abstract class ScreenLayerSoloLiveResultBase : ScreenLayerLiveResultBase
{
    /// <summary>What the pages show. The server's answer completes it.</summary>
    protected ScreenLiveResultScoreSummaryBase.SetupData Summary { get; set; }

    /// <inheritdoc cref="Summary"/>
    protected ScreenLiveResultScoreDetailBase.SetupData Detail { get; set; }

    /// <inheritdoc cref="Summary"/>
    protected ScreenLiveResultRewardBase.SetupData Rewards { get; set; }

    /// <inheritdoc cref="Summary"/>
    protected ScreenLiveResultExpBase.SetupData Experience { get; set; }

    protected sealed override MasterMusic? MasterMusic => BootData.MusicData?.Music;

    protected abstract LiveBootDataBase BootData { get; }

    protected abstract LiveResultDataBase ResultData { get; }

    /// <summary>The summary. Detail, rewards and experience follow it.</summary>
    protected abstract ScreenLiveResultType FirstPage { get; }

    /// <summary>Whether the live has earned anything. Otherwise the way on begins after the numbers.</summary>
    protected virtual bool IsCounted => true;

    /// <summary>The card whose singer stands beside the numbers.</summary>
    protected abstract int SingerCardId { get; }

    protected override void OnBoot()
    {
        base.OnBoot();
        leaderChara.Setup(SingerCardId);
        KeepWhatWasBefore();
        Report();
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        ChainScreenPlayer.Initialize();
        var summary = Chain<ScreenLiveResultScoreSummaryBase>(FirstPage, isEndedDestroy: false);
        summary.Setup(Summary);

        var detail = Chain<ScreenLiveResultScoreDetailBase>(FirstPage + 1);
        detail.Setup(Detail with { ScreenLiveResultScoreSummary = summary });
        detail.OnPlayStart += () => leaderChara.Enter(Detail.ScoreRank);
        Complete(detail);
        if (IsCounted) ChainEarnings(summary);
        ChainScreenPlayer.Play(null, OnFinishAllScreen);
    }

    /// <summary>Tells the server what was played. When that has answered, <see cref="ScreenLayerLiveResultBase.FinishLiveClear"/> opens the pages.</summary>
    protected abstract void Report();

    /// <summary>Hands a page more than all lives have.</summary>
    protected virtual void Complete(ScreenLiveResultScoreDetailBase detail)
    {
    }

    /// <summary>What the makers want to know of each live.</summary>
    protected Dictionary<string, string> DescribeLive() => new()
    {
        [AdjustManager.KEY_MUSIC_ID] = Text(MasterMusic?.id),
        [AdjustManager.KEY_MUSIC_DIFFICULTY] = BootData.MusicData?.Difficulty?.musicDifficulty ?? "",
        [AdjustManager.KEY_MUSIC_VOCAL_ID] = Text(BootData.MusicData?.Vocal?.id),
    };

    protected static string Text(int? id) => id?.ToString(CultureInfo.InvariantCulture) ?? "";

    /// <summary>The reply replaces the player's records.</summary>
    private void KeepWhatWasBefore()
    {
        int song = MasterMusic?.id ?? 0;
        string difficulty = BootData.MusicData?.Difficulty?.musicDifficulty ?? "";
        MusicDifficulty played = Enum.Parse<MusicDifficulty>(difficulty);
        UserMusicResult? solo = MusicUtility.GetUserMusicResult(song, difficulty, UserMusicResult.MUSIC_PLAY_TYPE_SOLO);
        UserMusicResult?[] before = [solo, MusicUtility.GetUserMusicResult(song, difficulty, UserMusicResult.MUSIC_PLAY_TYPE_MULTI)];
        Summary = new ScreenLiveResultScoreSummaryBase.SetupData
        {
            CheckUpdatedClearStatusDifficulty = played,
            CheckUpdatedClearStatusPlayResultBefore = MusicUtility.CheckAnyUserMusicClear(before)
                ? UserMusicResult.MUSIC_PLAY_RESULT_CLEAR
                : UserMusicResult.MUSIC_PLAY_RESULT_NOT_CLEAR,
            CheckUpdatedClearStatusFullComboFlagBefore = MusicUtility.CheckAnyUserMusicFullCombo(before),
            CheckUpdatedClearStatusAllPerfectFlagBefore = MusicUtility.CheckAnyUserMusicAllPerfect(before),
            BootData = BootData,
            PlayType = UserMusicResult.MUSIC_PLAY_TYPE_SOLO,
        };
        Detail = new ScreenLiveResultScoreDetailBase.SetupData
        {
            BeforeUserMusic = UserDataManager.Instance.GetMusic(song),
            MusicDifficulty = played,
            HighScoreBefore = solo?.highScore ?? 0,
            ScreenLayerLiveResult = this,
            BootData = BootData,
            ResultData = ResultData,
        };
    }

    private void ChainEarnings(ScreenLiveResultScoreSummaryBase summary)
    {
        var reward = Chain<ScreenLiveResultRewardBase>(FirstPage + 2);
        reward.Setup(Rewards);
        reward.OnSetFinalDisplay += ShowProgressButton;
        reward.OnPlayEnd += leaderChara.Leave;
        reward.OnPlayEnd += summary.PlayScreenOut;

        var exp = Chain<ScreenLiveResultExpBase>(FirstPage + 3, isEndedDestroy: false);
        exp.Setup(Experience);
        exp.OnSetFinalDisplay += ShowProgressButton;
    }

    private void ShowProgressButton() => ActiveProgressButton(true, forceFinishedAnim: true);

    private T Chain<T>(ScreenLiveResultType type, bool isEndedDestroy = true) where T : ScreenLiveResultBase
    {
        T page = ChainScreenPlayer.ChainScreen<T>(type, screenRoot, isEndedDestroy)!;
        page.OnPlayStart += () => CanSkip = true;
        page.OnSetFinalDisplay += () => CanSkip = false;
        return page;
    }
}
