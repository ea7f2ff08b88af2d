/*
 * Makes utterances for four people and listens to them as plain samples. One test compares the
 * pitch near the beginning and the end to see whether a mood rises or falls; the other checks that
 * calls are short and differ from the one before. PitchAt finds a pitch by comparing a stretch of
 * the wave with itself a little later.
 */
using Velmo.Content.Music;
using Velmo.Content.Stories;

namespace Velmo.Content.Tests;

public class UtteranceTests
{
    private const string Line = "We were still playing. I found no good place to cut.";

    /// <summary>A low and a high voice, a breathy one, and somebody of the town.</summary>
    private static readonly int[] People = [3, 4, 24, 33];

    [Theory]
    [InlineData("ask", 2, 14)]
    [InlineData("shout", 3, 14)]
    [InlineData("sigh", -14, -2)]
    public void Questions_rise_shouts_leap_and_sighs_fall(string mood, double least, double most)
    {
        double[] moves = [.. from person in People from number in Enumerable.Range(1, 3) select Move(Utterance.Make(person, Line, mood, number).Samples)];
        // Twelve moves are sorted and the seventh is judged, so a few odd ones do no harm.
        Assert.InRange(moves.Order().ElementAt(moves.Length / 2), least, most);
    }

    [Fact]
    public void Calls_are_short_and_never_come_twice_running()
    {
        foreach (int person in People)
            foreach (string mood in Director.CallMoods)
            {
                // Empty, so the first call has nothing to repeat; after that each is compared only
                // with its predecessor.
                float[] last = [];
                for (int number = 1; number <= 4; number++)
                {
                    float[] sound = Utterance.Make(person, Line, mood, number).Samples;
                    Assert.InRange((double)sound.Length / StereoSound.Rate, 0.3, 1.2);
                    Assert.NotEqual(last, sound);
                    last = sound;
                }
            }
    }

    /// <summary>Semitones from the beginning to the end.</summary>
    private static double Move(float[] sound) => 12 * Math.Log2(PitchAt(sound, 0.85) / PitchAt(sound, 0.2));

    /// <summary>Where a wave looks most like itself a moment later.</summary>
    private static double PitchAt(float[] sound, double share)
    {
        // The stretch is 1/25 s long and begins early enough to leave as much again behind it. The
        // longest lag stays under 1/80 s, so i + lag remains inside the sound.
        int middle = (int)(share * sound.Length), length = StereoSound.Rate / 25, from = Math.Clamp(middle - length, 0, sound.Length - 2 * length);
        // The lags tried belong to pitches from 600 down to about 80 Hz.
        return (double)StereoSound.Rate / Enumerable.Range(StereoSound.Rate / 600, StereoSound.Rate / 80 - StereoSound.Rate / 600).MaxBy(lag =>
        {
            // The tiny starting values keep silence from dividing by zero.
            double alike = 0, before = 1e-9, after = 1e-9;
            for (int i = from; i < from + length; i += 4)
            {
                alike += sound[i] * sound[i + lag];
                before += sound[i] * sound[i];
                after += sound[i + lag] * sound[i + lag];
            }

            // Twice the time fits as well; the shorter one is meant.
            return alike / Math.Sqrt(before * after) - 0.00004 * lag;
        });
    }
}
