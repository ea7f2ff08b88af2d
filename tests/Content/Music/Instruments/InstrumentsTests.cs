/*
 * Plays one note on a fresh instrument for each pitch and measures the frequency in the left
 * channel. Basses are tried at low pitches, the others higher up.
 */
using Velmo.Content.Music;

namespace Velmo.Content.Tests.Music;

public class InstrumentsTests
{
    /// <summary>All but the bell, whose partials fit no pitch.</summary>
    public static TheoryData<Timbre> Timbres => [.. Enum.GetValues<Timbre>().Except([Timbre.Bell])];

    [Theory]
    [MemberData(nameof(Timbres))]
    public void Every_instrument_is_in_tune(Timbre timbre)
    {
        foreach (int pitch in timbre is Timbre.Upright or Timbre.SynthBass or Timbre.WanderingBass ? (int[])[33, 40] : [52, 64, 76])
        {
            var stem = new StereoSound(StereoSound.Rate);
            Instrument instrument = Content.Music.Instruments.Create(timbre);
            instrument.Play(new Note(0, 4, 0.01, 0.9, pitch, 0.9f), stem);
            instrument.Finish(stem);

            double heard = SungPitch.FrequencyAt(stem.Left, StereoSound.FrameAt(0.14), Tone.Frequency(pitch));
            // The distance is in cents, 1200 to an octave. Twelve are a ratio of about 1.007: 440
            // Hz may be heard as 443.
            Assert.InRange(1200 * Tone.Log2(heard / Tone.Frequency(pitch)), -12, 12);
        }
    }
}
