namespace Velmo;

/// <summary>How colourful the final picture is: 1 as it was drawn, 0 grey.</summary>
public record struct SaturationModule(bool Active)
{
    public float Saturation { get; set; } = 1;
}
