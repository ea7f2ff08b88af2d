namespace Kt;

/// <summary>A number on its way.</summary>
public class TweenFloat : Tween
{
    public float from;
    public float to;
    public float value;
    public ValueChangeCallback? onValueChanged;

    public TweenFloat()
    {
    }

    public TweenFloat(float from, float to, float duration, float delay = 0) : this(from, to, duration, null, delay)
    {
    }

    public TweenFloat(float from, float to, float duration, ValueChangeCallback? onValueChanged, float delay = 0)
    {
        this.from = from;
        this.to = to;
        this.duration = duration;
        this.delay = delay;
        this.onValueChanged = onValueChanged;
    }

    public delegate void ValueChangeCallback(float value);

    protected override void UpdateValue(float progress) => value = from + (to - from) * progress;

    protected override void OnValueChanged() => onValueChanged?.Invoke(value);
}
