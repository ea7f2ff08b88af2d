namespace Velmo.Content.Concerts;

/// <summary>What one person dances from a moment on, until the next part begins.</summary>
/// <param name="Words">"at", "side" and the like.</param>
internal readonly record struct DancePart(double Start, double Beat, string Step, double Verve, string Words = "");
