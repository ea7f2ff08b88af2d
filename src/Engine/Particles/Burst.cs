namespace Velmo.Engine;

/// <summary>So many particles at once, at a time of the system's duration.</summary>
public readonly record struct Burst(float Time, int Count);
