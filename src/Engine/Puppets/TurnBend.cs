namespace Velmo.Engine;

internal sealed class TurnBend(PuppetTurn turn, int count) : LayerBend(turn is { Depths.Length: 1, Firmness.Length: 1 })
{
    private readonly float[] depths = Spread(turn.Depths, count, static depth => depth), firmness = Spread(turn.Firmness, count, static firm => firm);

    public override bool MovesAt(ReadOnlySpan<float> pulls) => AngleOf(turn.Aside, pulls) != 0 || AngleOf(turn.Up, pulls) != 0;

    /// <summary>
    /// A real turn in space, but for two things that a painting needs. Upwards it grows narrow by four fifths alone. And what lies behind the
    /// middle goes up a little with the rest, or a lifted chin would bare the whole back of the head.
    /// </summary>
    public override void Move(Span<Vector<float>> x, Span<Vector<float>> y, ReadOnlySpan<float> pulls)
    {
        (float sinX, float cosX) = MathF.SinCos(AngleOf(turn.Aside, pulls));
        (float sinY, float cosY) = MathF.SinCos(AngleOf(turn.Up, pulls));
        ReadOnlySpan<Vector<float>> allDepths = Vectors(depths), allFirmness = Vectors(firmness);
        Vector<float> zero = Vector<float>.Zero, one = Vector<float>.One, middleX = new(turn.Middle.X), middleY = new(turn.Middle.Y);
        for (int i = 0; i < x.Length; i++)
        {
            Vector<float> depth = At(allDepths, i), firm = At(allFirmness, i), fromX = x[i] - middleX, fromY = y[i] - middleY;
            Vector<float> near = Vector.Max(depth, zero) * cosX - Vector.Min(depth, zero) * 0.3f - fromX * firm * (sinX * 0.35f);
            x[i] = middleX + fromX * (one - firm * (1 - cosX)) + depth * sinX;
            y[i] = middleY + fromY * (one - firm * (0.8f * (1 - cosY))) - near * sinY;
        }
    }

    private static float AngleOf(int pull, ReadOnlySpan<float> pulls) => pull < 0 ? 0 : float.DegreesToRadians(pulls[pull]);
}
