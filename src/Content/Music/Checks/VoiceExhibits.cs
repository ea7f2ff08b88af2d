/*
 * Writes one text on how well vowels are recognised, and one picture for each song with several
 * vocals. A VowelEar learns from notes and voice together, once for sung songs and once for spoken
 * calls, and Describe sums up its judgement. A SpeechEar listens to the same songs without being
 * taught, and Understood gives its share of right vowels by song. Compare draws the vocals of one
 * song as strips under each other.
 */
using SkiaSharp;

namespace Velmo.Content.Music;

/// <summary>Tells how well singers are understood, and shows how one line looks in each vocal of its song.</summary>
internal static class VoiceExhibits
{
    private const string Sentence = "ki mi no ko e ga ki ko e ru to u ta ga ha ji ma ru yo mo o su gu da ne";

    public static IEnumerable<Exhibit> All() =>
    [
        new("voices/understood", path => File.WriteAllLines($"{path}.txt",
            ["Sung", Describe(SingSongs(SongReader.ReadAll())), "Spoken", Describe(SpeakAll()), "By somebody who knows no song", .. Understood(SongReader.ReadAll())])),
        .. SongReader.ReadAll().Where(page => page.Vocals.Count > 1).Select(page => Exhibit.Of($"voices/{page.Name}", () => Compare(page))),
    ];

    /// <summary>An ear that has heard all vocals of some songs.</summary>
    public static VowelEar SingSongs(IEnumerable<SongPage> pages)
    {
        var ear = new VowelEar();
        foreach (SongPage page in pages)
        {
            Score score = Composer.Compose(page);
            foreach (IReadOnlyList<int> singers in page.Vocals)
            {
                float[] voice = Choir.SingLead(score, singers);
                // Singers may take turns within one vocal, so the notes are grouped by turn and
                // each group is learnt under its own singer. The voice is passed whole, as the
                // notes carry their times.
                foreach (var part in Choir.LeadOf(score, singers).GroupBy(part => part.Turn, part => part.Sung))
                    ear.Learn(singers[part.Key], [.. part], voice);
            }
        }

        return ear;
    }

    /// <summary>For each vocal the share of its vowels that an ear for speech names, and of those in its choruses.</summary>
    private static IEnumerable<string> Understood(IEnumerable<SongPage> pages)
    {
        // One ear hears all songs before it judges, because it estimates each singer's throat from
        // everything that singer has sung.
        var ear = new SpeechEar();
        foreach (SongPage page in pages)
        {
            Score score = Composer.Compose(page);
            for (int i = 0; i < page.Vocals.Count; i++) ear.Listen(score, i);
        }

        return ear.Judge().GroupBy(vowel => vowel.Song).Select(song => FormattableString.Invariant($"  {song.Key,-28} {Share(song):P0}, choruses {Share(song.Where(vowel => vowel.IsChorus)):P0}"));

        static double Share(IEnumerable<(string Song, bool IsChorus, char Sung, char Heard)> vowels) => vowels.Average(vowel => vowel.Sung == vowel.Heard ? 1.0 : 0);
    }

    private static VowelEar SpeakAll()
    {
        var ear = new VowelEar();
        int[] tune = [2, 4, 4, 3, 1];
        // Each character speaks the same sentence to the same tune, so only the voices differ.
        // Write and Speak must get equal arguments, or the notes would not fit the sound.
        foreach (int character in Calls.Characters)
            ear.Learn(character, Call.Write(Sentence, character, tune), Call.Speak(Sentence, character, tune, 1));
        return ear;
    }

    private static string Describe(VowelEar ear)
    {
        List<(int Singer, char Sung, char Heard)> vowels = [.. ear.Judge()];
        // Names the sung vowel first: "e for i 12" means that e was taken for i twelve times. The
        // most frequent mistake leads.
        IEnumerable<string> mistakes = vowels.Where(vowel => vowel.Heard != vowel.Sung).GroupBy(vowel => $"{vowel.Sung} for {vowel.Heard}")
            .OrderByDescending(mistake => mistake.Count()).Select(mistake => $"{mistake.Key} {mistake.Count()}");
        IEnumerable<string> singers = vowels.GroupBy(vowel => vowel.Singer).OrderBy(singer => singer.Key)
            .Select(singer => $"  {singer.Key:00}: {ShareOf(singer):P0} of {singer.Count()}");
        return $"  {ShareOf(vowels):P1} of {vowels.Count} vowels; taken {string.Join(", ", mistakes)}\n{string.Join('\n', singers)}\n";
    }

    /// <summary>
    /// Counts a right vowel as 1 and a wrong one as 0, so 3 right of 4 give 0.75. Needs at least
    /// one vowel, since the average of an empty sequence throws.
    /// </summary>
    public static double ShareOf(IEnumerable<(int Singer, char Sung, char Heard)> vowels) => vowels.Average(vowel => vowel.Sung == vowel.Heard ? 1.0 : 0);

    /// <summary>The first two phrases of the chorus, one vocal under the other.</summary>
    private static SKImage Compare(SongPage page)
    {
        const int width = 1800, height = 420;
        Score score = Composer.Compose(page);
        Section chorus = score.Sections.First(section => section.IsChorus);
        // All vocals are cut at the same frames, taken from the one score, so that equal moments
        // stand under each other.
        int from = StereoSound.FrameAt(chorus.Time), to = StereoSound.FrameAt(score.TimeOfBar(chorus.FirstBar + SungTune.Bars));
        using var picture = new SKBitmap(width, height * page.Vocals.Count);
        using var canvas = new SKCanvas(picture);
        for (int i = 0; i < page.Vocals.Count; i++)
        {
            float[] voice = Choir.SingLead(score, page.Vocals[i]);
            using SKBitmap strip = Spectrogram.Draw(voice.AsSpan(from, to - from), width, height - 6, 0, 6000, intervals: false);
            // Strips are 414 pixels high but placed 420 apart, which leaves a gap of 6 between
            // vocals.
            canvas.DrawBitmap(strip, new SKPoint(0, i * height), SKSamplingOptions.Default);
        }

        return SKImage.FromBitmap(picture);
    }
}
