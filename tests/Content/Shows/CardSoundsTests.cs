/*
 * Checks that the greatest moment of an effect comes out of silence. Mix reads an effect's
 * timeline and adds up its sounds at their times, and Level measures a stretch of the result. A
 * second test checks that the spoken phrases are short enough to end before that moment.
 */
using System.Globalization;
using Velmo.Content.Drawing;
using Velmo.Content.Music;
using Velmo.Content.Shows;

namespace Velmo.Content.Tests;

public sealed class CardSoundsTests
{
    private const string Card = "effect_asset/gacha_obtain_prize/fx_gacha_card_r4_01", Training = "effect_asset/lesson/default/fx_lesson_special_training_01";

    /// <summary>The score of an effect says when each of its sounds begins.</summary>
    [Theory]
    [InlineData(Card, 4.65, 4.95)]
    [InlineData(Training, 3.25, 3.45)]
    public void Before_the_greatest_moment_nothing_is_heard(string effect, double silence, double burst)
    {
        StereoSound all = Mix(effect);
        double held = Level(all, silence, burst), loud = Level(all, burst, burst + 0.3);
        // Twenty decibels are a factor of ten in amplitude.
        Assert.True(loud - held >= 20, $"{held:0} dB before {loud:0} dB");
    }

    [Fact]
    public void Everybody_has_finished_speaking_by_then()
    {
        // The words are written from 1.4 s on, and the last string falls silent at 4.65.
        const double longest = 4.65 - 1.4;
        // Names and seconds are kept together, so a failure shows which cards talk too long and by
        // how much.
        var late = CardReader.All.Where(static it => it.Rarity == 4)
            .Select(static card => (card.Name, Seconds: (double)Talk.Speak(card.Phrase, card.Person.Id).Length / StereoSound.Rate)).Where(static it => it.Seconds > longest);
        Assert.Empty(late);
    }

    private static StereoSound Mix(string effect)
    {
        // Twelve seconds of room; the loop below cuts off whatever rings on beyond them.
        var all = new StereoSound(StereoSound.FrameAt(12));
        string[] lines = EmbeddedText.Read($"bundles/{effect}.timeline").Split('\n');
        // The sounds are the indented lines after the one that starts with "sound"; the first line
        // without indent ends them.
        foreach (string line in lines.SkipWhile(static it => !it.StartsWith("sound", StringComparison.Ordinal)).Skip(1).TakeWhile(static it => it.StartsWith(' ')))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // The third word of a line is the key of its sound, and First throws if neither
            // collection has it.
            float[] sound = CardSounds.OfDraws.Concat(CardSounds.OfTraining).First(it => it.Key == words[2]).Value().Samples;
            int start = StereoSound.FrameAt(double.Parse(words[0], CultureInfo.InvariantCulture));
            for (int i = 0; i < sound.Length / 2 && start + i < all.Length; i++)
            {
                // Samples come in pairs, left then right, so frame i is at 2 * i and 2 * i + 1.
                all.Left[start + i] += sound[2 * i];
                all.Right[start + i] += sound[2 * i + 1];
            }
        }

        return all;
    }

    private static double Level(StereoSound sound, double from, double to)
    {
        int first = StereoSound.FrameAt(from), count = StereoSound.FrameAt(to - from);
        double power = 0;
        for (int i = first; i < first + count; i++) power += sound.Left[i] * sound.Left[i] + sound.Right[i] * sound.Right[i];
        // The power is a mean over both channels, hence twice the count.
        return Tone.Decibels(Math.Sqrt(power / (2 * count)));
    }
}
