/*
 * Plays the story named by Story and clicks auto from the start callback, which is also when the
 * menu is looked up.
 */
namespace Velmo;

/// <summary>A story that reads itself.</summary>
public sealed class ScenarioPage : SignedInPage
{
    public string Story { get; set; } = "first_evening_01";

    protected override void OnFirstFrame()
    {
        ScreenLayerScenario screen = ScenarioUtility.PlayScenario("", "", Story, null);
        screen.OnStartScenario = () => screen.Player.GetComponentsInChildren<ScenarioMenu>().First().OnClickAuto();
    }
}
