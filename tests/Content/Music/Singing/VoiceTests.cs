/*
 * Sings short takes without breaths and measures them, then lets an ear judge the vowels of whole
 * songs. The measures are the share of high sound in a held vowel, the distance from the pitch
 * early in short notes, and the share of vowels understood.
 */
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
        // Three passes make the filter steeper, so less of the vowel below 12 kHz leaks into the
        // measure.
        for (int i = 0; i < 3; i++) Filter.HighPass(12_000).Run(high);

        // A ratio of two levels, so a louder voice does not count as more hiss.
        Assert.InRange(Tone.Decibels(Level(high) / Level(voice)), -200, -55);

        static double Level(float[] sound) => Math.Sqrt(sound.Sum(sample => (double)sample * sample));
    }

    /// <summary>Everybody slides in a way of their own, but a short note is over before a long slide is.</summary>
    [Fact]
    public void A_short_note_is_reached_in_a_quarter_of_its_time()
    {
        // Twelve notes of 0.16 s, leaping five semitones up and down in turn.
        SungNote[] notes = [.. Enumerable.Range(0, 12).Select(i => new SungNote(new Note(2 * i, 2, 0.5 + 0.16 * i, 0.66 + 0.16 * i, i % 2 == 0 ? 62 : 67, 1), "la"))];
        foreach (int singer in Calls.Characters)
        {
            float[] voice = Take.Sing(notes, Singer.Of(singer), 7, 3 * StereoSound.Rate, breathes: false);
            // The first note has none before it to slide from. The others are heard at 0.4 of
            // their length, 0.064 s in, and averaged, so one late note does not decide.
            double off = notes.Skip(1).Average(sung => Math.Abs(12 * Tone.Log2(
                SungPitch.FrequencyAt(voice, StereoSound.FrameAt(sung.Note.Time + 0.4 * sung.Note.Length), Tone.Frequency(sung.Note.Pitch)) / Tone.Frequency(sung.Note.Pitch))));
            Assert.True(off < 0.35, $"singer {singer} is {off:0.00} semitones off");
        }
    }

    /// <summary>Nine vowels in ten, heard from singers that the ear does not know.</summary>
    [Fact]
    public void Whoever_hears_a_singer_for_the_first_time_understands_the_vowels()
    {
        VowelEar ear = VoiceExhibits.SingSongs(SongReader.ReadAll().Where(page => page.Vocals.Count > 1));
        Assert.InRange(VoiceExhibits.ShareOf(ear.Judge()), 0.9, 1);
    }
}
