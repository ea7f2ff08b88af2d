/*
 * Signs in, fetches the content and then starts one fixed episode on the scenario screen, using
 * the 2D model manager that was set up when the scene was created.
 */
using System.Collections;

namespace Velmo;

/// <summary>A story on the screen that plays all of them.</summary>
[Scene("An episode, again and again")]
public sealed class ScenarioDemo : SceneEntryPoint
{
    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.AddComponent<Model2DManager>().Initialize();
    }

    protected override void OnFirstFrame() => StartRoutine(Open());

    private IEnumerator Open()
    {
        GameLoop.Current.IsPreparing = true;
        yield return DemoContent.SignIn();
        yield return DemoContent.Fetch(asks: false);
        GameLoop.Current.IsPreparing = false;
        ScreenManager.Instance.AddScreen(MenuScreenType.Scenario);
        // The screen was added just before, and its layer can only be looked up once it is there.
        var story = ScreenManager.Instance.GetLayerComponent<ScreenLayerScenario>(MenuScreenType.Scenario)!;
        story.SetupScenarioDemo([new ScenarioFileElement("first_evening", "", "")]);
    }
}
