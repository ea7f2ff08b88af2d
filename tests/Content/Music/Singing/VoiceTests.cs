using Velmo.Content.Music;

namespace Velmo.Content.Tests.Music;

public class VoiceTests
{
    [Theory]
    [InlineData("a", 57)]
    [InlineData("i", 76)]
    [InlineData("o", 62)]
    public void A_held_vowel_does_not_hiss(string vowel, int pitch)
    {
        var note = new Note(0, 16, 0.5, 2, pitch, 1);
        float[] voice = Take.Sing([new SungNote(note, vowel)], Singer.Of(1), 7, 2 * StereoSound.Rate, breathes: false);
        float[] high = [.. voice];
        for (int i = 0; i < 3; i++) Filter.HighPass(12_000).Run(high);

        Assert.InRange(Tone.Decibels(Level(high) / Level(voice)), -200, -55);

        static double Level(float[] sound) => Math.Sqrt(sound.Sum(sample => (double)sample * sample));
    }
}
