/*
 * Plays computed sounds on a SoundStage and checks the spectrum and level that an AudioAnalyzer
 * reports. Play attaches the analyzer and a cue of one second before it starts the player; the
 * test then moves the stage's time on and reads the result.
 */
namespace Velmo.Engine.Tests.Audio;

public sealed class AudioAnalyzerTests : IDisposable
{
    private readonly SoundStage stage = new();
    private readonly AudioAnalyzer analyzer = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(93.75, 0)]
    [InlineData(1031.25, 5)]
    [InlineData(23_906.25, 127)]
    public void A_tone_shows_in_its_band_with_its_level(double hertz, int band)
    {
        // The remainder keeps the phase within one turn, so the float keeps its precision late in
        // the sound.
        Play(i => 0.5f * MathF.Sin((float)(i * hertz % 48_000 / 48_000 * Math.Tau)));
        stage.Run(0.5);

        var levels = new float[AudioAnalyzer.Bands];
        analyzer.GetSpectrum(levels);
        // Bands are 187.5 Hz wide and each tone lies in the middle of one: 1031.25 / 187.5 = 5.5,
        // so band 5.
        Assert.Equal(band, Array.IndexOf(levels, levels.Max()));
        Assert.InRange(levels[band], 0.45f, 0.55f);
        Assert.All(levels.Where((_, i) => Math.Abs(i - band) > 1), level => Assert.InRange(level, 0, 0.01f));
        Assert.Equal(0.5 / Math.Sqrt(2), analyzer.Rms, 2);
    }

    [Fact]
    public void The_level_follows_what_is_heard_and_falls_to_nothing_after_the_end()
    {
        AudioPlayback voice = Play(i => i < 24_000 ? 0 : 0.5f);
        stage.Run(0.1);
        while (voice.HeardTime < 499) stage.Step(0.001);
        // The first 24,000 samples, 500 ms, are silent, so just before that the level must still
        // be near nothing.
        Assert.InRange(analyzer.Rms, 0, 0.01f);
        stage.Run(0.05);
        Assert.Equal(0.5f, analyzer.Rms, 3);
        stage.Run(1);
        Assert.Equal(0, analyzer.Rms);
    }

    [Fact]
    public void An_ear_for_mouths_hears_what_the_player_has_turned_down()
    {
        var ear = new AudioAnalyzer { IgnoresVolume = true };
        stage.Player.Volume = 0;
        Play(_ => 0.5f, ear);
        stage.Run(0.1);
        Assert.Equal(0.5f, ear.Rms, 3);
    }

    private AudioPlayback Play(Func<int, float> sound, AudioAnalyzer? ear = null)
    {
        stage.Player.Analyzer = ear ?? analyzer;
        stage.Player.Cue = SoundStage.Make(
            new CueSource("sound", [.. Enumerable.Range(0, 48_000).Select(sound)], 1) { Encoding = CueEncoding.Pcm });
        return stage.Player.Start();
    }
}
