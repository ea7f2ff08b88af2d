using BenchmarkDotNet.Attributes;

namespace Velmo.Engine.Bench.Audio;

/// <summary>One second of sound from many voices at once. 1,000 ms over the time shown is how often one core keeps up.</summary>
[MemoryDiagnoser]
[ShortRunJob]
public class Mixing
{
    private double now;
    private AudioSystem audio = null!;

    [Params(1, 27, 64)]
    public int Voices { get; set; }

    [GlobalSetup]
    public void Setup()
    {
        var samples = new float[2 * AudioFormat.SampleRate];
        for (int i = 0; i < samples.Length; i++) samples[i] = 0.01f * MathF.Sin(i * 0.05f);
        byte[] sheet = new CueSheetWriter().Add(new CueSource("tone", samples, 2)).ToArray();

        audio = AudioSystem.Stepped(new VirtualAudioOutput(), () => now);
        AudioPlayer player = audio.CreatePlayer("music");
        player.Cue = CueSheet.Read("bench", sheet).Cues[0];
        player.Loops = true;
        for (int i = 0; i < Voices; i++) player.Start();
    }

    [Benchmark]
    public void OneSecond()
    {
        for (int frame = 0; frame < 60; frame++)
        {
            now += 1 / 60.0;
            audio.Update();
        }
    }
}
