namespace Velmo;

/// <summary>A wordless call that is heard with a line.</summary>
/// <param name="Cue">The name of its sound.</param>
/// <param name="Text">What it goes with: it rises in a question, and leaps in a shout.</param>
/// <param name="IsSung">They really sing or hum it.</param>
public sealed record ScriptCall(string Cue, ScriptPerson Person, string Text, string Face, bool IsSung);
