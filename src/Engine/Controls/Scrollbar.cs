namespace Velmo.Engine;

/// <summary>Shows which part of something long is seen, and moves it.</summary>
public class Scrollbar : SlideControl
{
    /// <summary>However much there is to scroll, a finger finds the handle.</summary>
    private const float ShortestHandle = 40;

    /// <summary>Where more than this is seen, there is nothing to scroll, and no track.</summary>
    private const float Whole = 0.999f;

    private float value;
    private float size = 0.2f;

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (Show(value, size)) OnValueChanged.Invoke(this.value);
        }
    }

    /// <summary>The part that is seen, 0 to 1.</summary>
    public float Size { get => size; set => Show(this.value, value); }

    private protected override float Share { get => value; set => Value = value; }

    private protected override float Coverage =>
        LengthOfTrack > 0 ? Math.Clamp(MathF.Max(size, ShortestHandle / LengthOfTrack), 0, 1) : size;

    /// <summary>Moves the handle without telling anyone. Whether the value is new.</summary>
    internal bool Show(float newValue, float newSize)
    {
        float before = value;
        value = Math.Clamp(newValue, 0, 1);
        size = Math.Clamp(newSize, 0, 1);
        if (Track != RectTransform) Track.SceneObject.SetActive(size < Whole);
        Place();
        return value != before;
    }
}
