/*
 * Builds up by value which bones move a corner: it starts on one bone, Mix weighs two holds
 * against each other, and ToWeights lays the result out for a mesh.
 */
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>Up to four bones and how much each of them carries a corner.</summary>
internal readonly record struct Hold
{
    private readonly (int Bone, float Share)[] parts;

    public Hold(int bone) => parts = [(bone, 1)];

    private Hold((int, float)[] parts) => this.parts = parts;

    public static Hold Between(int from, int to, float share) => Mix(new Hold(from), new Hold(to), share);

    public static Hold Mix(Hold one, Hold other, float share)
    {
        // Beyond 0 to 1 the nearer end is returned as it is, so no share turns negative.
        if (share <= 0) return one;
        if (share >= 1) return other;
        (int Bone, float Share)[] strongest =
        [
            .. one.parts.Select(part => (part.Bone, Share: part.Share * (1 - share))).Concat(other.parts.Select(part => (part.Bone, Share: part.Share * share)))
                .GroupBy(static part => part.Bone, static part => part.Share, static (bone, shares) => (Bone: bone, Share: shares.Sum()))
                .OrderByDescending(static part => part.Share).Take(4),
        ];
        // Dropping a fifth bone leaves less than 1: five shares of 0.2 keep 0.8, and each of the
        // four becomes 0.25.
        float whole = strongest.Sum(static part => part.Share);
        return new Hold([.. strongest.Select(part => (part.Bone, part.Share / whole))]);
    }

    public IEnumerable<int> Bones => parts.Select(static part => part.Bone);

    /// <param name="number">What a mesh calls a bone.</param>
    public BoneWeights ToWeights(Func<int, int>? number = null)
    {
        (int Bone, float Share)[] all = parts;
        return new BoneWeights(Bone(0), Bone(1), Bone(2), Bone(3), new Vector4(Share(0), Share(1), Share(2), Share(3)));

        // Slots without a part give bone 0 with a share of 0, and never call the function.
        ushort Bone(int i) => i < all.Length ? (ushort)(number?.Invoke(all[i].Bone) ?? all[i].Bone) : (ushort)0;

        float Share(int i) => i < all.Length ? all[i].Share : 0;
    }
}
