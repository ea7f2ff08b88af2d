namespace Velmo;

/// <summary>The two edges of the floor, along which a fever climbs.</summary>
internal static class FloorEdge
{
    /// <summary>Where all lanes meet, and how far the edges are apart for each unit below that.</summary>
    private const float Horizon = 5.46f, Slope = 0.848f;

    /// <param name="side">1 for the right edge, -1 for the left one.</param>
    /// <param name="outside">How far beside the edge.</param>
    public static Vector2 At(int side, float y, float outside)
    {
        float away = (Horizon - y) * Slope + outside * MathF.Sqrt(1 + Slope * Slope);
        return new Vector2(side * away, y);
    }
}
