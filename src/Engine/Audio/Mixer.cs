using System.Collections.Concurrent;

namespace Velmo.Engine;

/// <summary>
/// Adds up the voices of one path. The game and the mixing thread only meet in two queues, so neither ever waits for the other.
/// </summary>
internal sealed class Mixer
{
    /// <summary>More than anybody can tell apart. A further start takes the place of the oldest sound.</summary>
    public const int VoiceCount = 64;

    /// <summary>Gains are worked out at the ends of a block and move in a straight line between them.</summary>
    public const int BlockFrames = 128;

    private readonly ConcurrentQueue<MixerCommand> commands = new();
    private readonly ConcurrentQueue<VoiceReport> reports = new();
    private readonly Voice[] voices = new Voice[VoiceCount];
    private readonly List<AudioAnalyzer> listening = new(VoiceCount);
    private long frame;

    public Mixer()
    {
        for (int i = 0; i < VoiceCount; i++) voices[i] = new Voice(i, reports.Enqueue);
        MakeRoom(commands);
        MakeRoom(reports);
    }

    /// <summary>How many frames were ever mixed.</summary>
    public long Frame => Volatile.Read(ref frame);

    public void Send(in MixerCommand command) => commands.Enqueue(command);

    public bool TryGetReport(out VoiceReport report) => reports.TryDequeue(out report);

    public bool IsIdle(int voice) => voices[voice].IsIdle;

    /// <summary>Does what the game has asked for. Called by the mixing thread alone, like all that follows.</summary>
    public void Obey()
    {
        while (commands.TryDequeue(out MixerCommand command)) voices[command.Voice].Obey(command);
    }

    /// <summary>Fills a block with a single voice. Returns whether there was anything to hear.</summary>
    /// <param name="at">The frame of the clock with which the block begins.</param>
    public bool MixAlone(int voice, Span<float> block, long at)
    {
        block.Clear();
        return voices[voice].Mix(block, at);
    }

    /// <summary>Fills the samples with the next part of the mix.</summary>
    public void Mix(Span<float> samples)
    {
        Obey();
        samples.Clear();
        while (samples.Length > 0)
        {
            Span<float> block = samples[..Math.Min(samples.Length, BlockFrames * AudioFormat.Channels)];
            MixBlock(block);
            SampleMath.Limit(block);
            Volatile.Write(ref frame, frame + block.Length / AudioFormat.Channels);
            samples = samples[block.Length..];
        }
    }

    private void MixBlock(Span<float> block)
    {
        foreach (Voice voice in voices)
        {
            if (voice.IsIdle) continue;
            if (voice.Analyzer is not { } analyzer)
            {
                voice.Mix(block, frame);
                continue;
            }

            if (!listening.Contains(analyzer))
            {
                listening.Add(analyzer);
                analyzer.Open(block.Length);
            }

            if (analyzer.IgnoresVolume) voice.Mix(block, frame, analyzer.Block);
            else voice.Mix(analyzer.Block, frame);
        }

        foreach (AudioAnalyzer analyzer in listening)
        {
            if (!analyzer.IgnoresVolume) SampleMath.Add(analyzer.Block, block);
            analyzer.Close(frame);
        }

        listening.Clear();
    }

    /// <summary>A queue that has once held so many allocates nothing for as many again.</summary>
    private static void MakeRoom<T>(ConcurrentQueue<T> queue)
    {
        for (int i = 0; i < 1024; i++) queue.Enqueue(default!);
        while (queue.TryDequeue(out _)) { }
    }
}
