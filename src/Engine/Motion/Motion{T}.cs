/*
 * Reads the start when ReadStart is called, then sets mixes of it and end.
 */
namespace Velmo.Engine;

/// <summary>A motion of one kind of value.</summary>
internal sealed class Motion<T>(Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> mix) : Motion(seconds)
{
    private T start = default!;

    private protected override void ReadStart() => start = get();

    /// <summary>
    /// Exactly 1 sets end itself, free of rounding.
    /// </summary>
    private protected override void Apply(float t) => set(t == 1 ? end : mix(start, end, t));
}
