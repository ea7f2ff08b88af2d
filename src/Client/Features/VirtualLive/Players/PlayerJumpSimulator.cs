namespace Velmo;

/// <summary>Lets somebody jump while the show allows it. All jump alike; whoever is in the air then comes down.</summary>
public sealed class PlayerJumpSimulator
{
    private static float maxHeight, powerMin, powerMax, gravity;

    private float velocity, height;
    private bool isActive, isInfinite;

    /// <param name="isInfinite">Whoever is in the air may jump again.</param>
    public void Activate(float maxHeight, float powerMin, float powerMax, float gravity, bool isInfinite)
    {
        (PlayerJumpSimulator.maxHeight, PlayerJumpSimulator.powerMin, PlayerJumpSimulator.powerMax, PlayerJumpSimulator.gravity) = (maxHeight, powerMin, powerMax, gravity);
        (this.isInfinite, isActive) = (isInfinite, true);
    }

    public void Inactivate() => isActive = false;

    /// <param name="power">From 0 to 1.</param>
    /// <param name="isForce">Also when the show does not ask for it: others have seen it.</param>
    /// <returns>Whether somebody jumps.</returns>
    public bool Jump(float power, bool isForce)
    {
        if ((!isActive && !isForce) || (!isInfinite && height != 0)) return false;
        velocity = GetJumpPower(power);
        return true;
    }

    /// <summary>Metres a second.</summary>
    public static float GetJumpPower(float power) => powerMin + (powerMax - powerMin) * Math.Clamp(power, 0, 1);

    /// <summary>Somebody who was late is as far as they would have been.</summary>
    public void CatchUp(float seconds)
    {
        const float step = 1 / 60f;
        while (seconds >= step && UpdateJump(step) > 0) seconds -= step;
    }

    /// <summary>Once a frame.</summary>
    /// <returns>How high somebody is.</returns>
    public float UpdateJump(float seconds)
    {
        velocity -= gravity * seconds;
        height += velocity * seconds;
        if (height <= 0 || height >= maxHeight) velocity = 0;
        return height = Math.Clamp(height, 0, maxHeight);
    }
}
