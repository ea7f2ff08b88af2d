/*
 * Mixes a shortened song twice and measures it, then checks where short versions of the songs are
 * cut and how loud they come out. ShortSong supplies the page for the mixing test, and HashOf
 * turns a whole mix into one text, so two mixes can be compared sample for sample.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Velmo.Content.Music;

namespace Velmo.Content.Tests.Music;

public class SongMixerTests
{
    /// <summary>Half a minute with everything in it: a verse, a build-up and a chorus of the first song.</summary>
    private static SongPage ShortSong()
    {
        SongPage page = SongReader.ReadAll()[0];
        string form = page.Text.Split('\n').Single(line => line.StartsWith("form:", StringComparison.Ordinal));
        // The new form has 18 bars. The page is read again, so the score is composed from this
        // form and not cut from the long one.
        return SongReader.Read(page.Name, page.Text.Replace(form, "form: verse:4 build:4 chorus:8 end:2"));
    }

    [Fact]
    public void A_song_is_the_same_anywhere_and_keeps_its_measures()
    {
        Score score = Composer.Compose(ShortSong());
        MixedSong song = SongMixer.Mix(score, [3, 2], keepStems: true);
        string again = "";
        // The culture belongs to a thread, so the change stays away from the other tests. This mix
        // also keeps no stems, so equal hashes show that keeping them leaves the sound as it is.
        var elsewhere = new Thread(() =>
        {
            CultureInfo.CurrentCulture = CommaCulture();
            again = HashOf(SongMixer.Mix(Composer.Compose(ShortSong()), [3, 2]).Sound);
        });
        elsewhere.Start();
        elsewhere.Join();
        SoundReport report = SoundReport.Of(score, song);

        Assert.Equal(HashOf(song.Sound), again);
        Assert.InRange(report.Loudness, -14.5, -13.5);
        Assert.True(report.Peak < -1, $"peak {report.Peak}");
        Assert.True(report.Pitch < 10, $"{report.Pitch} cents off");
        Assert.True(report.Onset < 5, $"vowels {report.Onset} ms off");
        Assert.InRange(report.VoiceOverBand, 2, 6);
    }

    [Fact]
    public void A_short_version_is_the_chorus_in_whole_bars()
    {
        foreach (SongPage page in SongReader.ReadAll())
        {
            Score score = Composer.Compose(page);
            (double from, double to) = ShortVersion.Find(score);
            Section chorus = score.Sections.First(section => section.Kind == SectionKind.Chorus);

            Assert.InRange(to - from, 20 - 1e-9, 30 + 1e-9);
            // At least 15 s must remain from the start of the chorus: in a version from 10 to 35 s
            // it may begin between 10 and 20.
            Assert.InRange(chorus.Time, from, to - 15);
            // Compared without tolerance: the end has to be the very value that TimeOfBar gives.
            Assert.Contains(Enumerable.Range(0, score.Bars), bar => score.TimeOfBar(bar) == to);
        }
    }

    [Fact]
    public void A_short_version_is_as_loud_as_a_whole_song()
    {
        Score score = Composer.Compose(SongReader.ReadAll()[0]);
        var song = new StereoSound(StereoSound.FrameAt(score.Length));
        // A steady sine with a period of 48 frames; the remainder keeps the angle within one turn,
        // so a float stays precise however large i gets.
        for (int i = 0; i < song.Length; i++) song.Left[i] = song.Right[i] = 0.8f * MathF.Sin(i % 48 * MathF.Tau / 48);
        Assert.Equal(SongMixer.LoudnessTarget, Loudness.Measure(ShortVersion.Cut(score, song)), 0.1);
    }

    private static CultureInfo CommaCulture()
    {
        // InvariantCulture is read-only, so its clone is changed. Numbers written or read by the
        // current culture would now come out differently.
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberDecimalSeparator = ",";
        culture.NumberFormat.NegativeSign = "−";
        return culture;
    }

    private static string HashOf(StereoSound sound) =>
        Convert.ToHexString(SHA256.HashData(MemoryMarshal.AsBytes(sound.Interleave(0, sound.Length).AsSpan())));
}
