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

    /// <summary>Nine vowels in ten, heard from singers that the ear does not know.</summary>
    [Fact]
    public void Whoever_hears_a_singer_for_the_first_time_understands_the_vowels()
    {
        VowelEar ear = VoiceExhibits.SingSongs(SongReader.ReadAll().Where(page => page.Vocals.Count > 1));
        Assert.InRange(VoiceExhibits.ShareOf(ear.Judge()), 0.9, 1);
    }
}
