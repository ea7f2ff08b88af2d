using Kt.Easing;

namespace Kt;

/// <summary>An object on its way to another place beside its parent. Ends silently when the object is gone.</summary>
public class TweenMove(Transform transform) : Tween
{
    private Vector3 from;
    private Vector3 to;
    private Vector3 value;

    protected internal override bool HasTarget => transform.SceneObject.IsAlive();

    public TweenMove Move(
        Vector3 from, Vector3 to, float duration, float delay, EasingFunction function, EasingMode mode, bool autoStart = true)
    {
        SetEasing(function, mode);
        return Move(from, to, duration, delay, autoStart);
    }

    public TweenMove Move(Vector3 from, Vector3 to, float duration, float delay = 0, bool autoStart = true)
    {
        this.from = from;
        this.to = to;
        this.duration = duration;
        this.delay = delay;
        if (autoStart) Start();
        return this;
    }

    public TweenMove MoveTo(Vector3 to, float duration, float delay, EasingFunction function, EasingMode mode, bool autoStart = true)
        => Move(transform.LocalPosition, to, duration, delay, function, mode, autoStart);

    public TweenMove MoveTo(Vector3 to, float duration, float delay = 0, bool autoStart = true)
        => Move(transform.LocalPosition, to, duration, delay, autoStart);

    public TweenMove MoveToX(float to, float duration, float delay, EasingFunction function, EasingMode mode, bool autoStart = true)
        => MoveTo(transform.LocalPosition with { X = to }, duration, delay, function, mode, autoStart);

    public TweenMove MoveToX(float to, float duration, float delay = 0, bool autoStart = true)
        => MoveTo(transform.LocalPosition with { X = to }, duration, delay, autoStart);

    public TweenMove MoveToY(float to, float duration, float delay, EasingFunction function, EasingMode mode, bool autoStart = true)
        => MoveTo(transform.LocalPosition with { Y = to }, duration, delay, function, mode, autoStart);

    public TweenMove MoveToY(float to, float duration, float delay = 0, bool autoStart = true)
        => MoveTo(transform.LocalPosition with { Y = to }, duration, delay, autoStart);

    public TweenMove MoveToZ(float to, float duration, float delay, EasingFunction function, EasingMode mode, bool autoStart = true)
        => MoveTo(transform.LocalPosition with { Z = to }, duration, delay, function, mode, autoStart);

    public TweenMove MoveToZ(float to, float duration, float delay = 0, bool autoStart = true)
        => MoveTo(transform.LocalPosition with { Z = to }, duration, delay, autoStart);

    protected override void UpdateValue(float progress) => value = from + (to - from) * progress;

    protected override void OnValueChanged() => transform.LocalPosition = value;
}
