namespace Velmo;

/// <summary>Whoever stands as the same one stands also jumps with it.</summary>
public sealed partial class FarAvatarGroup
{
    private const int JumpSeed = 3;

    /// <summary>Seconds. Jumps are worked out in such steps, however long a frame is.</summary>
    private const float JumpStep = 1 / 60f;

    private readonly float[] heights = new float[OriginalModelCount], velocities = new float[OriginalModelCount], jumpTimes = new float[OriginalModelCount];
    private RandomNumbers jumps = new(JumpSeed);
    private float jumpPower, jumpGravity, jumpCpuRandomTimeMin, jumpCpuRandomTimeMax, autoJumpRandomness;
    private double jumpedUntil;
    private bool isJumpMode;

    /// <summary>Seconds until somebody jumps again.</summary>
    public float JumpCpuRandomTime => jumps.Range(jumpCpuRandomTimeMin, jumpCpuRandomTimeMax);

    /// <param name="autoJumpRandomness">The part by which a jump may be weaker.</param>
    /// <param name="late">Seconds since it should have begun.</param>
    public void StartJumpMode(float power, float gravity, float cpuRandomTimeMin, float cpuRandomTimeMax, float autoJumpRandomness, float late = 0)
    {
        (isJumpMode, jumpPower, jumpGravity) = (true, power, gravity);
        (jumpCpuRandomTimeMin, jumpCpuRandomTimeMax, this.autoJumpRandomness) = (cpuRandomTimeMin, cpuRandomTimeMax, autoJumpRandomness);
        (jumps, jumpedUntil) = (new RandomNumbers(JumpSeed), now - late);
        for (int i = 0; i < OriginalModelCount; i++) JumpAgain(i);
    }

    /// <summary>Whoever is in the air comes down.</summary>
    public void FinishJumpMode() => isJumpMode = false;

    public void Jump(float power, int groupIndex)
    {
        if (groupIndex < OriginalModelCount) velocities[groupIndex] = power;
    }

    public float GetRandomJumpPower(float power, float randomness) => power + jumps.Range(-power * randomness, 0);

    private void JumpAgain(int group)
    {
        Jump(GetRandomJumpPower(jumpPower, autoJumpRandomness), group);
        jumpTimes[group] = JumpCpuRandomTime;
    }

    private void Jump()
    {
        if (!isJumpMode && !heights.AsSpan().ContainsAnyExcept(0)) jumpedUntil = now;
        for (; jumpedUntil + JumpStep <= now; jumpedUntil += JumpStep)
        {
            for (int i = 0; i < OriginalModelCount; i++)
            {
                if (isJumpMode && (jumpTimes[i] -= JumpStep) <= 0) JumpAgain(i);
                velocities[i] -= jumpGravity * JumpStep;
                heights[i] += velocities[i] * JumpStep;
                if (heights[i] <= 0) (heights[i], velocities[i]) = (0, 0);
            }
        }
    }

    /// <summary>Between two steps everybody flies on.</summary>
    private float HeightOf(int group)
    {
        float since = (float)(now - jumpedUntil);
        return MathF.Max(0, heights[group] + (velocities[group] - jumpGravity * since) * since);
    }
}
