namespace Velmo.Engine;

/// <summary>A <see cref="PuppetSpring"/> at work.</summary>
internal sealed class Swing
{
    private readonly PuppetValue target;
    private readonly (PuppetValue Value, float Factor)[] follows;
    private readonly float stiffness, calming, pace;
    private float wanted, behind, speed;
    private bool hasBegun;

    private Swing(PuppetSpring spring, PuppetValue target, (PuppetValue, float)[] follows)
    {
        (this.target, this.follows, stiffness) = (target, follows, spring.stiffness);
        // One that is damped further only creeps, which nobody wants of hair. And the line below has a root.
        calming = MathF.Min(spring.damping / 2, MathF.Sqrt(stiffness) * 0.999f);
        pace = MathF.Sqrt(stiffness - calming * calming);
    }

    /// <summary>None when it names parameters that the figure lacks, or is no spring; the log tells.</summary>
    public static Swing? Create(PuppetSpring spring, PuppetPose pose)
    {
        string? lacking = spring.follows.Keys.Append(spring.target).FirstOrDefault(id => pose.Find(id) is null);
        bool isSpring = spring is { stiffness: > 0 and < 1e5f, damping: >= 0 } && spring.follows.Values.All(static factor => MathF.Abs(factor) <= 1e6f);
        if (lacking is null && isSpring)
            return new Swing(spring, pose.Find(spring.target)!, [.. spring.follows.Select(it => (pose.Find(it.Key)!, it.Value))]);
        Log.Error($"The spring {spring.target} of {pose.Model.Name} {(lacking is null ? "has numbers that no spring can have" : $"needs a parameter \"{lacking}\"")}");
        return null;
    }

    /// <summary>
    /// The exact way of a weight whose other end moves evenly during the frame. So it swings alike at every frame rate, and a long frame
    /// throws nothing off.
    /// </summary>
    public void Step(float seconds)
    {
        float now = 0;
        foreach ((PuppetValue value, float factor) in follows) now += value.InRange * factor;
        if (!hasBegun) wanted = now;
        hasBegun = true;
        if (seconds > 0)
        {
            float drift = (now - wanted) / seconds, trail = -2 * calming * drift / stiffness;
            float from = behind - trail, push = (speed - drift + calming * from) / pace;
            (float sin, float cos) = MathF.SinCos(pace * seconds);
            float left = MathF.Exp(-calming * seconds);
            behind = left * (from * cos + push * sin) + trail;
            speed = left * ((push * pace - calming * from) * cos - (from * pace + calming * push) * sin) + drift;
            wanted = now;
        }

        target.Value += behind;
    }
}
