namespace Velmo;

/// <summary>A page that has become a scene, and what others make of it: sounds, and a picture.</summary>
public sealed class DirectedScene
{
    public required ScenarioSceneData Data { get; init; }

    public required IReadOnlyList<ScriptMoment> Moments { get; init; }

    /// <summary>Those that only this scene has.</summary>
    public required IReadOnlyList<ScriptCall> Calls { get; init; }

    /// <summary>The best moment: marked by the page, else with its last line.</summary>
    public required ScriptMoment Still { get; init; }

    /// <summary>What the page tells the painter of that moment.</summary>
    public required string StillLook { get; init; }

    /// <summary>Also those of the page.</summary>
    public required IReadOnlyList<ScriptFault> Faults { get; init; }

    /// <summary>In the order in which they appear.</summary>
    public IEnumerable<int> People => Data.AppearCharacters.Select(static it => it.Character2dId).Distinct();
}
