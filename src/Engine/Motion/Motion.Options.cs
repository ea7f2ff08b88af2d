namespace Velmo.Engine;

public abstract partial class Motion
{
    private Func<float, float> curve = Easing.Curve(Ease.OutQuad);
    private float delay;
    private int loops = 1;
    private LoopKind loopKind;
    private Action? started;
    private Action? stepped;
    private Action? finished;
    private Action? ended;

    internal object? Key { get; private set; }

    internal object? Target { get; private set; }

    internal bool IsUnscaled { get; private set; }

    public static Motion To(Func<float> get, Action<float> set, float end, float seconds) =>
        new Motion<float>(get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    public static Motion To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        new Motion<Vector2>(get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    public static Motion To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        new Motion<Vector3>(get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    public static Motion To(Func<Color> get, Action<Color> set, Color end, float seconds) =>
        new Motion<Color>(get, set, end, seconds, static (a, b, t) => Color.From(a.ToVector4() + (b.ToVector4() - a.ToVector4()) * t));

    /// <summary>Calls once after some seconds; 0 is the next time that motions run.</summary>
    public static Motion Call(float seconds, Action action, bool unscaled = false) => new MotionCall(action).After(seconds).Unscaled(unscaled);

    /// <summary>Ends all motions with this key or on this target.</summary>
    public static void KillAll(object keyOrTarget, bool complete = false) => Runner.KillAll(keyOrTarget, complete);

    /// <summary>The start value is read when the delay has passed.</summary>
    public Motion After(float seconds)
    {
        delay = Math.Max(0, seconds);
        return this;
    }

    /// <summary>Another length than it was made with, for one that is restarted.</summary>
    public Motion Lasting(float seconds)
    {
        Duration = Math.Max(0, seconds);
        return this;
    }

    /// <summary>Without it: <see cref="Ease.OutQuad"/>.</summary>
    public Motion With(Ease ease) => With(Easing.Curve(ease));

    /// <summary>A free curve from 0 to 1; it may leave that range on its way.</summary>
    public Motion With(Func<float, float> free)
    {
        curve = free;
        return this;
    }

    /// <param name="count">How often in all; −1 is endless.</param>
    public Motion Loop(int count, LoopKind kind = LoopKind.Restart)
    {
        loops = count == 0 ? 1 : count;
        loopKind = kind;
        return this;
    }

    /// <summary>Runs on when game time is slowed or stands still.</summary>
    public Motion Unscaled(bool yes = true)
    {
        IsUnscaled = yes;
        return this;
    }

    /// <summary>A word by which <see cref="KillAll"/> finds it.</summary>
    public Motion Named(object key)
    {
        Key = key;
        return this;
    }

    /// <summary>When the target is destroyed, the motion is dropped without a word.</summary>
    public Motion On(object target)
    {
        Target = target;
        return this;
    }

    /// <summary>It should have begun so many seconds ago, and is there at once. To be said last.</summary>
    public Motion Since(float seconds)
    {
        MoveTo(seconds);
        return this;
    }

    public Motion OnStart(Action? call)
    {
        started = call;
        return this;
    }

    public Motion OnStep(Action? call)
    {
        stepped = call;
        return this;
    }

    /// <summary>The end value has been reached.</summary>
    public Motion OnFinish(Action? call)
    {
        finished = call;
        return this;
    }

    /// <summary>Right after <see cref="OnFinish"/>, or alone when killed.</summary>
    public Motion OnEnd(Action? call)
    {
        ended = call;
        return this;
    }
}
