namespace Velmo;

/// <summary>One thing that a page tells.</summary>
/// <param name="Line">Of the file, from 1.</param>
public abstract record ScriptStep(int Line);

/// <param name="Speakers">Empty when somebody speaks who is not seen.</param>
/// <param name="Name">Only if it is another than that of the speaker.</param>
public sealed record SpokenStep(int Line, IReadOnlyList<ScriptPerson> Speakers, bool IsByAll, string Name, string Text, IReadOnlyList<ScriptCue> Cues) : ScriptStep(Line);

public sealed record PauseStep(int Line, float Seconds) : ScriptStep(Line);

/// <param name="People">Empty for all who are there.</param>
/// <param name="Target">Whom they look at; none when they look to a side.</param>
public sealed record ActStep(int Line, IReadOnlyList<ScriptPerson> People, ScriptAct Act, ScriptManner Manner, ScriptPerson? Target = null) : ScriptStep(Line);

/// <param name="HoldsUp">All else waits for it.</param>
public sealed record EffectStep(int Line, ScenarioSnippetSpecialEffect Effect, bool HoldsUp) : ScriptStep(Line);

public sealed record SoundStep(int Line, ScenarioSnippetSound Sound) : ScriptStep(Line);

public sealed record AskNameStep(int Line) : ScriptStep(Line);

/// <summary>The line above is the best moment of the episode.</summary>
/// <param name="Look">What its painter should know besides who is where.</param>
public sealed record StillStep(int Line, string Look) : ScriptStep(Line);

/// <summary>What people do between two lines.</summary>
public enum ScriptAct
{
    /// <summary>They only show a face or a gesture.</summary>
    Show,
    Enter,
    Leave,
    Move,
    LookAt,
    TurnAway,
    Shake,
    Wear,
    Hologram,
}
