/*
 * Joins three sliders to one colour and splits a colour among them. A change of any slider goes
 * through Tell, which paints the sample and hands the whole colour to the listeners.
 */
namespace Velmo;

/// <summary>Chooses a colour by its three lights.</summary>
public sealed class FittingColour : Component
{
    [Part] private readonly Box sample = null!;
    [Part] private readonly CustomSlider red = null!;
    [Part] private readonly CustomSlider green = null!;
    [Part] private readonly CustomSlider blue = null!;

    public Color Colour
    {
        get => new(red.Value, green.Value, blue.Value);
        // Alpha is not kept: what is read back is made of red, green and blue alone.
        set => (red.Value, green.Value, blue.Value) = (value.R, value.G, value.B);
    }

    public Listeners<Color> OnChanged { get; } = new();

    protected override void OnCreated()
    {
        foreach (CustomSlider slider in (CustomSlider[])[red, green, blue]) slider.OnValueChanged.Add(Tell);
    }

    private void Tell(float value)
    {
        sample.Fill = Colour;
        OnChanged.Invoke(Colour);
    }
}
