using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>One side of a street that runs away from the viewer, measured in steps: all on it grows smaller towards one point.</summary>
/// <param name="End">The point at the horizon that all lines run to.</param>
/// <param name="Side">−1 left, 1 right.</param>
/// <param name="Reach">From the middle of the street to the wall, one step away from the viewer.</param>
/// <param name="Eyes">How high the viewer's eyes are above the ground.</param>
internal readonly record struct Facade(Vector2 End, int Side, float Reach, float Eyes)
{
    /// <param name="away">Steps from the viewer.</param>
    /// <param name="high">Above the ground.</param>
    /// <param name="outwards">From the wall into the street.</param>
    public Vector2 At(float away, float high, float outwards = 0) => End + new Vector2(Side * (Reach - outwards), Eyes - high) / away;

    /// <summary>An upright piece of the wall.</summary>
    public SKPath Pane(float from, float to, float low, float high, float outwards = 0) => Shape.Polygon(
        At(from, low, outwards), At(from, high, outwards), At(to, high, outwards), At(to, low, outwards));

    /// <summary>A level piece that stands out of the wall: a sill, a ledge, an awning when its far edge is lower.</summary>
    public SKPath Ledge(float from, float to, float high, float outwards, float drop = 0) => Shape.Polygon(
        At(from, high), At(to, high), At(to, high - drop, outwards), At(from, high - drop, outwards));
}
