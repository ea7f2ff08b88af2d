namespace Velmo;

public sealed partial class Rig
{
    /// <summary>Degrees by which a hem rises at most, whatever the legs do. Its springs have the rest of what is decent.</summary>
    public const float HighestHem = 21;

    /// <summary>How thick a leg is, in parts of its length.</summary>
    private const float LegWidth = 0.09f;

    private readonly (int Joint, Vector3 Out, float Length)[] skirt;

    /// <summary>A skirt gives way to the legs: each part of it leans out as far as thighs, knees and shins push it.</summary>
    public void PoseSkirt()
    {
        if (skirt.Length == 0) return;
        const int perLeg = 5;
        Span<Vector3> pushing = stackalloc Vector3[perLeg * 2];
        Quaternion back = Quaternion.Inverse(wholeTurns[Hips]);
        float width = LegWidth * LegOf(1).Length(this);
        for (int i = 0; i < 2; i++)
        {
            Vector3 hip = Beside(legs[i].Upper), knee = Beside(legs[i].Lower), ankle = Beside(legs[i].End);
            // Short skirts end above the knees: thighs push them, and coats still higher up.
            float high = MathF.Min(0.5f, 0.75f * skirt[0].Length / Vector3.Distance(hip, knee));
            ReadOnlySpan<Vector3> leg = [Vector3.Lerp(hip, knee, high), Vector3.Lerp(hip, knee, 0.75f), knee, (knee + ankle) / 2, ankle];
            leg.CopyTo(pushing[(i * perLeg)..]);
        }

        // Cloth hangs down, even when the hips lean.
        Vector3 down = Vector3.Transform(-Vector3.UnitY, back);
        foreach ((int joint, Vector3 out_, float length) in skirt)
        {
            Vector3 root = Rest(joint) - Rest(Hips);
            float hang = MathF.Atan2(Vector3.Dot(down, out_), -down.Y), rise = 0.6f * hang;
            foreach (Vector3 place in pushing)
            {
                float below = root.Y - place.Y, aside = Vector3.Cross(out_, place).Y;
                if (below <= 0 || below > length) continue;
                float near = Smooth(width * 3.2f, width * 1.2f, MathF.Abs(aside));
                rise = MathF.Max(rise, near * MathF.Atan2(Vector3.Dot(place - root, out_) + width, below));
            }

            Pose(joint, Quaternion.CreateFromAxisAngle(Vector3.Cross(-Vector3.UnitY, out_), MathF.Min(rise, hang + float.DegreesToRadians(HighestHem))));
        }

        Vector3 Beside(int joint) => Vector3.Transform(places[joint] - places[Hips], back);
    }

    private (int, Vector3, float)[] FindSkirt()
    {
        List<(int, Vector3, float)> found = [];
        for (int i = 0; Find($"skirt{i}") is >= 0 and int joint; i++)
        {
            int hem = Find($"skirt{i}.end");
            found.Add((joint, Vector3.Normalize((Rest(joint) - Rest(Hips)) * new Vector3(1, 0, 1)), hem < 0 ? 0 : Rest(joint).Y - Rest(hem).Y));
        }

        return [.. found];
    }
}
