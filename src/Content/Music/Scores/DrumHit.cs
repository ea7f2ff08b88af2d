namespace Velmo.Content.Music;

/// <summary>One stroke, 1 being the loudest.</summary>
public readonly record struct DrumHit(int Step, double Time, Drum Drum, float Strength);
