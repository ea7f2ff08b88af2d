namespace Velmo;

/// <summary>Where, how and in what somebody does something; each of it may be left open.</summary>
public sealed record ScriptManner
{
    public ScenarioCharacterLayout.Side Side { get; init; }

    public ScenarioSnippetCharacterLayout.LayoutMoveSpeedType Speed { get; init; }

    public string? Clothes { get; init; }

    public ScriptCue? Cue { get; init; }
}
