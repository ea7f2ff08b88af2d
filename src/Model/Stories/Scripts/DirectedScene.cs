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

    /// <summary>Begins at a line of the page, with everybody as they are by then.</summary>
    public ScenarioSceneData From(int line)
    {
        if (Moments.LastOrDefault(it => it.Line <= line) is not { Sequence: > 0 } moment) return Data;
        return new ScenarioSceneData
        {
            ScenarioId = Data.ScenarioId, AppearCharacters = Data.AppearCharacters, FirstLayout = [.. moment.People.Select(static it => it.Layout)],
            FirstBgm = moment.Music, FirstBackground = moment.Place, Snippets = Data.Snippets[moment.Sequence..], TalkData = Data.TalkData, LayoutData = Data.LayoutData,
            SpecialEffectData = Data.SpecialEffectData, SoundData = Data.SoundData, NeedBundleNames = Data.NeedBundleNames,
            IncludeSoundDataBundleNames = Data.IncludeSoundDataBundleNames,
        };
    }
}
