namespace Velmo;

/// <summary>What the notes need to know of a frame.</summary>
/// <param name="Number">Counts the frames in which the live was played.</param>
/// <param name="Time">Chart time, in seconds.</param>
/// <param name="Arrival">Seconds that a note is in view before its time.</param>
public readonly record struct LiveFrame(int Number, float Time, float Arrival);
