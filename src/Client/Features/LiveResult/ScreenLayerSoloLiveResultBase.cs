namespace Velmo;

/// <summary>
/// The result of a live that one has played alone. It reports the live to the server; then four pages tell what came of it, and the way on
/// leads to the live top.
/// </summary>
public abstract class ScreenLayerSoloLiveResultBase : ScreenLayerLiveResultBase
{
    protected sealed override string PlayType => UserMusicResult.MUSIC_PLAY_TYPE_SOLO;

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
        if (IsCounted) ChainEarnings(FirstPage + 2, summary);
        ChainScreenPlayer.Play(null, OnFinishAllScreen);
    }

    /// <summary>Tells the server what was played. When that has answered, <see cref="ScreenLayerLiveResultBase.FinishLiveClear"/> opens the pages.</summary>
    protected abstract void Report();

    /// <summary>Hands a page more than all lives have.</summary>
    protected virtual void Complete(ScreenLiveResultScoreDetailBase detail)
    {
    }
}
