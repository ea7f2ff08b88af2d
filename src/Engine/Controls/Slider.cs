namespace Velmo.Engine;

/// <summary>Chooses a number by drawing a handle along a track, or by a press anywhere on it.</summary>
public class Slider : SlideControl
{
    private float minValue;
    private float maxValue = 1;
    private float value;
    private float wanted;
    private bool wholeNumbers;
    private RectTransform? fill;

    /// <summary>Kept between the bounds, in whichever order value and bounds are set.</summary>
    public float Value
    {
        get => value;
        set
        {
            wanted = value;
            Settle();
        }
    }

    public float MinValue
    {
        get => minValue;
        set
        {
            minValue = value;
            Settle();
        }
    }

    public float MaxValue
    {
        get => maxValue;
        set
        {
            maxValue = value;
            Settle();
        }
    }

    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            Settle();
        }
    }

    /// <summary>Covers the track from its beginning to the handle.</summary>
    public RectTransform? Fill
    {
        get => fill;
        set
        {
            fill = value;
            Settle();
        }
    }

    private protected override float Share
    {
        get => maxValue > minValue ? (value - minValue) / (maxValue - minValue) : 0;
        set => Value = float.Lerp(minValue, maxValue, Math.Clamp(value, 0, 1));
    }

    private void Settle()
    {
        float settled = wholeNumbers ? MathF.Round(wanted, MidpointRounding.AwayFromZero) : wanted;
        settled = MathF.Max(minValue, MathF.Min(settled, maxValue));
        bool isNew = settled != value;
        value = settled;
        Place();
        SetSpan(fill, 0, Share);
        if (isNew) OnValueChanged.Invoke(value);
    }
}
