namespace Velmo.Content.Small;

/// <summary>A foot on its way over the ground.</summary>
/// <param name="Ahead">The ankle, from below its hip.</param>
/// <param name="Up">The ankle, from where it is when somebody stands.</param>
/// <param name="Heel">Degrees by which the heel is lifted; under 0 the toes are.</param>
internal readonly record struct SmallFoot(float Ahead, float Up, float Heel)
{
    private const float Ankle = 10, ToToes = 11, ToHeel = 5;

    /// <summary>A foot that stands turns around its toes or its heel, which stay where they are.</summary>
    public static SmallFoot Standing(float ahead, float heel, float lift = 0)
    {
        (float sin, float cos) = MathF.SinCos(heel * MathF.PI / 180);
        float pivot = heel > 0 ? ToToes : -ToHeel;
        return new SmallFoot(ahead + pivot - pivot * cos + Ankle * sin, pivot * sin + Ankle * cos - Ankle + lift, heel);
    }

    /// <summary>Degrees of thigh, knee and ankle that bring the foot there. The knee bends forwards.</summary>
    /// <param name="hip">Its height above where it is when somebody stands.</param>
    public (float Thigh, float Knee, float Ankle) Reach(float hip)
    {
        (float thigh, float shin) = SmallSkeleton.LegLengths;
        float down = thigh + shin + hip - Up;
        float far = Math.Clamp(MathF.Sqrt(Ahead * Ahead + down * down), MathF.Abs(thigh - shin) + 1, thigh + shin - 0.01f);
        float upper = MathF.Atan2(Ahead, down) + MathF.Acos((thigh * thigh + far * far - shin * shin) / (2 * thigh * far));
        float bend = MathF.PI - MathF.Acos((thigh * thigh + shin * shin - far * far) / (2 * thigh * shin));
        (float first, float second) = (upper * 180 / MathF.PI, -bend * 180 / MathF.PI);
        return (first, second, -Heel - first - second);
    }
}
