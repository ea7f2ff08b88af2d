namespace Velmo;

/// <summary>What only happens in a hall, between the lines of a talk.</summary>
public abstract record HallStep(int Line) : ScriptStep(Line);

/// <param name="Does">A word of <see cref="HallWords.Crowd"/>.</param>
/// <param name="Seconds">0: until something else is said of them.</param>
public sealed record CrowdStep(int Line, string Does, float Seconds) : HallStep(Line);

/// <param name="Person">None: the light falls on everybody again.</param>
public sealed record SpotStep(int Line, ScriptPerson? Person) : HallStep(Line);

/// <param name="Strength">From 0 to 1.</param>
public sealed record LampStep(int Line, Color Light, float Strength) : HallStep(Line);
