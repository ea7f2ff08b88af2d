namespace Velmo.Content.Small;

/// <summary>
/// How somebody walks or runs. The ground passes under everybody equally fast, so that no foot slides: who takes short steps takes many.
/// </summary>
internal sealed record Gait
{
    /// <summary>Units of the painter that a walker covers in a second, and a runner.</summary>
    public const float WalkingSpeed = 145, RunningSpeed = 326;

    /// <summary>Where on its way through the air a foot is highest: runners draw their heels up early.</summary>
    private float Early => Stands < 0.5f ? 0.62f : 0.8f;

    private const int Moments = 48;

    /// <summary>Seconds for two steps.</summary>
    public required float Time { get; init; }

    public float Speed { get; init; } = WalkingSpeed;

    /// <summary>The share of the time for which each foot stands. Under a half both are in the air at times.</summary>
    public float Stands { get; init; } = 0.58f;

    /// <summary>How high the feet are lifted.</summary>
    public float Lift { get; init; } = 7;

    /// <summary>How much of the body's rise and fall shows, 0 to 1; more is a spring in each step.</summary>
    public float Bounce { get; init; } = 0.8f;
    public float Lean { get; init; } = 2;
    public float Head { get; init; }

    /// <summary>Degrees by which arms swing.</summary>
    public float Swing { get; init; } = 28;
    public float Elbow { get; init; } = 14;

    /// <summary>How high a runner flies between two steps.</summary>
    public float Leap { get; init; }

    /// <summary>How far hair flies behind.</summary>
    public float Wind { get; init; } = 4;

    private float Stride => Speed * Time * Stands;

    private readonly Lazy<float[]> heights;

    public Gait() => heights = new Lazy<float[]>(Heights);

    public SmallPose At(float time)
    {
        float phase = time / Time;
        SmallFoot near = FootAt(phase), far = FootAt(phase + 0.5f);
        float air = AirAt(phase), up = HeightAt(phase) + air, wave = MathF.Cos(phase * MathF.Tau), beat = MathF.Sin(phase * 2 * MathF.Tau - 0.9f);
        var pose = new SmallPose();
        pose[Move.Up] = up;
        pose[Move.Lean] = Lean + beat * 0.8f;
        // The head comes after the body.
        pose[Move.Head] = Head - beat * (1 + Bounce);
        pose[Move.HeadUp] = (HeightAt(phase - 0.06f) + AirAt(phase - 0.06f) - up) * 0.5f;
        pose[Move.Hair] = -Wind - beat * (2 + 0.4f * Wind);
        pose[Move.Skirt] = -beat * 2 - Wind * 0.3f;
        pose[Move.ArmNear] = -Swing * wave;
        pose[Move.ArmFar] = Swing * wave;
        // A forearm swings higher on its way forwards.
        pose[Move.ElbowNear] = Elbow * (1 - 0.5f * MathF.Cos(phase * MathF.Tau - 0.5f));
        pose[Move.ElbowFar] = Elbow * (1 + 0.5f * MathF.Cos(phase * MathF.Tau - 0.5f));
        pose.Put(Move.StepNear, near with { Up = near.Up + air });
        pose.Put(Move.StepFar, far with { Up = far.Up + air });
        return pose;
    }

    /// <summary>It comes down on its heel, stands still while the body passes, leaves over its toes and swings through the air.</summary>
    private SmallFoot FootAt(float phase)
    {
        phase -= MathF.Floor(phase);
        if (phase < Stands) return OnGround(phase / Stands);
        float swing = (phase - Stands) / (1 - Stands), back = 1 - swing;
        SmallFoot from = OnGround(1), to = OnGround(0);
        // It leaves and arrives as fast as the ground.
        float slope = -Speed * Time * (1 - Stands);
        float ahead = back * back * ((1 + 2 * swing) * from.Ahead + swing * slope) + swing * swing * ((1 + 2 * back) * to.Ahead - back * slope);
        float share = swing * swing * (3 - 2 * swing), arc = MathF.Sin(MathF.PI * MathF.Pow(swing, Early));
        return new SmallFoot(ahead, float.Lerp(from.Up, to.Up, share) + Lift * arc * arc, float.Lerp(from.Heel, to.Heel, share));
    }

    private SmallFoot OnGround(float t)
    {
        float toes = Math.Clamp(1 - t / 0.2f, 0, 1), heel = Math.Clamp((t - 0.62f) / 0.38f, 0, 1);
        return SmallFoot.Standing(Stride * (0.5f - t), 38 * heel * heel - 16 * toes);
    }

    private float AirAt(float phase)
    {
        float half = phase * 2 - MathF.Floor(phase * 2), flight = (half / 2 - Stands) / (0.5f - Stands);
        return flight > 0 && Leap > 0 ? Leap * MathF.Sin(MathF.PI * flight) : 0;
    }

    private float HeightAt(float phase)
    {
        phase = (phase - MathF.Floor(phase)) * Moments;
        int moment = (int)phase % Moments;
        return float.Lerp(heights.Value[moment], heights.Value[(moment + 1) % Moments], phase - MathF.Floor(phase));
    }

    /// <summary>The hips are as high as the legs that stand allow, and pass softly from one to the other.</summary>
    private float[] Heights()
    {
        (float thigh, float shin) = SmallSkeleton.LegLengths;
        float length = (thigh + shin) * 0.997f;
        float[] most = [.. Enumerable.Range(0, Moments).Select(i => MathF.Min(Highest(i / (float)Moments), Highest(i / (float)Moments + 0.5f)))];
        float[] soft = [.. Enumerable.Range(0, Moments).Select(i => Enumerable.Range(-4, 9).Average(near => most[(i + near + Moments) % Moments]))];
        float over = soft.Zip(most, (here, limit) => here - limit).Max(), low = soft.Min();
        return [.. soft.Select(here => low + (here - low) * Bounce - MathF.Max(0, over))];

        float Highest(float phase)
        {
            SmallFoot foot = FootAt(phase);
            return MathF.Sqrt(MathF.Max(1, length * length - foot.Ahead * foot.Ahead)) - thigh - shin + foot.Up;
        }
    }
}
