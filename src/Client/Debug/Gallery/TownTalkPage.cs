/*
 * Opens home in the town, waits for a character whose click leads to a scenario, clicks it and
 * keeps the player of that scenario. The page counts as ready only while that story is playing.
 */
using System.Collections;

namespace Velmo;

/// <summary>People of the town who were asked what they talk about.</summary>
public sealed class TownTalkPage : TownPage
{
    private ScenarioPlayer? story;

    public override bool IsReady => base.IsReady && story is { IsPlaying: true };

    protected override MenuScreenType Screen => MenuScreenType.Home;

    protected override void OpenScreen()
    {
        base.OpenScreen();
        StartRoutine(Tap());
    }

    /// <summary>
    /// Waits for base.IsReady, not IsReady: the latter needs story, which this routine sets only at
    /// its end, so the wait would never finish.
    /// </summary>
    private IEnumerator Tap()
    {
        while (!base.IsReady) yield return null;
        AreaObjectCharacter? somebody = null;
        while (somebody is null)
        {
            yield return null;
            somebody = ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_BG)!.GetComponentsInChildren<AreaObjectCharacter>()
                .FirstOrDefault(static it => it.OnClick is not null && it.CurrentActionSetDetailPlayer?.Detail.Reaction == ActionSetDetail.ReactionType.Scenario);
        }

        somebody.OnClick!(somebody);
        story = ScreenManager.Instance.GetLayerComponent<ScreenLayerScenario>(MenuScreenType.Scenario)!.Player;
    }
}
