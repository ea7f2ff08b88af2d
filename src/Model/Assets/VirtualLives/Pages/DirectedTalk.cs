namespace Velmo;

/// <summary>A talk that can be played, and what others have to make for it.</summary>
/// <param name="Calls">What is heard, in the order of the lines.</param>
/// <param name="Gestures">What somebody's body does, by the keys of their movements.</param>
public sealed record DirectedTalk(
    MasterOfCeremonyData Data, IReadOnlyList<ScriptCall> Calls, IReadOnlyDictionary<string, (int Person, string Gesture)> Gestures, IReadOnlyList<ScriptFault> Faults)
{
    /// <summary>Seconds.</summary>
    public float Length => Data.GetEventArray().Select(static it => it.Time + it.Duration).DefaultIfEmpty().Max();
}
