using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>Up to four bones that hold a corner of a mesh, by number, and the share of each. The shares add up to 1.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct BoneWeights(ushort Bone0, ushort Bone1, ushort Bone2, ushort Bone3, Vector4 Shares)
{
    internal const int SharesAt = 4 * sizeof(ushort);

    /// <summary>One bone alone.</summary>
    public BoneWeights(int bone) : this((ushort)bone, 0, 0, 0, Vector4.UnitX)
    {
    }

    /// <summary>The same for a skeleton in which so many bones come first.</summary>
    public BoneWeights After(int bones) => this with
    {
        Bone0 = (ushort)(Bone0 + bones), Bone1 = (ushort)(Bone1 + bones), Bone2 = (ushort)(Bone2 + bones), Bone3 = (ushort)(Bone3 + bones),
    };
}
