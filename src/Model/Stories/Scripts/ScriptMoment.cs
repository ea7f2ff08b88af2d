namespace Velmo;

/// <summary>How a story stands before one of its lines.</summary>
/// <param name="Line">Of the file, from 1.</param>
/// <param name="Sequence">The step of the scene that comes next.</param>
public sealed record ScriptMoment(int Line, int Sequence, string Place, string Music, IReadOnlyList<ScriptStanding> People);
