/*
 * Adds up four fading partials, the upper three at no whole multiples of the pitch, into one mono
 * stroke.
 */
namespace Velmo.Content.Music;

/// <summary>A small bell; its upper partials die first.</summary>
internal sealed class Bell : StruckInstrument
{
    protected override double Release => 0;

    protected override float[] Strike(int pitch, double strength) => Ring(Tone.Frequency(pitch), strength, 0.55);

    public static float[] Ring(double frequency, double strength, double fall)
    {
        // Five falls leave room for the slowest partial: 2.75 seconds at 0.55. Strength scales the
        // upper three alone, so a softer stroke is purer.
        var sound = new float[StereoSound.FrameAt(5 * fall)];
        Partial.AddAll(
            [
                new Partial(frequency, 0.4, fall),
                new Partial(2.76 * frequency, 0.13 * strength, 0.5 * fall),
                new Partial(5.4 * frequency, 0.065 * strength, 0.25 * fall),
                new Partial(8.9 * frequency, 0.025 * strength, 0.12 * fall),
            ],
            sound);
        return sound;
    }
}
