namespace Velmo;

/// <content>For whoever writes a story.</content>
public sealed partial class ScreenLayerScenario
{
    /// <summary>Plays a scene that lies in no bundle, again and again. Another one may take its place at any time.</summary>
    /// <param name="voiceBundleName">Of the last build. Empty: nobody is heard.</param>
    public void PlayScene(ScenarioSceneData scene, string voiceBundleName = "")
    {
        bool isOpen = scenarioDatas.ContainsKey(scene.ScenarioId);
        scenarioDatas[scene.ScenarioId] = scene;
        if (isOpen) OnInitComponent();
        else SetupScenarioDemo([new ScenarioFileElement(scene.ScenarioId, "", voiceBundleName)]);
    }
}
