namespace Velmo;

/// <summary>The canvas behind the questions, which its camera shows out of focus.</summary>
public sealed class TutorialFilterStudio : SubScreenStudio
{
    [Part] private readonly ScenarioStudioCamera filterCamera = null!;

    public ScenarioStudioCamera StudioCamera => filterCamera;

    public SceneObject? ContentObject => attachObject;
}
