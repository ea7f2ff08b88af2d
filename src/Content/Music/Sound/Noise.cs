namespace Velmo.Content.Music;

/// <summary>White noise between -1 and 1, the same for one seed.</summary>
internal struct Noise(int seed)
{
    private uint state = (uint)seed * 2654435761u | 1;

    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state * (1f / int.MaxValue);
    }
}
