namespace Velmo.SUS;

/// <summary>A change of tempo as a line of a chart names it.</summary>
public sealed record BpmInfo(float bpm, int bar, int rhythm, int beat, float barProgress);
