namespace Velmo;

/// <summary>Between score and judgements: the way to the next stage.</summary>
public sealed class ScreenChallengeLiveResultScoreDetail : ScreenLiveResultScoreDetailBase
{
    [Part] private readonly LiveResultChallengePointPanel pointPanel = null!;

    /// <summary>What the server has made of the live.</summary>
    public void SetResponseData(UserChallengeLiveClearResponse clearResponse)
    {
        ((LiveResultChallengeScorePanel)ScorePanel).SetData(clearResponse);
        pointPanel.SetData(clearResponse);
    }

    protected override IEnumerable<LiveResultPanelBase> CreatePanels() => [ScorePanel, pointPanel, .. base.CreatePanels().Skip(1)];
}
