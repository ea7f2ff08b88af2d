namespace Velmo;

/// <summary>A live that one has played alone always looks cleared; the stamp says how well.</summary>
public abstract class ScreenSoloLiveResultScoreSummaryBase : ScreenLiveResultScoreSummaryBase
{
    protected override bool IsSuccess => true;

    public override void StartScreen()
    {
        (ScoreView.ScoreGaugeMin, ScoreView.ScoreGaugeMax) = (0, 1106);
        base.StartScreen();
    }
}
