namespace Velmo;

/// <summary>The canvas on which a story is seen: before the town, below all screens and dialogs.</summary>
public sealed class ScenarioStudio : SubScreenStudio
{
    [Part] private readonly ScenarioStudioCamera scenarioCamera = null!;

    public ScenarioStudioCamera StudioCamera => scenarioCamera;

    public SceneObject? ScenarioObject => attachObject;
}
