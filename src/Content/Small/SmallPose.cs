using System.Runtime.CompilerServices;

namespace Velmo.Content.Small;

/// <summary>One value for each <see cref="Move"/>.</summary>
[InlineArray((int)Move.Count)]
internal struct SmallPose
{
    private float first;

    public float this[Move move]
    {
        readonly get => this[(int)move];
        set => this[(int)move] = value;
    }

    /// <param name="step">The first move of this foot.</param>
    public readonly SmallFoot Foot(Move step) => new(this[step], this[step + 1], this[step + 2]);

    public void Put(Move step, SmallFoot foot) => (this[step], this[step + 1], this[step + 2]) = (foot.Ahead, foot.Up, foot.Heel);
}
