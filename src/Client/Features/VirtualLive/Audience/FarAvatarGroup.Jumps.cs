namespace Velmo;

/// <summary>Whoever stands as the same one stands also jumps with it.</summary>
public sealed partial class FarAvatarGroup
{
    private readonly float[] heights = new float[OriginalModelCount], velocities = new float[OriginalModelCount], jumpTimes = new float[OriginalModelCount];
    private float jumpPower, jumpGravity, jumpCpuRandomTimeMin, jumpCpuRandomTimeMax, autoJumpRandomness;
    private bool isJumpMode;

    /// <summary>Seconds until somebody jumps again.</summary>
    public float JumpCpuRandomTime => RandomNumbers.General.Range(jumpCpuRandomTimeMin, jumpCpuRandomTimeMax);

    /// <param name="autoJumpRandomness">The part by which a jump may be weaker.</param>
    public void StartJumpMode(float power, float gravity, float cpuRandomTimeMin, float cpuRandomTimeMax, float autoJumpRandomness)
    {
        (isJumpMode, jumpPower, jumpGravity) = (true, power, gravity);
        (jumpCpuRandomTimeMin, jumpCpuRandomTimeMax, this.autoJumpRandomness) = (cpuRandomTimeMin, cpuRandomTimeMax, autoJumpRandomness);
        for (int i = 0; i < OriginalModelCount; i++) JumpAgain(i);
    }

    /// <summary>Whoever is in the air comes down.</summary>
    public void FinishJumpMode() => isJumpMode = false;

    public void Jump(float power, int groupIndex)
    {
        if (groupIndex < OriginalModelCount) velocities[groupIndex] = power;
    }

    public static float GetRandomJumpPower(float power, float randomness) => power + RandomNumbers.General.Range(-power * randomness, 0);

    private void JumpAgain(int group)
    {
        Jump(GetRandomJumpPower(jumpPower, autoJumpRandomness), group);
        jumpTimes[group] = JumpCpuRandomTime;
    }

    private void Jump(float seconds)
    {
        for (int i = 0; i < OriginalModelCount; i++)
        {
            if (isJumpMode && (jumpTimes[i] -= seconds) <= 0) JumpAgain(i);
            velocities[i] -= jumpGravity * seconds;
            heights[i] += velocities[i] * seconds;
            if (heights[i] <= 0) (heights[i], velocities[i]) = (0, 0);
        }
    }
}
