/*
 * Turns the vertices of a layer around a fixed middle, each by its share of the angle that one
 * pull gives in degrees.
 */
namespace Velmo.Engine;

internal sealed class JointBend(PuppetJoint joint, int count) : LayerBend(joint.Shares.Length == 1)
{
    private readonly float[] shares = Spread(joint.Shares, count, static share => share);

    public override bool MovesAt(ReadOnlySpan<float> pulls) => pulls[joint.Pull] != 0;

    /// <summary>Sine and cosine are short rows, exact enough up to half a turn: each vertex has an angle of its own.</summary>
    public override void Move(Span<Vector<float>> x, Span<Vector<float>> y, ReadOnlySpan<float> pulls)
    {
        ReadOnlySpan<Vector<float>> all = Vectors(shares);
        float angle = float.DegreesToRadians(pulls[joint.Pull]);
        Vector<float> one = Vector<float>.One, middleX = new(joint.Middle.X), middleY = new(joint.Middle.Y);
        for (int i = 0; i < x.Length; i++)
        {
            Vector<float> turn = all[i] * angle, square = turn * turn;
            // Multiplied out, the nested factors divide the third, fifth and seventh powers by 6,
            // 120 and 5040.
            Vector<float> sin = turn * (one - square * (1 / 6f) * (one - square * (1 / 20f) * (one - square * (1 / 42f))));
            Vector<float> cos = one - square * 0.5f * (one - square * (1 / 12f) * (one - square * (1 / 30f)));
            // Both distances are taken before x[i] is overwritten, because the new y needs the old
            // x too.
            Vector<float> fromX = x[i] - middleX, fromY = y[i] - middleY;
            x[i] = middleX + fromX * cos - fromY * sin;
            y[i] = middleY + fromX * sin + fromY * cos;
        }
    }
}
