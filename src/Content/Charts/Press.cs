namespace Velmo.Content.Charts;

/// <summary>Something that a hand does: it comes down, and is free again at the end.</summary>
/// <param name="Place">The lane under the hand at a time; none while lanes are not settled yet.</param>
/// <param name="Wish">From 0 to 1: how much the press wants the right hand.</param>
internal sealed record Press(double Time, double EndTime, Func<double, double>? Place = null, double Wish = 0.5);
