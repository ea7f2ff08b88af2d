namespace Velmo;

/// <summary>A free live always looks cleared; the stamp says how well.</summary>
public sealed class ScreenFreeLiveResultScoreSummary : ScreenLiveResultScoreSummaryBase
{
    protected override bool IsSuccess => true;

    public override void Setup(SetupData setupData) => base.Setup(setupData with
    {
        BootData = UserDataManager.Instance.FreeLiveBootData,
        PlayType = UserMusicResult.MUSIC_PLAY_TYPE_SOLO,
    });

    public override void StartScreen()
    {
        (ScoreView.ScoreGaugeMin, ScoreView.ScoreGaugeMax) = (0, 1106);
        base.StartScreen();
    }
}
