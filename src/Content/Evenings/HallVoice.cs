/*
 * Speaks a text for a big hall, sentence by sentence, and tells beforehand how long that takes.
 * Speak and LengthOf both split the text with SentencesOf and add up EndOf and the pause, so the
 * length that the talk is directed with fits the sound that is made later. A change to the timing
 * has to reach both.
 */
using Velmo.Content.Music;

namespace Velmo.Content.Evenings;

/// <summary>How people talk to thousands: whole sentences, slowly, and the hall answers.</summary>
internal static class HallVoice
{
    private const double Pause = 0.22, Tail = 0.5, Peak = -5;

    /// <summary>Seconds until the last word is over.</summary>
    public static float LengthOf(ScriptPerson person, string text) => (float)SentencesOf(text).Sum(said => EndOf(person.Id, said) + Pause);

    public static GameSound Speak(ScriptCall call)
    {
        int number = 0;
        double time = 0;
        List<(double At, float[] Sound)> sentences = [];
        foreach ((string words, int[] tune) in SentencesOf(call.Text))
        {
            // The last argument differs from sentence to sentence but is the same in each run: a
            // text of 20 letters gives 21, 22 and so on.
            sentences.Add((time, Call.Speak(words, call.Person.Id, tune, ++number + call.Text.Length)));
            // With sentences of 1.2 and 0.9 seconds the second begins at 1.42, and LengthOf gives
            // 2.54.
            time += EndOf(call.Person.Id, (words, tune)) + Pause;
        }

        float[] dry = Noises.InTurn([.. sentences]);
        var hall = new StereoSound(dry.Length + StereoSound.FrameAt(Tail));
        hall.Add(dry, 0, 1, 1);
        // The silence behind the words gives the echo room to ring out.
        new Reverb(1.6, 1.4, 0.5, 0.04).Run([.. dry, .. new float[StereoSound.FrameAt(Tail)]], hall, 0.22f);
        // Fades the tail in a straight line, from full at its start to almost nothing at the last
        // sample, so that the sound does not break off. Only the left side is faded, because only
        // that is kept.
        for (int i = 1; i <= StereoSound.FrameAt(Tail); i++) hall.Left[^i] *= (float)i / StereoSound.FrameAt(Tail);
        return GameSound.Mono(Chime.Scale(hall.Left, Peak)) with { CanWait = true };
    }

    private static double EndOf(int person, (string Words, int[] Tune) said) => Call.Write(said.Words, person, said.Tune)[^1].Note.EndTime;

    /// <summary>Each with how it goes up and down: a question ends above where it began, a shout leaps.</summary>
    private static IEnumerable<(string Words, int[] Tune)> SentencesOf(string text)
    {
        int start = 0;
        for (int i = 0; i < text.Length; i++)
        {
            // The last letter closes a sentence even without a mark; it is then tuned as after a
            // comma. A piece without syllables is dropped and takes no time.
            if (text[i] is not ('.' or '!' or '?' or ',' or ':' or ';') && i < text.Length - 1) continue;
            string[] syllables = [.. Talk.SyllablesOf(text[start..(i + 1)])];
            start = i + 1;
            if (syllables.Length > 0) yield return (string.Join(' ', syllables), TuneOf(syllables.Length, text[i]));
        }
    }

    private static int[] TuneOf(int syllables, char end) =>
    [
        .. Enumerable.Range(0, syllables).Select(place =>
        {
            bool isLast = place == syllables - 1;
            // Whole-number division makes steps. Four syllables give 6, 4, 2 and then the ending:
            // -1 for a full stop, 9 for a question, 4 for a comma. A shout lies three higher and
            // goes 9, 7, 5, 3.
            int fall = 6 - 5 * place / syllables - place % 3;
            return end switch
            {
                '?' => isLast ? 9 : fall,
                '!' => isLast ? 3 : fall + 3,
                '.' => isLast ? -1 : fall,
                _ => isLast ? 4 : fall,
            };
        }),
    ];
}
