namespace Velmo;

/// <content>For whoever writes a story.</content>
public sealed partial class ScreenLayerScenario
{
    /// <summary>Plays a scene that lies in no bundle, again and again. Another one may take its place at any time.</summary>
    public void PlayScene(ScenarioSceneData scene)
    {
        bool isOpen = scenarioDatas.ContainsKey(scene.ScenarioId);
        scenarioDatas[scene.ScenarioId] = scene;
        if (isOpen) OnInitComponent();
        else SetupScenarioDemo([new ScenarioFileElement(scene.ScenarioId, "", "")]);
    }
}
