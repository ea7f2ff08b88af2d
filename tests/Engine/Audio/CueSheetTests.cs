/*
 * Checks that sounds survive being written to a cue sheet and read again, and that damaged sheets
 * fail in a controlled way. CueSheetWriter makes the bytes in memory, CueSheet.Read takes them
 * apart, and SoundStage.Decode turns a cue into samples. Damage to the sheet as a whole may raise
 * InvalidDataException, while a damaged packet within a sound silences the rest of it and writes a
 * log line.
 */
namespace Velmo.Engine.Tests.Audio;

public class CueSheetTests
{
    private static readonly float[] Tone = [.. Enumerable.Range(0, 30_000).Select(i => 0.5f * MathF.Sin(i * MathF.Tau / 100))];

    [Theory]
    [InlineData(CueEncoding.Pcm, 1, 0.0001)]
    [InlineData(CueEncoding.Opus, 1, 0.02)]
    [InlineData(CueEncoding.Opus, 2, 0.02)]
    public void A_sound_comes_back_with_its_length_each_sample_in_its_place(CueEncoding encoding, int channels, double tolerance)
    {
        Sound sound = SoundStage.Decode(SoundStage.Make(new CueSource("tone", Tone, channels) { Encoding = encoding }));

        Assert.Equal(Tone.Length, sound.Samples.Length);
        // The mean of the squared differences, whose root is compared below. PCM has to match
        // almost exactly; Opus loses detail and gets a wider limit.
        double error = Tone.Zip(sound.Samples, (before, after) => Math.Pow(before - after / 32768.0, 2)).Average();
        Assert.InRange(Math.Sqrt(error), 0, tolerance);
    }

    [Fact]
    public void A_packed_loop_has_no_seam()
    {
        Sound sound = SoundStage.Decode(SoundStage.Make(new CueSource("loop", Tone, 1) { LoopEnd = Tone.Length }));

        // The tone turns 300 times in 30,000 samples, so it leads on from the last sample to the first. A click shows as a sharp bend.
        float[] bends = [.. Enumerable.Range(0, Tone.Length).Select(i => Math.Abs(At(i) - 3 * At(i + 1) + 3 * At(i + 2) - At(i + 3)))];
        // At wraps around the end, so the last bends reach across the seam. They may be at most
        // three times as sharp as those well inside the sound.
        Assert.InRange(bends[^5..].Max(), 0, 3 * bends[1000..^1000].Max());

        float At(int frame) => sound.Samples[frame % Tone.Length] / 32768f;
    }

    [Fact]
    public void The_same_sounds_give_the_same_bytes() => Assert.Equal(MakeSheet(), MakeSheet());

    [Fact]
    public void A_sheet_cut_anywhere_is_refused_with_its_name()
    {
        byte[] file = MakeSheet();
        // Tries each length up to 100, where the sheet begins, and then only every 97th, to keep
        // the test short.
        for (int length = 0; length < file.Length; length += length < 100 ? 1 : 97)
        {
            var error = Assert.Throws<InvalidDataException>(() => CueSheet.Read("menu", file[..length]));
            Assert.Contains("menu", error.Message);
        }
    }

    [Fact]
    public void Damaged_bytes_give_an_error_or_a_wrong_sound_but_never_a_crash()
    {
        byte[] file = MakeSheet();
        for (int place = 0; place < file.Length; place += place < 100 ? 1 : 211)
        {
            byte[] damaged = [.. file];
            // Works on a fresh copy each time, so only one byte is wrong in a round.
            damaged[place] ^= 0xA5;
            try
            {
                foreach (Cue cue in CueSheet.Read("menu", damaged).Cues)
                {
                    // Even a wrong sound must be decoded to its full length. An exception other
                    // than InvalidDataException is not caught and fails the test.
                    Assert.Equal(cue.Frames, SoundStage.Decode(cue).Ready);
                }
            }
            catch (InvalidDataException)
            {
            }
        }
    }

    [Fact]
    public void A_damaged_sound_is_silent_from_there_on_and_the_log_names_it()
    {
        byte[] file = new CueSheetWriter().Add(new CueSource("voice", Tone, 1)).ToArray();
        // From packet to packet: a length in two bytes, then a byte that says, among other things, how long the packet sounds.
        int place = file.AsSpan().IndexOf("voice"u8) + 5 + 2 + 5 * 4;
        // Steps over ten packets, each with two bytes of length and then its data, and ends at the
        // length of the eleventh.
        for (int packet = 0; packet < 10; packet++) place += 2 + BitConverter.ToUInt16(file, place);
        // Changes two bits in the first byte after the length, so the packet claims another
        // duration.
        file[place + 2] ^= 0x18;

        var lines = new List<string>();
        void Listen(LogLine line) => lines.Add(line.Text);
        Log.Written += Listen;
        Sound sound = SoundStage.Decode(CueSheet.Read("story", file).Cues[0]);
        Log.Written -= Listen;

        Assert.Contains("voice", Assert.Single(lines));
        Assert.Contains(sound.Samples[..8000], sample => sample != 0);
        // The ten whole packets before the damage still sound; from sample 9600 on there must be
        // nothing but zeros.
        Assert.All(sound.Samples[9600..], sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void Sheets_that_could_not_be_played_are_not_written()
    {
        var writer = new CueSheetWriter().Add(new CueSource("one", Tone, 1));
        Assert.Throws<ArgumentException>(() => writer.Add(new CueSource("one", Tone, 1)));
        Assert.Throws<ArgumentException>(() => writer.Add(new CueSource("empty", [], 1)));
        // A loop from 9 to 9 has no length, and the one below ends a frame past the sound.
        Assert.Throws<ArgumentException>(() => writer.Add(new CueSource("loop", Tone, 1) { LoopStart = 9, LoopEnd = 9 }));
        Assert.Throws<ArgumentException>(() => writer.Add(new CueSource("loop", Tone, 1) { LoopEnd = Tone.Length + 1 }));
    }

    /// <summary>
    /// Holds a short PCM sound and a two-channel one in the default encoding, so cutting and
    /// damaging the sheet meets both forms.
    /// </summary>
    private static byte[] MakeSheet() => new CueSheetWriter()
        .Add(new CueSource("tap", Tone[..500], 1) { Encoding = CueEncoding.Pcm })
        .Add(new CueSource("voice", Tone, 2))
        .ToArray();
}
