/*
 * Draws outlines with DistancePainter and checks the signed distances it returns and whether it
 * noticed overlapping strokes. Texels inside the outline count positive and those outside
 * negative, cut off at the reach. AddCircle gives the first test a ring whose exact distances can
 * be calculated, while the second needs only two crossing bars.
 */
using SkiaSharp;

namespace Velmo.Engine.Tests.Texts;

public class DistancePainterTests
{
    [Fact]
    public void Each_texel_tells_how_far_it_lies_from_the_edge()
    {
        const int Size = 50;
        var middle = new Vector2(24.3f, 26.1f);
        using var builder = new SKPathBuilder();
        AddCircle(builder, 16, turn: 1);
        // The inner circle runs the other way round, which leaves a hole instead of a second
        // layer.
        AddCircle(builder, 7, turn: -1);
        using SKPath ring = builder.Detach();

        var painter = new DistancePainter();
        ReadOnlySpan<float> distances = painter.Draw(ring, middle, Size, Size, reach: 8);
        Assert.False(painter.HasOverlaps);
        for (int y = 0; y < Size; y++)
        {
            for (int x = 0; x < Size; x++)
            {
                float radius = Vector2.Distance(new Vector2(x + 0.5f, y + 0.5f), middle);
                // At radius 11.5 both edges are 4.5 away; in the very middle the result is -7, and
                // from radius 24 on it stays at -8.
                float expected = Math.Clamp(Math.Min(16 - radius, radius - 7), -8, 8);
                Assert.Equal(expected, distances[y * Size + x], 0.05f);
            }
        }
    }

    [Fact]
    public void Strokes_that_cross_are_noticed()
    {
        using var builder = new SKPathBuilder();
        builder.AddRect(new SKRect(2, -12, 28, -8));
        builder.AddRect(new SKRect(12, -28, 16, -2));
        using SKPath cross = builder.Detach();
        var painter = new DistancePainter();
        painter.Draw(cross, default, 30, 30, reach: 4);
        Assert.True(painter.HasOverlaps);
    }

    private static void AddCircle(SKPathBuilder path, float radius, int turn)
    {
        // Four curves with handles of this length come within a thousandth of a circle.
        float handle = 0.5523f * radius;
        path.MoveTo(radius, 0);
        for (int quarter = 0; quarter < 4; quarter++)
        {
            (int x, int y) from = Corner(quarter), to = Corner(quarter + 1);
            // With turn 1 the first quarter at radius 16 goes from (16, 0) by (16, 8.84) and
            // (8.84, 16) to (0, 16).
            path.CubicTo(
                from.x * radius + to.x * handle, from.y * radius + to.y * handle,
                to.x * radius + from.x * handle, to.y * radius + from.y * handle, to.x * radius, to.y * radius);
        }

        path.Close();

        (int X, int Y) Corner(int quarter) => (quarter % 4) switch { 0 => (1, 0), 1 => (0, turn), 2 => (-1, 0), _ => (0, -turn) };
    }
}
