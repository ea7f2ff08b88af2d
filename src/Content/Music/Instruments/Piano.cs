/*
 * Sums 18 partials for each of two slightly detuned strings, then adds a short burst of noise for
 * the hammer. Higher keys are stiffer and die sooner.
 */
namespace Velmo.Content.Music;

/// <summary>Two strings for each note, with partials that are a little too high, as stiff strings have them.</summary>
internal sealed class Piano : StruckInstrument
{
    private const int Partials = 18;

    protected override double Release => 0.07;

    protected override float[] Strike(int pitch, double strength)
    {
        double frequency = Tone.Frequency(pitch);
        double stiffness = 0.00035 * Tone.PowerOf2((pitch - 60) / 10.0);
        double fall = 2.6 * Tone.PowerOf2(-(pitch - 60) / 14.0) / 2.3;
        var partials = new Partial[2 * Partials];
        for (int k = 1; k <= Partials; k++)
        {
            // At pitch 60 the 18th partial lies about 5.5 % above its whole multiple, the first
            // almost on it.
            double place = k * frequency * Math.Sqrt(1 + stiffness * k * k);
            // Falls with k to the power of 1.2 at strength 1 and 2.1 at strength 0, so soft notes
            // are duller.
            double level = 0.16 * Tone.PowerOf2(-(1.2 + 0.9 * (1 - strength)) * Tone.Log2(k));
            double time = fall / (1 + 0.16 * k);
            // The pair lies 0.04 % apart and beats slowly; the second is softer but outlasts the
            // first.
            partials[2 * k - 2] = new Partial(place * 0.9998, level, time);
            partials[2 * k - 1] = new Partial(place * 1.0002, level * 0.8, time * 1.4);
        }

        var sound = new float[StereoSound.FrameAt(Math.Min(3.5, 4 * fall + 0.2))];
        Partial.AddAll(partials, sound);
        Hammer(sound, pitch, strength);
        return sound;
    }

    private static void Hammer(Span<float> sound, int pitch, double strength)
    {
        var noise = new Noise(pitch);
        float smooth = 0;
        for (int i = 0; i < Math.Min(sound.Length, 1500); i++)
        {
            smooth += 0.3f * (noise.Next() - smooth);
            sound[i] += (float)(0.12 * strength * Tone.Decay(i / 48_000.0, 0.006)) * smooth;
        }
    }
}
