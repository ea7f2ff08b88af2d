namespace Velmo;

/// <summary>An episode as somebody wrote it.</summary>
public sealed class ScriptPage
{
    public string Title { get; init; } = "";

    /// <summary>"workshop_night"; empty where a story has no place of its own.</summary>
    public string Place { get; init; } = "";

    public string Music { get; init; } = "";

    /// <summary>Who stands there when it begins.</summary>
    public IReadOnlyList<ActStep> Opening { get; init; } = [];

    public IReadOnlyList<ScriptStep> Steps { get; init; } = [];

    public IReadOnlyList<ScriptFault> Faults { get; init; } = [];
}
