namespace Kt;

/// <summary>A point on its way.</summary>
public class TweenVector3 : Tween
{
    public Vector3 from;
    public Vector3 to;
    public Vector3 value;
    public ValueChangeCallback? onValueChanged;

    public TweenVector3()
    {
    }

    public TweenVector3(Vector3 from, Vector3 to, float duration, float delay = 0) : this(from, to, duration, null, delay)
    {
    }

    public TweenVector3(Vector3 from, Vector3 to, float duration, ValueChangeCallback? onValueChanged, float delay = 0)
    {
        this.from = from;
        this.to = to;
        this.duration = duration;
        this.delay = delay;
        this.onValueChanged = onValueChanged;
    }

    public delegate void ValueChangeCallback(Vector3 value);

    protected override void UpdateValue(float progress) => value = from + (to - from) * progress;

    protected override void OnValueChanged() => onValueChanged?.Invoke(value);
}
