namespace Velmo.Shared;

/// <summary>Random numbers that are the same on every machine and in every version for one seed (SplitMix64).</summary>
internal struct SeededRandom(long seed)
{
    private ulong state = (ulong)seed;

    /// <summary>A whole number from <paramref name="min"/> up to, but without, <paramref name="max"/>.</summary>
    public int Next(int min, int max)
    {
        if (max <= min) return min;
        ulong range = (ulong)((long)max - min);
        return (int)(min + (long)(((UInt128)NextBits() * range) >> 64));
    }

    /// <summary>A number from 0 up to and including 1.</summary>
    public float NextFloat() => (NextBits() >> 40) / (float)((1 << 24) - 1);

    private ulong NextBits()
    {
        ulong z = state += 0x9E3779B97F4A7C15;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
