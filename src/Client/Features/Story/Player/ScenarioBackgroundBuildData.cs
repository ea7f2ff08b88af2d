namespace Velmo;

/// <summary>What a place has besides its picture, as its bundle holds it.</summary>
public sealed class ScenarioBackgroundBuildData
{
    /// <summary>What lies on everybody who stands there.</summary>
    public ScenarioModelView.ModelEffectType ModelEffect;

    public ScenarioModelView.AmbientColorType AmbientColor;

    /// <summary>A template in the same bundle instead of the picture; empty for none.</summary>
    public string BackgroundPrefab = "";

    /// <summary>One that hangs before everybody.</summary>
    public string ForegroundPrefab = "";
}
