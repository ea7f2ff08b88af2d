using Velmo.Shared;

namespace Velmo.Engine;

/// <summary>
/// Random numbers: one general source for the main thread, and private ones with a seed that nobody else disturbs and that are the same
/// on every machine. Whole numbers leave out the upper bound, others include it.
/// </summary>
public sealed class RandomNumbers(long seed)
{
    private SeededRandom source = new(seed);

    /// <summary>The general source. Seeded by the clock; a test or a recorded run sets one of its own.</summary>
    public static RandomNumbers General { get; set; } = new(Environment.TickCount64);

    public int Range(int min, int max) => source.Next(min, max);

    public float Range(float min, float max) => min + (max - min) * source.NextFloat();
}
