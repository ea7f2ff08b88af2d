namespace Velmo.Engine;

/// <summary>A value between 0 and 1 (or a volume) on its way to another, counted in frames.</summary>
internal struct Ramp(float value)
{
    private float target = value;
    private float step;

    public float Value { get; private set; } = value;

    public readonly bool IsSilent => Value == 0 && target == 0;

    public void Go(float to, int frames)
    {
        target = to;
        if (frames <= 0) Value = to;
        else step = (to - Value) / frames;
    }

    public void Advance(int frames)
    {
        if (Value == target) return;
        Value += step * frames;
        if (step > 0 ? Value >= target : Value <= target) Value = target;
    }
}
