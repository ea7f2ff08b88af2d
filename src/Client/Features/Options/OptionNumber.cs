using System.Globalization;

namespace Velmo;

/// <summary>A number that buttons raise and lower within its bounds.</summary>
public sealed class OptionNumber : Component
{
    [Part] private readonly CustomText valueText = null!;

    public float Min { get; set; }

    public float Max { get; set; } = 100;

    public string Format { get; set; } = "0";

    /// <summary>Tenths are the finest steps.</summary>
    public float Value
    {
        get;
        set
        {
            field = Math.Clamp(MathF.Round(value, 1), Min, Max);
            valueText.Content = field.ToString(Format, CultureInfo.InvariantCulture);
        }
    }

    public void Add(float step) => Value += step;
}
