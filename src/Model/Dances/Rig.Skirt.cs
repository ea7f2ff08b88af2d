namespace Velmo;

public sealed partial class Rig
{
    /// <summary>Degrees by which a hem rises at most, whatever the legs do.</summary>
    public const float HighestHem = 29;

    private const int SkirtJoints = 8;

    private readonly int[] skirt;

    /// <summary>A skirt follows the legs: each part of it leans as far as the nearer thigh pushes it.</summary>
    public void PoseSkirt()
    {
        if (skirt.Length == 0) return;
        Quaternion back = Quaternion.Inverse(wholeTurns[Hips]);
        Vector3 down = Vector3.Transform(-Vector3.UnitY, back);
        Vector3 left = Vector3.Transform(-Vector3.UnitY, back * wholeTurns[LegOf(1).Upper]), right = Vector3.Transform(-Vector3.UnitY, back * wholeTurns[LegOf(-1).Upper]);
        foreach (int joint in skirt)
        {
            Vector3 out_ = (Rest(joint) - Rest(Hips)) * new Vector3(1, 0, 1);
            out_ = Vector3.Normalize(out_);
            float push = MathF.Max(Push(left, -out_.X), Push(right, out_.X));
            // Cloth hangs down, even when the hips lean.
            float hang = 0.6f * MathF.Atan2(Vector3.Dot(down, out_), -down.Y);
            float rise = Math.Clamp(MathF.Max(push * 0.8f, hang), -0.3f, float.DegreesToRadians(HighestHem));
            Pose(joint, Quaternion.CreateFromAxisAngle(Vector3.Cross(-Vector3.UnitY, out_), rise));

            float Push(Vector3 thigh, float near) => (0.5f + 0.5f * Math.Clamp(near * 2.2f, -1, 1)) * MathF.Atan2(Vector3.Dot(thigh, out_), -thigh.Y);
        }
    }

    private int[] FindSkirt()
    {
        int[] found = [.. Enumerable.Range(0, SkirtJoints).Select(i => Find($"skirt{i}"))];
        return found.Contains(-1) ? [] : found;
    }
}
