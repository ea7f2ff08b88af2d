namespace Velmo.Engine;

/// <summary>The time by which sound is counted. It goes by faster or more slowly than that of the computer, but never jumps.</summary>
/// <param name="time">Seconds, monotonic; called from any thread.</param>
internal sealed class PacedTime(Func<double> time)
{
    private Stretch stretch = new(0, 0, 1);

    public double Now => At(time());

    public float Speed
    {
        get => Volatile.Read(ref stretch).Speed;
        set
        {
            double now = time();
            Volatile.Write(ref stretch, new Stretch(now, At(now), value));
        }
    }

    /// <param name="moment">Of the computer's time, not long ago.</param>
    public double At(double moment)
    {
        Stretch it = Volatile.Read(ref stretch);
        return it.Begin + (moment - it.Moment) * it.Speed;
    }

    /// <summary>Since the speed was last changed.</summary>
    private sealed record Stretch(double Moment, double Begin, float Speed);
}
