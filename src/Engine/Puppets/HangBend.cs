/*
 * Pushes each vertex of a layer aside by one pull times its length, and lifts it by the square of
 * that pull.
 */
namespace Velmo.Engine;

internal sealed class HangBend(PuppetHang hang, int count) : LayerBend(hang.Lengths.Length == 1)
{
    private readonly float[] lengths = Spread(hang.Lengths, count, static length => length);

    public override bool MovesAt(ReadOnlySpan<float> pulls) => pulls[hang.Pull] != 0;

    /// <summary>What hangs aslant also reaches less far down.</summary>
    public override void Move(Span<Vector<float>> x, Span<Vector<float>> y, ReadOnlySpan<float> pulls)
    {
        ReadOnlySpan<Vector<float>> all = Vectors(lengths);
        // At a pull of 0.5, a length of 100 goes 50 aside and 7.5 up.
        float aside = pulls[hang.Pull], up = -0.3f * aside * aside;
        for (int i = 0; i < x.Length; i++)
        {
            x[i] += all[i] * aside;
            y[i] += all[i] * up;
        }
    }
}
