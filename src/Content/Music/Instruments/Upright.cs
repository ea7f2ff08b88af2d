namespace Velmo.Content.Music;

/// <summary>A plucked double bass: a dull string and the round tone of its body.</summary>
internal sealed class Upright : StruckInstrument
{
    private readonly PluckedString plucked = new(0.38, 2.2, 0.05, 0.2);

    protected override double Release => 0.05;

    protected override double Place(int pitch) => 0;

    protected override float[] Strike(int pitch, double strength)
    {
        double frequency = Tone.Frequency(pitch);
        float[] sound = plucked.Pluck(frequency, 0.7 * strength, pitch);
        Partial.AddAll([new Partial(frequency, 0.4, 0.5), new Partial(2 * frequency, 0.12, 0.25)], sound);
        return sound;
    }
}
