/*
 * Adds each way, scaled by one shared pull, to the coordinates, a whole vector of vertices at a
 * time.
 */
namespace Velmo.Engine;

internal sealed class ShiftBend(PuppetShift shift, int count) : LayerBend(shift.Ways.Length == 1)
{
    private readonly float[] waysX = Spread(shift.Ways, count, static way => way.X), waysY = Spread(shift.Ways, count, static way => way.Y);

    public override bool MovesAt(ReadOnlySpan<float> pulls) => pulls[shift.Pull] != 0;

    /// <summary>
    /// Adds to what is there, so earlier bends remain: a way of 4 at pull 0.5 moves 2 further.
    /// </summary>
    public override void Move(Span<Vector<float>> x, Span<Vector<float>> y, ReadOnlySpan<float> pulls)
    {
        ReadOnlySpan<Vector<float>> byX = Vectors(waysX), byY = Vectors(waysY);
        float pull = pulls[shift.Pull];
        for (int i = 0; i < x.Length; i++)
        {
            x[i] += byX[i] * pull;
            y[i] += byY[i] * pull;
        }
    }
}
