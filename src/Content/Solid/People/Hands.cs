/*
 * Builds one hand at the end of an arm: a palm swept through a table of cuts, then a tube with two
 * new bones for each finger. Build lays out everything in the measures of a drawn hand, and its
 * local At scales that, sets it on the wrist and mirrors it for the side. The skeleton must
 * already hold the hand bone of that side.
 */
namespace Velmo.Content.Solid;

/// <summary>Hands: a flat palm and five tubes, each with two bones.</summary>
internal static class Hands
{
    /// <summary>Root across, towards the thumb, and along, length, lean in degrees: the measures of a drawn hand.</summary>
    private static readonly (string Name, float Across, float Along, float Length, float Lean)[] Fingers =
    [
        ("index", 5.4f, 13.4f, 13.6f, 5), ("middle", 1.9f, 14.6f, 15.4f, 1), ("ring", -1.7f, 14.2f, 14.2f, -4), ("little", -5, 12.8f, 11.4f, -10),
        ("thumb", 5.6f, 4.4f, 12.8f, 34),
    ];

    public static void Build(Figure figure, Body body, Patch skin, int side)
    {
        Vector3 wrist = body.Arm(1, body.UpperArm + body.Forearm), along = Body.ArmWay;
        // The thumb points ahead, the palm to the thigh.
        Vector3 across = Vector3.Normalize(Vector3.UnitZ - along * along.Z), out_ = Vector3.Cross(across, along);
        // Makes the thickness point to positive x before At mirrors it, whichever way the cross
        // product came out.
        if (out_.X < 0) out_ = -out_;
        float size = body.Height * 0.0027f;
        string end = BodyBones.End(side);
        Skeleton bones = figure.Skeleton;
        int hand = bones["hand" + end];

        // Along, half width, half thickness, shift across. The sweep below runs from -4 to 15.5,
        // the first and last rows, so change them together.
        var palm = new Table([-4, 4.3f, 3.4f, 0], [0, 4.4f, 3.2f, 0], [4, 5.8f, 3.3f, 0.2f], [9, 7.2f, 3.2f, 0.3f], [13, 7, 2.7f, 0.2f], [15.5f, 5.4f, 1.7f, 0.1f]);
        figure.Sweep(8, 5, (u, v) =>
        {
            float y = -4 + v * 19.5f;
            float[] ring = palm.At(y);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            return At(ring[2] + ring[0] * Ease.Bulge(cos, 0.8f), y, ring[1] * Ease.Bulge(sin, 0.9f));
        }, skin, (_, _, _) => new Hold(hand), Stuff.Skin, line: 0.75f);

        foreach ((string name, float x, float y, float length, float lean) in Fingers)
        {
            bool isThumb = name == "thumb";
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(lean));
            float radius = isThumb ? 2.75f : name == "little" ? 2.1f : 2.35f, middle = isThumb ? -0.6f : 0;
            // The root has to be added before the tip, which names it as its parent.
            int root = bones.Add(name + end, "hand" + end, At(x, y, middle));
            int tip = bones.Add($"{name}Tip{end}", name + end, At(x + sin * length * 0.48f, y + cos * length * 0.48f, middle));
            figure.Sweep(5, 5, (u, v) =>
            {
                // Starts 2 inside the palm to leave no gap. The radius closes over the last
                // seventh, and the 1.02 brings it to zero just before the final row.
                float t = MathF.Min(1, v * 1.02f), r = radius * (1 - 0.22f * t) * MathF.Sqrt(Math.Clamp((1 - t) * 7, 0, 1)), reach = -2 + t * (length + 2);
                (float s, float c) = MathF.SinCos(u * MathF.Tau);
                // Bones and skin share the lean: the index finger's second bone, 6.5 along, falls
                // in the middle of the blend from 0.42 to 0.68.
                return At(x + sin * reach + cos * r * c, y + cos * reach - sin * r * c, middle + r * s * 0.95f);
            }, skin, (_, v, _) => v < 0.12f ? Hold.Between(hand, root, 0.5f) : Hold.Between(root, tip, Ease.Smooth(0.42f, 0.68f, v)), Stuff.Skin, line: 0.6f);
        }

        Vector3 At(float x, float y, float z) => Body.Mirror(wrist + (across * x + along * y + out_ * z) * size, side);
    }
}
